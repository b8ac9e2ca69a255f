using System.Text.RegularExpressions;
using System.Xml.Serialization;

/// <summary>The missions of one type, by ascending number.</summary>
[XmlRoot("MissionList")]
public class InfoMissionList
{
    [XmlElement("Mission")] public List<Mission> missions = [];

    /// <summary>Brings a list that was just read into the form on which battles rely.</summary>
    public void Check(string missionType)
    {
        missions.Sort((a, b) => a.id.CompareTo(b.id));
        foreach (var mission in missions)
        {
            mission.missionType = missionType;
            mission.fleetCreator?.KeepPlaces();
            mission.unitLevel = AtLeast(1, mission.unitLevel, "unitLevel", mission);
            mission.unitStar = AtLeast(0, mission.unitStar, "unitStar", mission);
            foreach (var comers in mission.extraEvents)
                comers.param = Regex.Replace(comers.param.Trim(), @"\s*([,|])\s*", "$1");
        }
    }

    private static int AtLeast(int least, int value, string what, Mission mission)
    {
        if (value >= least)
            return value;
        VaelLog.Error($"InfoMission.Check: {what} < {least}, missionType={mission.missionType}missionId={mission.id}");
        return least;
    }

    /// <summary>One battle that the player can choose: who waits there, and when it is won.</summary>
    public class Mission
    {
        [XmlIgnore] public string missionType = "";

        [XmlAttribute, IsName(within = nameof(missionType))]
        [IsCounted(within = nameof(missionType), when = nameof(missionType), value = "")]
        [IsCounted(within = nameof(missionType), when = nameof(missionType), value = ArenaRecord.Kind)]
        [AtLeast(1)]
        public int id;

        [XmlAttribute, IsName(within = nameof(missionType)), HasText("Mission")] public string name = "";
        [XmlAttribute, AtLeast(1), RefersTo(typeof(InfoFaction))] public int faction;

        /// <summary>Empty for the music of all battles.</summary>
        [XmlAttribute, HasAsset(typeof(AudioClip), "Audio/Music")] public string bgm = "";

        [XmlAttribute] public int unitLevel = 1;
        [XmlAttribute] public int unitStar;

        [XmlAttribute] public string missionTarget = "";
        [XmlAttribute] public string gameMode = "";
        [XmlElement("Quest")] public Quest quest = new();
        [XmlElement("Fleet")] public FleetCreator? fleetCreator;
        [XmlElement("Event")] public List<ExtraEvent> extraEvents = [];

        /// <summary>0 for the mission as the table has it.</summary>
        [XmlIgnore] public int difficulty;

        /// <summary>So many levels above the table's all enemies are.</summary>
        [XmlIgnore] public int raisedBy;

        /// <summary>Somebody has to dig.</summary>
        public bool wantsOre => quest is { quest: "MineCollect" } or { loseQuest: "MineDefeat" };

        /// <summary>By which the server and the best times know it.</summary>
        public string key => difficulty == 0 ? name : $"{name}.{difficulty}";

        /// <summary>That of enemies without a level of their own. Harder missions may need stronger ones than their level says.</summary>
        public int enemyLevel => (_plain ?? this).unitLevel + raisedBy;

        /// <summary>Null in the table itself.</summary>
        private Mission? _plain;

        /// <summary>The same mission with enemies of that difficulty, whichever this one has.</summary>
        public Mission At(int difficulty)
        {
            var plain = _plain ?? this;
            if (difficulty == 0)
                return plain;
            var other = (Mission)plain.MemberwiseClone();
            other._plain = plain;
            other.difficulty = difficulty;
            other.unitLevel = ConfigDifficulty._.steps[difficulty - 1].level;
            other.raisedBy = other.unitLevel - plain.unitLevel + ConfigDifficulty._.GetExtra(id, difficulty);
            return other;
        }

