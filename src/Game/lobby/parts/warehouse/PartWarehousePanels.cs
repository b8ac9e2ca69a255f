/// <summary>The page with all parts that sit in no ship.</summary>
public class PartWarehouseMainPanel : EngineComponent
{
    public static PartWarehouseMainPanel? instance;

    public PartWarehouseView partView;

    /// <summary>What the page shows first. <see cref="PartSub.ModuleHero"/> makes it the page of the captains.</summary>
    public PartSub defaultPartSub;

    public override void Awake() => instance = this;
}

/// <summary>The store as a dialog, for whoever needs room in it before he can go on.</summary>
public class PartWarehouseMsgBox : VaelModalDialog
{
    private PartCardOpener? _cards;

    public PartWarehouseView partView;

    /// <summary>Sells by quality.</summary>
    public Button? buttonSell;

    public override void Awake()
    {
        base.Awake();
        buttonSell.Live()?.onClick += () =>
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
            MessageBoxPartSellSelect.ShowWindow(partView);
        };
    }

    /// <param name="first"><see cref="PartSub.ModuleHero"/> for captains, and nobody else.</param>
    public PartWarehouseMsgBox Init(PartSub first = PartSub.WeaponHeavy)
    {
        _cards ??= new PartCardOpener(partView.Refresh, partView.Reload, isQuick: true);
        partView.Init();
        partView.Show(PartViewOperationPanel.Kept(first), first, PartGridButtonClickMode.CallbackFunc, SelectAdditionMsg.None,
            cell => _cards.Show(cell), _cards.ShowOperations);
        return this;
    }
}

/// <summary>Has the player choose one part, or several.</summary>
public class PartWarehouseSelectMsgBox : VaelModalDialog
{
    private const float Width = 1080, FadeTime = 0.25f, Shade = 0.7f;

    /// <summary>Slides in from the left and out to the right.</summary>
    public SceneObject mainPanel;

    public PartWarehouseView partView;
    public Text? textSellPrice;

    public PartSelectList selectList => partView.selectList;

    public void ShowSelect(PartFilter pf, PartSub firstShowType = PartSub._Error, bool showFliter = false)
    {
        partView.subFilterList.Live()?.LetNarrow(showFliter);
        partView.Show(pf, firstShowType, PartGridButtonClickMode.Select, SelectAdditionMsg.None, null,
            PartCardOpener.ShowPlain, onSingleSelectFinish: _ => ExitCloseWait(ModalDialogExitCode.Yes));
    }

    public void ShowMultiSelect(PartFilter pf, int maxCount = 1, bool showFliter = false)
    {
        partView.subFilterList.Live()?.LetNarrow(showFliter);
        ShowMany(pf, SelectAdditionMsg.None, maxCount);
    }

    public void ShowMultiSelect_Sell(int maxCount = 0) => ShowMany(PartViewOperationPanel.Sellable(), SelectAdditionMsg.SellPrice, maxCount);
    public void ShowMultiSelect_Resolve(int maxCount = 0) => ShowMany(PartViewOperationPanel.Resolvable(), SelectAdditionMsg.None, maxCount);

    public override void Show(float animTime = VaelModalDialogManager.showHideAnimTime)
    {
        sceneObject.isActive = shown = true;
        mainPanel.transform.SlideIn(mainPanel.transform.localPosition.Y, Width, animTime);
        if (Get<Image>() is { } shade)
            Tween.Fade(shade, Shade, animTime).From(0).Unscaled();
        partView.Init();
    }

    public override void Hide(float animTime = VaelModalDialogManager.showHideAnimTime)
    {
        shown = false;
        hideAnimDelay = FadeTime;
        mainPanel.transform.SlideOut(mainPanel.transform.localPosition.Y, Width, animTime, () => sceneObject.isActive = shown);
        if (Get<Image>() is { } shade)
            Tween.Fade(shade, 0, FadeTime).Unscaled();
    }

    private void ShowMany(PartFilter filter, SelectAdditionMsg addition, int maxCount) =>
        partView.Show(filter, PartSub._Error, PartGridButtonClickMode.MultiSelect, addition, null, PartCardOpener.ShowPlain, maxCount);
}
