/// <summary>Times, names and missions as players read them in English.</summary>
public class TextsTest : EngineTest
{
    [SetUp]
    public void LoadTexts()
    {
        VaelResourceManager.Create_Resources();
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
    }

    [TestCase(0, 0, 0, 0, "", "", "0 s")]
    [TestCase(0, 0, 0, 5, "5 s", "5 s", "5 s")]
    [TestCase(1, 0, 0, 0, "1 d", "1 d", "1 d")]
    [TestCase(1, 0, 5, 0, "1 d 0 h 5 min", "1 d 0 h", "1 d")]
    [TestCase(0, 2, 0, 9, "2 h 0 min 9 s", "2 h 0 min", "2 h")]
    public void DurationsBeginWithTheLargestUnit(int day, int hour, int min, int sec, string full, string two, string about)
    {
        Assert.That((TimeUtils.Duration(day, hour, min, sec), TimeUtils.DurationShort2Word(day, hour, min, sec),
            TimeUtils.DurationApproximate(day, hour, min, sec)),
            Is.EqualTo((full, two, about)));
    }

    [TestCase("1M", 2678400)]
    [TestCase("1d2h", 93600)]
    [TestCase(" 90s ", 90)]
    [TestCase("h5m", 300)]
    [TestCase("1h1d", 0)]
    [TestCase("", 0)]
    public void ReadsDurations(string text, int seconds) => Assert.That(TimeUtils.CalcDurationStr(text), Is.EqualTo(seconds));

    [TestCase(1, "1-1")]
    [TestCase(60, "1-60")]
    [TestCase(65, "2-5")]
    public void ChaptersHave60Missions(int mission, string shown) => Assert.That(ZTUtils.GetMissionIdStr(mission), Is.EqualTo(shown));

    [TestCase("   ", "Please enter a name.")]
    [TestCase("A", "This name is too short: 2 letters at least.")]
    [TestCase("Nightingale", "")]
    [TestCase("NightingaleTheThird", "This name is too long: 14 letters at most.")]
    [TestCase("夜莺号巡洋舰远征队", "This name is too long: 8 letters at most.")]
    [TestCase("Ada Lovelace", "A new name must be one word, of letters and digits only.")]
    public void NamesAreChecked(string name, string problem)
    {
        Assert.That(ConfigMisc.Init());
        Assert.That(ZTUtils.NameInputCheck(name, out var msg, out _), Is.EqualTo(problem == ""));
        Assert.That(msg, Is.EqualTo(problem));
    }

    [Test]
    public void ContractsAreDescribedLineByLine()
    {
        Assert.That(ConfigPrivilege.Init());
        Assert.That(ConfigPrivilege.contract1PrivilegeDescText, Is.EqualTo("""
            1.Room for 50 more parts
            2.The tank holds 30 more fuel
            3.Battles can run faster
            """));
        Assert.That(ConfigPrivilege.GetVipPrivilegeDescText(2), Is.EqualTo(new[] { "Cruise fleet 2 is open" }));
    }
}
