public class UnitCreationTest : BattleTest
{
    /// <summary>Nothing can hit a fortress as long as one of its towers stands.</summary>
    [Test]
    public void AFortressIsPassedOverWhileItsTowersStand()
    {
        var fortress = Add<BattleUnitContainer>();
        foreach (var (name, isMain, isSub) in new[] { ("Keep", true, false), ("Tower1", false, true), ("Tower2", false, true), ("Outpost", false, false) })
        {
            var slot = Add<BattleUnitContainerSlot>(name);
            slot.transform.SetParent(fortress.transform);
            slot.unitName = "Target";
            slot.isMain = isMain;
            slot.isSub = isSub;
        }

        fortress.sceneObject.Add<Model>();
        fortress.Create(Battle.players[1]!, 1, 0, "", null);

        var keep = fortress.units[0];
        keep.Sleep();
        Assert.That(keep.subUnits.All(tower => tower.isAsleep), "or reliefs would wait for them to fall");
        fortress.units.ForEach(u => u.Valid());
        Assert.That((fortress.units.Count, keep.subUnits.Count), Is.EqualTo((2, 2)));
        Assert.That((keep.specialStateIgnore, keep.model!.mainCollider!.enabled, keep.subUnits[0].isAlive), Is.EqualTo((true, false, true)));
        foreach (var tower in keep.subUnits.ToArray())
        {
            Assert.That(keep.specialStateIgnore, Is.True);
            tower.curHp = 0;
            Run(seconds: 0.5f);
        }

        Assert.That((keep.specialStateIgnore, keep.model.mainCollider.enabled, keep.isAlive), Is.EqualTo((false, true, true)));
        keep.SelfDestory();
        Run(seconds: 0.5f);
        Assert.That((keep == null, fortress.units[1].isAlive), Is.EqualTo((false, true)));
    }

    /// <summary>The towers that its definition names go with it, and shield it.</summary>
    [Test]
    public void AReadyMadeShipBringsItsTowers()
    {
        var player = Battle.players[1]!;
        var design = player.prefabUnits.GetOrCreate(player, "Ember_Citadel", 3, 0)!;
        design.subUnits = [new DataSubUnit { slotName = "Tower2", unitName = "Target" }];
        var ship = (PrefabUnit)BattleUnitCreator.CreatePrefabUnit(1, "Ember_Citadel", 3, 0, new Vector3(10, 50, 0), 180)!;
        Run(seconds: 4);

        var tower = ship.subUnits.Single();
        Assert.That((tower.unitName, tower.level, tower.isAlive, ship.isAlive, ship.specialStateIgnore), Is.EqualTo(("Target", 3, true, true, true)));
        Assert.That((ship.position - new Vector3(10, 50, 0)).Length(), Is.LessThan(1), "its own tower is not in its way");
        Assert.That((tower.position - ship.position).Length(), Is.InRange(5, 20));
        tower.curHp = 0;
        Run(seconds: 0.5f);
        Assert.That((ship.isAlive, ship.specialStateIgnore), Is.EqualTo((true, false)));
    }

    [Test]
    public void ScriptsAndSkillsPutShipsOnTheField()
    {
        var ship = BattleUnitCreator.CreateSimpleUnit(1, "Target", 2, 1, new Vector3(5, 7, 0), 90)!;
        Assert.That((ship.position, ship.faceAngle, ship.level, ship.star, ship.isBoring), Is.EqualTo((new Vector3(5, 7, 0), 90f, 2, 1, true)));
        Run(seconds: 1.1f);
        Assert.That((ship.isAlive, ship.score), Is.EqualTo((true, DataGenericUnit.GetScore_("Target", 2, 1))));
        Assert.That(BattleUnitCreator.CreateSimpleUnitByCreator(ship, "Target", 1, 0, default, 0)!.playerId, Is.EqualTo(1));

        Assert.That(BattleUnitCreator.CreateSimpleUnit(1, "Nobody", 1, 0, default, 0), Is.Null);
        ExpectError("UnitManager.CreateSimpleUnit: [playerId=1][name=Nobody]");
    }

