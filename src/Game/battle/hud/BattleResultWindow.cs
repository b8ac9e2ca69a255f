/// <summary>How a battle ended, what it brought, and what the player wants to do next.</summary>
public class BattleResultWindow : EngineComponent, IPointerDown
{
    private const float FillTime = 0.6f, FadeTime = 0.5f, TimeBetweenRewards = 0.1f, WayHeight = 108, RewardWidth = 150;
    private const int MostWays = 3;

    static BattleResultWindow() => GameLoop.onReset += () =>
    {
        _open = null;
        choice = "";
        _fleet.Clear();
    };

    /// <summary>The player's ships, as they went into battle.</summary>
    private static readonly List<Fighter> _fleet = [];

    private static BattleResultWindow? _open;

    /// <summary>True until the player has chosen how to go on.</summary>
    public static bool isOpen => _open != null;

    /// <summary>The button that was pressed last: "Continue", "Again", "Base", or the name of a way to do better.</summary>
    public static string choice { get; private set; } = "";

    /// <summary>What lies behind, far from the battlefield.</summary>
    public SceneObject stage;

    /// <summary>The same when no ship is left.</summary>
    public SceneObject? stageOfWreck;

    public CanvasGroup heading;
    public Text textMission, textNews;

    // Only a victory has these.
    public Text? textLevel, textGain, textMissing;
    public Image? experience;
    public RectTransform? cells;
    public SceneObject? cell;

    // Only a defeat has these: what could help, and the ways to it, the best first.
    public Text? textHelp;
    public RectTransform? ways;

    private SceneObject _stage = null!;
    private int _level;
    private float _levelAfter;

    /// <summary>For the scripts that settle a battle.</summary>
    /// <param name="news">What else the player should know; may be empty.</param>
    /// <param name="unused">What he has and could use: names of ways, with commas.</param>
    /// <param name="found">What lay in the wrecks of the enemy.</param>
    /// <param name="help">How a missed task is done. Without it the ways speak for themselves.</param>
    public static void Show(bool won, string mission, string news, RewardList? rewards, string unused = "", RewardList? found = null, string help = "")
    {
        choice = "";
        BattleFramework.BattlefieldShow(false); // craft and mines go on behind the window, but unheard
        ZTAudioPlayer.PlayBGMOnce(won ? "Victory" : "Defeat");
        _open = VaelModalDialogManager.ShowWindow(won ? "MessageBoxBattleWin" : "MessageBoxBattleLose")!.Get<BattleResultWindow>()!;
        _open.Fill(mission, news, rewards ?? [], unused, found ?? [], help);
    }

