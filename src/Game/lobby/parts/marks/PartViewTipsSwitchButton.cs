/// <summary>What the cells of parts tell.</summary>
public enum PartViewTipsKind
{
    Level,
    GenericScoreLevel,
    PartSubAdvance,
}

/// <summary>Switches what all cells tell: level, grade, kind.</summary>
public class PartViewTipsSwitchButton : EngineComponent
{
    public static PartViewTipsKind partViewTipsKind;
    public static event Action<PartViewTipsKind>? onPartViewTipsKindChange;

    static PartViewTipsSwitchButton() => GameLoop.onReset += () => (partViewTipsKind, onPartViewTipsKindChange) = (PartViewTipsKind.Level, null);

    /// <summary>Where the words for what is told are found.</summary>
    public string textType = "PartViewTipsKindShort";

    public Image? imageHighlight;
    public Text textDesc;

    public override void Awake() => Get<Button>()!.onClick += OnClick;

    /// <summary>All cells and buttons tell this from now on.</summary>
    public static void Choose(PartViewTipsKind kind)
    {
        partViewTipsKind = kind;
        onPartViewTipsKindChange?.Invoke(kind);
    }

    public override void OnEnable()
    {
        onPartViewTipsKindChange += Refresh;
        Refresh(partViewTipsKind);
    }

    public override void OnDisable() => onPartViewTipsKindChange -= Refresh;

    public void OnClick()
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        Choose((PartViewTipsKind)(((int)partViewTipsKind + 1) % 3));
    }

    private void Refresh(PartViewTipsKind kind)
    {
        textDesc.text = VaelLocalization.GetUI(textType, $"{kind}");
        imageHighlight.Live()?.enabled = kind != PartViewTipsKind.Level;
    }
}

/// <summary>The one word that a cell tells about its part.</summary>
public class PartViewLevelPanel : EngineComponent
{
    private DataPart? _part;

    public Text textLevel;

    public override void OnEnable() => PartViewTipsSwitchButton.onPartViewTipsKindChange += OnPartViewTipsKindChange;
    public override void OnDisable() => PartViewTipsSwitchButton.onPartViewTipsKindChange -= OnPartViewTipsKindChange;

    public void Show(DataPart dataPart) => Show(dataPart, PartViewTipsSwitchButton.partViewTipsKind);

    public void Show(DataPart dataPart, PartViewTipsKind kind)
    {
        _part = dataPart;
        textLevel.text = kind switch
        {
            PartViewTipsKind.GenericScoreLevel => dataPart.genericScoreLevel,
            PartViewTipsKind.PartSubAdvance => dataPart.partSubAdvanceShortText,
            _ => NumberTexts.Of(dataPart.level),
        };
    }

    public void Hide() => (_part, textLevel.text) = (null, "");

    private void OnPartViewTipsKindChange(PartViewTipsKind kind)
    {
        if (_part is not null)
            Show(_part, kind);
    }
}
