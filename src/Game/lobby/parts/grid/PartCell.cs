/// <summary>A part as a small picture: how good it is, its level and stars, what it is for. Templates leave out what they don't show.</summary>
public abstract class PartCell : EngineComponent
{
    public Image? imagePartIcon, imageQuality, imageFrame;
    public Text? textLevel, textStar;
    public PartUserFlagIcon? userFlagIcon;
    public PartViewAffixBarsPanel? cateAffixPanel;
    public PartViewLevelPanel? levelPanel;
    public PartViewTipsPanel? tipsPanel;
    public PartViewAffixBestImage? affixQualityImage;
    public PartViewCategoryImage? categoryImage;

    [System.Xml.Serialization.XmlIgnore] public bool showUserFlagIcon;

    public DataPart? partData { get; protected set; }

    /// <summary>For a part that this client does not know.</summary>
    protected virtual string unknownIcon => "Unknown";

    /// <summary>Shows the part as it is now.</summary>
    public virtual void Refresh()
    {
        if (partData is { isValid: true } part)
        {
            imagePartIcon.Live()?.sprite = Icons.OfPart(part);
            Colour(PartColour(part.quality));
            QualityEffectManager.Get(rect!, part.quality, part.star);
            textLevel.Live()?.text = LevelText(part);
            textStar.Live()?.text = NumberTexts.Added(part.star);
            userFlagIcon.Live()?.Init(showUserFlagIcon ? part : null);
            cateAffixPanel.Live()?.Show(part);
            affixQualityImage.Live()?.Show(part);
            categoryImage.Live()?.Show(part);
            levelPanel.Live()?.Show(part);
            tipsPanel.Live()?.Show(part);
            return;
        }

        imagePartIcon.Live()?.sprite = Icons.Common(partData is null ? "None" : unknownIcon);
        Colour(partData is null ? Color.clear : PartColour(partData.quality));
        QualityEffectManager.Free(rect!);
        textLevel.Live()?.text = "";
        textStar.Live()?.text = "";
        userFlagIcon.Live()?.Init(null);
        cateAffixPanel.Live()?.Hide();
        categoryImage.Live()?.Hide();
        levelPanel.Live()?.Hide();
        tipsPanel.Live()?.Hide();
    }

    public virtual void Hide()
    {
        partData = null;
        QualityEffectManager.Free(rect!);
        sceneObject.isActive = false;
    }

    protected virtual string LevelText(DataPart part) => NumberTexts.Of(part.level);

    protected virtual void Colour(Color quality)
    {
        foreach (var image in (ReadOnlySpan<Image?>)[imageQuality, imageFrame])
            image.Live()?.color = quality == Color.clear ? quality : quality.WithAlpha(image!.color.a == 0 ? 1 : image.color.a);
    }

    private static Color PartColour(int quality)
    {
        var colors = ConstCommon.partQualityColors;
        return colors[quality >= 0 && quality < colors.Length ? quality : 0];
    }
}
