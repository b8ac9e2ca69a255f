/// <summary>Who speaks and asks during a battle.</summary>
public class BattleStoryTest : EngineTest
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
