using System.Runtime.CompilerServices;

public class UnitLifeTest : BattleTest
{
    [Test]
    public void WhoJoinsAnotherWingLeavesTheFirst()
    {
        var (leader, mate, rover) = (Ship(0, 0, 0), Ship(0, 10, 0), Ship(0, 20, 0));
        leader.SetUnitGroup(null);
        foreach (var ship in new[] { mate, rover, rover })
            Assert.That(ship.SetUnitGroup(leader), Is.SameAs(leader));
        Assert.That(leader.unitGroup!.units, Is.EqualTo(new[] { leader, mate, rover }));
        rover.SetUnitGroup(null);
        Assert.That((leader.unitGroup.units.Count, rover.IsInUnitGroup()), Is.EqualTo((2, false)));
    }

    [Test]
    public void ATowerThatIsSentAwayAtOnceLeavesTheOthersStanding()
    {
        Unit[] units = [.. Enumerable.Range(0, 4).Select(_ => UnitManager.CreateSimpleUnit(Battle.players[1]!, "Target", 1, 0)!)];
        foreach (var tower in units[1..])
            units[0].AddSubUnit(tower, addWithChildModel: false);
        UnitManager.onUnitValid = unit =>
        {
            if (unit == units[1])
                unit.Disapper("");
        };
        units[0].Valid();
        Assert.That(units.Select(unit => unit.isValid), Is.EqualTo([true, false, true, true]));
    }

    [Test]
    public void AShipComesFightsDiesAndIsUsedAgain()
    {
        var told = new List<string>();
        UnitManager.onUnitCreate = _ => told.Add("create");
        UnitManager.onUnitValid = _ => told.Add("valid");
        UnitManager.onUnitLeave = _ => told.Add("leave");
        UnitManager.onUnitFree = _ => told.Add("free");

        var ship = UnitManager.CreateSimpleUnit(Battle.players[1]!, "Target", 1, 0)!;
        Assert.That((ship.hp, ship.curHp, ship.isAlive, ship.model!.mainCollider!.enabled), Is.EqualTo((1000, 1000, false, false)));
        Assert.That(ship.Appear("", makeValid: true), Is.EqualTo(1));
        Run(seconds: 1.1f);
        Assert.That((ship.isAlive, ship.model.mainCollider.enabled), Is.EqualTo((true, true)));
        Assert.That(ship.Appear("", makeValid: true), Is.Zero, "only once");

        ship.ForbidSkill(null, default, 99);
        ship.ForbidWeapon(null, default, 99);
        ship.ForbidMove(null, default, 99);
        ship.ForbidMedic(null, default, 99);
        ship.curHp = 0;
        RunFrames();
        Assert.That((ship.isDying, UnitManager.GetUnits(1)), Is.EqualTo((true, new LinkedList<Unit>())));
        Run(seconds: 0.3f);
        Assert.That((ship.isFree, ship.sceneObject.isActive), Is.EqualTo((true, false)));
        Assert.That(told, Is.EqualTo(new[] { "create", "valid", "leave", "free" }));

        Assert.That(UnitManager.CreateSimpleUnit(Battle.players[1]!, "Target", 1, 0), Is.Not.SameAs(ship), "the smoke has not cleared");
        Run(seconds: 3);
        var life = ship.life;
        Assert.That(UnitManager.CreateSimpleUnit(Battle.players[0]!, "Target", 1, 0), Is.Not.SameAs(ship), "of another side");
        Assert.That(UnitManager.CreateSimpleUnit(Battle.players[1]!, "Target", 3, 0), Is.SameAs(ship));
        Assert.That((ship.level, ship.curHp, ship.isBoring, ship.life), Is.EqualTo((3, 1000, true, life + 1)));
        Assert.That((ship.isForbidSkill, ship.isForbidWeapon, ship.isForbidMove, ship.isForbidMedic), Is.EqualTo((false, false, false, false)));
    }

