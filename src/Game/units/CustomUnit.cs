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
        if (partError && !isError && player.playerType == PlayerType.MainUser && GiveBackMisfits(dataCustomUnit))
        {
            dataCustomUnit.DP_DirtySlot();
            WorldData.customUnits.LazyPush();
        }
    }

    public void SaveSlots()
    {
        GiveBackMisfits(dataCustomUnit!);
        dataCustomUnit!.DP_DirtySlot();
    }

    public void SaveSlots(DataAssembleUnit data)
    {
        if (isError)
            VaelLog.Error($"{this} has no hull that is known here, so it is not saved");
        else
            SaveDesign(data);
    }

    public void SetNickName(string name)
    {
        dataCustomUnit!.nickName = name;
        dataCustomUnit.DP_DirtyName();
    }

    /// <summary>Places can change what they are for. What no longer fits lies in the store again. True when there was any.</summary>
    private bool GiveBackMisfits(DataCustomUnit data)
    {
        var before = data.slots.ConvertAll(static slot => slot.id);
        SaveSlots(data);
        List<int> misfits = [.. before.Except(data.slots.Select(static slot => slot.id)).Where(static id => id > 0)];
        foreach (var id in misfits)
            if (player.parts.all.GetValueOrDefault(id) is { } part && part.installOn == customUnitId)
                part.installOn = 0;
        return misfits.Count > 0;
    }
}
