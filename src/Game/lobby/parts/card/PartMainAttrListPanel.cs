/// <summary>Level, stars and score of a part.</summary>
public class PartMainAttrListPanel : EngineComponent
{
    private Part? _part;

    public Button? buttonLevel, buttonStar, buttonScore;
    public Text textLevelValue, textStarValue, textScoreValue;
    public Text? textLevelLabel, textStarLabel, textScoreLabel;

    /// <summary>Stands beside the stars, in the colour of the part's quality.</summary>
    public Text? textStarUpEnable;

    /// <summary>Take the colour of the part's quality.</summary>
    public Image[] imageQuality = [];

    /// <summary>So do all values and labels.</summary>
    public bool isTextUseQualityColor;

    /// <summary>Where there is little room for labels.</summary>
    public bool useShortLabelName;

    /// <summary>Leaves out the stars of a part without any.</summary>
    public bool hideStarUpWhenZero;

    public override void Awake()
    {
        buttonLevel.Live()?.onClick += () => Tell(buttonLevel!, "Level", r => r.level);
        buttonStar.Live()?.onClick += () => Tell(buttonStar!, "Star", r => r.star);
        buttonScore.Live()?.onClick += () => Tell(buttonScore!, "Score", r => r.score);
    }

    public void Show(Part part)
    {
        _part = part;
        foreach (var (label, key) in (ReadOnlySpan<(Text?, string)>)[(textLevelLabel, "Level"), (textStarLabel, "Star"), (textScoreLabel, "Score")])
            label.Live()?.text = VaelLocalization.Get(useShortLabelName ? key + "Short" : key);
        // The hull's own, without what it carries.
        if (part.dataPart!.sub == PartSub.MainFrame && !useShortLabelName)
            textScoreLabel.Live()?.text = VaelLocalization.Get("HullScore");
        textLevelValue.text = AttributeValueFmt.Int(part.level, part.levelAdd);
        textStarValue.text = part.star > 0 ? $"+{part.star}" : "0";
        textScoreValue.text = $"{part.dataPart!.score:N0}";
        Colour(ConstCommon.partQualityColors[part.quality]);
        if (hideStarUpWhenZero)
            foreach (var text in (ReadOnlySpan<Text?>)[textStarValue, textStarLabel, textStarUpEnable])
                text.Live()?.sceneObject.isActive = part.star > 0;
    }

    private void Colour(Color quality)
    {
        foreach (var image in imageQuality)
            image.color = quality.WithAlpha(image.color.a);
        textStarUpEnable.Live()?.color = quality;
        if (isTextUseQualityColor)
            foreach (var text in (ReadOnlySpan<Text?>)[textLevelValue, textStarValue, textScoreValue, textLevelLabel, textStarLabel, textScoreLabel])
                text.Live()?.color = quality;
    }

    private void Tell(Button touched, string key, Func<DataPart, int> value)
    {
        if (_part != null)
            Explain.ShowAttribute(touched.rect!, key, value(_part.dataPart!));
    }
}
