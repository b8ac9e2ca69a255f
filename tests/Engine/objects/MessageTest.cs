/// <summary>
/// Checks how a message named by a string finds its handlers on scene objects. Listen builds an
/// object with a Listener whose handlers write into the test's own _heard list, so the order of
/// that list is the order of delivery. The tests then call Broadcast or Send and compare the list,
/// or look at what is left alive.
/// </summary>
public class MessageTest : EngineTest
{
    private readonly List<string> _heard = [];

    private class Listener : EngineComponent
    {
        public MessageTest test = null!;

        public void MC_Plain() => test._heard.Add(name);
        /// <summary>
        /// Send finds this handler although it is protected.
        /// </summary>
        protected void MC_Speed(float speed) => test._heard.Add($"{name} {speed}");
        public void MC_Show(SceneObject shown) => test._heard.Add("object");
        public void MC_Show(EngineObject shown) => test._heard.Add("any");
        public void MC_Show(string shown) => test._heard.Add("text");
        /// <summary>
        /// Destroys the parent from inside the handler, so the sender is still walking through the
        /// objects that vanish.
        /// </summary>
        public void MC_Leave() => sceneObject.transform.parent!.sceneObject.DestroyImmediate();
    }

    private Listener Listen(string name, Transform? parent = null)
    {
        var listener = new SceneObject(name, parent).Add<Listener>();
        listener.test = this;
        return listener;
    }

    [Test]
    public void ReachesActiveObjectsBelowInOrder()
    {
        var top = Listen("top");
        // The inner call runs first, so a exists before b hangs below it.
        Listen("b", Listen("a", top.transform).transform);
        Listen("off", top.transform).sceneObject.isActive = false;
        Assert.That(top.sceneObject.Broadcast("MC_Plain"), Is.True);
        // Send stays on the object itself: "top 2" is heard once, and a and b add nothing.
        top.sceneObject.Send("MC_Speed", 2f);
        Assert.That(top.sceneObject.Broadcast("MC_Nobody"), Is.False);
        Assert.That(_heard, Is.EqualTo(new[] { "top", "a", "b", "top 2" }));
    }

    [Test]
    public void TheArgumentChoosesTheHandler()
    {
        var top = Listen("top");
        // top is a component, so it fits neither SceneObject nor string and lands in the
        // EngineObject overload.
        foreach (var argument in new object[] { top.sceneObject, top, "x" })
            top.sceneObject.Send("MC_Show", argument);
        Assert.That(_heard, Is.EqualTo(new[] { "object", "any", "text" }));
    }

    [Test]
    public void WhoDiesMeanwhileHearsNothing()
    {
        var top = new SceneObject("top");
        Listen("a", top.transform);
        Listen("b", top.transform);
        top.Broadcast("MC_Leave");
        Assert.That(top.isGone, Is.True);
    }
}
