using System.Diagnostics;

/// <summary>What the definition tables cost.</summary>
public static class TableFigures
{
    // Only the first time in a process is like a start of the game.
    private static readonly Lazy<List<double>> _firstLoad = new(() =>
    {
        var frames = new List<double>();
        var steps = ConfigLoader.LoadConfig();
        for (var goesOn = true; goesOn;)
        {
            var start = Stopwatch.GetTimestamp();
            goesOn = steps.MoveNext();
            frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        return ConfigLoader.configLoaded ? frames : throw new InvalidOperationException("The tables have mistakes.");
    });

    /// <summary>All tables, read for the first time.</summary>
    [Figure(500, FigureAttribute.Milliseconds)]
    public static double TablesAtStart() => _firstLoad.Value.Sum();

    /// <summary>The longest time for which the loading bar stands still meanwhile.</summary>
    [Figure(150, FigureAttribute.Milliseconds)]
    public static double LongestTableFrame() => _firstLoad.Value.Max();

    /// <summary>Looking up definitions by name.</summary>
    [Figure(0, FigureAttribute.Bytes)]
    public static double DefinitionLookup()
    {
        _ = _firstLoad.Value;
        return Measure.Bytes(() =>
        {
            _ = ConfigChestList.Get("PartChest")!.items.Length + ConfigMisc._.NameMaxLength;
            _ = InfoPlayerItem.Get("FuelBox")!.id + InfoMission.Get("Blockade")!.unitLevel + InfoMission.Get(1)!.unitLevel;
            _ = InfoPlayerPermission.Get("PartSingle.WH_RailGun")!.isRelation && InfoPlayerVar.Get("Reinforce.GunneryDrill").isRelation;
            _ = PartDefine.GetBaseValue("WH_RailGun") + PartDefine.GetInfoAttrBase("WH_RailGun")!.Attributes.Count;
            _ = SimpleUnitDefine.GetUnitType("Swift") | SimpleUnitDefine.GetUnitType("Ore");
            _ = InfoSkill.Get("Overdrive")!.isCooldown && InfoBullet.Get("Slug")!.param.ContainsKey("speed");
            _ = PrefabUnitDefine.GetMainFrameName("Ember_Maul").Length + InfoPartMapping.Get("MH_Corsair", out _).Length + InfoAffix.Get("KEE1")!.ilvl;
            _ = DefineEffectStyle.Get("Explode", "Small", "Ember")!.mode;
            _ = InfoFaction.GetMainColor(InfoFaction.FactionId_Player, "Ember");
        });
    }
}
