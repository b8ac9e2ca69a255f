/// <summary>The way from page to page, also where one is broken.</summary>
public class LobbyPagesTest : LobbyTest
{
    /// <summary>A "-" after a page says that it is not to be remembered.</summary>
    [TestCase("Base StarMap Mission", "StarMap Base")]
    [TestCase("Base Mission- StarMap", "Base")]
    [TestCase("Base Mission", "StarMap Base")]
    [TestCase("Base StarMap StarMap Mission", "StarMap Base")]
    public void TheWayBackLeadsThroughThePagesThatThePlayerSaw(string visited, string expected)
    {
        var way = visited.Split(' ');
        for (var i = 1; i < way.Length; i++)
        {
            pages.Show(way[i].TrimEnd('-'), disableHistory: way[i - 1].EndsWith('-') ? 1 : 0);
            Run(seconds: 2);
        }

        Assert.That(pages.curPageName, Is.EqualTo(way[^1]));
        foreach (var page in expected.Split(' '))
        {
            Assert.That(pages.curPage!.GoBack(), "by the same button as a finger");
            Assert.That(pages.curPage.GoBack(), Is.False, "a second press during the change");
            Run(seconds: 2);
            Assert.That(pages.curPageName, Is.EqualTo(page));
        }

        Assert.That(LobbyPageManager.GetCallHistoryCount(), Is.Zero);
    }

    [TestCase("Mail", "Mail")]
    [TestCase("Nowhere", "Base")]
    public void TheLobbyCanBeginWithAnyPageThatThereIs(string name, string shown)
    {
        LobbyPageManager.firstPage = name;
        pages.FirstShow();
        if (name != shown)
            ExpectError("page is not found: " + name);
        Run(seconds: 1);
        Assert.That((pages.curPageName, pages.pageSwitchMask.isTarget), Is.EqualTo((shown, false)));
    }

    [Test]
    public void AChangeWithinAPageDoesNotStopTheWayToTheNextOne()
    {
        pages.Show("StarMap");
        RunFrames(2);
        var isCalled = false;
        pages.ShowSwitchMask(() => isCalled = true);
        Assert.That(isCalled);
        Run(seconds: 2);
        Assert.That((pages.curPageName, pages.pageSwitchMask.isTarget), Is.EqualTo(("StarMap", false)));
    }

    [TestCase("Base")]
    [TestCase("Mail", TestName = "{m}(the first one of the lobby)")]
    public void APageMayLeadOnAtOnce(string first)
    {
        pages.Show("Mail");
        Run(seconds: 1);
        pages.GoBack();
        Run(seconds: 1);
        VaelLuaClient.instance.lua!.Run("function MailPage:Open() GoTo('Shop') end", "test");
        if (first == "Base")
            pages.Show("Mail");
        else
        {
            LobbyPageManager.firstPage = first;
            pages.FirstShow();
        }

        Run(seconds: 2);
        Assert.That((pages.curPageName, pages.pageSwitchMask.isTarget), Is.EqualTo(("Shop", false)));
    }

    [Test]
    public void AFaultOfAPageLeavesTheLobbyUsable()
    {
        VaelLuaClient.instance.lua!.Run("local name = Missions.Name function Missions.Name() Missions.Name = name error('no stars') end", "test");
        pages.Show("StarMap");
        Run(seconds: 1);
        ExpectError("no stars");
        Assert.That(pages.pageSwitchMask.isTarget, Is.False, "the mask has opened");
        pages.ShowSwitchMask(() => throw new InvalidOperationException("no change"));
        Run(seconds: 1);
        ExpectError("no change");
        Assert.That(pages.pageSwitchMask.isTarget, Is.False, "after a change within the page, too");
        Assert.That(pages.curPage!.GoBack(), "the way back is there");
        Run(seconds: 1);
        Assert.That(pages.curPageName, Is.EqualTo("Base"));
    }

