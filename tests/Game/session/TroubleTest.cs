public class TroubleTest : SessionTest
{
    private FullScreenBlockController _screens = null!;

    [SetUp]
    public void ShowScreens() => _screens = Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy().GetBelow<FullScreenBlockController>(inactive: true)!;

    /// <summary>A new login mends what it can. For the rest the player reads why, and goes back.</summary>
    [TestCase(RspCodeBasic.TokenError, true)]
    [TestCase(RspCodeBasic.SystemError, true)]
    [TestCase(RspCodeBasic.ClientError, true)]
    [TestCase(RspCode.GameError_DataModifyFail, false)]
    [TestCase(RspCodeBasic.ServiceNotWork, false)]
    public void ARefusedChangeLeadsBackToTheLobbyOrToTheStart(int code, bool mends)
    {
        LogIn();
        AwaitRest();
        GameClient.ANRequestManager.Add("user.online", GameClient.GenReqJson()).OnRsp(JsonNode.Array(new JsonNode { ["rspCode"] = code }));
        Await(() => GameClient.loginState != LoginState.OK);
        Assert.That(GameClient.errorMsg, Is.EqualTo(RspCodeBasic.GetMsg(code) + "-AN"));
        AwaitEnd();
        RunFrames(2);
        ExpectErrors();
        Assert.That((GameClient.isLoginOK, _screens.error.shown), Is.EqualTo((mends, !mends)));
        Assert.That(VaelMsgScrollManager.inst!.sceneObject.GetAllBelow<VaelMsgScrollText>().Exists(line => line.Get<Text>()!.text.Contains("did not accept")),
            Is.EqualTo(code == RspCodeBasic.ClientError), "the player sees that his last change is gone");
        if (!mends)
            GoBack();
    }

    /// <summary>The server tells only with its answer that the income begins anew.</summary>
    [Test]
    public void ASecondTouchTakesNoIncomeTwice()
    {
        LogIn();
        LetServerTimePass(TimeSpan.FromHours(1));
        GameClient.Relogin();
        AwaitEnd();
        AwaitRest();
        var money = ZTWorldData.account.money;
        VaelLuaClient.instance.lua!.Run("Income.Collect() Income.Collect()", "test");
        AwaitRest();
        Assert.That((GameClient.isLoginOK, ZTWorldData.account.money), Is.EqualTo((true, money + 60)), GameClient.stateDebugMsg);
    }

    /// <summary>He plays on, and has what the server knows of.</summary>
    [TestCase(5, 0)]
    [TestCase(-1, -1)]
    public void ItemsThatComeAnewAreUpToTheServer(int amount, int granted)
    {
        LogIn();
        AwaitRest();
        var metal = ZTWorldData.items.Get("MaterialMetal")!;
        var before = metal.amount;
        DataAPI.PlayerItems_Refresh([new("MaterialMetal", amount, VaelNetworkTime.time)]);
        Await(() => !GameClient.isLoginOK || !GameClient.isInRspWaiting);
        Assert.That((GameClient.isLoginOK, metal.amount - before), Is.EqualTo((true, granted)), GameClient.stateDebugMsg);
    }

    /// <summary>The server takes the words and never answers.</summary>
    [Test]
    public void ASilentServerEndsOnAScreenWithAWayBack()
    {
        LogIn();
        AwaitRest();
        RunFrames();
        line.Hold();
        DataAPI.ServerState_Get();
        Assert.That(isSlowShown, Is.False);
        Run(seconds: 6);
        Assert.That(isSlowShown, "the player sees that it takes long");

        GameClient.Relogin();
        for (var seconds = 0f; seconds < 60 && GameClient.loginState != LoginState.Error; seconds += 0.1f)
            GameLoop.Step(0.1f);
        RunFrames(2);
        ExpectErrors();
        Assert.That(_screens.errorMsg!.text, Is.EqualTo(RspCodeBasic.GetMsg(RspCodeBasic.RspTimeout)));
        GoBack();
    }

    /// <summary>Nobody should play on for an hour and lose it all.</summary>
    [Test]
    public void ChangesThatCannotBeSavedCoverTheLobbyUntilTheLineIsBack()
    {
        const string counter = "FirstCustomUnitId";
        GameUIGuide.Create();
        LogIn();
        AwaitRest();
        line.Hold();
        line.Cut();
        Await(() => !GameClient.isConnectionOK);
        Run(seconds: 12);
        Assert.That(_screens.connecting.shown, Is.False, "he only looks around");
        Assert.That(VaelMsgScrollManager.inst!.sceneObject.GetAllBelow<VaelMsgScrollText>(), Has.Count.EqualTo(1), "but he is told");

        DataAPI.PlayerStates_Increase(new PlayerStateValueIncrease(counter, 1));
        var made = ZTWorldData.states.Get(counter)!.valueInt;
        Run(seconds: 8);
        Assert.That((_screens.connecting.shown, _screens.error.shown), Is.EqualTo((true, false)));
        Run(seconds: 30);
        Assert.That((_screens.error.shown, _screens.buttonQuit!.sceneObject.isActiveInScene, isLessonSeen), Is.EqualTo((true, true, false)));

        line.Release();
        AwaitEnd();
        Await(() => GameClient.isLoginOK && !GameClient.isInRspWaiting);
        RunFrames(2);
        Assert.That((_screens.error.shown, GameClient.errorMsg, isLessonSeen), Is.EqualTo((false, "", true)));
        GameClient.Relogin();
        AwaitEnd();
        Assert.That(ZTWorldData.states.Get(counter)!.valueInt, Is.EqualTo(made));
    }

    [Test]
    public void AVictoryWithoutALineCountsAlthoughTheGameIsClosed()
    {
        LogIn();
        AwaitRest();
        var (lua, money) = (VaelLuaClient.instance.lua!, ZTWorldData.account.money);
        lua.Run("""
            StartCoroutine(function()
                victory = Offer.Open("Mission", "FirstContact", function(body) return ZTWorldData.playerInfo:AS_FuelCost(5, body, "Battle") end)
            end)
            """, "test");
        AwaitRest();
        GameState.BattleInit();
        Battle.state = BattleState.Stop;
        line.Hold();
        line.Cut();
        Await(() => !GameClient.isConnectionOK);
        lua.Run("StartCoroutine(function() seen = Victory.Claim(InfoMission.Get(1), victory) end)", "test");
        Assert.That(lua.Run<bool>("return seen ~= nil", "test"), "He sees at once what he won");
        Run(seconds: 8);
        Assert.That(_screens.connecting.shown);
        Run(seconds: 30);
        Assert.That(_screens.buttonQuit!.sceneObject.isActiveInScene);

        GameClient.Free();
        lua.Run("Victory.mission = nil", "test");
        line.Release();
        LogIn();
        Await(() => ZTWorldData.states.GetInt("MissionPass") == 1);
        AwaitRest();
        GameClient.Relogin();
        AwaitEnd();
        AwaitRest();
        Assert.That(ZTWorldData.account.money, Is.EqualTo(money + 2500), "once");
    }

    /// <summary>Nothing can be touched until a form is answered, so nobody waits for that without a word and a way back.</summary>
    [TestCase(false)]
    [TestCase(true, TestName = "AFormSentWithoutALineCountsAlthoughANewLoginFollows")]
    public void AFormSentWithoutALineSaysWhatItWaitsFor(bool isChanging)
    {
        LogIn();
        AwaitRest();
        line.Hold();
        if (isChanging)
            DataAPI.PlayerStates_Increase(new PlayerStateValueIncrease("FirstCustomUnitId", 1));
        Run(0.1f);
        line.Cut();
        Await(() => !GameClient.isConnectionOK);
        FullScreenBlockController.ShowInputBlockRspWaitingScreen(UserAPI.NickNameModify("Vesna"));
        Run(seconds: 8);
        Assert.That((_screens.connecting.shown, _screens.error.shown), Is.EqualTo((true, false)));
        Run(seconds: 30);
        Assert.That((_screens.error.shown, _screens.buttonQuit!.sceneObject.isActiveInScene), Is.EqualTo((true, true)));

        line.Release();
        Await(() => GameClient.isLoginOK && !GameClient.isInRspWaiting);
        RunFrames(2);
        Assert.That((_screens.error.shown, _screens.inputBlock.shown, ZTWorldData.user.nickName), Is.EqualTo((false, false, "Vesna")));
    }

    [TestCase("function GameLoaderLua.Login() end", "gave no task")]
    [TestCase("function GameLoaderLua.Login() error('no crew') end", "no crew")]
    [TestCase("GameLoaderLua.Login = nil", "gave no task")]
    public void ALoginWithoutStepsFailsInsteadOfWaitingForEver(string script, string told)
    {
        VaelLuaClient.instance.lua!.Run(script, "test");
        LogIn();
        Assert.That((GameClient.loginState, GameClient.errorRspCode), Is.EqualTo((LoginState.Error, RspCodeBasic.UserDataLoadError)));
        Assert.That(errors, Has.Some.Contain(told));
        ExpectErrors();
    }

    private static bool isLessonSeen => VaelUIGuide.instance!.Get<CanvasGroup>()!.alpha > 0;
    private static bool isSlowShown => SceneObject.FindOne<TipsIconNetProblem>()!.icon.isActive;

    private void GoBack()
    {
        var shown = "";
        Scenes.source = name =>
        {
            shown = name;
            return _ => { };
        };
        _screens.buttonQuit!.OnPointerClick(new PointerEvent());
        Assert.That((_screens.buttonQuit.sceneObject.isActiveInScene, shown, GameClient.loginState), Is.EqualTo((true, "ZTFirstLoading", LoginState.Init)));
    }
}
