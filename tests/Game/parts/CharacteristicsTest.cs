/// <summary>Bonuses and flaws of parts: tables in, numbers out.</summary>
public class CharacteristicsTest : BattleTest
{
    private const string Gun = """
        <Info damageType="Kinetic"> <AttrBase attack="100" cooldown="2" /> <AttrLevelUp attack="10" /> <AttrStarUp attack="4" /> </Info>
        """;

    [Test]
    public void AnAttackIsWorkedOutLayerByLayer()
    {
        var gun = GivenPart("Gun", "type='Weapon' sub='WeaponHeavy'", Gun + """
            <FixCharList>
              <Characteristic name="WeaponAttackAdd" value="12" />
              <Characteristic name="WeaponAttackAddPercent" value="10" />
              <Characteristic name="WeaponHeavyAttackAddPercent" value="5" />
              <Characteristic name="WeaponKineticAttackAddPercent" value="8" />
            </FixCharList>
            """, level: 5, star: 2);
        gun.unit = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!;
        gun.unit.statPoint = new UnitStatPointInfo();
        gun.unit.statPoint.Add(stat: 0, points: 5, heroLevel: 1);
        gun.partImp!.MC_CalAttributeAtPart();
        var attack = ((Weapon)gun.partImp).attackInfo;
        Assert.That((attack.attack, attack.antiList[DefenceType.Shield]), Is.EqualTo((148 + 5 + 12 + 24, 35f)), "5 % and 23 % of 108, without levels");
        Assert.That((((Weapon)gun.partImp).dps, ((Weapon)gun.partImp).minCooldown), Is.EqualTo((94, 0.8f)));
    }

    [Test]
    public void AGunThatNamesNoKindOfDamageHasTheBonusesOfItsShot()
    {
        var gun = GivenPart("Gun", "type='Weapon' sub='WeaponHeavy'", """
            <Info bullet="Sun"> <AttrBase attack="100" cooldown="2" /> </Info>
            <FixCharList> <Characteristic name="WeaponEnergyAttackAddPercent" value="8" /> </FixCharList>
            """, level: 1, star: 0);
        gun.partImp!.MC_CalAttributeAtPart();
        Assert.That(((Weapon)gun.partImp).attackInfo.attack, Is.EqualTo(108));
    }

    [Test]
    public void AllMissilesThatComeOutOfOneCountForItsGun()
    {
        var gun = GivenPart("Gun", "type='Weapon' sub='WeaponHeavy'", "<Info bullet='Cluster'> <AttrBase attack='100' cooldown='2' /> </Info>", level: 1, star: 0);
        gun.partImp!.MC_CalAttributeAtPart();
        Assert.That(((Weapon)gun.partImp).dps, Is.EqualTo(4 * 50));
    }

    [TestCase("<FixCharList> <Characteristic name='WeaponAttackAdd' value='5' quality='3+' /> </FixCharList>", 0, "")]
    [TestCase("<FixCharList> <Characteristic name='WeaponAttackAdd' value='5' starUp='2' /> </FixCharList>", 25, "")]
    [TestCase("<FixCharList> <Characteristic name='WeaponAttackAdd' value='-5' /> </FixCharList>", 0, "Negative-characteristic")]
    [TestCase("""
        <FixCharList> <Characteristic name='HpAdd' value='5' /> <Characteristic name='WeaponAttackAdd' value='6' /> </FixCharList>
        """, 6, "cannot apply char[HpAdd]")]
    [TestCase("<FlawCharList> <Characteristic name='WeaponAttackAdd' value='-5' /> </FlawCharList>", -5, "")]
    [TestCase("<FlawCharList> <Characteristic name='WeaponAttackAdd' value='5' /> </FlawCharList>", 0, "should less than 0")]
    [TestCase("""
        <FixCharList> <Characteristic name='WeaponAttackAdd' value='5' /> </FixCharList>
        <StarUpUnlockCharList>
          <Characteristic name='WeaponAttackAdd' condition='2' value='3' />
          <Characteristic name='WeaponAttackAdd' condition='3' value='100' />
        </StarUpUnlockCharList>
        """, 8, "")]
    public void APartHasWhatItsDefinitionAllows(string lists, int attack, string error)
    {
        var part = GivenPart("Gun", "type='Weapon' sub='WeaponHeavy'", Gun + lists, level: 1, star: 10);
        part.charList.GetCharGain(CharType.WeaponAttackAdd, out int add);
        Assert.That(add, Is.EqualTo(attack));
        if (error != "")
            ExpectError(error);
    }

