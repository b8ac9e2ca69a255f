/// <summary>Ready-made ships of the game's own content.</summary>
public class AssembledShipTest : BattleTest
{
    [Test]
    public void AShipIsTheSumOfItsParts()
    {
        var ship = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!;
        Assert.That((ship.partError, ship.allParts.Length, ship.heavyWeapons.Count, ship.lightWeapons.Count), Is.EqualTo((false, 7, 1, 2)));
        Assert.That((ship.unitType, ship.heroCaptain != null, ship.cardPointMax), Is.EqualTo((UnitType.Huge, true, 10)));
        Assert.That((ship.hp, ship.curHp), Is.EqualTo((ship.hp, ship.hp)));
        Assert.That(ship.hp, Is.GreaterThan(10000), "the plating counts too");

        var (parts, shield) = (ship.allParts, ship.shield!);
        ship.Recalc();
        Assert.That((ship.allParts, ship.heavyWeapons.Count), Is.EqualTo((parts, 1)), "it can be worked out again and again");
        Assert.That((ship.shield, shield.modelName), Is.EqualTo((shield, "Shield/Shield")));
    }

    [Test]
    public void AGunIsAsLargeAsItsDefinitionSays()
    {
        Given("Data/Define/Part/WH_RailGun.xml", """<Part type="Weapon" sub="WeaponHeavy"> <Info class="WeaponHeavyNormal" bullet="Slug" /> <ModelRef name="Weapon/RailGun" scale="1.5" /> </Part>""");
        PartDefine.Init();
        var ship = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!;
        Assert.That(ship.heavyWeapons[0].transform.localScale.X, Is.EqualTo(1.5f));
    }

    [TestCase("""<FixSkillList> <Skill name="Rally" levelAdd="1.5" /> </FixSkillList>""", "levelAdd=\"1.5\"")]
    [TestCase("""<StatPoint> <Stat base="x" /> </StatPoint>""", "base=\"x\"")]
    public void AWrongNumberOfACaptainDoesNotCostTheShip(string slip, string error)
    {
        Given("Data/Define/Part/MH_Slip.xml", $"""<Part type="Module" sub="ModuleHero"> {slip} </Part>""");
        PartDefine.Init();
        Given("Data/Define/PrefabUnit/Cruiser.xml", """<Unit> <Root name="MF_Halberd" /> <Slot slotName="ModuleHero1" name="MH_Slip" /> </Unit>""");
        PrefabUnitDefine.Init();
        Assert.That(UnitManager.CreatePrefabUnit(Battle.players[1]!, "Cruiser", 1, 0)!.heroCaptain != null);
        ExpectError($"MH_Slip(1): {error}");
    }

    /// <summary>Or the player would not get into the lobby. A battle does without the ship.</summary>
    [Test]
    public void AShipThatCannotBeBuiltHasNoHull()
    {
        var hulk = Add<Hulk>();
        hulk.Init(Battle.players[0]!, "Ember_Halberd", 1, 0, null, UnitHideFlag.Hide);
        ExpectError("AssembleUnit._Init error");
        Assert.That(hulk.isError);
    }

    /// <summary>In the yard a part is made before it has a ship.</summary>
    [TestCase(false)]
    [TestCase(true, Description = "without a model")]
    public void ADrillCountsFromTheMomentItIsFitted(bool isOnlyShown)
    {
        var ship = UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Halberd", 1, 0)!;
        var record = new DataPart { name = "WH_Drill", level = 1 };
        var drill = isOnlyShown ? Part.CreateSinglePartForData(record)! : Part.CreateSinglePartForInstall(record, ship)!;
        var gun = ship.heavyWeapons[0].part!;
        var slot = gun.slotPlug!;
        gun.PlugOut();
        drill.PlugIn(slot, ship);
        ship.Recalc();
        Assert.That(ship.simAttr!.mine, Is.EqualTo(180));
    }

