public class GlobalSystemTest : EngineTest
{
    [Test]
    public void WhatTheServerLeavesOutStays()
    {
        GlobalSystem.Load(JsonNode.Parse("""{"other": 1}"""));
        Assert.That(GlobalSystem.raw, Is.Null);

        GlobalSystem.Load(JsonNode.Parse("""{"system": {"dataPushMaxCount": 30}}"""));
        Assert.That((GlobalSystem.dataPushMaxCount, GlobalSystem.luaEnableBitCode, $"{GlobalSystem.raw}"),
            Is.EqualTo((30, true, """{"dataPushMaxCount":30}""")));
    }
}
