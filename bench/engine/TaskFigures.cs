using System.Collections;

/// <summary>What waits and glides must not allocate while it does so.</summary>
internal static class TaskFigures
{
    private class Waiter : EngineComponent;

    [Figure(0, FigureAttribute.Bytes)]
    public static double WaitingTaskBytes()
    {
        var waiter = new SceneObject("Waiter").Add<Waiter>();
        for (var i = 0; i < 10_000; i++)
            waiter.StartTask(Wait());
        return Measure.Bytes(() => GameLoop.Step(1 / 60f));
    }

    [Figure(0, FigureAttribute.Bytes)]
    public static double RunningTweenBytes()
    {
        var sum = 0f;
        for (var i = 0; i < 10_000; i++)
            Tween.Value(0, 1, 1000, v => sum += v);
        return Measure.Bytes(() => GameLoop.Step(1 / 60f));
    }

    private static IEnumerator Wait()
    {
        yield return new WaitSeconds(1000);
    }
}
