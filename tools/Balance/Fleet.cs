using System.Globalization;

/// <summary>The ships that a player sends, and how far they have grown by a mission.</summary>
/// <param name="grown">The level of all parts, the stars of hulls, and those of the rest.</param>
public record Fleet(string name, Func<int, (int level, int hullStar, int star)> grown)
{
    private static readonly string[] _ships = ["MF_YouQiBin_Newbie", "MF_ChangJian_Newbie", "MF_ChangJian_Newbie2", "Yard_Lantern", "Yard_Maul"];

    /// <summary>So many of them go.</summary>
    public static int size = 3;

    /// <summary>
    /// A starter never spends anything. Fitting is who spends all that his victories brought: levels for everything, but metal for few
    /// stars; strong is who has played half as many missions more than needed. Advised is who does what the game tells him, and nothing else.
    /// </summary>
    public static readonly Fleet[] all =
    [
        new("starter", _ => (1, 0, 0)),
        new("fitting", mission => (mission, Math.Max(Math.Min(1, mission / 5), StarsFor(mission)), Math.Max(mission / 10, StarsFor(mission)))),
        new("strong", mission => (mission + 3, mission / 4 + 1, mission / 4 + 1)),
        new("advised", _ => default),
    ];

    /// <summary>Its ships are those of a <see cref="Career"/>.</summary>
    public bool isAdvised => name.StartsWith("advised", StringComparison.Ordinal);

    /// <summary>One of them, or one with other levels: "fitting-3", "starter+2".</summary>
    public static Fleet Named(string name)
    {
        var end = name.IndexOfAny(['-', '+']);
        var fleet = all.Single(f => f.name == (end < 0 ? name : name[..end]));
        if (end < 0)
            return fleet;

        var more = int.Parse(name[end..], CultureInfo.InvariantCulture);
        return new(name, mission => fleet.grown(mission) is var (level, hullStar, star) ? (Math.Max(1, level + more), hullStar, star) : default);
    }

    /// <summary>Other parts to try, by the ones whose places they take.</summary>
    public static readonly Dictionary<string, string> swaps = [];

    /// <summary>What all places of a name hold, whatever stands there else; an empty name for nothing.</summary>
    public static (string place, string part)? trial;

    /// <summary>Gives the ships to the player. Their numbers begin with 1. Where ore is wanted, one of them can dig.</summary>
    public virtual void Build(InfoMissionList.Mission mission)
    {
        if (isAdvised)
        {
            Career.Return(StageOf(mission));
            return;
        }

        var (level, hullStar, star) = grown(StageOf(mission));
        var digs = mission.wantsOre;
        foreach (var ship in _ships.Take(size))
        {
            var unit = CustomUnitTemplateDefine.CreateUnit(swaps.GetValueOrDefault(ship, ship), out var parts)!;
            if (trial is { } other)
                Refit(unit, parts!, other.place, other.part);
            foreach (var part in parts!)
            {
                part.level = level;
                part.star = part.sub == PartSub.MainFrame ? hullStar : star;
                part.name = swaps.GetValueOrDefault(part.name, part.name);
                if (digs && part.name == "WH_TwinCannon")
                {
                    part.name = "WH_Drill";
                    digs = false;
                }
            }
        }
    }

    /// <summary>Before which mission a player has the fleet for this one.</summary>
    public static int StageOf(InfoMissionList.Mission mission) => mission is { missionType: "", difficulty: 0 } ? mission.id : mission.unitLevel;

    /// <summary>The fewest with which a part can have this level.</summary>
    private static int StarsFor(int level) => Math.Max(0, (level - 8) / 3);

    // Ships leave out what they have no place for.
    private static void Refit(DataCustomUnit unit, List<DataPart> parts, string place, string name)
    {
        unit.slots.RemoveAll(slot => slot.name.StartsWith(place, StringComparison.Ordinal));
        foreach (var number in name == "" ? [] : char.IsDigit(place[^1]) ? [""] : new[] { "1", "2", "3", "4" })
        {
            var slot = new UnitPlan.Place(isRoot: false) { name = name, slotName = place + number };
            var part = slot.CreatePart()!;
            slot.Install(part, unit, unit.id);
            parts.Add(part);
        }
    }
}
