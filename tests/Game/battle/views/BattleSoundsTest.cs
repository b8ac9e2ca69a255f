/// <summary>What a player hears of his own ships.</summary>
public class BattleSoundsTest : SkillTest
{
    private static string Heard => string.Join(' ', ZTAudioPlayer.instance!.GetAllBelow<ZTAudioHelper>().Select(helper => helper.source.clip!.name));

    [SetUp]
    public void Listen()
    {
        var sounds = VaelAudioClipManager.CreateManager();
        sounds.LoadFromResource("Audio/Game");
        ZTAudioPlayer.Create(sounds);
        Add<BattleSounds>();
    }

    [TestCase("Damage", "CardAttack")]
    [TestCase("Shield|Defence", "CardDefence")]
    [TestCase("Recover", "Repair")]
    [TestCase("Debuff|BuffSelf", "CardHarm")]
    [TestCase("BuffSelf\" sound=\"CardPoints", "CardPoints")]
    [TestCase("AntiAir", "CardAttack", "BuffZhuanZhuFangKong")]
    public void ACardTellsWhatItIsFor(string usage, string sound, string buff = "BuffDefenceAdd")
    {
        var card = $"""
            <Category useMode="SelfCard" cardUsage="{usage}" /> <Controller class="SkillSelfBuffTrigger" />
            <Info buff="{buff}" /> <Target finder="SkillTargetSelf" />
            """;
        Cast(Learn(Ship(1, 0, 0), card));
        Assert.That(Heard, Is.Empty, "the enemy's");
        Cast(Learn(Ship(0, 0, 0), card));
        Assert.That(Heard, Is.EqualTo(sound));
    }

    [Test]
    public void AShipCallsForHelpOnceInTenSeconds()
    {
        var (ship, friend) = (Ship(0, 0, 0), Ship(0, 30, 0));
        Assert.That((Falls(ship), Falls(ship), Falls(friend)), Is.EqualTo(("HullLow", "", "HullLow")));
        Run(seconds: 8);
        Assert.That(Falls(ship), Is.EqualTo("HullLow"));

        string Falls(Unit unit)
        {
            unit.curHp = unit.hp;
            Hit(unit, 100);
            Assert.That(Heard, Is.Empty, "it is well");
            Hit(unit, 700);
            var heard = Heard;
            Run(seconds: 2);
            return heard;
        }
    }

    private void Cast(Skill skill)
    {
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        RunFrames();
    }
}