    /// <summary>Whoever asks for it: events, skills, hangars or scripts.</summary>
    [Test]
    public void EachUnitComesAsItWasAskedFor()
    {
        Battle.players[BattlePlayerId.PlayerId_EnvOther] = new PlayerData { playerId = BattlePlayerId.PlayerId_EnvOther, faction = 1 };
        var (caller, places) = (UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Hive", 1, 0)!, 0);
        Come("simple", at => BattleUnitCreator.CreateSimpleUnit(1, "Target", 7, 2, at, 130));
        Come("simple, called", at => BattleUnitCreator.CreateSimpleUnitByCreator(caller, "Target", 7, 2, at, 130));
        Come("launched", at => BattleUnitCreator.CreateSimpleUnitByModuleCarrier(caller.GetBelow<Part>()!, "Target", 7, 2, at, 130));
        Come("ready-made", at => BattleUnitCreator.CreatePrefabUnit(1, "Ember_Halberd", 7, 2, at, 130));
        Come("ready-made, called", at => BattleUnitCreator.CreatePrefabUnitByCreator(caller, "Ember_Halberd", 7, 2, at, 130));
        Come("rock", at => BattleUnitCreator.CreateMineUnit("Ore", 7, 2, at, 130), BattlePlayerId.PlayerId_EnvOther);
        Come("rock, there at once", at => BattleUnitCreator.CreateMineUnitBeforeBattleStart("Ore", 7, 2, at, 130), BattlePlayerId.PlayerId_EnvOther);

        var fortress = BattleUnitCreator.CreateUnitContainer(true, 1, "Bastion", "KeepRow", 7, 2, new Vector3(0, 300, 0), 130)!;
        Unit[] towers = [.. fortress.units, .. fortress.units.SelectMany(unit => unit.subUnits)];
        Assert.That(towers.Select(unit => (unit.level, unit.star, unit.playerId, MathF.Round(unit.faceAngle))), Is.Not.Empty.And.All.EqualTo((7, 2, 1, 130f)));

        void Come(string kind, Func<Vector3, Unit?> create, int side = 1)
        {
            var place = new Vector3(places++ * 60 - 200, 100, 0);
            var unit = create(place)!;
            Assert.That((unit.level, unit.star, unit.playerId, unit.faceAngle, unit.position), Is.EqualTo((7, 2, side, 130f, place)), kind);
        }
    }

    [Test]
    public void EachEscortOfAShipHasAPlaceOfItsOwn()
    {
        var ship = (AssembleUnit)BattleUnitCreator.CreatePrefabUnit(1, "Ember_Maul", 1, 0, default, 180)!;
        var dock = ship.GetFrigateSkillList().Single();
        Assert.That(dock.Invoke("CreateUnits"), Is.EqualTo(2));
        var places = from i in Enumerable.Range(0, 2) select ship.battleFrigateUnitList.GetPositionOffset((Unit)dock.Invoke("GetUnit", i)!);
        Assert.That(places, Is.Unique.And.None.EqualTo(Vector3.Zero));
    }

    /// <summary>It would be seen in the middle, and stop the shots of others.</summary>
    [Test]
    public void HalfAShipDoesNotStayOnTheField()
    {
        Given("Model/MainFrame/Halberd.xml", """
            <Use template="Model/Base/Cruiser"> <Object name="WeaponHeavy1" tag="Slot"> <Slot slotEnable="WeaponHeavy" firesFromProw="true" /> </Object> </Use>
            """);
        Assert.That(UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0), Is.Null);
        ExpectErrors();
        RunFrames();
        Assert.That(UnitManager.instance!.GetAllBelow<Unit>(), Is.Empty);
    }

    [Test]
    public void AShipThatCouldNotBeAnnouncedIsNotInTheBattle()
    {
        var before = UnitManager.allUnits.Count;
        UnitManager.onUnitCreate = _ => throw new InvalidOperationException("no orders");
        Assert.That(BattleUnitCreator.CreateSimpleUnit(1, "Target", 1, 0, default, 0), Is.Null);
        ExpectError("no orders");
        Assert.That(UnitManager.allUnits, Has.Count.EqualTo(before));
    }

    [Test]
    public void AShipLivesAndDiesThoughAListenerFails()
    {
        UnitManager.onUnitValid = UnitManager.onUnitLeave = UnitManager.onUnitFree = _ => throw new InvalidOperationException("no orders");
        var ship = BattleUnitCreator.CreateSimpleUnit(1, "Target", 1, 0, default, 0)!;
        Run(seconds: 1.1f);
        Assert.That(ship.model!.mainCollider!.enabled, "or no shot could ever hit it");
        ship.SelfDestory();
        Run(seconds: 1);
        Assert.That((ship.isFree, ship.sceneObject.isActiveInScene), Is.EqualTo((true, false)));
        ExpectErrors();
    }
}
