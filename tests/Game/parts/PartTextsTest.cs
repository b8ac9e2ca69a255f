using System.Text.RegularExpressions;

/// <summary>What screens say of parts.</summary>
public partial class PartTextsTest : BattleTest
{
    [TestCase(PartAttributeShowContent.Current, """
        Damage kinetic
        Against -15% +35% -15%
        Attack 160 (+12)
        Fires / cools down 3.5/3 s
        Critical damage 155%
        Nobody dodges it
        """)]
    [TestCase(PartAttributeShowContent.LevelUpAdd, "Attack +10\nFires for +0.5 s")]
    public void AGunTellsWhatItDoesAndWhatItCould(PartAttributeShowContent content, string text)
    {
        Speak("English");
        Given("Data/Define/Part/Gun.xml", """
            <Part type="Weapon" sub="WeaponHeavy">
              <Info attackMode="DPC" damageType="Kinetic">
                <AttrBase attack="100" duration="1.5" cooldown="3" critAttackAddPercent="45" dodgeIgnore="true" shieldIgnore="true" />
                <AttrLevelUp attack="10" duration="0.5" /> <AttrStarUp attack="4" critAttackAddPercent="2.5" /> </Info>
              <FixCharList> <Characteristic name="WeaponAttackAdd" value="12" />
                <Characteristic name="WeaponArmorIgnore" value="1" /> <Characteristic name="WeaponShieldIgnore" value="1" /> </FixCharList>
            </Part>
            """);
        PartDefine.Init();
        var gun = Part.CreateSinglePartForData(new DataPart(PartDefine.GetItem("Gun")!) { level = 5, star = 2 })!;
        Assert.That(Lines(gun, content), Is.EqualTo(text));
        Assert.That(((Weapon)gun.partImp!).attackInfo.armorIgnore, Is.True, "its trait tells that by itself");
    }

    [Test]
    public void AGunWithoutNumbersHasACardToo()
    {
        Speak("English");
        Given("Data/Define/Part/Gun.xml", """<Part type="Weapon" sub="WeaponHeavy" />""");
        PartDefine.Init();
        var gun = Part.CreateSinglePartForData(new DataPart(PartDefine.GetItem("Gun")!))!;
        Assert.That(Lines(gun, PartAttributeShowContent.Current), Does.Contain("Attack 0"));
    }

    [TestCase("Energy", "DamageType", "Light craft 0%|Escorts 0%|Large ships 0%|Shields -25%|Stations 0%")]
    [TestCase("Energy", "WeaponAnti", "Light craft 0%|Escorts +10%|Large ships 0%|Shields -5% (+20%)|Stations 0%")]
    [TestCase("Mine", "DamageType", "Rocks +200%|Light craft -90%|Escorts -90%|Large ships -90%|Shields -90%|Stations -50%")]
    public void AGunExplainsWhatItIsGoodFor(string damage, string line, string classes)
    {
        Speak("English");
        Given("Data/Define/Part/Gun.xml", $"""
            <Part type="Weapon" sub="WeaponHeavy">
              <Info damageType="{damage}"> <AttrBase attack="100" cooldown="3" /> </Info>
              <FixCharList>
                <Characteristic name="WeaponAntiHeavy" value="10" scope="Global" /> <Characteristic name="WeaponAntiShield" value="20" scope="Global" />
              </FixCharList>
            </Part>
            """);
        PartDefine.Init();
        var gun = Part.CreateSinglePartForData(new DataPart(PartDefine.GetItem("Gun")!))!;
        var lines = new PartInfoCollector(partOrSimpleUnit: true) { part = gun };
        gun.partImp!.MC_WriteInfoText(lines);
        var told = Mark().Replace(lines.allAttrList.Find(value => value.descKey == line)!.ToDetailDescText(gun), "");
        Assert.That(told.Split('\n', 2)[1].Replace('\n', '|'), Is.EqualTo(classes));
    }

    [TestCase(-50, "0%")]
    [TestCase(50, "33.3%")]
    public void NoHitGlancesOffLessThanNever(int deflection, string share)
    {
        Speak("English");
        var hull = new ResistanceList { deflectionList = [deflection, 0, 0, 0] };
        var lines = new PartInfoCollector(partOrSimpleUnit: true);
        DamageLines.Add(lines, hull);
        Assert.That(lines.allAttrList[0].ToDetailDescText(Add<Part>()), Does.StartWith(share + " of kinetic"));
    }

    [TestCase(PartShowContentCollector.ShowScene_Normal, "Attack 7|Hull 5 (+2)")]
    [TestCase(PartShowContentCollector.ShowScene_SimBaseManage, "Attack 7|Hull 5 (+2)|Drilling 3")]
    public void SomeValuesAreShownOnlyWhereTheyMatter(int scene, string text)
    {
        Speak("English");
        var lines = new PartInfoCollector(partOrSimpleUnit: true) { requireShowScene = scene };
        var hull = new PartAttributeInt("hp", "Hp", 0) { base_ = 3, char_ = 2 };
        lines.AddScene(new PartAttributeInt("mine", "Mine", 0) { base_ = 3 }, PartShowContentCollector.ShowScene_SimBaseManage, 0);
        lines.Add(hull, 0);
        lines.AddMainAttr(new PartAttributeInt("attack", "Attack", 0) { base_ = 7 });
        Assert.That(Mark().Replace($"{lines}", "").Replace('\n', '|'), Is.EqualTo(text));
        Assert.That((Mark().Replace(hull.GetAddText(), ""), lines.allAttrList.Count), Is.EqualTo(("(+2)", 3)));
    }

