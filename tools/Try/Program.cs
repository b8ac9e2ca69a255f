// Plays the real game without a window, as its words say, faster than real time, and writes pictures of what a player would see.
//
//   dotnet run --project tools/Try -- FOLDER LANGUAGE WORD...
//
// FOLDER keeps the player's data: a new one is a newcomer, and tap "I agree" tap "Play as a guest" tap Enter leads him into his first battle.
// From the second start on "tap Enter" leads to the lobby. LANGUAGE is "English", "ChineseSimplified" or "-" for the one chosen last.
// The words, each with what follows it:
//   wait SECONDS      of game time
//   watch SECONDS     the same, and every frame is drawn, which takes long
//   until OBJECT      waits until it is there and can be seen, 5 minutes at most; "gone OBJECT" until it no longer is
//   tap OBJECT        waits for it and presses its middle. An object is named by its path, or by the text that stands on it
//   drag OBJECT,X,Y   by so many units of the screen
//   carry OBJECT>OBJECT  drags one onto the other
//   lift OBJECT,X,Y   the same, and the finger stays; "drop 0" takes it away
//   key NAME, type TEXT
//   shot FILE         a picture of 1080 x 1920; "size 1080x2160" changes it
//   small PIXELS      what a finger of this size misses in the window as it is, letters that can't be read and words that break ("size 405x720" before it)
//   list OBJECT       what can be seen below it, with its texts ("list /" for all)
//   record FILE       what is heard from now on, as a WAV file; "record end" closes it
//   mission NUMBER    from the lobby: all before it are won, the ships are as strong as its own, and its page opens; "tap Start" begins it
//   lua TEXT          runs a line of a script
//   line cut          breaks the line to the server, which comes back by itself; after "line end" there is no server any more
//   memory NAME       what the process holds now, how much of it are objects, and what textures need (without a graphics card they are in the process), in MB
// Warnings and errors of the game are printed, and count in the exit code.
//
//   dotnet run --project tools/Try -- FOLDER - storm STARTS SEED
//
// plays at random through so many starts of the game, while the line breaks and answers come late. 100 starts take about an hour.
// Whoever is in FOLDER already plays on.
using System.Globalization;
using static QuickPlayer;

if (args.Length < 2)
{
    Console.Error.WriteLine("Try FOLDER LANGUAGE WORD... (see the top of tools/Try/Program.cs)");
    return 2;
}

SystemMemory.GiveBackLargeBlocks();
GameLoop.Reset();
DataFolder.persistent = Path.GetFullPath(args[0]);
Directory.CreateDirectory(DataFolder.persistent);
var errors = 0;
Recorder? recorder = null;
HashSet<string> told = [];
EngineLog.onEntry += (text, stack, type) =>
{
    if (type is LogEntryType.Log)
        return;
    errors += type is LogEntryType.Warning ? 0 : 1;
    Console.WriteLine($"!! {type}: {text}\n{(told.Add(text) ? stack : "")}");
    if (lastTouched != "")
        Console.WriteLine($"   after a touch of {lastTouched}");
};
if (args[1] != "-")
{
    Preferences.SetString("ZTOption_languageChoice", args[1]);
    Preferences.Save();
}

using var window = new GameWindow("Vael Fleet", 540, 960, isHidden: true);
Texture.isThrifty = GraphicsDevice.current.isSoftware;
Drawing.screen = new RenderTexture(1080, 1920);
Screen.Resize(1080, 1920);
if (args is [_, _, "storm", var starts, var seed])
{
    new Storm(int.Parse(seed), Console.WriteLine).Play(int.Parse(starts), stretches: 30);
    return errors > 0 ? 1 : 0;
}

if (args.Length % 2 != 0)
{
    Console.Error.WriteLine($"\"{args[^1]}\" is one too many: words come in pairs, such as tap \"I agree\"");
    return 2;
}

GameServer? server = GameServer.Start(Path.Combine(DataFolder.persistent, "Server"));
ServerINI.entryUrl = server.entryUrl;
new SceneObject("Scripts").Add<LuaWrapBoot>();
Scenes.Load("ZTFirstLoading");

for (var i = 2; i + 1 < args.Length; i += 2)
{
    Console.WriteLine($"{args[i]} {args[i + 1]}");
    try
    {
        Do(args[i], args[i + 1]);
    }
    catch (Exception e) when (e is TimeoutException or LuaException or ArgumentException or FormatException)
    {
        Console.WriteLine("!! " + e.Message);
        Show(Path.Combine(DataFolder.persistent, "stuck.png"));
        EndServer();
        return 1;
    }
}

