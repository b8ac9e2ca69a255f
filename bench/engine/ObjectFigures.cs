/// <summary>What scene objects cost while they work.</summary>
internal static class ObjectFigures
{
    private class Counter : EngineComponent
    {
        public int count;
        public override void Update() => count++;
        public void MC_Count() => count++;
    }

    private class Idle : EngineComponent
    {
        public int count;
    }

    [Figure(2, FigureAttribute.Times)]
    public static double Updates()
    {
        var counters = Spread<Counter>(10_000);
        return Measure.Times(Frame, () =>
        {
            foreach (var counter in counters)
                counter.Update();
        });
    }

    /// <summary>A frame with 100,000 components that have no frame hook, against an empty frame.</summary>
    [Figure(1.5, FigureAttribute.Times)]
    public static double IdleComponents()
    {
        var empty = Measure.Milliseconds(Frame);
        Spread<Idle>(100_000);
        return Measure.Milliseconds(Frame) / empty;
    }

    [Figure(20, FigureAttribute.Times)]
    public static double Messages()
    {
        var top = new SceneObject("Top");
        var counters = Spread<Counter>(1000, top.transform);
        return Measure.Times(() => top.Broadcast("MC_Count"), () =>
        {
            foreach (var counter in counters)
                counter.Update();
        });
    }

    [Figure(0, FigureAttribute.Bytes)]
    public static double MessageBytes()
    {
        var top = new SceneObject("Top");
        Spread<Counter>(1000, top.transform);
        return Measure.Bytes(() => top.Broadcast("MC_Count"));
    }

    /// <summary>A ship of 30 objects, copied from a template, against the same ship built by hand.</summary>
    [Figure(4, FigureAttribute.Times)]
    public static double Copies()
    {
        var template = BuildShip();
        return Measure.Times(() => template.Copy().DestroyImmediate(), () => BuildShip().DestroyImmediate());
    }

    private static SceneObject BuildShip()
    {
        var ship = new SceneObject("Ship");
        ship.Add<Idle>().count = 1;
        for (var i = 0; i < 29; i++)
        {
            var part = new SceneObject("Part", ship.transform);
            part.transform.localPosition = new Vector3(i, 1, 0);
            part.Add<Idle>().count = i;
        }

        return ship;
    }

    private static T[] Spread<T>(int count, Transform? parent = null) where T : EngineComponent, new()
    {
        var all = new T[count];
        for (var i = 0; i < count; i++)
            all[i] = new SceneObject("Object", parent).Add<T>();
        return all;
    }

    private static void Frame() => GameLoop.Step(1 / 60f);
}
