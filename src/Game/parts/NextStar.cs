/// <summary>
/// What one more star makes of the values of a part. It gets the star for a moment, so that captains, traits and everything else on its ship
/// do what they will do then.
/// </summary>
public static class NextStar
{
    /// <summary>What changes, a line each: "Attack 160 → 164".</summary>
    public static string GainOf(Part part)
    {
        var now = Values(part);
        Try(part, part.star + 1);
        var then = Values(part);
        Try(part, part.star - 1);
        return Tell(now, then);
    }

    /// <summary>The stars of a hangar are those of what it launches. Empty for all other parts.</summary>
    public static string GainOfCraft(Part hangar) =>
        hangar.skillInfoList.GetCarrierSkillInfo() is { launchedUnitName: { Length: > 0 } craft }
            ? Tell(CraftValues(hangar, craft, hangar.star), CraftValues(hangar, craft, hangar.star + 1))
            : "";

    private static void Try(Part part, int star)
    {
        part.SetStar(star);
        if (part.unit != null)
            part.unit.Recalc();
        else
            part.RecalcSinglePartForShow();
    }

    private static List<(string name, string value)> CraftValues(Part hangar, string name, int star)
    {
        var level = WorldData.player.LevelOfCraft(name, hangar.level);
        var craft = UnitManager.CreateSimpleUnitNoReg(WorldData.player, name, level, star, UnitHideFlag.DataOnly, hangar);
        if (craft == null)
            return [];
        var values = craft.Get<Part>() is { } body ? Values(body, craft) : [];
        craft.sceneObject.Destroy();
        return values;
    }

    private static List<(string name, string value)> Values(Part part, Unit? craft = null)
    {
        var lines = new PartInfoCollector(partOrSimpleUnit: craft == null) { simpleUnit = craft };
        part.sceneObject.Send("MC_WriteInfoText", lines);
        return [.. lines.allAttrList.Select(line => (line.GetNameText(), line.GetTotalText())).Where(line => line.Item2 != ""), .. Talents(part)];
    }

    /// <summary>What a captain is good at stands on his card beside the other values.</summary>
    private static IEnumerable<(string name, string value)> Talents(Part part)
    {
        if (part.partSub != PartSub.ModuleHero)
            return [];
        var points = new HeroStatPointInfo();
        points.Load(PartDefine.GetStatPoint(part.name), part);
        return Enumerable.Range(0, UnitStatPointInfo.StatCount).Select(stat => (VaelLocalization.Get("StatPointName", $"i{stat}"), points.ToValueText(stat)));
    }

    private static string Tell(List<(string name, string value)> now, List<(string name, string value)> then) =>
        string.Join('\n', from old in now
                          let next = then.Find(line => line.name == old.name).value
                          where next is not null && next != old.value
                          select $"{old.name} {old.value} → {TextUtils.Highlight(next)}");
}
