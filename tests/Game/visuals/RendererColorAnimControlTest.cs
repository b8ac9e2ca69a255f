/// <summary>
/// Checks fades that are sent through a tree of parts or started on a single one. Each control
/// remembers what its part showed when the control was made and multiplies that by the fade's
/// value, and each fade reports its end through onComplete.
/// </summary>
public class RendererColorAnimControlTest : EngineTest
{
    [Test]
    public void ATreeFadesByWhatEachPartShowedAtFirst()
    {
        var tree = new SceneObject("Tree");
        var half = new SceneObject("Half", tree.transform).Add<SpriteRenderer>();
        half.color = Color.white.WithAlpha(0.8f);
        var lamp = new SceneObject("Lamp", tree.transform).Add<Light>();
        lamp.intensity = 2;
        // Done twice on purpose: the second round must not add a second control to a part.
        for (var i = 0; i < 2; i++)
            RendererColorAnimControl.CreateChildrenRendererColorAnimControl(tree);
        Assert.That(tree.GetAllBelow<RendererColorAnimControl>(), Has.Count.EqualTo(2));

        // Changed after the controls were made, so the fade has to bring back the remembered 0.8.
        half.color = Color.clear;
        var done = 0;
        tree.Broadcast("MC_Fade", new RendererColorAnimControl.Param { startValueFloat = 1, endValueFloat = 0.5f, duration = 1, onComplete = () => done++ });
        Assert.That((half.color.a, lamp.intensity), Is.EqualTo((0.8f, 2f)));
        Run(seconds: 1.1f);
        // Half of 0.8 is 0.4 and half of 2 is 1. The callback ran once for each of the two parts.
        Assert.That((half.color.a, lamp.intensity, done), Is.EqualTo((0.4f, 1f, 2)));
    }

    [Test]
    public void AFadeThatTheNextOneCutsShortTellsItsEndToo()
    {
        var lamp = Add<Light>();
        var fade = lamp.sceneObject.Add<RendererColorAnimControl>();
        var told = "";
        fade.MC_Fade(new() { duration = 1, onComplete = () => told += "first " });
        Run(seconds: 0.5f);
        // The first fade is only half done here, yet its callback must still run, and before that
        // of the second.
        fade.MC_Fade(new() { duration = 1, onComplete = () => told += "second " });
        Run(seconds: 1.1f);
        Assert.That(told, Is.EqualTo("first second "));
    }
}
