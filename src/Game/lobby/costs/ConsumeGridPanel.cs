/// <summary>One thing that is paid, and how much of it the player has. Where he must choose a part, a touch lets him.</summary>
public class ConsumeGridPanel : EngineComponent
{
    private static readonly Color _grey = new(0.5f, 0.5f, 0.5f);

    private Action<ConsumeGridPanel>? _refreshCallback;
    private Material? _matOrign;

    public Image imageIcon;
    public Image? imageGridBottom, imageFrame, imageQuality, imageGlow, imageNeedPick;
    public Text? textAmount, textStar, textState, textName;

    /// <summary>Of the icon, while the cost can't be paid.</summary>
    public Material? matDisable;

    public bool useQualityColorToText;

    public IConsume? consume { get; set; }

    public override void Awake()
    {
        _matOrign = imageIcon.material;
        sceneObject.Need<Button>().onClick += OnClickShowButton;
    }

    /// <param name="refreshCallback">After the player chose a part.</param>
    public virtual void Show(IConsume consume, Action<ConsumeGridPanel>? refreshCallback)
    {
        this.consume = consume;
        _refreshCallback = refreshCallback;
        Refresh();
    }

    /// <summary>Only what follows from what the player has and chose.</summary>
    public virtual void RefreshState()
    {
        var isPaid = consume!.isBalanceEnoughOrPicked;
        imageNeedPick.Live()?.enabled = consume is { isNeedPick: true, isPicked: false };
        imageIcon.sprite = consume.image;
        imageIcon.enabled = imageIcon.sprite != null;
        if (!imageIcon.enabled)
            VaelLog.Error($"reward image is null: {consume.clazz}:{consume.name}");
        imageIcon.material = isPaid ? _matOrign : matDisable;
        textState.Live()?.text = RewardClazzHelper.IsAmountType(consume.clazz) ? HaveOf(consume, isPaid) : consume.stateText;
        var amount = GoodsBase.Separate(consume.amountStr);
        textAmount.Live()?.text = isPaid ? amount : $"<color=grey>{amount}</color>";
    }

    public virtual void Refresh()
    {
        RefreshState();
        var quality = consume!.qualityIconColor;
        Icons.Set(imageGlow, consume.glow, (consume.isBalanceEnoughOrPicked ? quality : _grey).WithAlpha(imageGlow.Live()?.color.a ?? 0));
        Icons.Set(imageFrame, consume.frame, quality);
        Icons.Set(imageGridBottom, consume.gridBottom, quality);
        imageQuality.Live()?.color = quality;
        if (textName != null)
        {
            textName.text = consume.nameText;
            textName.color = useQualityColorToText ? consume.qualityColor : textName.color;
        }

        textStar.Live()?.text = consume is ConsumePart { star: > 0 } part ? $"+{part.star}" : "";
        QualityEffectManager.Get(imageFrame == null ? rect! : imageFrame.rect!, consume.quality, 0);
    }

    public virtual void OnClickShowButton()
    {
        if (consume is ConsumePart part)
            Choose(part);
        else if (consume is not null && RewardClazzHelper.IsAmountType(consume.clazz))
            Explain.ShowGoods(rect!, $"{consume.longDesc}\n{consume.balanceTextStr}");
    }

    private static string HaveOf(IConsume cost, bool isPaid)
    {
        var balance = VaelAmount.FormatThousandSeparated(cost.balanceWithPoint);
        return $"{cost.nameText}\n{(isPaid ? balance : TextUtils.DisableText(balance))} / {VaelAmount.FormatThousandSeparated(cost.amountWithPoint)}";
    }

    private void Choose(ConsumePart cost)
    {
        var box = (PartWarehouseSelectMsgBox)VaelModalDialogManager.ShowWindow("MessageBoxPartWarehouseSelect")!;
        box.SetExitCallback(ModalDialogExitCode.Yes, _ =>
        {
            if (box.selectList.GetList() is not [var chosen, ..])
                return;
            if (chosen.star > cost.star)
                VaelModalDialogManager.ShowWindow_MessageBoxYesNo()!.ShowMsg("StarUpMore").SetExitCallback(ModalDialogExitCode.Yes, _ => Pick(chosen));
            else
                Pick(chosen);
        });
        box.ShowSelect(cost.partFilter!);

        void Pick(DataPart chosen)
        {
            cost.Pick(chosen);
            _refreshCallback?.Invoke(this);
            Refresh();
        }
    }
}
