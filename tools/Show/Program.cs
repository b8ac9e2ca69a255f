// Shows the battle scene: "dotnet run --project tools/Show" in a window, with "-- picture.png [seconds]" as a file.
if (args.Length == 0)
{
    using var window = GameWindow.OpenPortrait("Vael Fleet");
    using var sound = new SoundDevice(window);
    BattleShow.Build();
    return MainLoop.Run(window);
}

using var hidden = new GameWindow("Vael Fleet", 540, 960, isHidden: true);
Drawing.screen = new RenderTexture(1080, 1920);
BattleShow.Build();
var seconds = args.Length > 1 ? float.Parse(args[1], System.Globalization.CultureInfo.InvariantCulture) : 2;
for (var frame = 0; frame <= seconds * 60; frame++)
    GameLoop.Step(1 / 60f);
PngFile.Write(Drawing.screen.Read(), args[0]);
return 0;
