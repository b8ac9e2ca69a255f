/// <summary>Puts parts on ships and takes them off. The ship and its design are right afterwards; whoever calls shows it.</summary>
public static class PartFitting
{
    /// <summary>From the store, or from another place of the same ship. What was there goes where the new part came from.</summary>
    public static bool Install(DataPart part, CustomUnit unit, Slot slot)
    {
        if (!part.isInstalled)
            return CorePartOper.Install(unit, slot, part, saveAndRecalcAtOnce: true) != null;
        if (unit.allParts.FirstOrDefault(built => built.id == part.id) is var built && (built == null || built.slotPlug == slot))
            return false;
        var (from, old) = (built.slotPlug!, slot.partPlugin);
        built.PlugOut();
        if (old != null)
        {
            old.PlugOut();
            old.PlugIn(from, unit);
        }

        built.PlugIn(slot, unit);
        Save(unit);
        return true;
    }

    /// <summary>Back into the store.</summary>
    public static void Uninstall(DataPart part, CustomUnit unit)
    {
        if (unit.allParts.FirstOrDefault(built => built.id == part.id) is var built && built == null)
            return;
        built.PlugOut();
        Remove(built);
        Save(unit);
    }

    /// <summary>Back into the store with all that this hull takes no longer: what parts are made for can change. True when there was any.</summary>
    public static bool RemoveStrangers(CustomUnit unit)
    {
        var strangers = unit.allParts.Where(part => part.slotPlug != null && !Part.InstallCheck_WhenInit(part.dataPart!, unit)).ToList();
        strangers.ForEach(part => Uninstall(part.dataPart!, unit));
        return strangers.Count > 0;
    }

    /// <summary>Builds a part anew where it sits: it has other traits now.</summary>
    public static void Renew(DataPart part)
    {
        if (UnitSources.GetPart(part) is var old && (old == null || old.slotPlug == null))
            return;
        var (unit, slot) = ((CustomUnit)old.unit!, old.slotPlug);
        old.PlugOut();
        old.sceneObject.DestroyImmediate();
        Part.CreateSinglePartForInstall(part, unit)!.PlugIn(slot, unit);
        unit.Recalc();
    }

    /// <summary>A place for which the player's own rules say no.</summary>
    /// <param name="problem">The key of what he is told; empty for a part of the wrong kind.</param>
    public static bool Fits(DataPart part, CustomUnit unit, Slot slot, out string problem)
    {
        problem = "";
        return part.sub == slot.slotEnable && MayCome(part, unit, out problem);
    }

    /// <summary>Whether the ship takes the part anywhere.</summary>
    public static bool MayCome(DataPart part, CustomUnit unit, out string problem)
    {
        problem = part.installOn == unit.customUnitId ? ""
            : unit.curPowerUsed + part.powerCost > unit.powerSupply && part.powerCost > 0 ? "NoEnoughPower"
            : part.level > WorldData.playerBase.level ? "PartPluginLevelLimit"
            : part.sub == PartSub.ModuleHero && unit.moduleHeros.Exists(hero => hero.name == part.name) ? "HeroPartInstallOnlyOne"
            : !Part.InstallCheck_WhenInit(part, unit) ? "PartLimitMainFrameDismatch"
            : !Places(unit).Exists(slot => slot.slotEnable == part.sub) ? "ShipHasNoPlace"
            : "";
        return problem == "";
    }

    private static List<Slot> Places(CustomUnit ship) => ship.rootPart!.sceneObject.GetAllBelow<Slot>(inactive: true);

    /// <summary>Where the ship takes parts by now.</summary>
    public static IEnumerable<Slot> OpenPlaces(CustomUnit ship) =>
        Places(ship).Where(place => place.IsUnlock(ship.rootPart!.star, ship.rootPart.level));

    private static void Remove(Part built)
    {
        built.dataPart!.installOn = 0;
        built.sceneObject.DestroyImmediate();
    }

    private static void Save(CustomUnit unit)
    {
        unit.SaveSlots();
        unit.Recalc();
    }
}
