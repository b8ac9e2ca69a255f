/// <summary>The names of commander and ships, and the language of all words.</summary>
public class NamesTest : LobbyTest
{
    [Test]
    public void ANewNameStandsAboveThePagesAtOnce()
    {
        UserAPI.NickNameModify("Ada");
        Await(() => ZTWorldData.user.nickName == "Ada");
        RunFrames();
        Assert.That(SceneObject.Find("UI/Pages/Frame/Commander/Name")!.Get<Text>()!.text, Is.EqualTo("Ada"));
    }

    [Test]
    public void TypingReplacesTheNameThatTheFormOffers()
    {
        ZTMsgBoxUserNickNameModify.ShowWindow(ZTMsgBoxUserNickNameModify.MsgType.NoNameAutoTips);
        var field = SceneObject.FindOne<ZTMsgBoxUserNickNameModify>()!.inputNickName;
        Run(seconds: 0.3f);
        Assert.That(field.text, Is.EqualTo(ZTWorldData.user.nickName).And.Not.Empty);

        // It has come just as he pressed something behind it.
        PressBeside();
        InputQueue.Type("Ada");
        RunFrames();
        Assert.That(field.text, Is.EqualTo("Ada"));
        Run(seconds: 0.6f);
        PressBeside();
        Run(seconds: 0.4f);
        Assert.That((field.text, field.sceneObject.isActiveInScene), Is.EqualTo(("Ada", true)), "a slip loses nothing that he has typed");
        field.text = ZTWorldData.user.nickName;
        RunFrames();
        PressBeside();
        Run(seconds: 0.4f);
        Assert.That(field.sceneObject.isActiveInScene, Is.False);

        void PressBeside()
        {
            InputQueue.PressMouse(0, true, new Vector2(10, 10));
            InputQueue.PressMouse(0, false, new Vector2(10, 10));
            RunFrames(2);
        }
    }

    [Test]
    public void TheLobbySpeaksANewLanguageAtOnce()
    {
        ZTMsgBoxOption.ShowSubWindow();
        var languages = SceneObject.FindOne<ZTMsgBoxOption>()!.dropdownLanguage;
        languages.value = languages.options.IndexOf("简体中文");
        Run(seconds: 2);
        Assert.That(new[] { "StarMap/Text", "Ships/Place1/Ship/Text" }.Select(words => pages.curPage!.transform.Find(words)!.Get<Text>()!.text),
            Is.EqualTo(new[] { "星图", "首击号" }));
        Assert.That(GameClient.isLoginOK);
    }

    [TestCase(1, "First Strike", "首击号")]
    [TestCase(1, "", "首击号")]
    [TestCase(1, "Old Patience", "Old Patience", TestName = "The usual name of another hull was a choice")]
    [TestCase(2, "老耐心号", "老伙计号", TestName = "A name that was usual once")]
    public void ShipsThatNobodyNamedFollowTheLanguage(int ship, string stored, string shown)
    {
        WorldData.customUnits.Get(ship)!.nickName = stored;
        GameLoader.LoadTexts("ChineseSimplified");
        var source = ZT2GenericSourceList.own!.GetCustomUnitSource(ship)!;
        Assert.That((source.unitAgentNameText, ((CustomUnit)source.unit!).nickName), Is.EqualTo((shown, shown)));
    }

    [TestCase("Commander1002", "指挥官1002")]
    [TestCase("Commander Ada", "Commander Ada")]
    public void CommandersThatChoseNoNameFollowTheLanguage(string stored, string shown)
    {
        GameLoader.LoadTexts("ChineseSimplified");
        Assert.That(CommanderNames.Of(stored), Is.EqualTo(shown));
    }
}