        public JsonNode ToJson() => new()
        {
            ["id"] = id,
            ["faction"] = faction,
            ["missionTarget"] = missionTarget,
            ["quest"] = new JsonNode
            {
                ["time"] = quest.time,
                ["quest"] = quest.quest,
                ["questParam"] = quest.questParam,
                ["loseQuest"] = quest.loseQuest,
                ["loseQuestParam"] = quest.loseQuestParam,
            },
            ["fleet"] = (fleetCreator ?? new FleetCreator()).ToJson(),
            ["events"] = JsonNode.Array([.. extraEvents.Select(e => new JsonNode { ["clazz"] = e.clazz, ["clazzParam"] = e.param })]),
        };

        /// <summary>Takes a mission over from JSON. Its ships and events join those that are there.</summary>
        public void FillData(JsonNode json)
        {
            id = VaelJSONObjectReader.ReadInt(json, "id");
            faction = VaelJSONObjectReader.ReadInt(json, "faction");
            missionTarget = Text(json, "missionTarget");

            quest.time = VaelJSONObjectReader.ReadInt(json, "quest.time");
            quest.quest = Text(json, "quest.quest");
            quest.questParam = Text(json, "quest.questParam");
            quest.loseQuest = Text(json, "quest.loseQuest");
            quest.loseQuestParam = Text(json, "quest.loseQuestParam");

            fleetCreator ??= new FleetCreator();
            fleetCreator.creator = Text(json, "fleet.creator");
            fleetCreator.param = Text(json, "fleet.param");
            foreach (var unit in json["fleet"]?["units"]?.items ?? [])
                fleetCreator.units.Add(new Unit
                {
                    name = Text(unit, "name"),
                    level = VaelJSONObjectReader.ReadInt(unit, "level"),
                    star = VaelJSONObjectReader.ReadInt(unit, "star"),
                });
            foreach (var extra in json["events"]?.items ?? [])
                extraEvents.Add(new ExtraEvent { clazz = Text(extra, "clazz"), param = Text(extra, "clazzParam") });
        }
    }

    /// <summary>When a mission is won and when it is lost.</summary>
    public class Quest
    {
        [XmlAttribute, IsClass("BattleResultCondition"), HasText("MissionGoal")] public string quest = "";
        [XmlAttribute, IsClass("BattleResultCondition"), IsNeeded] public string loseQuest = "";
        [XmlAttribute] public string questParam = "";
        [XmlAttribute] public string loseQuestParam = "0";

        /// <summary>Seconds until time is up; 0 for no limit.</summary>
        [XmlAttribute] public int time;
    }

    /// <summary>The enemy's fleet: its ships by place, or a class that makes it.</summary>
    public class FleetCreator
    {
        private const int Places = 3;

        [XmlAttribute] public string creator = "", param = "";

        /// <summary>Null for an empty place.</summary>
        [XmlElement("Unit"), AtMost(5)] public List<Unit?> units = [];

        /// <summary>Creators ask for ships by place, so the first three places exist, filled or not.</summary>
        public void KeepPlaces()
        {
            if (creator == "")
                return;
            while (units.Count < Places)
                units.Add(null);
            for (var i = 0; i < Places; i++)
                if (units[i] is { name: "" })
                    units[i] = null;
        }

        public JsonNode ToJson() => new()
        {
            ["creator"] = creator,
            ["param"] = param,
            ["units"] = JsonNode.Array(
                [.. units.OfType<Unit>().Select(u => new JsonNode { ["name"] = u.name, ["level"] = u.level, ["star"] = u.star })]),
        };
    }

    /// <summary>One ship of the enemy. Without a level or stars of its own it has those of the mission.</summary>
    public class Unit
    {
        [XmlAttribute, RefersTo(typeof(PrefabUnitDefine))] public string name = "";
        [XmlAttribute] public int star = -1, level = -1;
    }

    /// <summary>Something that happens during the battle.</summary>
    public class ExtraEvent
    {
        [XmlAttribute, IsClass("BattleEvent"), IsNeeded] public string clazz = "";
        [XmlAttribute] public string param = "";
        [XmlAttribute] public string? id;

        /// <summary>Ids of others that have to be over before.</summary>
        [XmlAttribute, IsBeside(nameof(Mission.extraEvents), nameof(id), separators = "&|")] public string? pre;
    }

    private static string Text(JsonNode json, string name) => VaelJSONObjectReader.ReadStr(json, name) ?? "";
}
