/// <summary>A fortress of many units on one object, each in its slot.</summary>
public class BattleUnitContainer : EngineComponent
{
    /// <summary>Those that stand by themselves. The towers of the main unit are its sub-units.</summary>
    public List<Unit> units = [];

    public Model model;

    /// <param name="configName">Of a group that says what stands where; empty for what the slots themselves say.</param>
    public void Create(PlayerData player, int level, int star, string configName, string? style)
    {
        model = Get<Model>()!;
        var slots = GetAllBelow<BattleUnitContainerSlot>(inactive: true);
        if (configName != "" && UnitContainerDefine.Get(configName) is { } plan)
            SubUnitSlot.Assign(slots, plan);

        var mainSlot = slots.Find(s => s.isMain && s.unitName != "");
        var main = mainSlot == null ? null : Fill(mainSlot, mainSlot.embed);
        if (main != null)
            units.Add(main);
        foreach (var slot in slots)
        {
            if (slot.isMain || slot.unitName == "")
                continue;
            var isTower = main != null && slot.isSub;
            var made = Fill(slot, isTower && slot.embed);
            if (made == null)
                continue;
            if (isTower)
                main!.AddSubUnit(made, addWithChildModel: false);
            else
                units.Add(made);
        }

        Unit? Fill(BattleUnitContainerSlot slot, bool isEmbedded) => slot.Fill(player, level, star, style, this, isEmbedded);
    }
}

/// <summary>A place in a fortress.</summary>
public class BattleUnitContainerSlot : SubUnitSlot
{
    /// <summary>It carries the others.</summary>
    public bool isMain;

    /// <summary>Belongs to the main unit, which nothing can hit as long as this one stands.</summary>
    public bool isSub;
}
