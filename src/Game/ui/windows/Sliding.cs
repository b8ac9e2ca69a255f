using System.Collections;

/// <summary>Slides windows in from the left edge and out to the right one, also while the game stands still.</summary>
internal static class Sliding
{
    // Slow frames make the slide longer instead of jumpy.
    private const float FrameStep = 1 / 30f;

    /// <summary>Takes the place of a slide that still goes on, with all that was to follow it.</summary>
    public static void SlideIn(this Transform window, float y, float way, float seconds)
    {
        Tween.Stop(window);
        window.localPosition = new Vector3(0, y, 0);
        Tween.MoveLocalX(window, 0, seconds).From(-way).Unscaled();
    }

    /// <inheritdoc cref="SlideIn"/>
    public static void SlideOut(this Transform window, float y, float way, float seconds, Action then)
    {
        Tween.Stop(window);
        window.localPosition = new Vector3(0, y, 0);
        Tween.MoveLocalX(window, way, seconds).Unscaled().Then(then);
    }

    /// <summary>Slides in by the same step in each frame, however long the frames take.</summary>
    public static IEnumerator StepIn(this Transform window, float y, float way, float seconds)
    {
        for (var x = -way; ; x = Math.Min(0, x + way / seconds * FrameStep))
        {
            window.localPosition = new Vector3(x, y, 0);
            if (x == 0)
                yield break;
            yield return null;
        }
    }
}
