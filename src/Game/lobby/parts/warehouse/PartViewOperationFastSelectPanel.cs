/// <summary>A small panel with a button for each quality, which takes all plain parts of it. The next touch closes it, and so does the way back.</summary>
public class PartViewOperationFastSelectPanel : EngineComponent
{
    private PartViewOperationPanel _page = null!;
    private List<PartViewOperationSelectButton> _buttons = [];

    /// <summary>The touch that opened it ends in the same frame.</summary>
    private bool _isOpening;

    /// <summary>Holds the buttons.</summary>
    public Transform buttonRoot;

    /// <summary>For several qualities at once.</summary>
    public Button? buttonSelect;

    public override void Awake()
    {
        _page = GetAbove<PartViewOperationPanel>()!;
        _buttons = [.. buttonRoot.GetAllBelow<PartViewOperationSelectButton>(inactive: true)];
        buttonSelect.Live()?.onClick += () =>
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
            MessageBoxPartSellSelect.ShowWindow(_page.partView);
        };
        foreach (var button in _buttons)
            button.AddListener(_ => Click(button), _ => Check(button), ZTUIUtils.ButtonClickError);
    }

    public void Show()
    {
        sceneObject.isActive = _isOpening = true;
        LobbyPageGoBackButton.instance.Live()?.CloseFirst(Hide);
        foreach (var button in _buttons)
        {
            button.Tell(Plain(button).Get());
            button.UpdateState();
        }
    }

    public void Hide() => sceneObject.isActive = false;

    public override void OnDisable() => LobbyPageGoBackButton.instance.Live()?.CloseFirst(null);

    public override void Update()
    {
        foreach (var touch in Input.touches)
            if (!_isOpening && touch.phase is TouchPhase.Ended or TouchPhase.Canceled)
                Hide();
        _isOpening = false;
    }

    private PartFilter Plain(PartViewOperationSelectButton button) => PartViewOperationPanel.Plain(
        button.isSell ? PartViewOperationPanel.Sellable() : PartViewOperationPanel.Resolvable(), _page.defaultPartSub, button.quality);

    private bool Check(PartViewOperationSelectButton button)
    {
        var has = Plain(button).Get().Count > 0; // Has() doesn't ask what may be done
        button.errorMsg = has ? ""
            : button.isSell && _page.defaultPartSub != PartSub.ModuleHero ? VaelLocalization.GetUI("PartSellSelect", "NotPart")
            : PartBatch.Words("FastResolveNotPart", _page.defaultPartSub);
        return has;
    }

    private void Click(PartViewOperationSelectButton button)
    {
        var isPlain = button.quality < 2 && _page.defaultPartSub != PartSub.ModuleHero;
        var question = isPlain ? "" : button.isSell ? "FastSellWarning" : "FastResolveWarning";
        new PartBatch(Plain(button).Get(), button.isSell).Take(question, button.transform, _page.partView.Reload);
    }
}

/// <summary>Takes all plain parts of one quality.</summary>
public class PartViewOperationSelectButton : VaelButton
{
    public int quality;
    public bool isSell;

    private Text? words => transform.Find("Text")?.Get<Text>();

    public override void Awake()
    {
        // The grey of common parts looks as if the button couldn't be used.
        words.Live()?.color = quality == 0 ? TextUtils.normalTextColor : ConstCommon.partQualityColors[quality];
        base.Awake();
    }

    /// <summary>Plain parts go without a question, so it says how many, or which one.</summary>
    internal void Tell(IReadOnlyList<DataPart> parts)
    {
        var name = PartBatch.Words((isSell ? "ButtonSellQ" : "ButtonResolveQ") + quality, GetAbove<PartViewOperationPanel>()!.defaultPartSub);
        words.Live()?.text = parts switch
        {
            [] => name,
            [var only] => TextUtils.WithRemark(name, only.nameText),
            _ => TextUtils.WithRemark(name, $"{parts.Count}"),
        };
    }
}