EndServer();
return errors > 0 ? 1 : 0;

void EndServer()
{
    server?.Dispose();
    server = null;
}

void Do(string word, string what)
{
    switch (word)
    {
        case "wait": Pass(float.Parse(what, CultureInfo.InvariantCulture)); break;
        case "watch":
            for (var left = (int)(float.Parse(what, CultureInfo.InvariantCulture) * 60); left > 0; left--)
            {
                GameLoop.Step(1 / 60f);
                // No window waits for the pictures, and a driver without a graphics card would keep gigabytes of unfinished ones.
                if (left % 10 == 0)
                    Drawing.screen!.Read();
            }
            break;
        case "until": Await(what); break;
        case "gone": Until(() => Find(what) == null, what + " stays"); break;
        case "tap": Press(what); break;
        case "drag" or "lift":
            var parts = what.Split(',');
            Lift(Await(parts[0]), new(float.Parse(parts[1], CultureInfo.InvariantCulture), float.Parse(parts[2], CultureInfo.InvariantCulture)));
            if (word == "drag")
                Drop();
            break;
        case "carry":
            var ends = what.Split('>');
            Carry(ends[0], ends[1]);
            break;
        case "drop": Drop(); break;
        case "key": Type(Enum.Parse<Key>(what)); break;
        case "type":
            InputQueue.Type(what);
            Pass(0.1f);
            break;
        case "size":
            var size = Array.ConvertAll(what.Split('x'), int.Parse);
            Drawing.screen = new RenderTexture(size[0], size[1]);
            Screen.Resize(size[0], size[1]);
            Pass(0.1f);
            break;
        case "shot": Show(what); break;
        case "list":
            foreach (var rect in Seen().Where(r => what == "/" || PathOf(r).Contains(what, StringComparison.Ordinal)))
                if (rect.sceneObject.Get<Text>() is { } text)
                    Console.WriteLine($"  {PathOf(rect)}: {text.text.ReplaceLineEndings(" ")}");
                else if (rect.sceneObject.Get<Control>() != null)
                    Console.WriteLine($"  {PathOf(rect)}");
            break;
        case "small":
            foreach (var thing in SmallThings.Find(float.Parse(what, CultureInfo.InvariantCulture)))
                Console.WriteLine("  " + thing);
            break;
        case "memory": TellMemory(what); break;
        case "record":
            recorder?.Finish();
            recorder.Live()?.sceneObject.Destroy();
            recorder = what == "end" ? null : Recorder.Start(what);
            break;
        case "line":
            if (what == "end")
                EndServer();
            else
                server?.CutLines();
            break;
        case "mission": OpenMission(int.Parse(what, CultureInfo.InvariantCulture)); break;
        case "lua": VaelLuaClient.instance!.lua!.Run(what, "Try"); break;
        default: throw new ArgumentException($"There is no word \"{word}\": see the top of tools/Try/Program.cs");
    }
}

static void OpenMission(int id)
{
    Until(() => LobbyPageManager.CurPage != null, "There is no lobby: a newcomer comes there with his second start");
    VaelLuaClient.instance!.lua!.Run($"""
        Lessons.IsDue = function() return false end     -- whoever has come so far has had them
        VaelUIGuide.Quit()
        StartCoroutine(function()
            for id = Missions.Passed() + 1, {id} - 1 do
                local mission = InfoMission.Get(id)
                Victory.Claim(mission, Battle.PayFuel(mission))
            end
            for _, part in pairs(ZTWorldData.parts.all) do part.level = math.max(part.level, InfoMission.Get({id}).unitLevel) end
            GoTo("Mission", "", {id})
        end)
        """, "Try");
    Await("Mission/Start");

    // The lobby has found something in the rewards, and somebody has a word about the mission.
    Pass(1);
    while (Find("MessageBoxFleetSuggest") != null || Find("MessageBoxScene") != null || Find("MessageBoxUserNickNameModify") != null)
    {
        Type(Key.Escape);
        Pass(1);
    }
}

static void TellMemory(string name)
{
    var textures = (GraphicsDevice.current as OpenGlDevice)?.textureBytes ?? 0;
    Console.WriteLine($"  {name}: process {Environment.WorkingSet >> 20}, objects {GC.GetTotalMemory(false) >> 20}, textures {textures >> 20}");
}