    /// <summary>The hangar of level 3 has a trait, the craft another one.</summary>
    [TestCase(0, 0, "")]
    [TestCase(2, 0, "Craft level 5 (+2)")]
    [TestCase(0, 2, "Craft level 5 (+2)")]
    public void ACraftTellsItsLevelWhenThatIsNotItsHangars(int hangarTrait, int craftTrait, string text)
    {
        Speak("English");
        var hangar = Part.CreateSinglePartForData(new DataPart(PartDefine.GetItem("MC_SwiftBay")!) { level = 3 })!;
        hangar.levelAdd = hangarTrait;
        var side = Battle.players[1]!;
        if (craftTrait > 0)
            side.globalChars.commonChars.Add(new Characteristic(DriverCharProvider.inst, CharType.CommonLevelAdd, craftTrait, CharScope.Global, "", -1, "", -1));
        var craft = UnitManager.CreateSimpleUnitNoReg(side, "Swift", hangar.level, 0, UnitHideFlag.DataOnly, hangar)!;
        var lines = new PartInfoCollector(partOrSimpleUnit: false) { simpleUnit = craft };
        craft.mainInfo.ToInfoText(lines);
        Assert.That(Mark().Replace(string.Concat(lines.attrList.Where(line => line.descKey == "CarrierLightLevel").Select(line => line.ToTextString())), ""),
            Is.EqualTo(text));
    }

    [Test]
    public void ACraftExplainsItsGunLikeAShip()
    {
        Speak("English");
        var craft = UnitManager.CreateSimpleUnit(Battle.players[1]!, "Pike", 1, 0)!;
        Assert.That(PartAttributeConfig.GetAttribueDesc(craft.part, "CritProb", "0"), Is.EqualTo("0% of the hits are critical."));
    }

    [TestCase("Defence")]
    [TestCase("ShieldDefence")]
    public void DefenceIsExplainedAsItCounts(string key)
    {
        Speak("English");
        var usual = AttackCalc.DefenceDamageFactor;
        AttackCalc.DefenceDamageFactor = 250;
        var text = PartAttributeConfig.GetAttribueDesc(null, key, "84");
        AttackCalc.DefenceDamageFactor = usual;
        Assert.That(text, Does.Contain("250 defence halves it"));
    }

    [Test]
    public void AHullTellsItsOwnShareAndItsShipTheSum()
    {
        Speak("English");
        Given("Data/Define/Part/MF_Halberd.xml", """
            <Part type="MainFrame" sub="MainFrame">
              <Info unitType="Huge"> <Engine class="UnitMainCtrl" moveSpeed="4" /> <AttrBase hp="8000" hpRecoverPercent="5" moveSpeed="1" /> </Info>
              <FixCharList> <Characteristic name="ManageAdd" value="3" /> </FixCharList>
              <ModelRef name="MainFrame/Halberd" />
            </Part>
            """);
        PartDefine.Init();
        var ship = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!;
        var own = new PartInfoCollector(partOrSimpleUnit: true) { partOnlyOrUnitMainInfo = true };
        ship.mainFrame.MC_WriteInfoText(own);
        Assert.That($"{own}", Is.EqualTo("Hull 8,000\nRepair 400\nSpeed 1"));
        var office = new PartInfoCollector(partOrSimpleUnit: true) { requireShowScene = PartShowContentCollector.ShowScene_SimBaseManage };
        ship.simInfo.ToInfoText(office);
        ship.simInfo.ToInfoText(own);
        Assert.That((Mark().Replace($"{office}", ""), $"{own}".Contains("Management")), Is.EqualTo(("Management 3", false)));
        string[] ofShip = [ship.mainInfo.ToHpText(), ship.engineInfo.ToMoveSpeedText(), ship.heavyWeapons[0].weaponInfo.ToFireDistanceText()];
        Assert.That(Mark().Replace(string.Join('\n', ofShip), ""), Is.EqualTo("Hull 9,000\nSpeed 5\nReach 30"));
    }

