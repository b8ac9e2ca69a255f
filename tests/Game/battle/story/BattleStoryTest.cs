/// <summary>Who speaks and asks during a battle.</summary>
public class BattleStoryTest : BattleTest
{
    [Test]
    public void OneSpeaksAfterTheOther()
    {
        var dialog = Make<BattleDialog>(d => (d.avatarPanelGroup, d.textEffect) = ([Panel(), Panel()], [Line(), Line()]));
        dialog.PlayDialog(0, 0, "First", 0.5f, true, true);
        Run(seconds: 1);
        Assert.That((Shown(), dialog.IsComplete()), Is.EqualTo(("1 0", true)));

        dialog.PlayDialog(1, 0, "Second", 5, true, true);
        Run(seconds: 1);
        Assert.That((Shown(), dialog.IsComplete()), Is.EqualTo(("0 1", false)));
        dialog.HideAll(fadeHide: true);
        Run(seconds: 1);
        Assert.That(dialog.sceneObject.isActive, Is.False);

        string Shown() => string.Join(' ', dialog.avatarPanelGroup.Select(p => p.alpha));
    }

    [TestCase(true, 0)]
    [TestCase(false, 0.2f)]
    public void WhoeverIsInterruptedAsHeAppearsIsGone(bool fades, float after)
    {
        var dialog = Make<BattleDialog>(d => (d.avatarPanelGroup, d.textEffect) = ([Panel(), Panel()], [Line(), Line()]));
        dialog.PlayDialog(0, 0, "First", 0.5f, fades, true);
        Run(after);
        dialog.PlayDialog(1, 0, "Second", 0.5f, fades, true);
        Run(seconds: 1);
        Assert.That(dialog.avatarPanelGroup.Select(p => p.alpha), Is.EqualTo([0, 1]));
    }

    [Test]
    public void AnswersAreKeptInTheirOrder()
    {
        var nest = Make<BattleNest>(n =>
        {
            n.avatarPanelGroup = Panel();
            n.choosePanelGroup = Panel();
            n.avatarTextEffect = Line();
            n.chooseButtons = [Add<Button>(), Add<Button>(), Add<Button>()];
            n.chooseTextEffects = [Line(), Line(), Line()];
        });
        nest.PlayDialog(0, ["Stay", "Go"], "What now?", 1, true);
        Assert.That(nest.chooseButtons.Count(b => b.sceneObject.isActive), Is.EqualTo(2));
        nest.chooseButtons[1].OnPointerClick(new PointerEvent());
        nest.chooseButtons[0].OnPointerClick(new PointerEvent());
        Assert.That(nest.answer, Is.EqualTo(new[] { 1, 0 }));
    }

    [Test]
    public void WhoeverSpeaksNextIsHeard()
    {
        var story = MakeStory();
        BattleStory.Say(Ship(0, 0, 0), "First");
        Run(seconds: 1);
        BattleStory.Say(Ship(1, 0, 40), "Second");
        Run(seconds: 1);
        Assert.That((story.dialog.sceneObject.isActive, story.dialog.avatarPanelGroup[1].alpha), Is.EqualTo((true, 1)));
    }

    /// <summary>Nobody waits for an answer any more.</summary>
    [TestCase(false, TestName = "{m}(with the battle)")]
    [TestCase(true, TestName = "{m}(with the ship that asked)")]
    public void AQuestionEnds(bool isShipLost)
    {
        var (story, ship) = (MakeStory(), Ship(1, 0, 40));
        BattleStory.Ask(ship, "Turn round?", ["Yes", "No"]);
        Run(seconds: 8);
        Assert.That(story.nest.sceneObject.isActive);
        if (isShipLost)
            ship.SelfDestory();
        else
            Battle.state = BattleState.Stop;
        RunFrames();
        Assert.That(story.nest.sceneObject.isActive, Is.False);
    }

    private static BattleStory MakeStory()
    {
        var dialog = Make<BattleDialog>(d =>
            (d.avatarPanelGroup, d.textEffect, d.avatar) = ([Panel(), Panel()], [Line(), Line()], [Add<Image>(), Add<Image>()]));
        var nest = Make<BattleNest>(n =>
        {
            (n.avatarPanelGroup, n.choosePanelGroup, n.avatar) = (Panel(), Panel(), Add<Image>());
            n.avatarTextEffect = Line();
            n.chooseButtons = [Add<Button>(), Add<Button>()];
            n.chooseTextEffects = [Line(), Line()];
        });
        return Make<BattleStory>(s => (s.dialog, s.nest) = (dialog, nest));
    }

    /// <summary>A template fills the fields before the component wakes.</summary>
    private static T Make<T>(Action<T> fill) where T : EngineComponent, new()
    {
        var host = new SceneObject("Story") { isActive = false };
        var made = host.Add<T>();
        fill(made);
        host.isActive = true;
        return made;
    }

    private static CanvasGroup Panel()
    {
        var panel = Add<CanvasGroup>();
        panel.alpha = 0;
        return panel;
    }

    private static TextKeyboardEffect Line()
    {
        var line = new SceneObject("Line");
        line.Add<Text>();
        return line.Add<TextKeyboardEffect>();
    }
}
