public class SignInTest : ServerTest
{
    [Test]
    public void AGuestGetsARoleOnceAndFindsItAgain()
    {
        Assert.That(LogIn()["isNew"]!.asBool);
        var (first, money) = (role, Pull()["account"]!["moneyStr"]!.asString);
        Restart();

        Assert.That(LogIn()["isNew"]!.asBool, Is.False);
        Assert.That((role, Pull()["account"]!["moneyStr"]!.asString), Is.EqualTo((first, money)));
    }

    [Test]
    public void NewCraftAreThereWhateverNumbersTheyHave()
    {
        LogIn();
        game.Free();
        var craft = InfoGenericUnitResearch.researchDict;
        craft.Remove("Wren", out var wren);
        foreach (var added in (InfoGenericUnitResearch[])[new() { name = "Robin", id = wren!.id }, new() { name = "Finch" }, new() { name = "Tern" }])
            craft.Add(added.name, added);
        try
        {
            Restart();
            LogIn();
            var held = Pull()["genericUnits"]!.items;
            Assert.That(held.Select(unit => unit["n"]!.asString), Is.EquivalentTo(craft.Keys.Append("Wren")));
            Assert.That(held.Select(unit => unit["id"]!.asInt), Is.Unique.And.All.Positive);
        }
        finally
        {
            InfoGenericUnitResearch.Init();
        }
    }

    [Test]
    public void WithoutAPlaceForItsDataTheServerRefusesAndTheGameGoesOn()
    {
        var folder = Path.Combine(DataFolder.persistent, "blocked");
        File.WriteAllText(folder, "");
        using (var blocked = GameServer.Start(folder))
        {
            var request = Add<VaelStdWebService>().Post($"http://{blocked.host}/user/newGuest", new JsonNode());
            Await(() => request.isRsp);
            Assert.That(request.rspCode, Is.EqualTo(RspCodeBasic.SystemError));

            // The guest may come before the server has looked for itself.
            Await(() => errors.Count() > 1);
        }

        Assert.That(errors, Has.One.Contains("The server failed at the players' data").And.One.Contains("The server failed at user/newGuest"));
        ExpectErrors();
    }

    [Test]
    public void TheOfficialClientPlays()
    {
        var guest = Call("user/newGuest", new JsonNode());
        var client = new NodeProgram("tests/Server/client", "client.js", server.host, guest["id"]!.asString!,
            SecurityCfg.DecryptMainKey(guest["loginToken"]!.asString!));
        var told = new List<string>();
        Await(() =>
        {
            if (client.TryRead() is { } line)
                told.Add(line);
            return told is [.., { } last] && (last.StartsWith("left") || last.StartsWith("error"));
        });
        Assert.That(told, Is.EqualTo((string[])
        [
            "user.login 0", "userData.pull 0", "lists 22 money 10000", "account.moneyToToken 0", "reward.open 0",
            "again", "reward.claim 0", "userData.pull 0", "left money 2500 parts 1",
        ]));
    }
}