    /// <summary>It may say one thing and sell another. Each page is asked anew.</summary>
    [Test]
    public void OnHalfAPageOnlyTheWayBackCanBePressed()
    {
        foreach (var isBroken in (bool[])[false, true, false])
        {
            if (isBroken)
                VaelLuaClient.instance.lua!.Run("function MailPage:Open() MailPage.Open = nil error('no letters') end", "test");
            pages.Show("Mail");
            Run(seconds: 1);
            if (isBroken)
                ExpectError("no letters");
            Assert.That(pages.curPage!.Get<CanvasGroup>()!.interactable, Is.EqualTo(!isBroken));
            Assert.That(pages.curPage.GoBack());
            Run(seconds: 1);
        }
    }

    [TestCase("""MailPage = Class("MailPage", Page) function MailPage:RestoreSubWindow() error('no door') end""", "no door")]
    [TestCase("letters = = 1", "unexpected symbol")]
    public void APageWithABrokenScriptCanBeLeft(string script, string fault)
    {
        var file = Path.Combine(DataFolder.persistent, "_URBase/cfg/dbx/lobby/MailPage.lua");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, script);
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
        pages.Show("Mail");
        Run(seconds: 2);
        ExpectError(fault);
        pages.curPage!.ChangeSubWindow("Letter", funcGoBack: () => { });
        pages.curPage.ExecuteBackFromSubWindow();
        Run(seconds: 1);
        ExpectErrors();
        Assert.That(pages.curPage.GoBack());
        Run(seconds: 1);
        Assert.That(pages.curPageName, Is.EqualTo("Base"));
    }

    /// <summary>A slip in its name is enough.</summary>
    [TestCase(false)]
    [TestCase(true)]
    public void APageOpensWithoutItsScene(bool isPreloaded)
    {
        var letters = Resources.Load<SceneObject>("GUI/Page/Mail")!.Copy(pages.transform).Get<LobbyPagePanel>()!;
        letters.sceneObject.name = "Letters";
        letters.isSceneLoad = true;
        letters.preloadSceneOnBooting = isPreloaded;
        pages.BeginPreloadPageScene();
        Run(seconds: 0.1f);
        Assert.That(pages.IsPageScenePreloaded(), "the lobby waits for that");
        pages.Show("Letters");
        Run(seconds: 2);
        ExpectErrors();
        Assert.That((pages.curPageName, pages.pageSwitchMask.isTarget), Is.EqualTo(("Letters", false)));
    }

    [TestCase("function() end")]
    [TestCase("function() error('no paper') end")]
    public void APageWhoseDialogDoesNotComeCanBeLeft(string dialog)
    {
        pages.Show("Mail");
        Run(seconds: 2);
        VaelLuaClient.instance.lua!.Run($"""
            local page = LobbyPageManager.CurPage
            page:ChangeSubWindowForInPageMsgBox(nil, "Letter")
            shown = page.subWindow
            page:ChangeSubWindowForInPageMsgBox2({dialog}, "Letter")
            shown = shown .. page.subWindow
            """, "test");
        Run(seconds: 1);
        ExpectErrors();
        Assert.That((VaelLuaClient.instance.lua.Get<string>("shown"), pages.curPage!.subWindow), Is.EqualTo(("Letter", "")));
        Assert.That(pages.curPage.GoBack());
        Run(seconds: 1);
        Assert.That(pages.curPageName, Is.EqualTo("Base"));

        // The base has no way back, and gets none from a dialog that isn't there.
        VaelLuaClient.instance.lua.Run($"LobbyPageManager.CurPage:ChangeSubWindowForInPageMsgBox2({dialog}, 'Letter')", "test");
        Run(seconds: 1);
        ExpectErrors();
        Assert.That(LobbyPageGoBackButton.instance!.shown, Is.False);
    }

    [Test]
    public void CardsStayWithTheirPage()
    {
        PartInfoPopupWindow.Show(ZTWorldData.parts.all[3], Vector2.Zero);
        VaelPopupMenu.ShowPopupMenu(Vector2.Zero, _ => { }, closeAllPopup: false);
        Run(seconds: 0.5f);
        pages.Show("Ships");
        Run(seconds: 2);
        Assert.That(VaelModalDialogManager.inModel, Is.False);
    }

    [Test]
    public void TheWayBackClosesASmallPanelFirst()
    {
        pages.Show("Parts");
        Run(seconds: 2);
        var panel = pages.curPage!.GetBelow<PartViewOperationFastSelectPanel>(inactive: true)!;
        panel.Show();
        Assert.That(pages.curPage.GoBack());
        Assert.That((panel.sceneObject.isActive, pages.curPageName), Is.EqualTo((false, "Parts")));
        Assert.That(pages.curPage.GoBack());
        Run(seconds: 2);
        Assert.That(pages.curPageName, Is.EqualTo("Base"));
    }

    /// <summary>The tab on is no way back.</summary>
    [Test]
    public void TheWayBackFromTheCaptainsLeadsOutOfTheStore()
    {
        pages.Show("Parts");
        Run(seconds: 2);
        pages.curPage!.transform.Find("Tabs/Captains")!.Get<Button>()!.OnPointerClick(null!);
        Run(seconds: 2);
        Assert.That(pages.curPageName, Is.EqualTo("Captains"));
        Assert.That(pages.curPage.GoBack());
        Run(seconds: 2);
        Assert.That(pages.curPageName, Is.EqualTo("Base"));
    }

    /// <summary>A page that misses one shows what is no longer so, and one that hears of it twice does everything twice.</summary>
    [Test]
    public void EachPageShowsEachChangeOnce()
    {
        ChangeOnServer(Won(12));
        EnterLobby();
        var lua = VaelLuaClient.instance.lua!;
        var scripted = Directory.EnumerateFiles(ContentFolder.PathOf("GUI/Page")).Select(file => Path.GetFileNameWithoutExtension(file)!)
            .Where(name => File.Exists(ContentFolder.PathOf($"_URBase/cfg/dbx/lobby/{name}Page.lua"))).ToList();
        Assert.That(scripted, Is.Not.Empty);
        foreach (var name in scripted)
        {
            // The second time, too.
            for (var time = 0; time < 2; time++)
            {
                pages.Show("Parts");
                Run(seconds: 1);
                pages.Show(name, "", name == "Mission" ? 1 : null);
                Run(seconds: 1);
            }
            // What a page has asked for comes when the server likes, and is shown, too.
            AwaitRest();
            RunFrames(5);
            Assert.That(lua.Run<int>("""
                shown = 0
                for page in pairs(ZTWorldData2.listeners) do
                    if page.panel then
                        local refresh = page.Refresh
                        function page.Refresh(...)
                            shown = shown + 1
                            return refresh(...)
                        end
                    end
                end
                ZTWorldData2.OnAccountAdd()
                ZTWorldData2.OnAccountAdd()
                return shown
                """, "test"), Is.Zero, $"{name}: several changes are shown together");
            RunFrames(5);
            Assert.That(lua.Run<int>("return shown", "test"), Is.EqualTo(1), name);
        }
    }

    [TestCase("Continue", 2, 12, "StarMap")]
    [TestCase("Continue", 2, 2, "Base", Description = "he is shown the way to what it has brought")]
    [TestCase("Again", 2, 12, "Mission 2")]
    [TestCase("Fleet", 2, 12, "Fleet")]
    [TestCase("LevelUp", 2, 12, "Ships")]
    [TestCase("Chests", 2, 12, "Shop")]
    [TestCase("Technology", 2, 12, "Technology")]
    public void AfterABattleThePlayerIsWhereHeWantsToGo(string choice, int mission, int won, string page)
    {
        VaelUIGuide.InitCfg();
        ZTWorldData.states.Get("MissionPass")!.valueInt = won;
        ZTWorldData.items.Get("PartChest")!.amount = 1;
        VaelLuaClient.instance.lua!.Run($"Missions.Load() LobbyMainLua.AfterBattle('{choice}', InfoMission.Get({mission}))", "test");
        Run(seconds: 2);
        Assert.That(pages.curPageName, Is.EqualTo(page.Split(' ')[0]));
        if (page.Split(' ') is [_, var number])
            Assert.That(pages.curPage!.transform.Find("Head/Text")!.Get<Text>()!.text,
                Is.EqualTo(VaelLuaClient.instance.lua!.Run<string>($"return Missions.Name(Missions.Find({number}))", "test")));
    }
}
