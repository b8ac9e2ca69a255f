public class LoginTest : SessionTest
{
    [Test]
    public void ANewcomerGetsARoleAndItsShips()
    {
        LogIn();
        Assert.That(GameClient.loginState, Is.EqualTo(LoginState.OK), GameClient.stateDebugMsg);
        Assert.That(DataUser.instance.id, Is.Not.EqualTo("__new__"));
        Assert.That((ZTWorldData.isDataOK, GameClient.allowDataAPI), Is.EqualTo((true, true)));
    }

    /// <summary>Whoever comes back after hours plays on with fresh data, and needs no new login.</summary>
    [Test]
    public void AfterALongAbsenceThePlayersDataIsReadAnew()
    {
        LogIn();
        AwaitRest();
        var (logins, money) = (0, ZTWorldData.account.money);
        GameClient.SetCallback(_ => ++logins > 0, null, null);
        ZTWorldData.account.AS_Add(new AccountChange(AccountType.Money, 5), new JsonNode());
        GameClient.BackgroundPull();
        RunFrames();
        AwaitRest();
        Assert.That((GameClient.isLoginOK, logins), Is.EqualTo((true, 0)), GameClient.stateDebugMsg);
        Assert.That(ZTWorldData.account.money, Is.EqualTo(money), "what the server has");
    }

    /// <summary>Nobody asked for it: the server tells of it by itself.</summary>
    [Test]
    public void AMedalIsThereAsSoonAsItIsEarned()
    {
        LogIn();
        AwaitRest();
        ChangeOnServer(("scPlayerStates", $$$"""[{"id": 10, "i": 0, "s": "{\"Win\": 99}", "t": "{{{VaelNetworkTime.time.Date.ToTimestamp()}}}"}]"""));
        LogIn();
        AwaitRest();
        Assert.That(ZTWorldData.inventories.count, Is.Zero);
        VaelLuaClient.instance.lua!.Run("""
            StartCoroutine(function()
                local victory = Offer.Open("Mission", "FirstContact", function(body) return ZTWorldData.playerInfo:AS_FuelCost(5, body, "Battle") end)
                Offer.Claim(victory)
            end)
            """, "test");
        Await(() => ZTWorldData.inventories.count > 0);
        Assert.That(ZTWorldData.inventories.all.Values.Single().name, Is.EqualTo("Victor"));
    }
}
