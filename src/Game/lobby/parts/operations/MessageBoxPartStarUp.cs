/// <summary>The next star of a part: what it brings and what it takes. Stays open for the one after it, if there is one.</summary>
public partial class MessageBoxPartStarUp : VaelModalDialog
{
    private const string Dialog = nameof(MessageBoxPartStarUp);

    private Action? _onStarUp;
    private ConsumeList _costs = [];

    public Text textTitle, textOld, textNew, textStarUpAddAttributeInfo, textAccountAmount;
    public PartGridButton srcPartButton;
    public ConsumeGridListPanel consumeGridListPanel;
    public VaelNetButton buttonStarUp;
    public SceneObject buttonCancel;

    // What fills while the part is forged, and what glows.
    public Image imageCreateProgess, imageCreateIcon;
    public ParticleSystem particleGather, particleGold;

    public Part part { get; private set; } = null!;

    private DataPart record => part.dataPart!;

    /// <param name="onStarUp">After each star.</param>
    public static MessageBoxPartStarUp ShowWindow(Part part, Action? onStarUp)
    {
        if (VaelModalDialogManager.IsWindowInShown(Dialog))
            HideWindow();
        return ((MessageBoxPartStarUp)VaelModalDialogManager.ShowWindow(Dialog)!).Init(part, onStarUp);
    }

    public static void HideWindow() => VaelModalDialogManager.ExitWindow(Dialog, ModalDialogExitCode.No);

    public MessageBoxPartStarUp Init(Part part, Action? onStarUp)
    {
        this.part = part;
        _onStarUp = onStarUp;
        buttonStarUp.AddListenerRspMode(_ => StarUp(), onCheck: Check, onClickError: ZTUIUtils.ButtonClickError);
        ShowNext();
        return this;
    }

    private void ShowNext()
    {
        _costs = PartInfoOperButtonInfoStarUp.Costs(record);
        srcPartButton.Show(record, PartGridButtonClickMode.CallbackFunc, null, null);
        textTitle.text = part.nameText;
        textTitle.color = ConstCommon.partQualityColors[record.quality];
        textOld.text = $"{record.star}";
        textNew.text = $"{record.star + 1}";
        textStarUpAddAttributeInfo.text = GainText();
        consumeGridListPanel.Show(_costs.Cull(RewardClazz.Account), _ => ShowState());
        ShowState();
    }

    private void ShowState()
    {
        buttonStarUp.UpdateState();
        consumeGridListPanel.Refresh(stateOnly: true);
        var money = _costs.ToAmountList(RewardClazz.Account);
        textAccountAmount.text = money.amountChanges.Count == 0 ? "" : money.ToString();
    }

    private bool Check(VaelButton button)
    {
        if (PartInfoOperButtonInfoStarUp.IsAtMaxStar(record))
        {
            button.errorMsg = VaelLocalization.GetScene("Msg", "MaxLimit");
            return false;
        }

        var canPay = _costs.CheckBalanceOrPicked(out var problem);
        button.errorMsg = problem;
        return canPay;
    }

    private string GainText()
    {
        List<string> gains = [];
        Add(NextStar.GainOf(part));
        Add(NextStar.GainOfCraft(part));
        foreach (var skill in part.skillInfoList.skillInfos)
            if (skill.GetAttrStarUpText().Trim() is { Length: > 0 } more)
                Add(VaelLocalization.FormatType("StarUp", "Skill", skill.GetSimpleNameText(), more.Replace("\n", " · ")));

        var next = record.star + 1;
        if (ConfigPartGrowth.GetHighestLevel(next) is var highest && highest > record.starLevelLimit)
            Add(VaelLocalization.FormatType("StarUp", "HighestLevel", record.starLevelLimit, TextUtils.Highlight($"{highest}")));
        foreach (var sleeper in part.charList.charListDisable.Where(gain => gain.remark == $"StarUpUnlock.{next}"))
            Add(VaelLocalization.Format("StarUp", "CharUnlock", CharTypeValueHelper.GetTextWithScope(sleeper)));
        if (record.quality > 0)
            foreach (var skill in SkillInfoList.WakingAt(next, PartDefine.GetItem(part.name)?.nodeStarUpUnlockSkillList))
                Add(VaelLocalization.Format("StarUp", "SkillUnlock", InfoSkill.Get(skill)?.nameText ?? ""));
        if (part.partType == PartType.MainFrame)
            foreach (var slot in part.sceneObject.GetAllBelow<Slot>(inactive: true))
                if (slot.isStarUpUnlock && slot.starRequire == next && !slot.IsUnlock(record.star, record.level))
                    Add(slot.slotEnable == PartSub.ModuleHero
                        ? VaelLocalization.Get("StarUp", "UnlockSlot_Hero")
                        : VaelLocalization.Format("StarUp", "UnlockSlot_ModuleCarrier", VaelLocalization.Get("PartSub", $"{slot.slotEnable}")));
        return string.Join('\n', gains);

        void Add(string gain)
        {
            if (gain != "")
                gains.Add(gain);
        }
    }
}
