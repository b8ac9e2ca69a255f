using System.Text.RegularExpressions;

/// <summary>
/// What players read of all that they can meet and have, a line for each: who waits in each mission, the card of each ship, craft and part, and what
/// pilots, technologies and stores give to a whole side. One sound thing in place of another shows here, and a number that only a card tells.
/// </summary>
public partial class AllThingsSeenTest : WalkTest
{
    private const string Enemies = """
        local mission, who = InfoMission.Get("{0}", {1}), {{}}
        for i, enemy in ipairs(Missions.Enemies(mission)) do
            local names = {{}}
            for j, unit in ipairs(enemy.units or {{}}) do names[j] = SimpleUnitDefine.GetNameText(unit.unitName) end
            who[i] = enemy.group and table.concat(names, " · ")
                or ("%d %s, level %d with %d stars"):format(enemy.count, enemy.unit.unitAgentNameText, enemy.level, enemy.star)
        end
        return ("%s: %s, %s: %s"):format(VaelLocalization.GetScene("Mission", mission.name), Missions.Goal(mission), Missions.Limit(mission), table.concat(who, "; "))
        """;

    [Test]
    public void OfEachItsCard()
    {
        Begin(Won(12, "444444443210"));
        EnterLobby(isTold: false);
        List("Missions", InfoMission.defaultMissionList.missions, Describe);
        List("Battles that somebody calls for", InfoMission.GetMissionList("Signal")!, Describe);
        List("The arena", ArenaRecord.rivals, Describe);

        var enemy = new PlayerData();
        enemy.LoadDefaultComputer(1, 2);
        enemy.LoadSourceList();
        var ships = (ZT2GenericSourceList)enemy.sourceList!;
        List("Ships of others", Names("PrefabUnit"), name => Card(() =>
            GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ships.GetPrefabUnitSource(name, 1, 0), Vector2.Zero, true)));
        List("Craft, towers and mines", Names("SimpleUnit"), name => Card(() =>
            GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ZT2GenericSource.OfCraft(enemy, name), Vector2.Zero, true)));
        List("Parts", Names("Part"), name => Card(() =>
        {
            var definition = PartDefine.GetItem(name)!;
            var part = new DataPart(definition) { star = 10, quality = definition.partSet != "" ? PartQuality.Set10 : Math.Max(0, definition.quality) };
            part.CalcMemoryData();
            PartInfoPopupWindow.Show(part, Vector2.Zero).Show(part, null, null, PartInfoShowFlag.Alone);
        }));

        List("Pilots", Names("SimpleUnit").SelectMany(InfoDriver.GetAllowList).Concat(InfoDriver.GetSkillAllowList("")).Distinct(), name =>
            $"{name}: {new DataDriver { name = name, level = 1 }.desc}");
        Tables.Load<InfoBattleReinforceList>("Data/Define", "BattleReinforce", help => List("Help for the fleet", help.Keys, name =>
            $"{name}: {InfoPlayerPermission.GetNameText($"Reinforce.{name}", 1)}"));
        List("What comes into chests later", Names("Part").Select(name => PartDefine.GetItem(name)!.package).Where(package => package != "").Distinct(), package =>
            InfoPlayerPermission.GetDescText($"PartPackage.Tech.{package}", 1));
        Go("Technology");
        List("Technologies", ZTTalentTechDefine.inst.techs, tech => Touch($"Tree/{tech.type}") ? SeenText.Of([SceneObject.Find("UI/Pages/List/Technology/Chosen")!]) : "");
        Expect("all-things");
    }

    /// <summary>Parts differ a little each time. What is new in a list must not change those that stand behind it.</summary>
    private void List<T>(string title, IEnumerable<T> things, Func<T, string> describe) => Write(title, string.Concat(things.Select(thing =>
    {
        VaelRandom.Seed(1);
        return Line().Replace(describe(thing).Trim(), " ") + "\n";
    })));

    private static IEnumerable<string> Names(string kind) => ContentFolder.roots.Select(root => Path.Combine(root, "Data/Define", kind)).Where(Directory.Exists)
        .SelectMany(Directory.GetFiles).Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);

    private static string Describe(InfoMissionList.Mission mission) =>
        VaelLuaClient.instance.lua!.Run<string>(string.Format(null, Enemies, mission.missionType, mission.id), "test")!;

    private static string Card(Action show)
    {
        show();
        RunFrames(24);
        var words = SeenText.Of([OpenWindow()!]).Replace(" grey", "", StringComparison.Ordinal);
        VaelModalDialogManager.instance!.ExitAll(enableExitCallback: true, showAnim: false);
        RunFrames();
        return words;
    }

    [GeneratedRegex("\\s*\n\\s*")]
    private static partial Regex Line();
}