    internal static void RememberFleet()
    {
        _fleet.Clear();
        foreach (var ship in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
            if (ship.isAssemblyUnit && ship.model != null)
                _fleet.Add(new Fighter(ship, ship.life, ship.model.GetBelow<ModelPicture>()!.picture, (ship as CustomUnit).Live()?.dataCustomUnit));
    }

    /// <summary>Whoever falls is seen as he was then.</summary>
    internal static void RememberLook(Unit? ship)
    {
        if (_fleet.Find(f => f.portrait == null && f.ship == ship && f.life == ship.life) is { } fighter)
            fighter.portrait = ShipPortrait.Take(fighter.ship);
    }

    /// <summary>Whoever cannot wait sees all at once.</summary>
    public void OnPointerDown(PointerEvent eventData)
    {
        Tween.Stop(heading);
        heading.alpha = 1;
        if (cells == null)
            return;
        Tween.Stop(this);
        ShowLevel(_levelAfter);
        foreach (var reward in cells.sceneObject.GetAllBelow<BattleRewardCell>())
            reward.ShowAtOnce();
    }

    /// <summary>There may be more to read than the fanfare is long.</summary>
    public override void Update()
    {
        if (isOpen && ZTAudioPlayer.isMusicOver)
            ZTAudioPlayer.PlayBGM("Lobby");
    }

    public override void OnDestroy()
    {
        Tween.Stop(this);
        GameState.BattleVisible(true);
    }

    internal void Choose(string wish)
    {
        choice = wish;
        _open = null;
        _stage.Destroy();
    }

    private void Fill(string mission, string news, RewardList rewards, string unused, RewardList found, string help)
    {
        _stage = (stageOfWreck != null && _fleet.TrueForAll(static fighter => fighter.isLost) ? stageOfWreck : stage).Copy();
        foreach (var fighter in _fleet)
            RememberLook(fighter.ship);
        _stage.Get<BattleStage>()!.Show(_fleet);
        textMission.text = mission;
        textNews.text = cells != null ? string.Join('\n', new[] { news, TellLost() }.Where(line => line != "")) : news != "" ? news : BattleFoes.Tell();
        heading.alpha = 0;
        Tween.Fade(heading, 1, FadeTime).Unscaled();
        if (cells == null)
            Advise([.. unused.Split(',')], help);
        else
            ShowGains(rewards, found);
    }

    /// <summary>No ship is ever gone: whoever fell in a battle that was won comes home on a line.</summary>
    private static string TellLost()
    {
        var lost = _fleet.Where(f => f.isLost && f.design is not null)
            .Select(f => ShipNames.Of(f.design!.GetMainFrameName(), f.design.nickName)).ToArray();
        return lost.Length == 0 ? "" : VaelLocalization.FormatUI("Battle", lost.Length == 1 ? "TowedHome" : "TowedHomeMany", TextUtils.Listed(lost));
    }

    /// <summary>Nobody is sent to buy levels that his ships cannot have yet or that he cannot pay, or to an empty store.</summary>
    private void Advise(HashSet<string> open, string help)
    {
        var costs = _fleet.Select(ship => ship.design?.GetLevelUpMoneyCost() ?? 0).Where(cost => cost > 0).ToArray();
        var canLevelUp = costs.Any(cost => cost <= ZTWorldData.account.money);
        if (canLevelUp)
            open.Add("LevelUp");

        List<string> shown = [];
        for (var i = 0; i < ways!.childCount; i++)
        {
            var way = ways.Child(i).sceneObject;
            way.isActive = shown.Count < MostWays && open.Contains(way.name);
            if (way.isActive)
                shown.Add(way.name);
        }

        textHelp!.text = help != "" ? help
            : shown is ["LevelUp", ..] ? VaelLocalization.FormatUI("Battle", "DefeatLevelUp", VaelAmount.FormatThousandSeparated(costs.Sum()))
            : VaelLocalization.GetUI("Battle", shown.Count > 0 ? "DefeatUnused" : costs.Length > 0 ? "DefeatPoor" : "DefeatHelp");

        // The box is as high as there are ways in it.
        ((RectTransform)ways.parent!).sizeDelta -= new Vector2(0, (MostWays - shown.Count) * WayHeight);
    }

    private void ShowGains(RewardList rewards, RewardList found)
    {
        var player = ZTWorldData.playerBase;
        var gain = rewards.Where(r => r.clazz == RewardClazz.PlayerBaseExp).Sum(r => r.amount);
        var before = player.GetLevelWith(Math.Max(0, player.exp - gain));
        textGain!.text = gain > 0 && before < ConfigCommon._.PlayerBaseMaxLevel ? $"+{VaelAmount.FormatThousandSeparated(gain)}" : "";
        _levelAfter = player.GetLevelWith(player.exp);
        _level = 0;
        ShowLevel(before);
        Tween.Value(before, _levelAfter, FillTime, ShowLevel).Ease(Ease.OutQuad).Delay(FadeTime).Unscaled().For(this);

        for (var i = cells!.childCount - 1; i >= 0; i--)
            cells.Child(i).sceneObject.Destroy();

        // A chest for the victory and one from a wreck are two chests.
        RewardList all = [.. rewards.Where(r => r.clazz != RewardClazz.PlayerBaseExp), .. found];
        var brought = all.Join(depthCopy: true);

        // Many are drawn smaller, or each would lie on the next.
        var scale = Math.Min(1, cells.size.X / (brought.Count * RewardWidth));
        cells.localScale = new Vector3(scale, scale, 1);
        cells.size = cells.size with { X = cells.size.X / scale };
        var delay = FadeTime;
        foreach (var reward in brought)
            cell!.Copy(cells).Get<BattleRewardCell>()!.Show(reward, delay += TimeBetweenRewards);
    }

    /// <param name="level">With the way to the next one as a fraction.</param>
    private void ShowLevel(float level)
    {
        var whole = (int)level;
        experience!.fillAmount = level - whole;
        if (_level == whole)
            return;
        textLevel!.text = VaelLocalization.FormatUI("Battle", _level > 0 ? "NewLevel" : "Level", whole);
        if (_level > 0)
        {
            ZTAudioPlayer.PlayOneShot("RankUp");
            textLevel.color = TextUtils.secondTextColor;
        }

        _level = whole;
        if (whole == (int)_levelAfter)
            textMissing!.text = ZTWorldData.playerBase.GetMissingExp() is > 0 and var missing
                ? VaelLocalization.FormatUI("Battle", "MissingExp", VaelAmount.FormatThousandSeparated(missing), whole + 1)
                : VaelLocalization.GetUI("Craft", "Full");
    }
}

/// <summary>A ship of the player in this battle: its hull, what it is built of, and how it looked last.</summary>
internal sealed record Fighter(Unit ship, int life, Sprite hull, DataCustomUnit? design)
{
    public ShipPortrait? portrait { get; set; }
    public bool isLost => ship == null || ship.life != life || !ship.isAlive;
}

/// <summary>One way to go on after a battle. The button beside it closes the window.</summary>
public class BattleResultChoice : EngineComponent
{
    public string choice = "";

    public override void Awake() => Get<Button>()!.onClick += () => GetAbove<BattleResultWindow>()!.Choose(choice);
}
