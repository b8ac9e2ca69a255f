public class InfoSkillTest : TableTest
{
    [SetUp]
    public void Limits()
    {
        Given("Data/Config/BattleCore.xml", """
            <BattleCore>
              <SkillCooldownMinLimit value="1" /> <SkillCardCooldownMinLimit value="3" /> <SkillCooldownDefaultMinPercent value="50" />
              <SkillOneOffCDCondition value="100" /> <SkillCardPointCostDefaultMinPercent value="50" /> <SkillCardPointCostMinLimit value="2" />
            </BattleCore>
            """);
        ConfigBattleCore.Init();
    }

    [TestCase("Auto", "cooldown='5'", 5, 2)]
    [TestCase("Auto", "cooldown='100'", 100, 100)]
    [TestCase("Auto", "cooldown='-1' minCooldown='4'", 0, 0)]
    [TestCase("Auto", "minCooldown='4'", 0, 4)]
    [TestCase("SelfCard", "cooldown='2'", 3, 3)]
    public void CooldownsStayWithinTheLimits(string mode, string written, float cooldown, float least)
    {
        var skill = Load($"<Category useMode='{mode}' cardUsage='Damage' /><Generic {written} />");
        Assert.That((skill.generic.cooldown, skill.generic.minCooldown), Is.EqualTo((cooldown, least)));
        Assert.That(skill.isCooldown, Is.EqualTo(cooldown is > 0 and < 100));
    }

    [TestCase("Auto", 3, 0, 0)]
    [TestCase("FriendCard", 0, 2, 2)]
    [TestCase("SelfCard", 9, 9, 4)]
    [TestCase("SelfCard", 3, 3, 2)]
    public void OnlyCardsCostPoints(string mode, int written, int cost, int least)
    {
        var skill = Load($"<Category useMode='{mode}' cardUsage='Damage' /><Generic cardPointCost='{written}' />");
        Assert.That((skill.generic.cardPointCost, skill.generic.minCardPointCost), Is.EqualTo((cost, least)));
    }

    [TestCase("Damage|Debuff", "None", PositionCategory.Skill)]
    [TestCase("BuffSelf", "Modify", PositionCategory.Defence)]
    [TestCase("BuffSelf", "Support", PositionCategory.Support)]
    [TestCase("DispelSelf", "None", PositionCategory.Defence)]
    public void TheFirstUseOfACardDecidesItsPlace(string usages, string category, string place) =>
        Assert.That(Load($"<Category cardUsage='{usages}' category='{category}' />").GuessPositionCategoryWithUsage(), Is.EqualTo(place));

    [Test]
    public void NumbersThatGrowWithLevelsGainFromTheUnitToo()
    {
        var skill = Load("<Category useMode='Auto' /><AttrLevelUp attack='3' />");
        Assert.That(skill.attrGain, Is.SameAs(skill.attrLevelUp));
        Assert.That(Load("<Category useMode='Auto' /><AttrLevelUp attack='3' /><AttrGain />").canAttrGain, Is.False);
    }

    private InfoSkill Load(string sections)
    {
        Given("Data/Info/Skill/Trial.xml", $"<Skill>{sections}</Skill>");
        InfoSkill.Init();
        return InfoSkill.Get("Trial")!;
    }
}
