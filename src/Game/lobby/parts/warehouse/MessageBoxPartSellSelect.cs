/// <summary>Sells everything plain of the qualities that are ticked. The ticks stay for the next time.</summary>
public class MessageBoxPartSellSelect : VaelModalDialog
{
    private const string Window = nameof(MessageBoxPartSellSelect);

    private readonly List<DataPart> _parts = [];

    public PartSellSelectRow rowQ0, rowQ1;
    public Text textTitle, textAbout;
    public VaelButton buttonSell;

    [System.Xml.Serialization.XmlIgnore] public PartWarehouseView partView = null!;

    /// <summary>As the store shows them.</summary>
    private PartSub kind => partView.viewFilter.partSub == PartSub.ModuleHero ? PartSub.ModuleHero : PartSub._Error;

    /// <summary>Parts are sold, captains are transferred.</summary>
    private string words => kind == PartSub.ModuleHero ? "CaptainSellSelect" : "PartSellSelect";

    /// <param name="partView">The store from which they are sold.</param>
    public static MessageBoxPartSellSelect ShowWindow(PartWarehouseView partView)
    {
        if (VaelModalDialogManager.IsWindowInShown(Window))
            HideWindow();
        return ((MessageBoxPartSellSelect)VaelModalDialogManager.ShowWindow(Window)!).Init(partView);
    }

    public static void HideWindow() => VaelModalDialogManager.ExitWindow(Window, ModalDialogExitCode.No);

    public override void Awake()
    {
        base.Awake();
        Bind(rowQ0, ZTOption.partSellQ0);
        Bind(rowQ1, ZTOption.partSellQ1);
        buttonSell.AddListener(_ => Sell(), Check, ZTUIUtils.ButtonClickError);

        void Bind(PartSellSelectRow row, VaelPerfBool option) => row.toggle.onChange += isOn =>
        {
            option.Set(isOn);
            buttonSell.UpdateState();
        };
    }

    public MessageBoxPartSellSelect Init(PartWarehouseView partView)
    {
        this.partView = partView;
        textTitle.text = VaelLocalization.GetUI(words, "Title");
        textAbout.text = PartBatch.Words("SellAbout", kind);
        rowQ0.toggle.SetQuietly(ZTOption.partSellQ0);
        rowQ1.toggle.SetQuietly(ZTOption.partSellQ1);
        buttonSell.UpdateState();
        return this;
    }

    private bool Check(VaelButton button)
    {
        _parts.Clear();
        _parts.AddRange(rowQ0.Show(kind));
        _parts.AddRange(rowQ1.Show(kind));
        var canSell = _parts.Count > 0;
        button.errorMsg = canSell ? "" : VaelLocalization.GetUI(words, "NotPart");
        button.textTitle.Live()?.text = canSell
            ? VaelLocalization.FormatUIType(words, "Sell", _parts.Count, VaelAmount.FormatThousandSeparated(_parts.Sum(part => part.GetSellMoney())))
            : PartBatch.Words("SellEnter", kind);
        return canSell;
    }

    private void Sell() => new PartBatch(_parts, isSale: true).Take("", buttonSell.transform, partView.Reload);
}

/// <summary>One quality to sell: ticked or not, how many there are, and what they bring.</summary>
public class PartSellSelectRow : EngineComponent
{
    public int quality;
    public Toggle toggle;
    public Text textName, textCount, textPrice;

    public override void Awake()
    {
        textName.text = VaelLocalization.Get("Quality", $"i{quality}");
        textName.color = ConstCommon.partQualityColors[quality];
    }

    /// <returns>Those that shall go.</returns>
    public List<DataPart> Show(PartSub kind)
    {
        var parts = PartViewOperationPanel.Plain(PartViewOperationPanel.Sellable(), kind, quality).Get();
        textCount.text = NumberTexts.Of(parts.Count);
        textPrice.text = VaelAmount.FormatThousandSeparated(parts.Sum(part => part.GetSellMoney()));
        return toggle.isOn ? parts : [];
    }
}
