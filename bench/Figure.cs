using System.Reflection;

/// <summary>Marks a public static method without parameters that measures one figure. It goes by the name of the method.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class FigureAttribute(double limit, string unit) : Attribute
{
    /// <summary>How many times as long as a bare loop that does the same.</summary>
    public const string Times = "times";

    public const string Bytes = "bytes";

    public const string Milliseconds = "ms";

    /// <summary>Milliseconds by the clock. They mean something on an idle machine only.</summary>
    public const string ByTheClock = "clock";

    public double limit { get; } = limit;
    public string unit { get; } = unit;
}

/// <summary>One figure that must hold, found by its attribute.</summary>
internal sealed class Figure(MethodInfo method, FigureAttribute marks)
{
    private const int Chances = 6;

    public string name => method.Name;

    /// <summary>A comparison of two kinds of work wants a quiet machine.</summary>
    public bool wantsQuiet => marks.unit == FigureAttribute.Times;

    /// <summary>Programs beside it hardly disturb it.</summary>
    public bool isSteady => !wantsQuiet && marks.unit != FigureAttribute.ByTheClock;

    public static IEnumerable<Figure> All() =>
        from type in typeof(Figure).Assembly.GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public)
        let marks = method.GetCustomAttribute<FigureAttribute>()
        where marks is not null
        select new Figure(method, marks);

    /// <summary>Prints the line of the figure and says whether it holds. One that fails gets more chances, for busy moments pass.</summary>
    public bool Holds()
    {
        var screen = Console.Out;
        Console.SetOut(TextWriter.Null); // what the game logs meanwhile
        var value = double.MaxValue;
        for (var i = 0; i < Chances && value > marks.limit; i++)
        {
            Thread.Sleep(i * 500);
            GameLoop.Reset();
            value = Math.Min(value, method.CreateDelegate<Func<double>>()());
        }

        Console.SetOut(screen);
        var holds = value <= marks.limit;
        Console.WriteLine($"{name,-32} {value,10:0.###}  {marks.unit,-6} {marks.limit,8}  {(holds ? "ok" : "OVER")}");
        return holds;
    }
}
