// How a player gets the part, and whether he has room for it.
public partial class RewardPart
{
    /// <summary>This client is too old to know the part.</summary>
    public static Action<string>? onUnknownPart;

    static RewardPart() => GameLoop.onReset += () => onUnknownPart = null;

    private bool isFull => dataPart!.sub switch
    {
        PartSub.ModuleHero => player.parts.heroCount >= player.totalHeroCapacity,
        PartSub.MainFrame => player.customUnits.count >= player.totalCustomUnitCapacity,
        _ => player.parts.count >= player.totalPartCapacity,
    };

    public override string overMaxLimitMsg => !isValid ? VaelLocalization.Get("UnknownPartDesc")
        : dataPart is null ? ""
        : VaelLocalization.FormatScene("Msg", dataPart.sub switch
        {
            PartSub.ModuleHero => "HeroCapacityLimit",
            PartSub.MainFrame => "AmountLimit", // of ships: the warehouse may well be empty
            _ => "PartCapacityLimit",
        }, nameText);

    /// <summary>A hull comes with a ship around it.</summary>
    public override void AS_ApplyAdd(JsonNode data)
    {
        if (!isValid)
        {
            onUnknownPart?.Invoke(name);
            return;
        }

        if (mode == RewardPartMode.UserData)
        {
            VaelLog.Error("RewardPart.AS_ApplyAdd:this reward is UserData, is for show only!");
            return;
        }

        if (CreateData().dataPart is not { } part)
            return;
        player.parts.AS_Add(part, data);
        if (part.type != PartType.MainFrame)
            return;

        var ship = new DataCustomUnit(player.parts) { nickName = VaelLocalization.GetCore("MainFrameDefaultUnitAgent", part.name), rootId = part.id };
        player.customUnits.AS_Add(ship, data);
        part.installOn = ship.id;
        player.customUnits.Wear(player.permissions);
        RewardCustomUnit.onShipsChanged?.Invoke();
    }

    public override void ASRollback()
    {
        if (dataPart is null)
            return;
        if (dataPart.type == PartType.MainFrame && dataPart.installOn > 0 && player.customUnits.Get(dataPart.installOn) is { } ship)
        {
            player.customUnits.ASRollback_Add(ship);
            RewardCustomUnit.onShipsChanged?.Invoke();
        }

        player.parts.ASRollback_Add(dataPart);
    }

    /// <summary>A part by chance is drawn now, and stays the same when it is given.</summary>
    public override bool IsOverMaxLimit(out string errMsg)
    {
        var isOver = CreateData().dataPart is null || isFull;
        errMsg = isOver ? overMaxLimitMsg : "";
        return isOver;
    }

    /// <summary>Whether this very part has room: 1 or 0. In a list of rewards it is counted like all others.</summary>
    public new int CheckOverMaxLimitBatchAmount(int batchCount) => CreateData().dataPart is null or { sub: PartSub.MainFrame } || !isFull ? 1 : 0;
}
