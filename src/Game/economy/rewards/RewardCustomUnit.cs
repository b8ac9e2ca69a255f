/// <summary>A whole ship with all its parts.</summary>
public class RewardCustomUnit : RewardBase
{
    private const int BestQuality = 19;

    /// <summary>The ships of the player have changed.</summary>
    public static Action? onShipsChanged;

    /// <summary>Says what ships with this hull can do.</summary>
    public static Func<string, string> describe = _ => "";

    private DataPart? _mainFrame;
    private DataCustomUnit? _ship;
    private List<DataPart> _parts = [];

    static RewardCustomUnit() => GameLoop.onReset += () => (onShipsChanged, describe) = (null, _ => "");

    public RewardCustomUnit()
    {
    }

    public RewardCustomUnit(string name) => Init(name);

    public override RewardClazz clazz => RewardClazz.CustomUnit;
    public override string nameText => CustomUnitTemplateDefine.GetNameText(name);
    public override string nameWithAmount => nameText;
    public override string shortDesc => nameText;
    public override string shortDescForDouble => "";
    public override string descInlineIcon => nameText;
    public override string overMaxLimitMsg => VaelLocalization.FormatScene("Msg", "AmountLimit", nameText);

    public override string longDesc =>
        $"{TextUtils.TextColor(nameText, qualityColor)}\n{CustomUnitTemplateDefine.GetDescText(name)}\n\n"
        + describe(CustomUnitTemplateDefine.GetMainFrameName(name));

    public RewardCustomUnit Init(string name)
    {
        this.name = name;
        quality = BestQuality;
        amount = 1;
        _GenInfo();
        return this;
    }

    public void _GenInfo() => image = TableIcons.First("GUI/PartIcon", PartDefine.GetIcon(CustomUnitTemplateDefine.GetMainFrameName(name)));

    public override void AS_ApplyAdd(JsonNode data)
    {
        _ship = CustomUnitTemplateDefine.CreateUnit(name, out var parts, player);
        _parts = parts ?? [];
        if (_ship is null)
            return;
        player.customUnits.AS_Add(_ship, data);
        player.parts.AS_Add(_parts, setUserFlagNew: false, data);
        player.customUnits.Wear(player.permissions);
        onShipsChanged?.Invoke();
    }

    public override void ASRollback()
    {
        _parts.ForEach(player.parts.ASRollback_Add);
        if (_ship is not null)
            player.customUnits.ASRollback_Add(_ship);
        _ship = null;
        _parts = [];
        onShipsChanged?.Invoke();
    }

    /// <summary>The hull, for show.</summary>
    public DataPart? CreateMainFrameData() => _mainFrame ??= CustomUnitTemplateDefine.CreateMainFrameData(name);

    public override IReward Copy() => new RewardCustomUnit(name) { player = player };
}
