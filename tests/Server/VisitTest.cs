public class VisitTest : GameTest
{
    [Test]
    public void CommandersSeeTheShipsOfOthersAndNothingElse()
    {
        Play();
        Assert.That(Visit("")["players"]!.count, Is.Zero, "nobody visits himself");
        var host = role;
        LogIn("another device");
        Assert.That(Visit("")["players"]![0]!["id"]!.asString, Is.EqualTo(host));

        var seen = Visit(host);
        Assert.That((seen["customUnits"]!.count, seen.Has("account"), seen.Has("playerItems")), Is.EqualTo((ZTWorldData.customUnits.count, false, false)));
        Assert.That(Visit("1")["rspCodeApp"]!.asInt, Is.EqualTo(RspCode.GameError_DataTargetNoFound));
    }

    private JsonNode Visit(string commander)
    {
        var body = NewBody();
        body["targetId"] = commander;
        body["cruiseFleetId"] = 0;
        return Ask("userData.pullCruiseFleet", body);
    }
}
