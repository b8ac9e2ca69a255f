using System.Text;

/// <summary>What a player sees of battles, before and after them.</summary>
public class FightTest : BattleWalkTest
{
    /// <summary>What tells one mission from another.</summary>
    private static readonly string[] _mission = ["Craft", "Task", "Story", "Other captain"];

    private readonly StringBuilder _lessons = new();

    [Test]
    public void ABattle()
    {
        Begin();
        EnterLobby(isTold: false);
        Go("Mission 1");
        Read("Before the battle");
        Close();
        Start(seed: 7);
        Look("It begins", after: 0.5f);
        Look("The enemy is far", after: 2);
        Look("A card can be played", after: 2.5f);
        Drag(Find("Hand/Cards/MissileVolley"), up: 800);
        Look("It is held", after: 0.5f);
        LetGo();
        Look("It is played", after: 0.7f);
        Look("It strikes", after: 2);
        Pass(seconds: 2);
        Show("The next lesson", "Lesson");
        Tap(Find("Buttons/Pause"));
        Show("A pause");
        VaelLuaClient.instance.lua!.Run("Battle.Leave()", "test");
        Pass();

        Go("Mission 1");
        Start(seed: 8);
        Look("Again", after: 1);
        Tap(Find("Ships").Child(1));
        Look("Another ship", after: 1);
        Tap(Find("Hand/Cards/InstructionBasicHpRecover"));
        Show("A touch on a card");
        Tap(Find("Buttons/Speed"));
        Show("A touch on the speed");
        Tap(Find("Hand/More"));
        Show("All cards");
        Tap(Find("Buttons/Auto"));
        Look("The captains play", after: 1);
        var ship = BattleHumanMainUnitSelect.mainUnit!;
        ship.curHp = ship.hp / 4;
        Look("The ship calls for help", after: 1);
        ship.SelfDestory();
        Look("It is lost", after: 1.5f);
        Sink(side: 1);
        Look("The next wave", after: 2.2f);
        Sink(side: 1);
        Look("They are beaten", after: 2.7f);
        ReadResult("Victory");
        ExpectBattles("battle");
    }

    [Test]
    public void LaterBattles()
    {
        Begin(Won(8), ("scPlayerStates", """[{"id": 3, "i": 501, "s": ""}, {"id": 11, "i": 9, "s": ""}]"""));
        Fight(4, "Towers", _mission);
        Refit(ship: 1, "WH_Drill");
        Fight(6, "Ore", _mission);
        Pass(seconds: 6);
        Write("The drill has found some", BattleText.Words(Find("Task/Row").sceneObject) + "\n");
        Refit(ship: 2, "MH_Marksman");
        Refit(ship: 3, "MH_Surgeon");
        Fight(8, "A way through, with a helper", [.. _mission, "Signs"]);
        Fight(10, "Before the question", _mission);
        for (var wave = 0; wave < 3; wave++)
        {
            Sink(side: 1);
            Pass(seconds: 2);
        }

        Look("A question", after: 3, _mission);
        Tap(Find("Story/Nest/Answers/Answer2"));
        Look("The answer", after: 1.5f, _mission);
        Leave();

        EnterLobby(isTold: false);
        Go("Mission 9");
        Read("Before the fortress");
        Close();
        Start(seed: 9);
        var towers = UnitManager.GetLargeUnits(1).Where(unit => unit is SimpleUnit).ToList();
        towers[0].SelfDestory();
        Look("The fortress has lost a tower", after: 2, _mission);
        towers[1].SelfDestory();
        Look("Without towers", after: 1, _mission);
        Sink(side: 0);
        Pass(seconds: 4);
        Read("After the defeat");
        CloseWindow();
        ReadResult("Defeat", "Again");

        Go("StarMap");
        Touch("Signal");
        Read("A signal");
        BattleFramework.seed = 1;
        Touch("Answers/Answer");
        Look("For the barge", after: 2, _mission);
        Win("The barge is safe");
        Assert.That(ZTWorldData.scStates.GetStr("Signal"), Is.Empty, "He who was helped calls no more");

        Go("StarMap");
        Touch("Arena");
        Read("The arena");
        Touch("Fight");
        Look("Three against five", after: 2, _mission);
        Win("A place");
        ExpectBattles("later-battles");
    }

    /// <summary>Each is followed step by step, whether the player needs it now or not.</summary>
    [Test]
    public void Lessons()
    {
        Begin(Won(8), ("playerBase", """{"level": 12, "exp": 300, "talentTechPoint": 3}"""),
            ("playerItems", """[{"id": 10, "a": 1}, {"id": 11, "a": 1}, {"id": 30, "a": 400}]"""));
        foreach (var part in ZTWorldData.parts.all.Values)
            part.level = 10;
        foreach (var spare in (string[])["905|MA_Plating|1|0|1|0|||", "906|WH_Drill|1|0|1|0|||"])
            ZTWorldData.parts.AddInList(new DataPart(spare));
        VaelLuaClient.instance.lua!.Run("function Lessons.Check() end", "test");
        EnterLobby(isTold: false);
        foreach (var (name, lesson) in VaelUIGuideInfo.instance!)
            if (lesson.showCondition is { isInLobby: true, page: not "" } condition)
            {
                Go(condition.page == "UnitEditor" ? "UnitEditor 1" : condition.page);
                VaelUIGuide.Show(name);
                Pass();
                for (var step = 0; step < lesson.items.Count && VaelUIGuide.instance!.isShown; step++)
                    Follow(name, lesson.items[step]);
                VaelUIGuide.Close();
            }

        Write("In the lobby", $"{_lessons}");
        Fight(2, "In the second battle", "Lesson");
        VaelUIGuide.Show("CardPoints");
        Look("What cards cost", after: 6, "Lesson");
        Fight(3, "In the third battle", "Lesson");
        var ship = UnitManager.GetLargeUnits(0).First();
        for (var craft = 0; craft < 3; craft++)
            BattleUnitCreator.CreateSimpleUnit(1, "Swift", 3, 0, ship.position + new Vector3(craft * 5, 25, 0), 180);
        VaelUIGuide.Show("LightGuns");
        Look("Against craft", after: 3, "Lesson");
        ExpectBattles("lessons");
    }

    /// <summary>Another gun or captain in place of the first one.</summary>
    private static void Refit(int ship, string part) => ZTWorldData.parts.all.Values
        .First(old => old.installOn == ship && old.name.StartsWith(part[..3], StringComparison.Ordinal)).name = part;

    /// <summary>Notes what a lesson says and what it points at, and does it.</summary>
    private void Follow(string lesson, VaelUIGuideInfoItem step)
    {
        var shown = (step.focus ?? []).Select(focus => focus.target == "" ? null : SceneObject.Find(focus.target)).OfType<SceneObject>().ToArray();
        _lessons.Append(lesson).Append(": ").AppendJoin(" > ", shown.Prepend(SceneObject.Find("UIGuide/Main")!).Select(BattleText.Words)).Append('\n');
        if (shown.Length > 0)
            Drag(shown[0].transform.ToPixel(), shown[^1].transform.ToPixel());
        LetGo();
        Pass();
    }
}
