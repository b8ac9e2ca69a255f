/// <summary>
/// Rates the cards of a ship by what threatens it, plays the best one, or tells the player which that is. It keeps its points for a
/// better card that it cannot pay yet.
/// </summary>
public partial class BattleCardPlayerAI
{
    private const float SecondsBetweenLooks = 0.1f, SecondsAfterPlay = 0.5f;
    private const int HighestLevel = 3;

    /// <summary>By usage: how much its cards count when nothing happens, and how likely one is among equals.</summary>
    protected readonly int[] usageTypePriority = new int[(int)CardUsageTypeLua.__Count];

    /// <inheritdoc cref="usageTypePriority"/>
    protected readonly float[] usageTypeWeight = new float[(int)CardUsageTypeLua.__Count];

    private readonly VaelWeightEvent<BattleCard> _draw = new();
    private readonly List<BattleCard> _best = [];
    private readonly int[] _threats = new int[Enum.GetValues<Threat>().Length];
    private BattleCardPlayer _player = null!;
    private BattleCard? _recommended;
    private float _timer;

    /// <summary>Of an unknown class it is the plain one.</summary>
    public static BattleCardPlayerAI Create(string className, BattleCardPlayer player)
    {
        var made = GameClasses.Find(className, typeof(BattleCardPlayerAI)) is { } type ? (BattleCardPlayerAI)Activator.CreateInstance(type)! : null;
        if (made is null)
            VaelLog.Error("BattleCardPlayer: create card-player-ai failed . , cardPlayerAI=" + className);
        made ??= new BattleCardPlayerAI();
        made._player = player;
        made.SetupParams();
        return made;
    }

    /// <summary>Once a frame while no human plays.</summary>
    public virtual void PlayByItself()
    {
        if (!IsTimeToLook() || !FindBest())
            return;
        _draw.Clear();
        foreach (var card in _best)
            _draw.AddEvent(card, usageTypeWeight[(int)card.cardMainUsage]);
        _draw.Get()?.Play();
        _timer = SecondsAfterPlay;
    }

    /// <summary>Once a frame while a human plays.</summary>
    public BattleCard? Recommend()
    {
        if (!IsTimeToLook())
            return _recommended;
        _recommended = null;
        FindBest();
        foreach (var card in _best)
            if (_recommended is null || card.pointCost > _recommended.pointCost)
                _recommended = card;
        return _recommended;
    }

    /// <summary>What its character makes of the usages.</summary>
    protected virtual void SetupParams()
    {
        Array.Fill(usageTypeWeight, 1);
        Prefer(1, 0, CardUsageTypeLua.Damage, CardUsageTypeLua.Debuff, CardUsageTypeLua.Creation);
    }

    protected void Prefer(int priority, float weight, params CardUsageTypeLua[] usages)
    {
        foreach (var usage in usages)
        {
            usageTypePriority[(int)usage] += priority;
            usageTypeWeight[(int)usage] += weight;
        }
    }

    private bool IsTimeToLook()
    {
        _timer -= GameTime.deltaTime;
        if (_timer > 0)
            return false;
        _timer = SecondsBetweenLooks;
        return true;
    }

    /// <summary>Cards of the highest quality on the highest level that has any: those that can be paid, unless one that cannot is better.</summary>
    /// <returns>They can be paid.</returns>
    private bool FindBest()
    {
        _best.Clear();
        LookAround();
        var best = (level: 0, quality: 0, isPayable: false);
        foreach (var card in _player.table.handCards)
        {
            var now = (level: LevelOf(card), card.quality, isPayable: _player.IsPointEnough(card));
            var order = now.CompareTo(best);
            if (order < 0 || !card.hasTarget)
                continue;
            if (order > 0)
                _best.Clear();
            best = now;
            _best.Add(card);
        }

        return best.isPayable;
    }

    /// <summary>Below 0 nobody needs it.</summary>
    private int LevelOf(BattleCard card)
    {
        var level = -1;
        foreach (var usage in card.cardUsages)
            level = Math.Max(level, usageTypePriority[(int)usage] + BonusOf(usage));
        return Math.Min(level, HighestLevel);
    }
}
