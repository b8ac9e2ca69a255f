/// <summary>How many parts are chosen, what they bring, and the button that does it.</summary>
public class PartViewOperationBatchPanel : EngineComponent
{
    private const string Texts = "PartViewOperation";

    private PartViewOperationPanel _page = null!;
    private PartViewOperationMode _mode = PartViewOperationMode.BatchSell;
    private int _maxCount;

    public Button buttonSelectAll, buttonSelectNone, buttonCancel;
    public VaelButton buttonEnter;
    public Text textSelectCount, textRewardDesc;

    private bool isSale => _mode == PartViewOperationMode.BatchSell;
    private PartSelectList chosen => _page.partView.selectList;

    public override void Awake()
    {
        _page = GetAbove<PartViewOperationPanel>()!;
        buttonSelectAll.onClick += () => Choose(_page.partView.OnClickSelectAutoAll);
        buttonSelectNone.onClick += () => Choose(_page.partView.OnClickSelectNo);
        buttonCancel.onClick += () =>
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UICancel);
            _page.ModeSwitch(PartViewOperationMode.Normal);
        };
        buttonEnter.AddListener(Enter, Check, ZTUIUtils.ButtonClickError);
    }

    public void Show(PartViewOperationMode mode, int maxCount)
    {
        sceneObject.isActive = true;
        _mode = mode;
        _maxCount = maxCount;
        buttonEnter.textTitle.Live()?.text = PartBatch.Words(isSale ? "SellEnter" : "ResolveEnter", _page.defaultPartSub);
        UpdateState();
    }

    public void Hide() => sceneObject.isActive = false;

    public void UpdateState()
    {
        var count = chosen.CurCount();
        textSelectCount.text = VaelLocalization.FormatUIType(Texts, "SelectCount", $"{count} / {_maxCount}");
        buttonSelectAll.sceneObject.isActive = count == 0;
        buttonSelectNone.sceneObject.isActive = count > 0;
        textRewardDesc.text = count == 0 ? "" : VaelLocalization.FormatUIType(Texts, "SellReciveDesc",
            isSale ? chosen.price : RewardUtils.GetRewardText(PartBatch.WorthOf(chosen.list), ", "));
        buttonEnter.UpdateState();
    }

    private void Choose(Action choose)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        choose();
        UpdateState();
    }

    private bool Check(VaelButton button)
    {
        button.errorMsg = chosen.CurCount() > 0 ? "" : PartBatch.Words("NotSelect", _page.defaultPartSub);
        return chosen.CurCount() > 0;
    }

    private void Enter(VaelButton button)
    {
        var isDear = chosen.list.Any(part => part.level > 1 || part.star > 0 || part.quality > 0);
        new PartBatch(chosen.list, isSale).Take(!isDear ? "" : isSale ? "BatchSellTips" : "BatchResolveTips",
            button.transform, () => _page.ModeSwitch(PartViewOperationMode.Normal));
    }
}
