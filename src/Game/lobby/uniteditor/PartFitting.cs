/// <summary>Puts parts on ships and takes them off. The ship and its design are right afterwards; whoever calls shows it.</summary>
public static class PartFitting
{
    /// <summary>From the store, or from another place of the same ship. What was there goes where the new part came from.</summary>
    public static bool Install(DataPart part, CustomUnit unit, Slot slot)
    {
        var part1 = part.isInstalled ? unit.allParts.FirstOrDefault(built => built.id == part.id) : Part.CreateSinglePartForInstall(part, unit);
        if (part1 == null || part1.slotPlug == slot)
            return false;
        var (from, old) = (part1.slotPlug, slot.partPlugin);
        part1.PlugOut();
        if (old != null)
        {
            old.PlugOut();
            if (from != null)
                old.PlugIn(from, unit);
            else
                Remove(old);
        }

        part1.PlugIn(slot, unit);
        part.installOn = unit.customUnitId;
        if (CoreCustomUnitPartAnalytic.IsIdle(part))
            ZTMsgBoxFleetSuggest.LeaveAlone(part);
        Save(unit);
        return true;
    }

    /// <summary>From another ship. What was there goes where the new part came from, if that ship takes it. Drills go back into the store.</summary>
    public static bool Exchange(DataPart part, CustomUnit giver, CustomUnit unit, Slot slot)
    {
        var (from, old) = (UnitSources.GetPart(part)!.slotPlug!, slot.partPlugin.Live()?.dataPart);
        Uninstall(part, giver);
        if (!Install(part, unit, slot))
            return false;
        if (old is { isSim: false } && Fits(old, giver, from, out _))
            Install(old, giver, from);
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

    /// <summary>Who has a place for the part now: rather one of the fleet, then one where it is free, then the strongest. Null where all are closed.</summary>
    public static CustomUnit? FindTaker(DataPart part)
    {
        var fleet = ZTFleetUseEditorUIEvent.GetCustomUnits();
        return (from ship in ownShips
                where MayCome(part, ship, out _)
                let places = OpenPlaces(ship).Where(place => place.slotEnable == part.sub).ToArray()
                where places.Length > 0
                orderby fleet.Contains(ship.customUnitId) descending, Array.Exists(places, static place => place.partPlugin == null) descending
                select ship).FirstOrDefault();
    }

    /// <summary>The closed place for the part that the fewest stars open, and whose it is. Null where stars open none.</summary>
    public static (CustomUnit ship, Slot place)? FindNextTaker(DataPart part) =>
        (from ship in ownShips
         where Part.InstallCheck_WhenInit(part, ship)
         from place in Places(ship)
         where place.slotEnable == part.sub && place.isStarUpUnlock && !place.IsUnlock(ship.rootPart!.star, ship.rootPart.level)
         orderby place.starRequire - ship.rootPart!.star
         select ((CustomUnit, Slot)?)(ship, place)).FirstOrDefault();

    /// <summary>The hull of a ship in the shop that this part is made for, or that comes with such a part.</summary>
    public static string? FindTakerOnSale(DataPart part)
    {
        var hulls = PartDefine.GetItem(part.name)?.limitMainFrame;
        InfoShopProductList products = [];
        InfoShopProductList.Init(list => products = list);
        return products.SelectMany(static product => product.rewardList ?? []).Where(static reward => reward.clazz == RewardClazz.CustomUnit)
            .Select(static reward => CustomUnitTemplateDefine.GetPlan(reward.name)).OfType<UnitPlan>()
            .FirstOrDefault(ship => hulls?.Contains(ship.mainFrameName) ?? ship.places.Any(place => PartDefine.GetSub(place.name) == part.sub))?.mainFrameName;
    }

    private static IEnumerable<CustomUnit> ownShips =>
        (ZT2GenericSourceList.own?.strongestFirst ?? []).Select(static source => source.unit).OfType<CustomUnit>();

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