    [Test]
    public void AShipComesThoughALampOfItsHullFails()
    {
        Given("Model/MainFrame/Halberd.xml", """<Use template="Model/Base/Cruiser"> <Object name="Lamp"> <EffectFixLight /> </Object> </Use>""");
        Assert.That(UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0) != null);
        ExpectErrors();
    }

    [Test]
    public void AShipDiesThoughItsExplosionFails()
    {
        Given("Model/Effect/ExplosionMiddle.xml", "<Object> <EffectPSExplode /> </Object>");
        var ship = Ship(0, 0, 0, "Targe");
        ship.curHp = 0;
        Run(seconds: 2);
        Assert.That(ship.isFree);
        ExpectError("cannot begin");
    }

    /// <summary>Or the camera would keep all in the picture who ever struck the commanded ship.</summary>
    [Test]
    public void WhoeverStruckAShipConcernsItForSomeSeconds()
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 60));
        Hit(ship, 1, from: enemy);
        Run(seconds: 4);
        Assert.That(ship.IsRelativeUnit(enemy));
        Run(seconds: 5);
        Assert.That(ship.IsRelativeUnit(enemy), Is.False);
    }

    [Test]
    public void AShipMendsAsMuchInASecondAsItsNumbersSay()
    {
        GivenShip("Cruiser", hull: 1000, attributes: """hpRps="10" """);
        var ship = Ship(0, 0, 0, "Cruiser");
        ship.curHp = 500;
        Run(seconds: 20);
        Assert.That(ship.curHp, Is.EqualTo(700).Within(30));
    }

    [Test]
    public void AWreckDriftsOnWhereItsShipWasGoing()
    {
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        var ship = UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Halberd", 1, 0)!;
        ship.Valid();
        ship.MoveCtrlRigidAddVelocity(new Vector2(0, 5));
        Run(seconds: 0.1f);
        ship.curHp = 0;
        RunFrames();
        var place = ship.transform.position.Y;
        Run(seconds: 5);
        Assert.That(ship.transform.position.Y - place, Is.InRange(2, 30));
    }

    /// <summary>It has no hull points left by then, but it was not shot.</summary>
    [Test]
    public void AShipThatLeavesAliveIsNotScorched()
    {
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        GivenShip("Cruiser", hull: 1000, engine: "class='UnitMainCtrl,LargeUnitEffectCtrl'");
        var ship = Ship(0, 0, 0, "Cruiser");
        ship.curHp = 500;
        Run(seconds: 2);
        var burns = ship.model!.GetAllBelow<SpriteRenderer>().Find(r => r.name == "HullDamageOverlay")!.sharedMaterial!;
        var before = burns.GetFloat("_FullAlphaDissolveFade");
        ship.Disapper("");
        Run(seconds: 0.7f);
        Assert.That((before > 0.3f, burns.GetFloat("_FullAlphaDissolveFade")), Is.EqualTo((true, before)));
    }

    /// <summary>Whoever leaves the field alive does neither.</summary>
    [TestCase("Swift", "Burn Explode")]
    [TestCase("Heron", "Explode")]
    [TestCase("Outrider", "Explode")]
    [TestCase("Picket", "Explode")]
    [TestCase("Snare", "Explode")]
    public void OnlyWhoIsLostBurnsAndBursts(string design, string end)
    {
        Assert.That((Seen(ship => ship.SelfDestory()), Seen(ship => ship.Disapper(""))), Is.EqualTo((end, "ModelAppear")));

        string Seen(Func<Unit, float> leave)
        {
            var ship = Ship(0, 0, 0, design);
            Run(seconds: 2);
            var (before, seen) = (Effects().ToHashSet(), new List<string>());
            leave(ship);
            for (var tenth = 0; tenth < 20; tenth++)
            {
                Run(seconds: 0.1f);
                foreach (var effect in Effects().Where(before.Add))
                    seen.Add(((string[])["Burn", "Explode", "ModelAppear"]).First(effect.sceneObject.name.Contains));
            }

            return string.Join(' ', seen);
        }

        static IEnumerable<Effect> Effects() => Scenes.all.SelectMany(scene => scene.rootObjects).SelectMany(root => root.GetAllBelow<Effect>());
    }

    [TestCase(DisplayEffectLevel.High, true)]
    [TestCase(DisplayEffectLevel.Low, false)]
    public void ARockIsScarredAndLeavesAWreckForAMoment(DisplayEffectLevel effects, bool isScarred)
    {
        DisplayEffectDetailOption.Setup(effects);
        var rock = Ship(1, 0, 0, "Ore");
        rock.curHp = rock.hp / 4;
        Run(seconds: 2);
        Assert.That(rock.model!.GetAllBelow<SpriteRenderer>().Exists(r => r.name == "HullDamageOverlay"), Is.EqualTo(isScarred));
        rock.curHp = 0;
        Run(seconds: 0.5f);
        Assert.That((rock.isFree, records.Count(r => r.recordType == BattleRecordType.UnitWreckage)), Is.EqualTo((true, 1)));
    }

    [Test]
    public void ScriptsMayLeaveOutHowAShipComes()
    {
        var ship = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!;
        Assert.That(ship.Appear(null, makeValid: true), Is.GreaterThan(1));
        ship.SetOutOfBattle(true);
        Assert.That(ship.OOB_Appear(null), Is.GreaterThan(1));
    }

    [Test]
    public void ShipsThatWouldNotSeeEachOtherAreAnError()
    {
        BattleAIMManager.instance!.Get<SteeringEnvironment>()!.label = "Other";
        UnitManager.instance!.BattleBegin();
        ExpectError("UnitManager.Create: some aim-environment is null");
    }

    [Test]
    public void AHullThatCarriesOthersIsScarredByTheirLoss()
    {
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        var (carrier, craft) = (Ship(0, 0, 0), Ship(0, 0, 40));
        carrier.AddSubUnit(craft, addWithChildModel: false);
        carrier.AddSubUnit(Ship(0, 0, 60), addWithChildModel: false);
        var scars = new ContainerHullDamageCtrl(carrier, carrier.model, "ModelHullDamage");
        scars.OnValid();
        scars.OnUpdate();
        Assert.That(Overlay(), Is.Null);
        craft.SelfDestory();
        Run(seconds: 0.2f);
        scars.OnUpdate();
        Run(seconds: 2);
        Assert.That(Overlay()!.sharedMaterial!.GetFloat("_FullAlphaDissolveFade"), Is.GreaterThan(0.3f));

        SpriteRenderer? Overlay() => carrier.model!.GetAllBelow<SpriteRenderer>().Find(r => r.name == "HullDamageOverlay");
    }

    [Test]
    public void ASimpleShipThatWaitsIsSeenOnlyWhenItIsShown()
    {
        var ship = UnitManager.CreateSimpleUnitNoReg(Battle.players[0]!, "Swift", 1, 0, UnitHideFlag.Hide)!;
        Assert.That((IsSeen(), ship.flameCtrl.isEnable), Is.EqualTo((false, false)));
        ship.UnitHideFlag_Show(null);
        Assert.That((IsSeen(), ship.flameCtrl.isEnable), Is.EqualTo((true, true)));
        ship.UnitHideFlag_Hide();
        Assert.That((IsSeen(), ship.flameCtrl.isEnable), Is.EqualTo((false, false)));

        bool IsSeen() => ship.model!.modelRenderers.Exists(r => r.sceneObject.layer != LayerManager.HiddenLayer);
    }

    [Test]
    public void AnEmptyUnitIsThereAndNobodysTarget()
    {
        var none = new SceneObject("").Add<ErrorUnit>();
        none.Init(Battle.players[1]!, "Unknown");
        Run(seconds: 1);
        Assert.That((none.name, none.isValid, none.isAlive, none.part.level, none.part.partType), Is.EqualTo(("Unknown", true, false, 1, PartType.Error)));
        Assert.That(new TargetPick().From(none, Vector2.UnitY), Is.False);
    }

    [Test]
    public void SearchesFindLivingShipsOfOneSide()
    {
        GivenShip("Fighter", hull: 50, type: UnitType.Small);
        var near = Ship(1, 0, 10);
        var far = Ship(1, 0, 30);
        var dead = Ship(1, 0, 1);
        var fighter = Ship(1, 5, 0, "Fighter");
        Ship(0, 0, 2);
        dead.curHp = 0;
        far.curHp = 500;
        Assert.That(UnitManager.SearchNearestUnit(default, 1, 0, UnitType.LvLarge), Is.SameAs(near));
        Assert.That(UnitManager.SearchNearestUnit(default, 1, 0, 0), Is.SameAs(fighter));
        Assert.That(UnitManager.SearchNearestUnits(default, 1, 0, UnitType.AllUnit), Is.EqualTo(new[] { near, far }), "large kinds hide the small ones");
        Assert.That(UnitManager.SearchUnitCurHpLowest(default, 1, 0, UnitType.LvLarge), Is.SameAs(far));
        Assert.That(UnitManager.SearchUnitCurHpLowest(far.position, 1, 0, UnitType.LvLarge), Is.SameAs(near), "not the one who asks");

        // The hull counts, not only its middle.
        var gap = 10 - near.boundRadius2;
        Assert.That(UnitManager.ExistUnit(default, 1, gap + 0.1f, UnitType.LvLarge), Is.True);
        Assert.That(UnitManager.ExistUnit(default, 1, gap - 0.1f, UnitType.LvLarge), Is.False);
        near.SetSpecialStateIgnore("Test", true);
        Assert.That(UnitManager.SearchNearestUnit(default, 1, 0, UnitType.LvLarge), Is.SameAs(far));
    }

    [Test]
    public void APickFindsWhatLiesAhead()
    {
        var (first, second) = (Ship(1, 0, 20), Ship(1, 0, 40));
        Ship(0, 0, 10);
        var pick = new TargetPick();
        Assert.That(pick.PickRaycast(default, Vector3.UnitY, 0, LayerManager.GetOppMask(0, UnitType.AllUnit)), Is.True);
        Assert.That((pick.unit, pick.point.X, pick.normal.Y < 0), Is.EqualTo((first, 0f, true)));
        Assert.That(pick.PickAppointed(second, default, Vector3.UnitY, 100), Is.True);
        Assert.That((pick.unit, pick.simpleUnit), Is.EqualTo((second, second)));
        Assert.That(pick.PickRaycast(default, Vector3.UnitY, 5, LayerManager.GetOppMask(0, UnitType.All)), Is.False);
        var picked = TargetPickMany.PickCircle(new Vector3(0, 30, 0), 30, LayerManager.GetOppMask(0, UnitType.All));
        Assert.That(picked.Select(p => p.unit), Is.EquivalentTo(new[] { first, second }));
    }

    [Test]
    public void SearchesKeepNoShipOfAPastBattle()
    {
        var ship = Hit();
        EndBattle();
        GameLoop.Reset();
        BeginBattle();
        GC.Collect();
        Assert.That(ship.IsAlive, Is.False);

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Hit()
        {
            var hit = Ship(1, 0, 20);
            Assert.That(new TargetPick().PickAppointed(hit, default, Vector3.UnitY, 100), Is.True);
            Assert.That(TargetPickMany.PickCircle(hit.position, 5, LayerManager.GetOppMask(0, UnitType.All)), Has.Count.EqualTo(1));
            return new WeakReference(hit);
        }
    }
}
