using System.Collections;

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
    public void OneBadTableHidesNoOther()
    {
        Given("Data/Config/Common.xml", "");
        Frames(ConfigLoader.LoadConfig());
        ExpectError("ConfigCommon Init fail(null)");
        Assert.That(ConfigLoader.configLoaded, Is.False);
    }

    private static int Frames(IEnumerator task)
    {
        var frames = 0;
        while (task.MoveNext())
            frames++;
        return frames;
    }
}