    [TestCase(4, 0, "StarUpUnlock.5")]
    [TestCase(5, 3, "Fix")]
    public void WhatStarsWakeIsToldBefore(int star, int attack, string title)
    {
        const string Sleeper = "<StarUpUnlockCharList> <Characteristic name='WeaponAttackAdd' condition='1' value='3' /> </StarUpUnlockCharList>";
        var part = GivenPart("Gun", "type='Weapon' sub='WeaponHeavy'", Gun + Sleeper, level: 1, star);
        part.charList.GetCharGain(CharType.WeaponAttackAdd, out int add);
        Assert.That(add, Is.EqualTo(attack));

        var card = new PartInfoCollector(partOrSimpleUnit: true);
        part.charList.ToInfoText(card);
        Assert.That((card.charList[0].titleKey, card.charList[0].disable), Is.EqualTo((title, attack == 0)));
    }

    [Test]
    public void OneGiftServesTheWholeShipAndIsGivenAnewEachTime()
    {
        var ship = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!;
        var gun = ship.heavyWeapons[0];
        var (bare, attack, hull) = (gun.weaponInfo.attackAttr.base_, gun.attackInfo.attack, ship.hp);
        Assert.That(attack, Is.EqualTo((int)(bare * 2.5f)), "its hull makes the one gun stronger");

        var hulls = new Characteristic(DriverCharProvider.inst, CharType.HpAddPercent, 50, CharScope.Global, "", -1, "", -1);
        Battle.players[1]!.globalChars.commonChars.Add(hulls);
        ship.Recalc();
        ship.Recalc();
        Assert.That((gun.attackInfo.attack, ship.hp > hull * 1.4f, ship.hp < hull * 1.6f), Is.EqualTo((attack, true, true)));
    }

    [TestCase(false, 1000)]
    [TestCase(true, 1500)]
    public void CraftMayShareWhatIsForShipsOfTheirCarriersName(bool shares, int hull)
    {
        var side = Battle.players[1]!;
        var carrier = UnitManager.CreatePrefabUnit(side, "Ember_Halberd", 1, 0)!;
        var craft = UnitManager.CreateSimpleUnitByCreator(side, "Target", 1, 0, carrier)!;
        var gift = new InfoBattleReinforce { type = BattleReinforceType.VarChar, charType = CharType.HpAddPercent, target = "*Halberd*" };
        side.globalChars.Add(new BattleReinforce(gift, "", 50));
        craft.additionalUseCreatorDriver = shares;
        craft.Recalc();
        Assert.That(craft.hp, Is.EqualTo(hull));
    }

    [Test]
    public void PartsOfASetHelpEachOther()
    {
        var (cannon, flak) = (OfSet("WH_TwinCannon"), OfSet("WL_Flak"));
        var sets = new PartSetCharList();
        cannon.CalcPartSetChar(sets);
        cannon.CalcPartSetChar(sets);
        cannon.ApplyPartSetChar(sets);
        Assert.That(cannon.charList.GetCharBool(CharType.WeaponKineticAttackAddPercent), Is.False, "two of the same count once");

        (cannon.star, flak.star) = (3, 2);
        cannon.CalcPartSetChar(sets);
        flak.CalcPartSetChar(sets);
        cannon.ApplyPartSetChar(sets);
        Assert.That(cannon.charList.GetCharBool(CharType.WeaponKineticAttackAddPercent), Is.True);

        GameLoader.LoadTexts("English");
        var card = new PartInfoCollector(true);
        sets.Get(cannon.partSetName)!.ToInfoText(cannon, card);
        Assert.That(card.charList.Single().partSet!.title, Does.EndWith(" 2/3 +5"), "so many of its parts, and their stars");
    }

