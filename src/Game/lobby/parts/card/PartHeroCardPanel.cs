/// <summary>The portrait of a captain, with what he is good at and how he fights.</summary>
public class PartHeroCardPanel : EngineComponent
{
    private const float Shade = 1 / 5f;

    public Image icon;

    /// <summary>Take the colour of the captain's quality.</summary>
    public Graphic[] colorSet = [];

    /// <summary>By quality: what lights up the frame, and what passes over the portrait. Several qualities may share one.</summary>
    public SceneObject[] particleFrames = [], particleGrounds = [];

    public PartHeroSPInfoPanel[] heroSPInfoPanels = [];
    public PartHeroPersonalityPanel? heroPersonalityPanel;

    /// <summary>Lies below the points, in a dark shade of that colour.</summary>
    public Image? SpInfoBg;

    public void Show(Part part)
    {
        var portrait = IconCacheManager.GetIcon("GUI/BattleCard", part.name);
        icon.sprite = portrait == null ? Icons.OfPart(part.dataPart!) : portrait;
        foreach (var graphic in colorSet)
            graphic.color = ConstCommon.partQualityColors[part.quality].WithAlpha(graphic.color.a);
        ShowOne(particleFrames, part.quality);
        ShowOne(particleGrounds, part.quality);
        foreach (var points in heroSPInfoPanels)
            points.Show(part);
        heroPersonalityPanel.Live()?.Show(part);
        if (SpInfoBg != null)
            SpInfoBg.color = (ConstCommon.partQualityColors[part.quality] * Shade).WithAlpha(SpInfoBg.color.a);
    }

    private static void ShowOne(SceneObject[] byQuality, int quality)
    {
        var shown = quality < byQuality.Length ? byQuality[quality] : null;
        foreach (var effect in byQuality)
            effect.isActive = effect == shown;
    }
}

/// <summary>One thing that a captain is good at.</summary>
public class PartHeroSPInfoPanel : EngineComponent
{
    private HeroStatPointInfo? _points;
    private int _level;

    public int spIndex;
    public Text textLabel, textValue;

    /// <summary>Of the captain.</summary>
    public bool useQualityColor = true;

    public override void Awake() => Get<Button>()?.onClick += () =>
    {
        if (_points is not null)
            Explain.Show(rect!, _points.GetDesc(spIndex, _level));
    };

    public void Show(Part part)
    {
        _points = ((Module)part.partImp!).heroSPInfo;
        _level = part.level;
        _points.Load(PartDefine.GetStatPoint(part.name), part);
        textLabel.text = VaelLocalization.Get("StatPointName", $"i{spIndex}");
        textValue.text = _points.ToValueText(spIndex);
        if (useQualityColor)
            textLabel.color = textValue.color = ConstCommon.partQualityColors[part.quality];
    }
}

/// <summary>How a captain fights.</summary>
public class PartHeroPersonalityPanel : EngineComponent
{
    private string _key = "";

    public Button buttonInfo;
    public Text? textLabel;
    public Text textValue;

    /// <summary>Of the captain's quality.</summary>
    public bool isTextUseQualityColor;

    public override void Awake() => buttonInfo.onClick += () =>
        Explain.Show(buttonInfo.rect!, $"{Text("Personality")}\n\n{Text("Personality_" + _key)}".Trim());

    public void Show(Part part)
    {
        _key = ((Module)part.partImp!).personality;
        textLabel.Live()?.text = VaelLocalization.Get("Personality");
        textValue.text = VaelLocalization.GetCore("Personality", _key);
        if (isTextUseQualityColor)
            foreach (var text in (ReadOnlySpan<Text?>)[textLabel, textValue])
                text.Live()?.color = ConstCommon.partQualityColors[part.quality];
    }

    private string Text(string key) =>
        VaelStringFormat.FormatOrPlain(VaelLocalization.GetEmptyIfNull(VaelLocalization.Core, "AttributeDesc", key), textValue.text);
}

/// <summary>All that makes a captain special, as one text.</summary>
public class PartHeroCharPanel : EngineComponent
{
    public Text text;
    public Color colorFlawText = new(0.78f, 0.56f, 0.62f);

    public void Show(PartInfoCollector partInfoText, Part part)
    {
        var words = "";
        foreach (var block in partInfoText.charList)
            words += block.titleKey switch
            {
                "Other" => "",
                "Fix" => block.GetAllText(hasTitle: false, isHero: true, part.name),
                "Flaw" => Gap(8) + TextUtils.TextColor(block.GetAllText(hasTitle: true, isHero: true, part.name), colorFlawText),
                _ => Gap(10) + block.GetAllText(hasTitle: true, isHero: true, part.name),
            };
        text.text = words.Trim();
        text.sceneObject.isActive = text.text != "";

        string Gap(int size) => words == "" ? "" : $"\n<size={size}>\n</size>";
    }
}
