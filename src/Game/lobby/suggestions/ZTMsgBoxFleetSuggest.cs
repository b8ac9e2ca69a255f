/// <summary>Shows beginners what would make their fleet stronger, better parts and levels, and does it with one touch.</summary>
public class ZTMsgBoxFleetSuggest : VaelModalDialog
{
    /// <summary>Later players know their way.</summary>
    private const int LastLevel = 15;

    private static readonly CoreCustomUnitPartAnalyticFleet _partAnalytic = new();

    private float _wholeHeight;

    public Text levelTips, textTitle;
    public ZTFleetSuggestFleetUpgradePanel panelFleetUpgrade;

    /// <summary>A row for each part.</summary>
    public Transform viewContent;
    public SceneObject prefabPartChangeItemGrid;

    /// <summary>The window: lower for a few parts, while many scroll in it.</summary>
    public RectTransform box;

    public static string nothingText =>
        ZTFleetSuggestFleetUpgradePanel.stateText + "\n" + VaelLocalization.GetUI("FleetSuggest", "PartChangeTitle_Empty");

    /// <summary>Opens by itself for beginners, when there is something to suggest.</summary>
    public static void CheckAndShow()
    {
        if (WorldData.playerBase.level <= LastLevel && GameClient.isLoginOK && HasAdvice())
            ShowAll().StayForNow();
    }

    public static bool HasAdvice() => ZTFleetSuggestFleetUpgradePanel.CheckIsNeedShow() || HasParts();

    /// <summary>Whether something in the store would make a ship of the fleet better.</summary>
    public static bool HasParts() => _partAnalytic.AnalyzeFleet();

    /// <summary>Whether the advice of last time has something better for its place.</summary>
    internal static bool IsToGo(DataPart part) => _partAnalytic.suggestResult.Any(place => place.curPart == part);

    public static VaelModalDialog ShowAll()
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIRobotHello);
        var window = (ZTMsgBoxFleetSuggest)VaelModalDialogManager.ShowWindow("MessageBoxFleetSuggest")!;
        window.Init();
        return window;
    }

    public override void Awake()
    {
        base.Awake();
        _wholeHeight = box.sizeDelta.Y;
    }

    /// <summary>Done anew after each piece of advice that the player takes: others may have needed the same money or part.</summary>
    private void Init(float leastHeight = 0)
    {
        levelTips.text = VaelLocalization.FormatUIType("FleetSuggest", "MaxShowLevelTips", LastLevel);
        levelTips.transform.parent!.sceneObject.isActive = WorldData.playerBase.level == LastLevel;
        _partAnalytic.AnalyzeFleet();
        panelFleetUpgrade.Init(Refresh);
        viewContent.Clear();
        foreach (var place in _partAnalytic.suggestResult)
            viewContent.Add<ZTFleetSuggestPartChangeItemPanel>(prefabPartChangeItemGrid).Init(place, Refresh);
        textTitle.text = VaelLocalization.GetUI("FleetSuggest", viewContent.childCount > 0 ? "PartChangeTitle" : "PartChangeTitle_Empty");
        TakeHeight(viewContent.childCount > 0 ? leastHeight : 0);
    }

    private void Refresh()
    {
        // Were it to become lower, the next part would come to another place than the one that was just fitted.
        Init(box.sizeDelta.Y);
        if (ZTFleetSuggestFleetUpgradePanel.IsEmpty() && viewContent.childCount == 0 && ZTFleetSuggestFleetUpgradePanel.starText == "")
            ExitCloseWait();
    }

    /// <summary>As much as the rows need. The lower edge stays, with the button that raises all.</summary>
    private void TakeHeight(float least)
    {
        box.sizeDelta = box.sizeDelta with { Y = _wholeHeight };
        var rows = (RectTransform)viewContent;
        Layout.Rebuild(rows);
        var free = ((RectTransform)rows.parent!).size.Y - rows.size.Y;
        box.sizeDelta = box.sizeDelta with { Y = Math.Clamp(_wholeHeight - free, least, _wholeHeight) };
    }
}

/// <summary>One better part, and what it would take the place of.</summary>
public class ZTFleetSuggestPartChangeItemPanel : EngineComponent
{
    public PartGridButton partGrid, partGridOld;
    public Text textShip, textGenericScore;
    public VaelButton buttonChange;

    public void Init(CoreCustomUnitPartAnalyticSlotInfo place, Action onChanged)
    {
        var (part, levels, money, _) = CorePartOper.LevelUp(place.unit, place.suggest!);
        partGrid.Show(part, PartGridButtonClickMode.CallbackFunc, null, PartCardOpener.ShowPlain);
        partGridOld.sceneObject.isActive = place.curPart is not null;
        if (place.curPart is { } old)
            partGridOld.Show(old, PartGridButtonClickMode.CallbackFunc, null, PartCardOpener.ShowPlain);
        textShip.text = place.unit.nickName;
        textGenericScore.text = place.gain > 0 ? VaelLocalization.FormatUIType("FleetSuggest", "ScoreGain", VaelAmount.FormatThousandSeparated(place.gain)) : "";

        var price = AmountChange.Create(AmountClazz.Account, "Money", money).ToString(VaelAmount.Format.ThousandSeparated);
        buttonChange.textTips.Live()?.text = levels > 0 ? $"{VaelLocalization.FormatUI("Lobby", "ShortLevel", part.level + levels)}  {price}" : "";
        OperButton.PlaceWords(buttonChange);
        buttonChange.AddListener(_ =>
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.PartInstall);
            var change = new CoreFleetSuggestPartChange();
            change.Add(place, upgrade: true);
            change.Commit();
            onChanged();
        });
    }
}
