// Shows a battle: "dotnet run --project tools/Show" in a window; with "-- picture.png 2 5 9" as files after so many seconds.
// "-- volley" before all that shows the weapon, shield, skill or buff whose name holds the word, "-- Swift" that ship among the others.
using System.Globalization;

try
{
    return Show(args);
}
catch (PlatformNotSupportedException e)
{
    Console.Error.WriteLine($"{e.Message}: without a screen give a file for pictures, as in \"-- picture.png 2 5 9\".");
}
catch (ArgumentException e)
{
    Console.Error.WriteLine(e.Message);
}

return 1;

static int Show(string[] args)
{
    var word = args.FirstOrDefault() is { } first && !first.EndsWith(".png", StringComparison.Ordinal) ? first : null;
    args = word is null ? args : args[1..];
    if (args.Length == 0)
    {
        using var window = GameWindow.OpenPortrait("Vael Fleet");
        using var sound = new SoundDevice(window);
        BattleShow.Build(word);
        return MainLoop.Run(window);
    }

    using var hidden = new GameWindow("Vael Fleet", 540, 960, isHidden: true);
    Drawing.screen = new RenderTexture(1080, 1920);
    BattleShow.Build(word);
    var (passed, camera) = (0f, Camera.main!);
    foreach (var time in args.Skip(1).DefaultIfEmpty("4").Select(t => float.Parse(t, CultureInfo.InvariantCulture)))
    {
        for (; passed < time; passed += 1 / 60f)
        {
            // Only the last frames are worth drawing.
            EffectPostProcessing.enableEffectPPOnly = time - passed < 0.05f;
            camera.layers = EffectPostProcessing.enableEffectPPOnly ? -1 : 0;
            GameLoop.Step(1 / 60f);
        }

        PngFile.Write(Drawing.screen.Read(), args.Length > 2 ? Path.ChangeExtension(args[0], FormattableString.Invariant($"{time}.png")) : args[0]);
    }

    return 0;
}