    [Test]
    public void ABroadsideRollsFromGunToGun()
    {
        Given("Data/Define/PrefabUnit/Cruiser.xml", """
            <Unit>
              <Root name="MF_Anvil" />
              <Slot slotName="WeaponHeavy1" name="WH_RailGun" /> <Slot slotName="WeaponHeavy2" name="WH_RailGun" /> <Slot slotName="WeaponHeavy3" name="WH_RailGun" />
            </Unit>
            """);
        PrefabUnitDefine.Init();
        Cruiser(0, -30).SetMainTarget(Cruiser(1, 30));
        var shots = new List<float>();
        for (var time = 0f; time < 4 && shots.Count < 3; time += 0.02f)
        {
            Run(0.02f);
            while (shots.Count < BulletManager.manager!.GetAllBelow<Bullet>().Count(shot => shot.playerId == 0))
                shots.Add(time);
        }

        Assert.That(shots.Select(time => time - shots[0]), Is.EqualTo(new[] { 0, 0.2f, 0.4f }).Within(0.1f));
    }

    /// <summary>To be seen, and too little to leave a fight.</summary>
    [TestCase("Slug", 0.6f)]
    [TestCase("Torpedo", 1.5f)]
    public void HeavyShotsPushLargeShips(string shot, float way)
    {
        GivenShip("Gunner", hull: 1000, $"""
            <Weapon class="WeaponUnitNormal" bullet="{shot}" damageType="Kinetic"> <AttrBase attack="1" cooldown="100" /> </Weapon>
            """);
        Given("Data/Define/PrefabUnit/Cruiser.xml", """<Unit> <Root name="MF_Halberd" /> </Unit>""");
        PrefabUnitDefine.Init();
        var (gunner, target) = (Ship(0, 0, -40, "Gunner"), Cruiser(1, 0));
        gunner.SetMainTarget(target);
        Run(seconds: 12);
        Assert.That(target.position.Y, Is.EqualTo(way).Within(way / 3));
    }

    private static IEnumerable<string> all => new[] { "PrefabUnit", "SimpleUnit" }.SelectMany(kind => ContentFolder.roots
        .Select(root => Path.Combine(root, "Data/Define", kind)).Where(Directory.Exists).SelectMany(Directory.GetFiles))
            .Select(f => Path.GetFileNameWithoutExtension(f)!);

    [TestCaseSource(nameof(all))]
    public void WorkedOutAgainAShipIsWhatItWas(string name)
    {
        StartScripts();
        var side = Battle.players[1]!;
        var ship = SimpleUnitDefine.GetItem(name) is null
            ? UnitManager.CreatePrefabUnit(side, name, 5, 2)!
            : (Unit)UnitManager.CreateSimpleUnit(side, name, 5, 2)!;
        var before = Values();
        for (var i = 0; i < 2; i++)
        {
            ship.Recalc();
            Assert.That(Values(), Is.EqualTo(before));
        }

        string Values() => $"{UnitManager.allUnits.Count()} {ShipNumbers.Of(ship)}";
    }

    [Test]
    public void TwoCruisersShootEachOtherToPieces()
    {
        Given("Data/Define/PrefabUnit/Cruiser.xml", """
            <Unit>
              <Root name="MF_Halberd" />
              <Slot slotName="WeaponHeavy1" name="WH_RailGun" />
              <Slot slotName="WeaponLight1" name="WL_Needler" />
              <Slot slotName="ShieldGen1" name="SH_Bulwark" />
            </Unit>
            """);
        PrefabUnitDefine.Init();
        var (raider, wall) = (Cruiser(0, -15), Cruiser(1, 15));
        raider.SetMainTarget(wall);
        wall.SetMainTarget(raider);
        raider.LightWeaponFire(1000);
        Run(seconds: 20);
        Assert.That((raider.curHp < raider.hp, wall.curHp < wall.hp), Is.EqualTo((true, true)));
        for (var i = 0; i < 20 && raider.isAlive && wall.isAlive; i++)
            Run(seconds: 20);
        Assert.That(raider.isAlive, Is.Not.EqualTo(wall.isAlive));
    }

