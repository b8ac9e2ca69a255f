/// <summary>A place for a whole unit on something greater. Its object's name is that of the slot.</summary>
public abstract class SubUnitSlot : EngineComponent
{
    /// <summary>Who stands there; empty for nobody.</summary>
    public string unitName = "";

    /// <summary>For scripts.</summary>
    public string rule = "";

    /// <summary>The slot's own object becomes the unit.</summary>
    public bool embed;

    /// <summary>What a plan says of slots goes before what their template says.</summary>
    public static void Assign<T>(List<T> slots, List<DataSubUnit> plan) where T : SubUnitSlot
    {
        foreach (var slot in slots)
            if (plan.Find(p => p.slotName == slot.name) is { } planned)
            {
                slot.unitName = planned.unitName;
                slot.rule = planned.rule;
            }
    }

    /// <summary>Makes the unit and puts it there; null after an error in the log.</summary>
    public Unit? Fill(PlayerData player, int level, int star, string? style, BattleUnitContainer? container, bool isEmbedded)
    {
        var made = isEmbedded
            ? UnitManager.CreateEmbedSubUnit(sceneObject, player, unitName, level, star, style, container)
            : UnitManager.CreateSubUnit(player, unitName, level, star, style, container);
        if (made == null)
            return null;
        if (!isEmbedded)
        {
            made.transform.SetParent(transform);
            made.transform.localPosition = default;
            made.transform.localAngle = 0;
        }

        made.MoveCtrlResetPosition(made.transform.position, made.transform.angle);
        return made;
    }
}

/// <summary>A place on a hull for a tower, which shields the ship as long as it stands. The hull's model or a ready-made ship says who stands there.</summary>
public class PrefabUnitSubUnitSlot : SubUnitSlot
{
    internal static void FillAll(PrefabUnit ship, List<DataSubUnit> plan)
    {
        var slots = ship.GetAllBelow<PrefabUnitSubUnitSlot>(inactive: true);
        foreach (var unknown in plan.Where(p => !slots.Exists(slot => slot.name == p.slotName)))
            VaelLog.Error($"{ship.prefabUnitName}: its hull has no \"{unknown.slotName}\"{Suggestion.For(unknown.slotName, slots.Select(s => s.name))}");
        Assign(slots, plan);
        foreach (var slot in slots)
        {
            var tower = slot.unitName == "" ? null : slot.Fill(ship.player, ship.level, ship.star, ship.style, null, slot.embed);
            if (tower != null)
                ship.AddSubUnit(tower, addWithChildModel: false);
        }
    }
}
