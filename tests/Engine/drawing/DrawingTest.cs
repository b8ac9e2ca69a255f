/*
 * Checks the drawing of whole frames against a graphics device that only counts. Two small classes
 * throw while drawing, to show that one fault is logged and the rest still gets drawn. The other
 * tests compare the device's counts of quads and textures before and after a step.
 */
using System.Runtime.CompilerServices;

public class DrawingTest : UiTest
{
    private class Cracked : Graphic
    {
        protected override void Draw(Batcher batch, in Matrix3x2 place) => throw new InvalidOperationException("cracked screen");
    }

    private class Clouded : EngineComponent, IImageFilter
    {
        public void OnRenderImage(RenderTexture source, RenderTexture? destination) => throw new InvalidOperationException("clouded glass");
    }

    [Test]
    public void AFaultInOnePictureLeavesTheOthers()
    {
        Add<Camera>().sceneObject.Add<Clouded>();
        Box("screen", 0, 0).Add<Cracked>();
        var light = Box("light", 0, 0).Add<Image>();
        RunFrames();
        // Errors are expected in the order they were logged, so the camera's filter comes before
        // the interface.
        ExpectError("clouded glass");
        ExpectError("cracked screen");
        Assert.That(light.quads.corners.Length, Is.EqualTo(4));
    }

    /// <summary>What is half transparent would be darker the second time.</summary>
    [Test]
    public void EachScreenIsDrawnOnce()
    {
        for (var i = 0; i < 3; i++)
            Box("light", 0, 0, parent: MakeCanvas().transform).Add<Image>();
        RunFrames();
        var device = (NullGraphicsDevice)GraphicsDevice.current!;
        // The count runs on from frame to frame, so one further frame is measured by the
        // difference: three canvases with one quad each.
        var before = device.quads;
        RunFrames();
        Assert.That(device.quads - before, Is.EqualTo(3));
    }

    [Test]
    public void ForgottenTexturesGiveTheirRoomBack()
    {
        var device = new NullGraphicsDevice();
        GraphicsDevice.current = device;
        // Made in a method of its own that is not inlined, so no reference left in this one keeps
        // the textures alive through the collection.
        MakeAndForget();
        // The plain texture was destroyed at once; only the three forgotten ones remain.
        Assert.That(device.textures, Is.EqualTo(3));
        GC.Collect();
        GC.WaitForPendingFinalizers();
        // Finalizers run on a thread of their own, so the room is given back only when the main
        // thread runs what was posted.
        MainThread.RunPosted();
        Assert.That(device.textures, Is.Zero);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void MakeAndForget()
    {
        new Texture(4, 4).Destroy();
        for (var i = 0; i < 3; i++)
            _ = new RenderTexture(4, 4);
    }
}
