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

    [Test]
    public void WhatThePlayerNeedNotSeeAgainIsKeptForHim()
    {
        LogIn();
        ZTProgressSetting.instance.partResolveConfirmNormalDisable = true;
        ZTProgressSetting.Save();
        ZTProgressSetting.instance = new ZTProgressSetting();
        LogIn();
        Assert.That(ZTProgressSetting.instance.partResolveConfirmNormalDisable, Is.True);
    }

    [Test]
    public void TheShipsOfAnEarlierPlayerGoWithHim()
    {
        LogIn();
        var ship = ZT2GenericSourceList.own!.customUnits[0].unit!;
        Assert.That(ship == null, Is.False);
        LogIn();
        RunFrames(2);
        Assert.That(ship == null, Is.True);
    }

    [Test]
    public void AMinorIsOneAgainAfterTheNextSignIn()
    {
        LogIn();
        ProveAge(12);
        DataUser.instance.rnAgeLimit = 0; // The device forgets it with a sign-out.
        LogIn();
        Assert.That(DataUser.instance.rnAgeLimit, Is.EqualTo(2));
    }

    [Test]
    public void AFaultOfWhoeverHearsThePlayTimeDoesNotStopTheClock()
    {
        var heard = 0;
        VaelNetworkTime.onPlayTime = _ => throw new InvalidOperationException($"{++heard}");
        LogIn();
        ProveAge(12);
        for (var beats = 1; beats < 3; beats++)
        {
            VaelNetworkTime.SyncAtOnce();
            Await(() => heard == beats);
        }

        Assert.That(GameClient.isLoginOK, GameClient.stateDebugMsg);
        ExpectErrors();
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

    private static void ProveAge(int age)
    {
        var person = $"110105{DateTime.Now.Year - age}0101001";
        var isPassed = false;
        UserGlobalServer.RealNameAuthenticate("Vesna", "0123456789x".Select(sign => person + sign).First(IDCardUtils.CheckIDCard), () => isPassed = true, null, null);
        Await(() => isPassed);
    }
}
