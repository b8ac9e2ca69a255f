using System.Text.RegularExpressions;
using System.Xml;

public class SkillInfoTest : SkillTest
{
    [TestCase("", 130)]
    [TestCase("<AttrLimit attack='50' />", 50)]
    [TestCase("<AttrLimit attack='-200' />", 200, Description = "the least")]
    [TestCase("<GainUnitSummaryAttr type='Hp' factor='0.1' />", 230)]
    [TestCase("", 152, 20)]
    [TestCase("<AttrSpecialUp attack='30' />", 190, 0, 2)]
    public void NumbersGrow(string more, int total, float percent = 0, int specialUp = 0)
    {
        var ship = Ship(0, 0, 0);
        var info = Info(ship, $"<AttrBase attack='100' /> <AttrLevelUp attack='10' missing='4' /> <AttrStarUp attack='5' /> {more}", level: 3, star: 2);
        info.attrAddPercentChar = percent;
        info.specialUp = specialUp;
        info.ApplySkillAttr(ship, ship.part);
        Assert.That((info.skillAttr.Get("attack"), info.skillAttr.GetBase("attack"), info.skillAttr.Get("missing", -1)), Is.EqualTo((total, 110, -1)));
    }

    [TestCase(20, 1, 20, 15, 1)]
    [TestCase(20, 10, 20, 10, 1, Description = "never below half")]
    [TestCase(999999, 0, 0, 0, 1, Description = "once in a battle")]
    public void CooldownsGetShorter(float cooldown, float sub, float percent, float left, int most)
    {
        var ship = Ship(0, 0, 0);
        var info = Info(ship, $"<Generic cooldown='{cooldown}' minCooldown='10' maxCastCount='{(cooldown > 1000 ? 0 : 1)}' />");
        info.cooldownCharSub = sub;
        info.cooldownCharSubPercent = percent;
        info.ApplySkillAttr(ship, ship.part);
        Assert.That((info.cooldown, info.maxCastCount), Is.EqualTo((left, most)));
    }

