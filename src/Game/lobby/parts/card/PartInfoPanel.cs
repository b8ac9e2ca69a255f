using System.Collections;

/// <summary>What the card of a part shows beside its values. Cards say it where they want to.</summary>
[Flags]
public enum PartInfoShowFlag
{
    None = 0,
    SellPrice = 2,
    LevelUpPrice = 4,
    InstallState = 8,

    /// <summary>As few values as there can be.</summary>
    MinAttribute = 32,

    /// <summary>Without what its ship adds: to be compared with parts of the store.</summary>
    Alone = 64,
}

/// <summary>The card of one part: what it is, what it can do, and what can be done with it. Templates leave out what they don't show.</summary>
public partial class PartInfoPanel : EngineComponent
{
    private const float HideTime = 0.1f;

    private PartInfoShowFlag _flag;
    private string _remark = "";

    /// <summary>On a ship that may be nobody's. There it stays, however often it is drawn anew.</summary>
    private Part? _built;

    public PartInfoOperButtonList? buttonList;

    /// <summary>Grow and shrink with their texts; this card itself if there is none.</summary>
    public RectTransform[] listToForceRebuild = [];

    /// <summary>As it is built: on its ship, or alone for this card.</summary>
    public Part? part { get; private set; }

    public DataPart? partData { get; private set; }

    /// <summary>For the operations.</summary>
    public object? userData { get; private set; }

    /// <summary>Whose part it is.</summary>
    public PlayerData? player { get; private set; }

    public void Show(DataPart? partData, object? userData, OperButtonInfo[]? buttonInfos,
        OperButtonInfo[]? buttonInfosMore, PartInfoShowFlag flag = PartInfoShowFlag.None)
    {
        if (Begin(WorldData.player, partData, userData, flag, ""))
            ShowButtons(buttonInfos, buttonInfosMore);
    }

    public void Show(DataPart? partData, object? userData, OperButtonInfo[]? buttonInfos, PartInfoShowFlag flag = PartInfoShowFlag.None, string remark = "")
    {
        if (Begin(WorldData.player, partData, userData, flag, remark))
            ShowButtons(buttonInfos, null);
    }

    /// <summary>A part of another player.</summary>
    public void ShowPVPView(PlayerData player, DataPart? partData, object? userData,
        OperButtonInfo[]? buttonInfos, PartInfoShowFlag flag = PartInfoShowFlag.None)
    {
        if (Begin(player, partData, userData, flag, ""))
            ShowButtons(buttonInfos, null);
    }

    /// <summary>A part on any ship, only to look at.</summary>
    public void ShowBuilt(Part built)
    {
        if (Begin(built.unit!.player, built.dataPart!, null, PartInfoShowFlag.None, "", built))
            ShowButtons(null, null);
    }

    /// <param name="reload">The part may be another one now: it is built anew.</param>
    public void Refresh(bool reload)
    {
        if (player is null)
            return;
        if (reload)
            Build();
        Draw(reload, modeChange: false);
        if (isActiveAndEnabled)
            StartTask(ClampLater());
    }

    /// <summary>Hides the card meanwhile, for those whose size changes much.</summary>
    public void RefreshWithWindowChange(bool reload)
    {
        if (GetAbove<VaelModalDialogPopup>() is { } popup)
            popup.Refresh(() => Refresh(reload), HideTime);
        else
            Refresh(reload);
    }

    /// <summary>Gives back what was built for the card.</summary>
    public void Hide()
    {
        Release();
        player = null;
    }

    public void MC_OperButtonClickRefresh() => Refresh(reload: false);

    public override void Awake() => AwakeTips();
    public override void OnDisable() => Hide();

    private bool Begin(PlayerData owner, DataPart? shown, object? userData, PartInfoShowFlag flag, string remark, Part? built = null)
    {
        if (shown is not { isValid: true })
            return false;
        Hide();
        player = owner;
        partData = shown;
        this.userData = userData;
        _flag = flag;
        _remark = remark;
        _built = built;
        Build();
        infoShowMode.Live()?.Show(() =>
        {
            Draw(reload: false, modeChange: true);
            StartTask(ClampLater());
        });
        Draw(reload: true, modeChange: false);
        return true;
    }

    private void Build()
    {
        Release();
        // Ships that nobody owns are in no list, and some can't be built for now: then the part stands for itself.
        var isFitted = player!.customUnits?.Has(partData!.installOn) == true && !_flag.HasFlag(PartInfoShowFlag.Alone);
        part = _built.Live() ?? (isFitted ? UnitSources.GetPart(player, partData!) : null).Live() ?? Part.CreateSinglePartForData(partData!);
    }

    private void Release()
    {
        _created.Live()?.sceneObject.Destroy();
        _created = null;
        // One that sits on a ship belongs to it.
        if (part != null && part.unit == null)
            part.sceneObject.Destroy();
        part = null;
        _oldLevel = -1;
    }

    private void ShowButtons(OperButtonInfo[]? buttonInfos, OperButtonInfo[]? buttonInfosMore)
    {
        if (buttonList == null)
            return;
        buttonList.sceneObject.isActive = buttonInfos is { Length: > 0 };
        if (buttonList.sceneObject.isActive)
            buttonList.Show(this, buttonInfos, buttonInfosMore);
    }

    /// <summary>The card finds its new size in the next frame.</summary>
    private IEnumerator ClampLater()
    {
        yield return null;
        if (GetAbove<VaelModalDialogPopup>() is { } popup)
            popup.ClampToWindow();
        else
            rect!.KeepInside();
    }
}
