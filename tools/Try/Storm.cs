using System.Reflection;
using static QuickPlayer;

/// <summary>
/// A player who knows no rules and has no patience. He touches everything, while the line breaks, answers come late, the window changes and
/// the game is closed in the middle of things. Nothing of it may end up in the log, and what he owns must be the same after each start.
/// </summary>
public sealed class Storm(int seed, Action<string> tell)
{
    private static readonly string[] _languages = ["English", "ChineseSimplified"];
    private static readonly (int width, int height)[] _sizes = [(1080, 1920), (720, 1280), (1080, 2160), (1440, 1920)];

    /// <summary>Into a battle, to whoever calls, into a harbour.</summary>
    private static readonly string[][] _ways =
    [
        ["Base/StarMap", "StarMap/Open", "Mission/Start"], ["Base/StarMap", "Space/Signal"], ["Base/StarMap", "Harbours/HarbourPoint"],
        ["Ways/Parts", "Parts/Workshop", "Tabs/Stores"], ["Ways/Parts", "Parts/Workshop", "Tabs/Build"], ["Base/Quests"],
    ];

    /// <summary>They would end the account or the game.</summary>
    private static readonly string[] _spared = ["MessageBoxOption", "MessageBoxUserInfo"];

    private readonly Random _random = new(seed);
    private readonly Absence _absence = new();
    private bool _isLate;

    /// <param name="starts">How often the game is started.</param>
    /// <param name="stretches">How much happens between two starts.</param>
    public void Play(int starts, int stretches)
    {
        Dictionary<string, string> before = [];
        var isNewcomer = !Directory.Exists(Path.Combine(DataFolder.persistent, "Server"));
        for (var i = 0; i < starts; i++)
        {
            // He comes back when there is fuel again.
            var days = TimeSpan.FromDays(i);
            using var server = GameServer.Start(Path.Combine(DataFolder.persistent, "Server"), Run, () => DateTime.UtcNow + days);
            ServerINI.entryUrl = server.entryUrl;
            Preferences.SetString("ZTOption_languageChoice", _languages[i % 2]);
            Resize(1080, 1920);
            SteadyClock.source = _absence;
            new SceneObject("Scripts").Add<LuaWrapBoot>();
            Scenes.Load("ZTFirstLoading");
            if (i == 0 && isNewcomer)
                Press("I agree", "Play as a guest");
            Press("FirstLoadingServerSelectMainPanel/Enter");
            Until(() => ZTWorldData.isDataOK, "The player's data do not come");
            foreach (var (name, text) in Belongings())
                if (before.TryGetValue(name, out var old) && old != text)
                    EngineLog.Error($"{name} changed while the game was closed\n  from {old}\n  to   {text}");
            Until(() => Find("StartUI") == null, "The loading screen stays");
            for (var left = stretches; left > 0; left--)
                GoOn(server);

            _isLate = false;
            var quiet = 0;
            for (var left = 60 * 60; quiet < 300 && left > 0; left--)
            {
                Step();
                quiet = GameClient.isLoginOK && !GameClient.isInRspWaiting ? quiet + 1 : 0;
            }

            // Whoever is not logged in at the end sees nothing that is to be true.
            before = quiet == 300 ? Belongings() : [];
            tell($"start {i + 1}: level {ZTWorldData.playerBase.level}, {ZTWorldData.account.money} credits, {GC.GetTotalMemory(true) >> 20} MB of objects");
            GameLoop.End();
            server.Dispose();
            GameLoop.Reset();
        }
    }

    private void GoOn(GameServer server)
    {
        switch (_random.Next(8))
        {
            case 0:
                tell("the line breaks");
                server.CutLines();
                break;
            case 1:
                tell("answers come late");
                _isLate = true;
                break;
            case 2:
                var seconds = _random.Next(400);
                tell($"the window is put away for {seconds} s");
                GameLoop.Pause(true);
                GameLoop.Focus(false);
                _absence.seconds += seconds;
                if (seconds > 180)
                    server.CutLines();
                GameLoop.Focus(true);
                GameLoop.Pause(false);
                break;
            case 3:
                var (width, height) = _sizes[_random.Next(_sizes.Length)];
                tell($"the window has {width} x {height}");
                Resize(width, height);
                break;
            case 4 or 5:
                foreach (var way in _ways[_random.Next(_ways.Length)])
                    if (TryPress(way))
                        Pass(3);
                break;
            case 6 or 7:
                // Long enough to see a battle end.
                Pass(_random.Next(120));
                break;
        }

        Fumble(_random.Next(10, 40), _random.Next(), _spared);
        _isLate = false;
    }

    private static void Resize(int width, int height)
    {
        Drawing.screen = new RenderTexture(width, height);
        Screen.Resize(width, height);
    }

    /// <summary>The work of the server.</summary>
    private void Run(Action call) => Post(call, _isLate ? 120 : 0);

    private static void Post(Action call, int framesLater) => MainThread.Post(framesLater == 0 ? call : () => Post(call, framesLater - 1));

    private static Dictionary<string, string> Belongings()
    {
        var lists = typeof(ZTWorldData).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(field => typeof(IPlayerList).IsAssignableFrom(field.FieldType))
            .ToDictionary(field => field.Name, field => ((IPlayerList)field.GetValue(null)!).ToText());

        // Each login may bring a gift for a new level.
        lists["states"] = lists["states"].Replace($"\"i\":{DtrlPlayerStateNewMailGift.curLevel}", "\"i\":0");
        return lists;
    }

    /// <summary>The time in which nobody looked.</summary>
    private sealed class Absence : TimeProvider
    {
        public long seconds;

        public override long GetTimestamp() => base.GetTimestamp() + seconds * TimestampFrequency;
    }
}