    [Test]
    public void CarriersMakeTheirCraftStronger()
    {
        GivenShip("Fighter", hull: 100, "<Weapon class='WeaponUnitNormal' bullet='Shell'> <AttrBase attack='100' cooldown='1' /> </Weapon>", UnitType.Small);
        GivenPart("MF_Longdeck", "type='MainFrame' sub='MainFrame'", """
            <Info unitType="Huge"> <Engine class="UnitMainCtrl" /> </Info>
            <FixCharList>
              <Characteristic name="C4UCreateLightWeaponAttackAddPercent" value="50" /> <Characteristic name="C4UCreateHeavyHpAddPercent" value="50" />
              <Characteristic name="C4UAllHpAddPercent" value="10" /> <Characteristic name="C4UCreateWeaponAttackAddPercent" value="5" />
            </FixCharList>
            <ModelRef name="MainFrame/Longdeck" />
            """);
        GivenPart("MH_Mate", "type='Module' sub='ModuleHero'", "<StatPoint> <Stat base='10' /> </StatPoint>");
        var side = Battle.players[1]!;
        var carrier = UnitManager.CreatePrefabUnit(side, "Ember_Longdeck", 1, 0)!;
        carrier.Recalc();
        var (own, other) = (UnitManager.CreateSimpleUnitByCreator(side, "Fighter", 1, 0, carrier)!, Ship(1, 0, 0, "Fighter"));
        Assert.That((own.weapon!.attackInfo.attack, own.hp), Is.EqualTo((165, 110)), "its captain helps");
        Assert.That(carrier.c4uInfoCreates[0].charList.Select(c => (c.type, c.value)), Is.EqualTo(new[] { (CharType.WeaponAttackAddPercent, 15f) }));
        Assert.That((other.weapon!.attackInfo.attack, other.hp), Is.EqualTo((100, 110)), "what is for all of the side");

        var lines = new List<CharInfoBlock>();
        CharInfoBlock.Create(lines, own.part.charList.charList, own.part, charListDisable: null);
        Assert.That(lines.Single().chars.Select(c => (c.type, c.value)),
            Is.EqualTo(new[] { (CharType.WeaponAttackAddPercent, 65f), (CharType.HpAddPercent, 10) }), "one line for each kind");

        own.Die();
        Run(seconds: 4);
        Assert.That(Ship(1, 0, 0, "Fighter"), Is.SameAs(own));
        Assert.That((own.weapon!.attackInfo.attack, own.hp), Is.EqualTo((100, 110)), "no longer from the carrier");
    }

    [TestCase("Swift", ZTTalentTechType.LightAttackAdd, true)]
    [TestCase("Outrider", ZTTalentTechType.MiddleAttackAdd, true)]
    [TestCase("Outrider", ZTTalentTechType.HeavyAttackAdd, false)]
    [TestCase("Targe", ZTTalentTechType.HeavyAttackAdd, true)]
    public void ATechnologyServesTheClassThatPlayersReadOf(string ship, ZTTalentTechType tech, bool helps)
    {
        var usual = Ship(0, 0, 0, ship).weapon!.attackInfo.attack;
        ZTTalentTechDefine.RunTechCharFunc(tech, 5, Battle.players[1]!.globalChars);
        Assert.That(Ship(1, 0, 50, ship).weapon!.attackInfo.attack > usual, Is.EqualTo(helps));
    }

    [TestCase(StatGainType.Hp, 240)]
    [TestCase(StatGainType.Defence, 0)]
    public void HeroesAddTheirPoints(StatGainType type, int whole)
    {
        Given("Data/Define/StatGain.xml", """
            <StatGainList>
              <StatGain /> <StatGain /> <StatGain> <Item type="Hp" percent="1" percentLevelUp="0.1" /> <Item type="Defence" fix="50" /> </StatGain>
            </StatGainList>
            """);
        InfoStatGain.Init();
        var ship = new UnitStatPointInfo();
        foreach (var level in new[] { 1, 5 })
        {
            var hero = GivenPart("Hero", "type='Module' sub='ModuleHero'",
                "<StatPoint> <Stat /> <Stat /> <Stat base='7' starUp='1.5' /> </StatPoint>", level, star: 2);
            var points = new HeroStatPointInfo();
            points.Load(PartDefine.GetStatPoint("Hero"), hero);
            points.Apply(ship, hero.level);
        }
        Assert.That((ship.statPoints[2], ship.spLevels[2]), Is.EqualTo((20, 40f)));
        Assert.That(ship.GetGainInt(1000, type), Is.EqualTo(whole));
    }

    /// <summary>Whatever the table gives for the points of captains. Those for craft and drills need one aboard, and armour has no use for any.</summary>
    [Test]
    public void EachGiftOfCaptainsReachesTheirShip()
    {
        var ship = UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Kolm", 1, 0)!;
        var bare = With([]);
        var gifts = Enum.GetValues<StatGainType>().Where(type => type < StatGainType.Mine
            && type is not (StatGainType.AttackMine or StatGainType.Armor or StatGainType.C4UCreateAttack or StatGainType.C4UCreateDefence or StatGainType.C4UCreateHp));
        Assert.That(gifts.Where(type => With([new InfoStatGain.Item { type = type, percent = 50, fix = 10 }]) == bare), Is.Empty);

        string With(InfoStatGain.Item[] items)
        {
            InfoStatGain.gainList = [.. Enumerable.Repeat(new InfoStatGain { items = items }, UnitStatPointInfo.StatCount)];
            ship.Recalc();
            return ShipNumbers.Of(ship);
        }
    }