    [Test]
    public void AGreatGunFiresFromTheProwAndStrikesWhatLiesAside()
    {
        var (ship, target) = (UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Halberd", 1, 0)!, Ship(1, 10, 45));
        ship.Valid();
        ship.SetMainTarget(target);
        Bullet? shot = null;
        for (var frame = 0; frame < 300 && shot == null; frame++)
        {
            Run(0.02f);
            shot = SceneObject.FindOne<Bullet>();
        }

        Assert.That(shot!.transform.position.Y, Is.GreaterThan(ship.bound.max.Y - 1));
        Run(2);
        Assert.That(target.curHp, Is.LessThan(target.hp));
    }

    /// <summary>Buffs and records ask one property, however the hit came about.</summary>
    [TestCase("Target", false)]
    [TestCase("Shielded", true)]
    [TestCase("Ember_Halberd", false)]
    [TestCase("Ember_Halberd", true)]
    public void APickKnowsItsShip(string name, bool isShielded)
    {
        GivenShip("Shielded", hull: 1000, """<Info shield="true" />""", attributes: """shieldHp="60" """);
        var ship = name == "Ember_Halberd" ? UnitManager.CreatePrefabUnit(Battle.players[1]!, name, 1, 0)! : (Unit)Ship(1, 0, 40, name);
        ship.MoveCtrlResetPosition(new Vector3(0, 40, 0), 0);
        ship.Valid();
        RunFrames();
        if (isShielded)
            ship.shield!.Open();
        else
            ship.shield.Live()?.Close();

        var mask = LayerManager.GetOppMask(0, ship.unitType);
        foreach (var (way, find) in new (string, Func<TargetPick, bool>)[]
        {
            ("known", p => p.From(ship, default)),
            ("appointed", p => p.PickAppointed(ship, default, Vector3.UnitY, 100)),
            ("ray", p => p.PickRaycast(default, Vector3.UnitY, 0, mask)),
            ("circle", p => p.PickCircle(ship.position, 1, mask)),
        })
        {
            var (pick, before) = (new TargetPick(), Points());
            Assert.That((find(pick), pick.unit), Is.EqualTo((true, ship)), way);
            pick.TakeAttack(new AttackInfo(null) { attack = 10, damageType = DamageType.Real }, null);
            Assert.That(before - Points(), Is.EqualTo(10), way);
        }

        int Points() => ship.curHp + (isShielded ? ship.shield!.curHp : 0);
    }

    /// <summary>That is where its light, its sparks and the ripple lie.</summary>
    [TestCase(false, 1f)]
    [TestCase(true, 0.6f)]
    public void ABeamEndsAtTheRaisedShield(bool ignoresShields, float shareOfRadius)
    {
        var ship = Cruiser(1, 40, "Ember_Halberd");
        RunFrames();
        ship.shield!.Open();
        var pick = new TargetPick();
        Assert.That(pick.PickAppointed(new BulletTarget(ship), default, Vector3.UnitY, 100, ignoresShields), Is.True);
        Assert.That(pick.isOnShield, Is.EqualTo(!ignoresShields));
        Assert.That((40 - pick.point.Y) / ship.shield.shieldRadiusX, Is.EqualTo(shareOfRadius).Within(0.02f));
    }

    [Test]
    public void WhoNoLongerIsFirstCaptainGivesWhatAnyCaptainGives()
    {
        var ship = UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Halberd", 1, 0)!;
        var (first, second) = (ship.heroCaptain!.Get<Part>()!.slotPlug!, ship.rootPart!.GetAllBelow<Slot>().Find(slot => slot.name == "ModuleHero2")!);
        first.partPlugin!.PlugOut();
        var points = CardPoints();
        var captain = Part.CreateSinglePartForInstall(new DataPart { name = "MH_Quartermaster", level = 1 }, ship)!;
        captain.PlugIn(first, ship);
        Assert.That(CardPoints(), Is.EqualTo(points + 2));
        captain.PlugOut();
        captain.PlugIn(second, ship);
        Assert.That((CardPoints(), captain.skillInfoList.Contain("Rally")), Is.EqualTo((points, false)));

        int CardPoints()
        {
            ship.Recalc();
            return ship.cardPointInit;
        }
    }

    [Test]
    public void AShipThatIsLostAsItComesLeavesAColdWreck()
    {
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        var ship = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!;
        Run(ship.Appear("", makeValid: true) + 0.1f);
        ship.curHp = 0;
        Run(seconds: 1.6f);
        Assert.That((ship.isDying, ship.flameCtrl.IsShutdownComplete(FlameCtrl.MAIN)), Is.EqualTo((true, true)));
    }

    private static PrefabUnit Cruiser(int side, float y, string name = "Cruiser")
    {
        var ship = UnitManager.CreatePrefabUnit(Battle.players[side]!, name, 1, 0)!;
        ship.MoveCtrlResetPosition(new Vector3(0, y, 0), side * 180);
        ship.Valid();
        return ship;
    }

    private sealed class Hulk : PrefabUnit
    {
        public override void Recalc() => throw new InvalidOperationException("no keel");
    }
}
