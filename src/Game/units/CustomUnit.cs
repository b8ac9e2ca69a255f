/// <summary>A ship that a player put together.</summary>
public class CustomUnit : AssembleUnit
{
    public int customUnitId { get; private set; }
    public DataCustomUnit? dataCustomUnit { get; private set; }

    /// <summary>In the language of now, unless the player gave it.</summary>
    public string nickName => dataCustomUnit is { } data ? ShipNames.Of(data.GetMainFrameName(), data.nickName) : "";

    public override int score => dataCustomUnit?.GetScore() ?? 0;
    protected override int[] crewPoints => dataCustomUnit is { id: > 0 } data ? CrewPoints.Get(player.scStates, data) : [];
    public override string nameText => nickName != "" ? nickName : base.nameText;

    public void Init(PlayerData player, int id, UnitHideFlag unitHideFlag)
    {
        this.player = player;
        unitClass = UnitClass.Custom;
        customUnitId = id;
        dataCustomUnit = player.customUnits?.Get(id) ?? throw new InvalidDataException($"the player has no ship {id}");
        Assemble(dataCustomUnit, dataCustomUnit.skin == "" ? InfoFaction.GetDefaultStyle(faction) : dataCustomUnit.skin, unitHideFlag);
        if (partError && !hasUnknownPart && !isError && player.playerType == PlayerType.MainUser)
            GiveBackMisfits(dataCustomUnit);
    }

    public void SaveSlots()
    {
        SaveSlots(dataCustomUnit!);
        dataCustomUnit!.DP_DirtySlot();
    }

    /// <summary>Only after a complete assembly: parts that this client does not know must not get lost.</summary>
    public void SaveSlots(DataAssembleUnit data)
    {
        if (hasUnknownPart || isError)
            VaelLog.Error($"{this} has parts that are not known here, so it is not saved");
        else
            SaveDesign(data);
    }

    public void SetNickName(string name)
    {
        dataCustomUnit!.nickName = name;
        dataCustomUnit.DP_DirtyName();
    }

    /// <summary>Places can change what they are for. What no longer fits lies in the store again.</summary>
    private void GiveBackMisfits(DataCustomUnit data)
    {
        var before = data.slots.ConvertAll(static slot => slot.id);
        SaveSlots();
        foreach (var id in before.Except(data.slots.Select(static slot => slot.id)))
            player.parts.all.GetValueOrDefault(id)?.installOn = 0;
        WorldData.customUnits.LazyPush();
    }
}
