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

    /// <summary>The server tells what he has today, whatever he once named.</summary>
    [Test]
    public void CommandersSeeThePartThatAnotherShowsThem()
    {
        Play();
        var part = ZTWorldData.parts.all.Values.First();
        Share(part.id);
        LogIn("another device");
        var seen = Visit("")["players"]![0]!["part"]!;
        Assert.That((seen["n"]!.asString, seen["l"]!.asInt, seen["id"]!.asInt), Is.EqualTo((part.name, part.level, 0)));
        LogIn();
        Share(99999);
        LogIn("another device");
        Assert.That(Visit("")["players"]![0]!.Has("part"), Is.False);
    }

    private void Share(int part)
    {
        var shared = new PlayerStateValueSet("SharedPart") { setInt = true, valueInt = part };
        Assert.That(Code(Ask("playerStates.set", Changed(body => ZTWorldData.states.AS_Set(shared, body)))), Is.Zero);
    }

    private JsonNode Visit(string commander)
    {
        var body = NewBody();
        body["targetId"] = commander;
        body["cruiseFleetId"] = 0;
        return Ask("userData.pullCruiseFleet", body);
    }
}
