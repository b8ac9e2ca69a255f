/// <summary>Large ships never lie over each other, whatever brings them together.</summary>
public class RoomTest : BattleTest
{
    [TestCase(1, 0, 0)]
    [TestCase(1, 14, 6)]
    [TestCase(1, -9, -20)]
    [TestCase(0, 0, 10)]
    public void WhoComesFindsRoomBesideWhoIsThere(int side, float x, float y)
    {
        var there = BattleUnitCreator.CreatePrefabUnit(1, "Ember_Maul", 1, 0, new Vector3(0, 100, 0), 180)!;
        var comes = BattleUnitCreator.CreatePrefabUnit(side, "Ember_Volley", 1, 0, new Vector3(x, 100 + y, 0), side * 180)!;
        Assert.That(there.position, Is.EqualTo(new Vector3(0, 100, 0)), "who was there first stays");
        Assert.That(AreOver(comes, there), Is.False);
        Assert.That((comes.position - there.position).Length(), Is.LessThan(35));
    }

    /// <summary>Nothing can hit it as long as its towers stand, and yet it is no open space.</summary>
    [Test]
    public void NobodyDrivesOverAFortress()
    {
        GivenShip("Fort", hull: 1000, type: UnitType.Building);
        var (fort, tower, ship) = (Ship(1, 0, 30, "Fort"), Ship(1, 60, 30), BattleUnitCreator.CreatePrefabUnit(0, "Ember_Scout", 1, 0, default, 0)!);
        fort.AddSubUnit(tower, addWithChildModel: false);
        Drive(seconds: 8);
        Assert.That((fort.model!.mainCollider!.enabled, ship.position.Y < fort.position.Y), Is.EqualTo((false, true)));

        fort.SelfDestory();
        Drive(seconds: 16); // it may be on its way back, to try another side
        Assert.That(ship.position.Y, Is.GreaterThan(30), "the way is free");

        void Drive(float seconds)
        {
            for (var i = 0; i < seconds * 50; i++)
            {
                ship.Command(UnitCtrlCmd.Large_Forward, new Vector3(0, 1, 0), new Vector3(0, 500, 0));
                Run(seconds: 0.02f);
            }
        }
    }

    [Test]
    public void WhatHasNoFormTakesNoRoom()
    {
        Given("Model/SimpleUnit/Ghost.xml", "<Object> <Model /> </Object>");
        Given("Data/Define/SimpleUnit/Ghost.xml", """
            <SimpleUnit>
              <MainFrame unitType="Large"> <Engine class="LargeUnitMainCtrl,LargeUnitEffectCtrl" /> <AttrBase hp="1" /> </MainFrame>
              <ModelRef name="SimpleUnit/Ghost" />
            </SimpleUnit>
            """);
        SimpleUnitDefine.Init();
        SimpleUnit[] ghosts = [.. Enumerable.Range(0, 2).Select(_ => UnitManager.CreateSimpleUnit(Battle.players[0]!, "Ghost", 1, 0)!)];
        foreach (var ghost in ghosts)
            ghost.Appear("", makeValid: true);
        Run(seconds: 3);
        Assert.That(ghosts.All(ghost => ghost.isAlive && ghost.position == default));
    }

    private static bool AreOver(Unit a, Unit b) => a.model!.mainCollider!.IsNear(b.model!.mainCollider!, -0.3f);
}
