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

    /// <summary>Against a loop that moves the same objects by hand.</summary>
    [Figure(8, FigureAttribute.Times)]
    public static double MovingTweens()
    {
        var ships = Enumerable.Range(0, 10_000).Select(i => new SceneObject("Ship").transform).ToArray();
        var others = Enumerable.Range(0, 10_000).Select(i => new SceneObject("Other").transform).ToArray();
        foreach (var ship in ships)
            Tween.MoveLocal(ship, Vector3.One, 1).Loop(LoopMode.ThereAndBack);
        return Measure.Times(() => GameLoop.Step(1 / 60f), () =>
        {
            foreach (var other in others)
                other.localPosition += new Vector3(0.001f, 0, 0);
        });
    }

    private static IEnumerator Wait()
    {
        yield return new WaitSeconds(1000);
    }
}