    [Test]
    public void ADescriptionHasTheNumbersOfTheShip()
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        var ship = Ship(0, 0, 0);
        foreach (var bonus in (CharType[])[CharType.SkillCritProbAdd, CharType.SkillCritAttackAddPercent, CharType.SkillAccuracy])
            ship.part.charList.Add(new Characteristic(ship.part, bonus, 5, CharScope.Self, SkillInfo.Remark_Fix, 0, "", -1));
        var info = new SkillInfo(ship.part, "MissileVolley", 0, 4, 0, SkillInfo.Remark_Fix) { attrAddPercentChar = 10, attackCountCharAdd = 1 };
        info.ApplySkillAttr(ship, ship.part);
        var text = Plain(info.GetInfoText(true, out var detail));
        Assert.That(text, Does.Contain("Missile volley").And.Contain("level 5").And.Contain("Fires 11 (+1) missiles at the target, with 340 (+20) damage each."));
        Assert.That(Plain(detail), Does.Contain("Shots 11 (+1)").And.Contain("Damage +20").And.Contain("Against all hulls +25%"));
        Assert.That(Plain(detail), Does.Contain("Accuracy +15% (+5%)").And.Contain(" 105% (+5%)"));
    }

    [TestCase("InstructionBasicHpRecover")]
    [TestCase("MendingBeam")]
    public void ARepairTellsWhatBonusesAddToIt(string name)
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        GivenShip("Mender", hull: 1000, attributes: "hpRecover='1000'");
        var part = Ship(0, 0, 0, "Mender").part;
        part.charList.Add(new Characteristic(part, CharType.SkillMedicAllMedicAddPercent, 10, CharScope.Self, SkillInfo.Remark_Fix, 0, "", -1));
        var info = new SkillInfo(part, name, 0, 0, 0, SkillInfo.Remark_Fix);
        info.ApplySkillAttr(part.Get<Unit>(), part);
        Assert.That(Plain(info.GetInfoText(false, out _)), Does.Contain(" by 1,650 (+150) in "));
    }

    /// <summary>It lies in the warehouse, so there is no hull to count with.</summary>
    [TestCase("SkillInfoHpRecover", "", "100% of its repair value")]
    [TestCase("SkillInfoHpRecover", "hpRecoverUsePercent='150'", "150% of its repair value")]
    [TestCase("SkillInfoHpRecoverWithHpPercent", "hpPercentToRecover='12'", "100% of its repair value and 12% of the whole")]
    public void ARepairTellsItsShareAlsoWhereItsTableSaysNothing(string modifier, string numbers, string share)
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        var name = Info(Ship(0, 0, 0), $"<Controller modifier='{modifier}' /> <Misc destTextKey='InstructionBasicHpRecover' /> <AttrBase {numbers} />").name;
        var info = new SkillInfo(new VirtualPartProperty(1, 0, ""), name, 0, 0, 0, SkillInfo.Remark_Fix);
        Assert.That(Plain(info.GetInfoText(false, out _)), Does.Contain($" by {share} in "));
    }

    [TestCase("SkillInfoShield", true, "This ship has no shield generator.")]
    [TestCase("SkillInfoWeaponLight", true, "")]
    [TestCase("SkillInfoWeaponLight", false, "Only the first captain of a ship brings this.")]
    public void ACaptainSaysWhyHisSkillDoesNotWork(string modifier, bool isFirst, string why)
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        var ship = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Scout", 1, 0)!;
        var part = isFirst ? ship.heroCaptain!.Get<Part>()! : ship.rootPart!;
        var name = Info(ship, $"<Controller modifier='{modifier}' />").name;
        var info = new SkillInfo(part, name, 0, 0, 0, SkillInfo.Remark_Captain) { valid = isFirst };
        if (isFirst)
            info.ApplySkillAttr(ship, part);
        Assert.That(Plain(info.GetInfoText(false, out _)), Does.EndWith(why));
        Assert.That(info.valid, Is.EqualTo(why == ""));
    }

    [Test]
    public void AShotLendsItsAccuracyToNoOtherSkill()
    {
        Given("Data/Info/Bullet/Aimed.xml", """
            <Bullet> <ModelRef name="Bullet/Shell" /> <Controller name="BulletNormal" /> <Param speed="20" accuracy="7.5" /> </Bullet>
            """);
        InfoBullet.Init();
        var ship = Ship(0, 0, 0);
        string[] definitions = ["""<Info bullet="Aimed" /> <AttrBase attack="9" />""", """<AttrBase attack="9" />""",
            """<Info bullet="Aimed" /> <AttrBase attack="9" accuracy="12.9" />"""];
        Assert.That(definitions.Select(d => Learn<NotingSkill>(ship, d).LoadAttackInfo().accuracy), Is.EqualTo(new[] { 7.5f, 0, 12 }));
    }

    [Test]
    public void ANumberCalledCooldownLeavesThatOfTheSkill()
    {
        Given("Data/Lang/English/Core.xml", "<Lang> <SkillDesc> <Ticking>{cooldown}</Ticking> </SkillDesc> </Lang>");
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        var ship = Ship(0, 0, 0);
        var info = Info(ship, """<Misc destTextKey="Ticking" /> <Generic cooldown="20" /> <AttrBase cooldown="5" /> <AttrGain cooldown="yes" />""");
        Assert.That(info.GetInfoText(false, out _, false, false), Is.EqualTo("20"));
    }

    [Test]
    public void WhoeverSharesWordsSharesTheNamesOfTheirNumbers()
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        var info = Info(Ship(0, 0, 0), """<Misc destTextKey="Duet" /> <AttrBase changePercent="2000" /> <AttrStarUp changePercent="240" />""");
        Assert.That(info.GetAttrStarUpText(), Is.EqualTo("At the end of the duet +2.4%\n"));
    }

    [TestCase("AllHands", 0, "Repair +20%\nRepair, share of the hull +2%\n")]
    [TestCase("Duet", 0, "Takes less damage +0.6%\nAt the end of the duet +2.4%\n")]
    [TestCase("CrossBracing", 5, "Defence +2\n")]
    [TestCase("Plotter", 0, "Critical rating of cards +10\n")]
    [TestCase("WeakPoints", 0, "Critical rating +8\nCritical damage +4%\n")]
    [TestCase("Reserve", 10, "")]
    public void AStarTellsAllThatItAdds(string name, int stars, string text)
    {
        GameLoader.LoadTexts("English");
        var ship = Ship(0, 0, 0);
        var skill = new SkillInfo(ship.part, name, 0, 0, stars, SkillInfo.Remark_Fix);
        skill.ApplySkillAttr(ship, ship.part);
        Assert.That(skill.GetAttrStarUpText(), Is.EqualTo(text));
    }

    [Test]
    public void AListKnowsWhatItsSkillsAre()
    {
        var (part, skills) = (Ship(0, 0, 0).part, new SkillInfoList());
        skills.AddForShow("MissileVolley", part, SkillInfo.Remark_Fix);
        skills.AddForShow("MissileVolley", part, SkillInfo.Remark_Fix);
        skills.Add(part, "AllHands", 0, 0, 0, SkillInfo.Remark_Captain, isInDisableList: true);
        Assert.That((skills.Count, skills.totalCountForShow, skills.CanAdd("AllHands", 0)), Is.EqualTo((1, 2, true)));
        Assert.That((skills.ContainSkillIsAttack(), skills.ContainCharTarget("MissileVolley"), skills.ContainSkillIsMedic()), Is.EqualTo((true, true, false)));
        skills.Delete("MissileVolley");
        skills.Delete("AllHands");
        Assert.That((skills.totalCountForShow, skills.ContainSkillIsAttack()), Is.EqualTo((0, false)));
    }

    [TestCase("English")]
    [TestCase("ChineseSimplified")]
    public void EveryNumberThatGrowsHasAName(string language)
    {
        GameLoader.LoadTexts(language);
        var ship = Ship(0, 0, 0);
        var nameless = Directory.GetFiles(Path.Combine(ContentFolder.roots[^1], "Data/Info/Skill"), "*.xml").Where(file =>
        {
            var info = new SkillInfo(ship.part, Path.GetFileNameWithoutExtension(file), 0, 9, 1, SkillInfo.Remark_Fix);
            info.attrAddPercentChar = 10;
            info.specialUp = 1;
            info.ApplySkillAttr(ship, ship.part);
            info.GetInfoText(true, out var detail);
            return (detail + info.GetAttrStarUpText()).Contains("SkillAttr-", StringComparison.Ordinal);
        });
        Assert.That(nameless, Is.Empty);
    }

    /// <summary>A touch of its icon shows one below the other.</summary>
    [Test]
    public void AnEffectHasTheNameAndTheWordsOfItsSkillOnce()
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        var ship = Ship(0, 0, 0, "Swift");
        var info = new SkillInfo(ship.part, "HardenHull", 0, 0, 0, SkillInfo.Remark_Fix);
        info.ApplySkillAttr(ship, ship.part);
        var skill = SkillFactory.CreateAndNew(info, ship, ship.part);
        var effect = Buff.CreateAndAdd(ship, skill, nameof(BuffDefenceAdd), nameof(BuffDefenceAdd), BuffGetMode.Normal)!;
        Assert.That(Plain(effect.GetNameText() + "\n" + effect.GetDescText()), Is.EqualTo("Harden hull (from Swift)\nAdds 50 defence for 12 s."));
    }

    [TestCase("", 2, 2)]
    [TestCase("1,2,5", 2, 2)]
    [TestCase("1+", 2, 1)]
    [TestCase("5+", 2, null)]
    [TestCase("1", 2, null)]
    public void APartOfTheRightQualityHasTheSkill(string quality, int ofPart, int? ofSkill)
    {
        var part = Ship(0, 0, 0).part;
        part.quality = ofPart;
        part.skillInfoList = new SkillInfoList();
        var list = new XmlDocument();
        list.LoadXml($"<List> <Skill name='HardenHull' quality='{quality}' /> </List>");
        part.skillInfoList.LoadXml_Fix(list.DocumentElement, part);
        Assert.That(part.skillInfoList.skillInfos.FirstOrDefault()?.quality, Is.EqualTo(ofSkill));
    }

    [TestCase(3, 1, 5, 0, "103")]
    [TestCase(5, 0, 3, 1, "103")]
    [TestCase(3, 0, 3, 0, "3")]
    [TestCase(3, 0, 5, 0, "3 5", true)]
    public void OfSeveralTheBestStays(int level, int star, int otherLevel, int otherStar, string kept, bool allowMulti = false)
    {
        Given("Data/Info/Skill/Twin.xml", $"""
            <Skill>
              <Controller class="SkillSelfBuffPassive" />
              <Specific allowMulti="{(allowMulti ? "true" : "false")}" />
              <Category useMode="Special" />
              <Target finder="SkillTargetNone" />
            </Skill>
            """);
        InfoSkill.Init();
        var ship = Ship(0, 0, 0);
        var list = new SkillInfoList();
        list.Add(ship.part, "Twin", 0, level - ship.level, star, SkillInfo.Remark_Fix);
        list.Add(ship.part, "Twin", 0, otherLevel - ship.level, otherStar, SkillInfo.Remark_Fix);
        ship.skillList.Add(ship, ship.part, list);
        Assert.That(string.Join(' ', ship.skillList.skills.Select(s => s.genericLevel)), Is.EqualTo(kept));
    }

    private static string Plain(string text) => Regex.Replace(text, "<[^>]*>", "");
}
