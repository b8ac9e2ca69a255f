public class InfoMissionTest : TableTest
{
    [Test]
    public void MissionsAreInOrderAndFleetsKeepTheirPlaces()
    {
        Given("Data/Define/MissionDefine.xml", """
            <MissionList>
              <Mission id="30" name="last"/>
              <Mission id="10" name="first" unitLevel="0"><Fleet creator="Line"><Unit name="Pike"/></Fleet></Mission>
              <Mission id="20"><Fleet creator="Line"><Unit/><Unit name="B"/><Unit name="C"/><Unit name="D"/></Fleet></Mission>
            </MissionList>
            """);
        Assert.That(InfoMission.Init());
        ExpectError("unitLevel < 1, missionType=missionId=10");

        Assert.That(InfoMission.defaultMissionList.missions.Select(m => m.id), Is.EqualTo([10, 20, 30]));
        Assert.That(InfoMission.Get("Mission", 10), Is.SameAs(InfoMission.Get("first")));
        Assert.That(InfoMission.Get(10)!.unitLevel, Is.EqualTo(1));
        Assert.That(Ships(10), Is.EqualTo(["Pike", null, null]));
        Assert.That(Ships(20), Is.EqualTo([null, "B", "C", "D"]));

        static IEnumerable<string?> Ships(int id) => InfoMission.Get(id)!.fleetCreator!.units.Select(u => u?.name);
    }

    /// <summary>After a battle the next level is asked for from the one that was won.</summary>
    [Test]
    public void ADifficultyIsTheSameFromAnyOther()
    {
        Given("Data/Config/Difficulty.xml", """
            <Difficulty> <Step level="14"/> <Step level="17"/> <Mission id="10" levels="5" growth="2"/> </Difficulty>
            """);
        Assert.That(ConfigDifficulty.Init());
        var mission = new InfoMissionList.Mission { id = 10, unitLevel = 3 };
        foreach (var from in (InfoMissionList.Mission[])[mission, mission.At(1), mission.At(2)])
        {
            var hard = from.At(2);
            Assert.That((hard.unitLevel, hard.enemyLevel, hard.raisedBy), Is.EqualTo((17, 24, 21)));
            Assert.That(from.At(0), Is.SameAs(mission));
        }
    }

    [TestCase("Waves")]
    [TestCase("Waves.cs", Description = "no script is meant")]
    public void AMissionKnowsWhoMayCome(string clazz)
    {
        var mission = new InfoMissionList.Mission { extraEvents = [new() { clazz = clazz, param = "Ember_Scout.5|Ember_Maul,Ember_Scout.5" }] };
        Assert.That(MissionShips.Of(mission), Is.EqualTo(["Ember_Scout", "Ember_Maul"]));
    }

    [Test]
    public void OtherTypesAreReadWhenAskedFor()
    {
        Assert.That(InfoMission.Get("Raid", 1), Is.Null);
        ExpectError("InfoMission(Raid) Init fail(null)");

        Given("Data/Define/MissionDefine_Raid.xml", """<MissionList><Mission id="1" name="Depot"/></MissionList>""");
        Assert.That(InfoMission.Get("Raid", "Depot")!.missionType, Is.EqualTo("Raid"));
        Assert.That(InfoMission.Get("Raid", 2), Is.Null);
        ExpectError("InfoMission(Raid) Get:  find by id=2. result is null.");
    }

    [Test]
    public void MissionsTravelAsJson()
    {
        var mission = new InfoMissionList.Mission { id = 4, missionTarget = "Depot" };
        mission.quest.quest = "EnemyClear";
        mission.extraEvents.Add(new InfoMissionList.ExtraEvent { clazz = "Wave", param = "3" });

        var copy = new InfoMissionList.Mission();
        copy.FillData(mission.ToJson());
        Assert.That((copy.id, copy.missionTarget, copy.quest.quest, copy.extraEvents[0].param), Is.EqualTo((4, "Depot", "EnemyClear", "3")));

        // Empty places of a fleet stay out.
        mission.fleetCreator = new InfoMissionList.FleetCreator { creator = "Line", units = [null, new InfoMissionList.Unit { name = "Pike", level = 7 }] };
        copy.FillData(mission.ToJson());
        Assert.That(copy.fleetCreator!.units.Select(u => (u!.name, u.level)), Is.EqualTo([("Pike", 7)]));
    }
}