    [TestCase("ShieldOpen", 3, 10)]
    [TestCase("HpRecover", 4, 0)]
    public void SomeBonusesAreForOneKindOfOrder(string order, int seconds, float percent)
    {
        var list = new CharacteristicsList(DriverCharProvider.inst);
        Give(CharType.SkillInstructionTargetCooldownReduce, 3.7f, "ShieldOpen");
        Give(CharType.SkillInstructionTargetCooldownReducePercent, 10, "ShieldOpen");
        Give(CharType.SkillInstructionTargetCooldownReduce, 4, "HpRecover");
        list.GetInstructionSkillCharGain(CharType.SkillInstructionTargetCooldownReduce, CharType.SkillInstructionTargetCooldownReducePercent, order,
            out int add, out var per);
        Assert.That((add, per), Is.EqualTo((seconds, percent)));

        void Give(CharType type, float value, string target) =>
            list.Add(new Characteristic(DriverCharProvider.inst, type, value, CharScope.Self, "", -1, target, -1));
    }

    [TestCase(CharType.HpAdd, true)]
    [TestCase(CharType.HpRecoverAdd, false)]
    [TestCase(CharType.WeaponAccuracy, true)]
    [TestCase(CharType.WeaponArmorIgnore, false)]
    [TestCase(CharType.ShieldExtraMedicAdd, false)]
    [TestCase(CharType.SkillAntiHeavy, true)]
    [TestCase(CharType.SkillAntiBuilding, false)]
    public void OnlySomeBonusesCanBeFlaws(CharType type, bool yes)
    {
        Assert.That(CharTypeValueHelper.IsAllowNegative(type), Is.EqualTo(yes));
    }

    [Test]
    public void HullsStandWhatTheirCharacteristicsSay()
    {
        var hull = GivenPart("Hull", "type='MainFrame' sub='MainFrame'", """
            <Info unitType="Large" />
            <FixCharList>
              <Characteristic name="ResistanceKinetic" value="20.9" /> <Characteristic name="ResistanceAll" value="10" />
              <Characteristic name="DeflectionEnergy" value="5" /> <Characteristic name="ImmuneExplosive" value="1" />
            </FixCharList>
            """);
        var list = new ResistanceList();
        list.LoadUnit(hull.charList);
        Assert.That(list.resistanceList, Is.EqualTo(new[] { 30, 10, 10, 0 }));
        Assert.That((list.Resistance(DamageType.Explosive | DamageType.Kinetic), list.Deflection(DamageType.Energy)), Is.EqualTo((30, 5)));
        Assert.That((list.Immune(DamageType.Explosive), list.Immune(DamageType.Normal)), Is.EqualTo((true, false)));
    }

    [TestCase(DamageType.AntiLight | DamageType.Kinetic, new float[] { -15, 85, -15, -15, -15, -15, 35, 0, -95 })]
    [TestCase(DamageType.Mine, new float[] { -90, -90, -90, -90, -90, -50, -90, -90, 200 })]
    public void EachKindOfDamageSuitsSomeTargets(DamageType type, float[] percent)
    {
        var list = new AntiList();
        list.Load(type, null, CharType.WeaponAntiMini);
        Assert.That(list.antiList, Is.EqualTo(percent));
    }

    [Test]
    public void AMiningGunSaysWhatItIsBadFor()
    {
        GameLoader.LoadTexts("English");
        var list = new AntiList();
        list.Load(DamageType.Mine, null, CharType.WeaponAntiMini);
        Assert.That(DamageLines.WordsOfAnti(DamageType.Mine, list), Is.EqualTo("rocks +200%, all hulls -90%, shields -90%, stations -50%"));
    }

    private Part GivenPart(string name, string attributes, string content, int level = 1, int star = 0)
    {
        Given($"Data/Define/Part/{name}.xml", $"<Part {attributes}> {content} </Part>");
        PartDefine.Init();
        return Load(new DataPart(PartDefine.GetItem(name)!) { level = level, star = star, quality = PartQuality.Good1 });
    }

    private static Part OfSet(string name) => Load(new DataPart(PartDefine.GetItem(name)!) { quality = PartQuality.Set10 });

    private static Part Load(DataPart record)
    {
        var part = new SceneObject(record.name).Add<Part>();
        part.Load(record);
        return part;
    }
}
