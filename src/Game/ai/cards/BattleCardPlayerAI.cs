/// <summary>
/// Rates the cards of a ship by what threatens it, plays the best one, or tells the player which that is. It keeps its points for a
/// better card that it cannot pay yet.
/// </summary>
public partial class BattleCardPlayerAI
{
    private const float SecondsBetweenLooks = 0.1f, SecondsAfterPlay = 0.5f;

    /// <summary>The share of its points from which on a ship keeps few: whoever fights on with a full purse loses all that comes.</summary>
    private const float NearlyFull = 0.75f;

    /// <summary>So long a ship with that many points waits for a use of its cards. Then one makes room for the next.</summary>
    private const float Patience = 3;

    /// <summary>Whoever steers by hand finds so many points in a ship that he takes over. Its captain spends them only to save it.</summary>
    private const int KeptForCommander = 4, KeptOfFullPurse = 2;

    /// <summary>What is left of a hull that is no longer worth a card.</summary>
    private const float Wreck = 0.25f;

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
    private float _timer, _idle;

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
        if (!IsTimeToLook())
            return;
        if (FindBest(out var isPayable))
            _idle = 0;
        else
            isPayable = IsOutOfPatience();
        if (!isPayable)
            return;
        _draw.Clear();
        foreach (var card in _best)
            _draw.AddEvent(card, usageTypeWeight[(int)card.cardMainUsage]);
        if (_draw.Get() is not { } drawn)
            return;
        drawn.Play();
        Rest();
    }

    public void Rest(float seconds = SecondsAfterPlay) => _timer = seconds;

    /// <summary>Once a frame while a human plays.</summary>
    public BattleCard? Recommend()
    {
        if (!IsTimeToLook())
            return _recommended;
        _recommended = null;
        FindBest(out _);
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

    /// <summary>Nothing in the hand is needed now, and the points that come will be lost: the cheapest card makes room for the next.</summary>
    private bool IsOutOfPatience()
    {
        _idle = isNearlyFull && (HasEnemy() || _player.unit.hasMineWeapon) ? _idle + SecondsBetweenLooks : 0;
        if (_idle < Patience)
            return false;
        _idle = 0;
        var payable = _player.table.handCards.Where(card => card.hasTarget && card.isNeeded && card.skill.maxCastCount == 0 && CanSpend(card));
        if (payable.MinBy(static card => card.pointCost) is { } cheapest)
            _best.Add(cheapest);
        return _best.Count > 0;
    }

    private bool isNearlyFull => _player.cardPoint >= _player.cardPointMax * NearlyFull;

    private bool CanSpend(BattleCard card) => !card.isWaiting && _player.IsPointEnough(card, next: _player.waiting)
        && (BonusOf(card, card.cardMainUsage) > 0 || !isSaving || !IsWasted(card) && (_player.cardPoint >= _player.cardPointMax
            || _player.cardPoint >= card.pointCost + (isNearlyFull ? KeptOfFullPurse : KeptForCommander)));

    /// <summary>The guns will finish that enemy before the card does.</summary>
    private bool IsWasted(BattleCard card) => card.cardMainUsage == CardUsageTypeLua.Damage
        && _player.unit.mainTarget is var enemy && enemy != null && enemy.curHp < enemy.hp * Wreck;

    /// <summary>The player commands another ship and may come to this one.</summary>
    private bool isSaving => _player is { noLimitCardPoint: false, inHumanCtrl: false } && _player.unit.playerId == BattlePlayerId.PlayerId_MainPlayer
        && BattleHumanMainUnitSelect.isSteering;

    /// <summary>His captain could play it, and holds up no other card for it.</summary>
    private bool IsLeftToCommander(BattleCard card) => _player.IsPointEnough(card) && !CanSpend(card);

    private bool IsTimeToLook()
    {
        _timer -= GameTime.deltaTime;
        if (_timer > 0)
            return false;
        _timer = SecondsBetweenLooks;
        return true;
    }

    /// <summary>Cards of the highest quality on the highest level that has any: those that can be paid, unless one that cannot is better.</summary>
    private bool FindBest(out bool isPayable)
    {
        _best.Clear();
        isPayable = false;
        if (_player.table.handCards.Count == 0)
            return false;
        LookAround();
        var isAlone = !_player.inHumanCtrl && !HasEnemy();
        var best = (level: -1, quality: 0, isPayable: false);
        foreach (var card in _player.table.handCards)
        {
            if (!card.hasTarget || (isAlone && !HelpsAlone(card)) || IsLeftToCommander(card))
                continue;
            var now = (level: LevelOf(card), card.quality, isPayable: CanSpend(card));
            var order = now.CompareTo(best);
            if (now.level < 0 || order < 0)
                continue;
            if (order > 0)
                _best.Clear();
            best = now;
            _best.Add(card);
        }

        isPayable = best.isPayable;
        return _best.Count > 0;
    }

    private int LevelOf(BattleCard card)
    {
        var level = -1;
        foreach (var usage in card.cardUsages)
            level = Math.Max(level, usageTypePriority[(int)usage] + BonusOf(card, usage));
        // What helps twice in a battle waits until it is needed.
        return level == 0 && card.skill.maxCastCount > 0 && _answers.ContainsKey(card.cardMainUsage) ? -1 : Math.Min(level, HighestLevel);
    }
}
