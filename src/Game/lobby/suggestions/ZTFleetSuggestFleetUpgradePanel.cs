/// <summary>Raises the whole fleet with one touch.</summary>
public class ZTFleetSuggestFleetUpgradePanel : EngineComponent
{
    private const float Gap = 20;

    internal static readonly Color gainColor = VaelColor.HexStrToColor("7FE0A0FF");

    private readonly CoreFleetSuggestUpgrade _upgrade = new();
    private Action? _onChanged;

    public VaelButton buttonUpgrade;
    public Text textDesc;
    public RectTransform window;

    public bool isEmpty { get; private set; }

    public override void Awake() => buttonUpgrade.AddListener(_ =>
    {
        var grown = _upgrade.planText;
        if (_upgrade.Commit() is null or { isError: true })
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.LevelUp);
        Tips.AboveWindow(window, grown);
        _onChanged?.Invoke();
    });

    /// <summary>For a window that opens anew.</summary>
    public void Reset() => sceneObject.isActive = false;

    /// <summary>When there is no advice left at all.</summary>
    public void ShowWhy() => sceneObject.isActive = true;

    public void Init(Action onChanged)
    {
        _onChanged = onChanged;
        Refresh();
    }

    /// <summary>
    /// Whoever raises one ship after the other finds no other button below his finger when the last one is done: the row stays, and says why.
    /// </summary>
    public void Refresh()
    {
        isEmpty = !_upgrade.Do();
        sceneObject.isActive |= !isEmpty;
        buttonUpgrade.sceneObject.isActive = !isEmpty;
        var button = buttonUpgrade.rect!;
        textDesc.rect!.offsetMax = textDesc.rect.offsetMax with { X = isEmpty ? button.offsetMax.X : button.offsetMin.X - Gap };
        if (isEmpty)
        {
            textDesc.text = $"{_upgrade.stateText}\n{ShipWish.savingText}".TrimEnd();
            return;
        }

        textDesc.text = _upgrade.stateText + GainLine(_upgrade.scoreGain);
        buttonUpgrade.textTitle!.text = VaelLocalization.FormatUIType("FleetSuggest", "UpgradeTo", _upgrade.level);
        buttonUpgrade.textTips!.text = AmountChange.Create(AmountClazz.Account, "Money", _upgrade.moneyCost).ToString(VaelAmount.Format.ThousandSeparated);
        OperButton.PlaceWords(buttonUpgrade);
    }

    /// <summary>Goes below what brings so much.</summary>
    internal static string GainLine(int score) => score <= 0 ? ""
        : "\n" + TextUtils.TextColor(VaelLocalization.FormatUIType("FleetSuggest", "ScoreGain", VaelAmount.FormatThousandSeparated(score)), gainColor);
}
