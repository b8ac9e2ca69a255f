using System.Collections;
using System.Reflection;

public class ConfigLoaderTest : TableTest
{
    [Test]
    public void LoadsAllTablesOneGroupAFrame()
    {
        var frames = Frames(ConfigLoader.LoadConfig());
        Assert.That((ConfigLoader.configLoaded, frames), Is.EqualTo((true, 13)));
        Assert.That(ConfigCommon._.PlayerBaseMaxLevel, Is.GreaterThan(1));

        Assert.That(Frames(ConfigLoader.LoadConfig()), Is.Zero, "loads once");
    }

    [Test]
    public void AGameThatBeginsAnewKnowsNoTable()
    {
        Frames(ConfigLoader.LoadConfig());
        GameLoop.Reset();
        var left = typeof(InfoSkill).Assembly.GetTypes().Where(t => !t.ContainsGenericParameters)
            .SelectMany(t => t.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(f => f.DeclaringType!.Name.StartsWith("Info") && !f.IsLiteral && f.GetValue(null) is IDictionary { Count: > 0 });
        Assert.That(left, Is.Empty);
        Assert.That((ConfigMisc._, ConfigLoader.configLoaded, AttackCalc.AccuracyMaxLimit), Is.EqualTo((default(ConfigMisc), false, 100f)));
    }

    [Test]
    public void OneBadTableHidesNoOther()
    {
        Given("Data/Config/Common.xml", "");
        Frames(ConfigLoader.LoadConfig());
        ExpectError("ConfigCommon Init fail(null)");
        Assert.That(ConfigLoader.configLoaded, Is.False);
    }

    [Test]
    public void ATableThatFailsAgainKeepsItsOldValues()
    {
        Assert.That(ConfigQuest.Init() && ConfigCLevel.Init());
        var (quest, level) = (ConfigQuest._, ConfigCLevel._);
        Given("Data/Config/Quest.xml", "<Quest><RandomQuestCount value='5o' /></Quest>");

        bool? isSound = null;
        Frames(ConfigLoader.ReloadNumericalValueBasicConfig(result => isSound = result));

        ExpectError("Data/Config/Quest");
        ExpectError("ConfigQuest Init fail(null)");
        Assert.That((isSound, ConfigQuest._ == quest, ConfigCLevel._ == level), Is.EqualTo(((bool?)false, true, false)));
    }

    private static int Frames(IEnumerator task)
    {
        var frames = 0;
        while (task.MoveNext())
            frames++;
        return frames;
    }
}
