/// <summary>Who speaks in the lobby, and when: lessons, advice, the adjutant.</summary>
public class LessonsTest : LobbyTest
{
    /// <summary>It would lie over the first screens, and ask for things that are gone.</summary>
    [Test]
    public void ALessonEndsWithTheLobby()
    {
        VaelUIGuide.InitCfg();
        VaelUIGuide.Show("StarMap");
        Run(seconds: 1);
        Assert.That(VaelUIGuide.InWorking());
        Scenes.source = _ => _ => { };
        Scenes.Load("Elsewhere");
        RunFrames(2);
        Assert.That((VaelUIGuide.InWorking(), VaelUIGuide.instance!.isShown), Is.EqualTo((false, false)));
    }

    /// <summary>The scripts ask by the names in the table.</summary>
    [Test]
    public void EachLessonKnowsWhenItIsDue()
    {
        VaelUIGuide.InitCfg();
        Assert.That(VaelLuaClient.instance.lua!.Run<int>("""
            local asked = 0
            for name, stage in pairs(VaelUIGuideInfo.instance) do
                local question = stage.showCondition and stage.showCondition.tutorialStateName or ""
                if question ~= "" then
                    assert(type(TutorialSystem[question]()) == "boolean", name)
                    asked = asked + 1
                end
            end
            for _, point in ipairs(Missions.points) do
                local lesson = point.events[0]:GetResult("Win").guideStage
                assert(lesson == "" or VaelUIGuideInfo.GetStage(lesson), lesson)
            end
            return asked
            """, "test"), Is.Positive);
    }

    /// <summary>They come in at the same moment. Each opens a window, but the name waits for another page, and the last one only says something.</summary>
    [Test]
    public void WhoeverSpeaksByHimselfWaitsUntilThePlayerHasHeardTheOneBefore()
    {
        var lua = VaelLuaClient.instance.lua!;
        lua.Run("""
            heard = ""
            local function open(kind)
                heard = heard .. kind .. " "
                VaelModalDialogManager.ShowWindow_MessageBoxOK()
            end
            Turns.Take("Errands", function() heard = heard .. "Errands " end)
            Turns.Take("Advice", function() open("Advice") end)
            Turns.Take("Name", function() return LobbyPageManager.CurPage.name == "Ships" and open("Name") end)
            Turns.Take("Lesson", function() open("Lesson") end)
            """, "test");
        var windows = VaelModalDialogManager.instance!;
        foreach (var expected in new[] { "Lesson ", "Lesson Advice ", "Lesson Advice Errands " })
        {
            Run(seconds: 1);
            Assert.That(lua.Run<string>("return heard", "test"), Is.EqualTo(expected));
            windows.ExitAll(enableExitCallback: false, showAnim: false);
        }

        pages.Show("Ships");
        Run(seconds: 2);
        Assert.That(lua.Run<string>("return heard", "test"), Does.EndWith("Errands Name "));
    }

    /// <summary>One with a veil may lead to the next page itself.</summary>
    [TestCase("FleetOrder", false)]
    [TestCase("FirstChest", true)]
    public void ALessonThatLeavesThePlayerFreeEndsWithItsPage(string lesson, bool goesOn)
    {
        VaelUIGuide.InitCfg();
        VaelUIGuide.Show(lesson);
        RunFrames(2);
        pages.Show("Ships");
        RunFrames(2);
        Assert.That(VaelUIGuide.InWorking(), Is.EqualTo(goesOn));
    }
}
