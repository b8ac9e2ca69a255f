public class ShieldTest : BattleTest
{
    [Test]
    public void AShieldStandsBeforeTheHullAndBreaks()
    {
        var ship = Shielded(points: 300, repair: 40);
        Assert.That((ship.shield!.IsWork(), ship.shield.hp), Is.EqualTo((false, 300)), "skills open it");
        Hit(ship, 100);
        Assert.That(ship.curHp, Is.EqualTo(900));

        ship.shield.Open();
        Run(seconds: 1);
        Hit(ship, 100);
        Assert.That((ship.curHp, ship.shield.curHp), Is.EqualTo((900, 200)));
        Run(seconds: ConfigBattleCore._.ShieldRecoveryStopOnDamage - 0.5f);
        Assert.That(ship.shield.curHp, Is.EqualTo(200), "a hit interrupts the repair");
        Run(seconds: 1.1f);
        Assert.That(ship.shield.curHp, Is.InRange(220, 240));

        ship.shield.curHp = 200;
        Hit(ship, 500);
        Assert.That((ship.shield.IsWork(), ship.curHp), Is.EqualTo((false, 600)), "the rest goes on to the hull");
    }

    /// <summary>All shields are copies of one template.</summary>
    [Test]
    public void WhatAShieldWithstandsHelpsNoOtherShip()
    {
        var strong = UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Halberd", 1, 0)!;
        var gift = new Characteristic(DriverCharProvider.inst, CharType.ShieldResistanceAll, 50, CharScope.Global, "", -1, "", -1);
        Battle.players[0]!.globalChars.commonChars.Add(gift);
        strong.Recalc();
        var other = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!;
        Assert.That((Of(strong), Of(other)), Is.EqualTo((50, 0)));

        static int Of(Unit ship) => ship.shield!.resistanceList.Resistance(DamageType.Kinetic);
    }

    /// <summary>Other parts name what they look like.</summary>
    [Test]
    public void AShipFliesWithoutAShieldWhereItsGeneratorNamesNone()
    {
        Given("Data/Define/Part/SH_Bulwark.xml", """<Part type="ShieldGen" sub="ShieldGen"> <ModelRef name="Weapon/RailGun" /> </Part>""");
        PartDefine.Init();
        Given("Data/Define/PrefabUnit/Cruiser.xml", """<Unit> <Root name="MF_Halberd" /> <Slot slotName="ShieldGen1" name="SH_Bulwark" /> </Unit>""");
        PrefabUnitDefine.Init();
        Assert.That(UnitManager.CreatePrefabUnit(Battle.players[0]!, "Cruiser", 1, 0)!.shield == null);
        ExpectError("Load Skill/Shield fail: Weapon/RailGun");
    }

    [Test]
    public void ShotsMeetTheShieldAndThoseFromWithinDoNot()
    {
        var ship = Shielded(points: 300, repair: 0);
        ship.shield!.Open();
        var (pick, enemies) = (new TargetPick(), LayerManager.GetOppMask(0, UnitType.AllUnit));
        Assert.That(pick.PickRaycast(new Vector3(0, -50, 0), Vector3.UnitY, 0, enemies), Is.True);
        Assert.That((pick.isOnShield, pick.unit), Is.EqualTo((true, ship)));
        Assert.That(pick.point.Y, Is.EqualTo(-ship.shieldRadius).Within(0.5f));
        Assert.That(pick.PickRaycast(default, Vector3.UnitX, 0, ship.shield.sceneObject.layer), Is.False);

        ship.SetSpecialStateIgnore("Test", true);
        Assert.That(pick.PickRaycast(new Vector3(0, -50, 0), Vector3.UnitY, 0, enemies), Is.False);
    }

    [Test]
    public void AHitOnTheShieldIsOneOnTheShipButNotOnItsHull()
    {
        var ship = Shielded(points: 300, repair: 0);
        ship.shield!.Open();
        var hits = new Hit2D[4];
        Assert.That(Physics2D.RayAll(new Vector2(0, -50), Vector2.UnitY, 100, LayerManager.GetOppMask(0, UnitType.AllUnit), hits), Is.GreaterThan(0));
        var (pick, aim) = (new TargetPick(), new BulletTarget());
        aim.SetUnit(ship);
        Assert.That((pick.IsTarget(aim, Vector3.UnitY, hits[0]), pick.isOnShield), Is.EqualTo((true, true)));
        Assert.That((pick.IsTarget_HullOnly(aim, Vector3.UnitY, hits[0]), pick.picked), Is.EqualTo((false, false)));
        Assert.That((pick.IsTarget(Ship(1, 50, 0), Vector3.UnitY, hits[0]), pick.picked), Is.EqualTo((false, false)));
    }

    /// <summary>There it has no ship that could raise it.</summary>
    [Test]
    public void AnEditorLightsAShieldWithoutAShip()
    {
        var shield = Shield.CreateShield()!;
        shield.EditMode_Show(showAnim: false);
        var glow = shield.GetBelow<ShieldGlow>()!;
        Assert.That((shield.sceneObject.isActive, shield.IsWork(), glow.isOn), Is.EqualTo((true, false, true)));
        shield.EditMode_Deactive(showAnim: false);
        Assert.That(glow.isOn, Is.False);
    }

    [TestCase("MiddleUnitMainCtrl,LargeUnitEffectCtrl")]
    [TestCase("FortressSuperUnitMainCtrl,FortressSuperUnitEffectCtrl")]
    public void TheShieldOfAWreckStopsNoShots(string engine)
    {
        var ship = Shielded(points: 300, repair: 0, engine);
        ship.shield!.Open();
        Assert.That(StopsShots(), Is.True);
        ship.SelfDestory();
        RunFrames();
        Assert.That(StopsShots(), Is.False);

        static bool StopsShots()
        {
            var pick = new TargetPick();
            return pick.PickRaycast(new Vector3(0, -50, 0), Vector3.UnitY, 0, LayerManager.GetOppMask(0, UnitType.AllUnit)) && pick.isOnShield;
        }
    }

    [Test]
    public void APlainShieldLightsUpWhereItIsHit()
    {
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        var ship = Shielded(points: 300, repair: 0);
        var shield = Shield.CreateShield("Shield/ShieldPlain", Color.white)!;
        ship.shield = shield;
        shield.hp = 300;
        shield.shieldRadiusX = 10;
        shield.Init(ship);
        Assert.That(shield.GetAllBelow<ShieldOnEffect>(), Is.Empty, "nobody sees it before it opens");

        shield.Open();
        Hit(ship, 100, from: Ship(0, -50, 0));
        Assert.That(shield.GetAllBelow<ShieldShineEffect>().Count(shine => shine.inPlay), Is.EqualTo(1));
    }

    [TestCase("Targe", 1, true)]
    [TestCase("Targe", 0, false)]
    [TestCase("Outrider", 1, false)]
    public void ArmouredEscortsBringAShieldOnceTheirSideHasLearnedIt(string escort, int level, bool hasShield)
    {
        var side = Battle.players[0]!;
        side.talentTech = new DataTalentTechList { techs = [new DataTalentTech(ZTTalentTechType.HeavyShield, level)] };
        Assert.That(Ship(0, 0, 0, escort).shield.Live()?.IsWork() ?? false, Is.EqualTo(hasShield));
        var shown = UnitManager.CreateSimpleUnitNoReg(side, escort, 1, 0)!;
        Assert.That(shown.summaryAttr[(int)UnitSummaryAttrType.ShieldHp] > 0, Is.EqualTo(hasShield), "the lobby shows it");

        var other = Ship(0, 30, 0, escort);
        side.talentTech.techs[0] = new DataTalentTech(ZTTalentTechType.HeavyShield, 1 - level);
        other.Recalc();
        Assert.That(other.shield != null, Is.EqualTo(escort == "Targe" && !hasShield), "and what it is when the side has learned something else");
    }

    private SimpleUnit Shielded(int points, int repair, string engine = "UnitMainCtrl")
    {
        GivenShip("Guard", hull: 1000, """<Info shield="true" />""",
            engine: $"""class="{engine}" """, attributes: $"""shieldHp="{points}" shieldRps="{repair}" """);
        return Ship(1, 0, 0, "Guard");
    }
}