    [Test]
    public void AStarBringsWhatItPromised()
    {
        Speak("English");
        Given("Data/Define/Part/Gun.xml", """
            <Part type="Weapon" sub="WeaponHeavy">
              <Info attackMode="DPC"> <AttrBase attack="1000" duration="1.5" cooldown="3" critAttackAddPercent="45" />
                <AttrStarUp attack="105" critAttackAddPercent="2.5" /> </Info>
              <FixCharList> <Characteristic name="WeaponAttackAddPercent" value="5" /> </FixCharList>
            </Part>
            """);
        PartDefine.Init();
        var record = new DataPart(PartDefine.GetItem("Gun")!) { star = 1 };
        var gun = Part.CreateSinglePartForData(record)!;
        var before = Lines(gun, PartAttributeShowContent.Current);
        // Each value is cut once, as a whole: 1105 and its 55, 1210 and its 60.
        Assert.That(Mark().Replace(NextStar.GainOf(gun), ""), Is.EqualTo("Attack 1,160 → 1,270\nCritical damage 150% → 155%"));
        Assert.That(Lines(gun, PartAttributeShowContent.Current), Is.EqualTo(before), "it has not got the star");
        record.star = 2;
        Assert.That(Lines(Part.CreateSinglePartForData(record)!, PartAttributeShowContent.Current), Does.Contain("1,270"));
    }

    [TestCase(CharType.HpAdd, 120, "+120")]
    [TestCase(CharType.HpAddPercent, 8, "+8%\u00a0of\u00a0base")]
    [TestCase(CharType.CardPointRpsAdd, 0.1f, "+0.1")]
    [TestCase(CharType.SkillCardPointCostReducePercent, 12, "-12%")]
    [TestCase(CharType.SkillInstructionCooldownReduce, 2, "-2 s")]
    [TestCase(CharType.WeaponArmorIgnore, 1, "")]
    public void ABonusIsWrittenByItsKind(CharType type, float value, string text)
    {
        Speak("English");
        Assert.That(CharTypeValueHelper.GetValueStr(type, value), Is.EqualTo(text));
    }

    [TestCase("English")]
    [TestCase("ChineseSimplified")]
    public void EverythingHasANameAndEachValueExplainsItself(string language)
    {
        Speak(language);
        HashSet<string> silent = [];
        var gifts = Enum.GetValues<CharType>().Where(type => type > CharType.None && !$"{type}".StartsWith('_'));
        var all = string.Join('\n', gifts.Select(type => CharTypeValueHelper.GetText(type, 1)));
        PartDefine.TraversalEvent(item =>
        {
            var part = Part.CreateSinglePartForData(new DataPart(item) { level = 3, star = 10, quality = PartQuality.Epic2 })!;
            var lines = new PartInfoCollector(partOrSimpleUnit: true) { part = part };
            part.partImp!.MC_WriteInfoText(lines);
            part.charList.ToInfoText(lines);
            all += $"\n{lines}\n{Explain(lines, part)}";
            all += string.Concat(part.skillInfoList.skillInfos.Select(skill => skill.GetAttrStarUpText()));
            if (part.partImp is Module { heroSPInfo: var hero })
                all += string.Join('\n', Enumerable.Range(0, UnitStatPointInfo.StatCount).Select(stat => hero.GetDesc(stat, part.level)));
        });
        foreach (var name in (string[])["Swift", "Pike", "Crane"])
        {
            var ship = UnitManager.CreateSimpleUnit(Battle.players[1]!, name, 1, 0)!;
            var lines = new PartInfoCollector(partOrSimpleUnit: false) { simpleUnit = ship };
            foreach (var part in ship.GetAll<PartImp>())
                part.MC_WriteInfoText(lines);
            all += $"\n{lines}\n{Explain(lines, ship.Get<Part>()!)}";
        }

        Assert.That(MissingText().Matches(all).Select(match => match.Value).Distinct(), Is.Empty);
        Assert.That(silent, Is.Empty);

        string Explain(PartInfoCollector lines, Part part)
        {
            silent.UnionWith(lines.allAttrList.Where(line => line.ToDetailDescText(part) == "").Select(line => line.descKey));
            return string.Join('\n', lines.allAttrList.Select(line => line.ToDetailDescText(part)));
        }
    }

    [Test]
    public void AHeroTellsWhatHisPointsAreWorth()
    {
        Speak("English");
        Given("Data/Define/Part/Hero.xml", "<Part type='Module' sub='ModuleHero'> <StatPoint> <Stat base='7' starUp='1.5' /> </StatPoint> </Part>");
        PartDefine.Init();
        var hero = (Module)Part.CreateSinglePartForData(new DataPart(PartDefine.GetItem("Hero")!) { level = 5, star = 2 })!.partImp!;
        Assert.That(Mark().Replace(hero.heroSPInfo.GetDesc(0, 5), ""), Is.EqualTo("""
            Gunnery 10
            Makes the guns of the ship and of its craft stronger.

            Each point gives, counted from level 1
            Gun attack +1%
            Craft attack +1%

            With 10 that makes
            Gun attack +10%
            Craft attack +10%
            """));
    }

    private static void Speak(string language)
    {
        ConstCommon.Init();
        GameLoader.LoadTexts(language);
    }

    private static string Lines(Part part, PartAttributeShowContent content)
    {
        var lines = new PartShowContentCollector(content, partOrSimpleUnit: true) { part = part };
        part.partImp!.MC_WriteInfoText(lines);
        return Mark().Replace(lines.ToString(part), "");
    }

    [GeneratedRegex(@"<[^>]*>|\[\d#\w+\] ?")]
    private static partial Regex Mark();

    [GeneratedRegex(@"%\w+\.[\w.]+%")]
    private static partial Regex MissingText();
}
