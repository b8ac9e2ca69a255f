/// <summary>What touches on the parts of the store page do.</summary>
public enum PartViewOperationMode
{
    None,
    Normal,
    BatchSell,
    BatchResolve,
}

/// <summary>The lower edge of the store page: sells and takes apart many parts at once, by quality or by choice.</summary>
public class PartViewOperationPanel : EngineComponent
{
    private PartCardOpener _cards = null!;

    public PartWarehouseView partView;
    public PartViewOperationMainPanel mainPanel;
    public PartViewOperationBatchPanel batchPanel;

    public PartViewOperationMode mode { get; private set; }

    /// <summary>Of the page around it.</summary>
    public PartSub defaultPartSub => GetAbove<PartWarehouseMainPanel>()?.defaultPartSub ?? PartSub._Error;

    /// <summary>All that is in no ship: captains, or parts.</summary>
    public static PartFilter Kept(PartSub first) => OfPage(new PartFilter().SetOnlyNoInstall(true), first);

    public static PartFilter Sellable() => Free("Sell");
    public static PartFilter Resolvable() => Free("Resolve");

    /// <summary>Those of one quality that nobody has improved. Captains only when they are asked for, hulls never.</summary>
    public static PartFilter Plain(PartFilter filter, PartSub kind, int quality) =>
        filter.SetLevel(1, 1).SetQuality(quality).SetPartSub(kind == PartSub.ModuleHero ? [kind] : PartTypeHelper.NormalPartSubs);

    public override void Awake()
    {
        _cards = new PartCardOpener(partView.Refresh, partView.Reload);
        partView.Init();
    }

    public override void OnEnable()
    {
        // What the store holds may be other than at the last visit.
        mode = PartViewOperationMode.None;
        ModeSwitch(PartViewOperationMode.Normal);
    }

    public void ModeSwitch(PartViewOperationMode changeMode)
    {
        if (changeMode == mode)
            return;
        mode = changeMode;
        var config = ConfigMisc._;
        switch (mode)
        {
            case PartViewOperationMode.Normal:
                ShowMain();
                partView.Show(Kept(defaultPartSub), defaultPartSub, PartGridButtonClickMode.CallbackFunc,
                    SelectAdditionMsg.None, cell => _cards.Show(cell), _cards.ShowOperations);
                break;
            case PartViewOperationMode.BatchSell:
                Choose(Sellable(), SelectAdditionMsg.SellPrice, config.PartShopBatchSellCount);
                break;
            case PartViewOperationMode.BatchResolve:
                Choose(Resolvable(), SelectAdditionMsg.None, config.PartShopBatchResolveCount);
                break;
        }
    }

    public void ShowMain()
    {
        mainPanel.Show();
        batchPanel.Hide();
        LobbyPageGoBackButton.instance.Live()?.CloseFirst(null);
    }

    public void ShowBatch(int maxCount)
    {
        mainPanel.Hide();
        batchPanel.Show(mode, maxCount);
        LobbyPageGoBackButton.instance.Live()?.CloseFirst(() => ModeSwitch(PartViewOperationMode.Normal));
    }

    /// <summary>Parts that nothing keeps.</summary>
    private static PartFilter Free(string operation) => new PartFilter().SetOnlyNoInstall(true).SetUserFlagLock().SetStar(0, 0).SetOperEnable(operation);

    /// <summary>Captains have a page of their own.</summary>
    private static PartFilter OfPage(PartFilter filter, PartSub first) =>
        first == PartSub.ModuleHero ? filter : filter.SetPartSub(PartTypeHelper.NormalPartSubs);

    private void Choose(PartFilter filter, SelectAdditionMsg addition, int most)
    {
        most += ConfigPrivilege.partShopBatchCountAdd;
        partView.Show(OfPage(filter, defaultPartSub), defaultPartSub, PartGridButtonClickMode.MultiSelect, addition,
            _ => batchPanel.UpdateState(), PartCardOpener.ShowPlain, most);
        ShowBatch(most);
    }
}

/// <summary>The four ways to make room.</summary>
public class PartViewOperationMainPanel : EngineComponent
{
    public Button buttonFastSell, buttonFastResolve, buttonBatchSell, buttonBatchResolve;
    public PartViewOperationFastSelectPanel sellSelectPanel, resolveSelectPanel;

    public override void Awake()
    {
        var page = GetAbove<PartViewOperationPanel>()!;
        On(buttonFastSell, sellSelectPanel.Show);
        On(buttonFastResolve, resolveSelectPanel.Show);
        On(buttonBatchSell, () => page.ModeSwitch(PartViewOperationMode.BatchSell));
        On(buttonBatchResolve, () => page.ModeSwitch(PartViewOperationMode.BatchResolve));

        static void On(Button button, Action click) => button.onClick += () =>
        {
            var reason = PartBatch.whyAllStay;
            ZTAudioPlayer.PlayOneShot(reason == "" ? ZTAudio.UIButtonClick : ZTAudio.UIError);
            if (reason == "")
                click();
            else
                VaelPopupTextWindow.ShowBeside(reason, button.rect!);
        };
    }

    public void Show()
    {
        sceneObject.isActive = true;
        sellSelectPanel.Hide();
        resolveSelectPanel.Hide();
    }

    public void Hide() => sceneObject.isActive = false;
}
