/// <summary>One skill as a card.</summary>
public class BattleCard
{
    /// <summary>Share of the hull that is left.</summary>
    private const float Scratched = 0.85f;

    /// <summary>A script keeps it from being played while it is in the hand.</summary>
    public bool manualDisable;

    private readonly BattleCardPlayer _player;
    private KeptUnit _aimed, _awaited;

    /// <summary>It waits for the awaited enemy and nobody else. Cards of friends don't: who plays those goes nowhere for this ship.</summary>
    private bool _isForOne;

    private float _waitTimer;

    /// <summary>Seconds in the hand since it could last help.</summary>
    internal float uselessFor;

    /// <param name="isFriendCard">The skill is another ship's, but its target is sought from this one.</param>
    public BattleCard(Skill skill, BattleCardPlayer player, bool isFriendCard)
    {
        this.skill = skill;
        _player = player;
        this.isFriendCard = isFriendCard;
        targetFinder = isFriendCard ? skill.CreateTargetFinder(player.unit) : skill.defaultTargetFinder;
        cardUsages = [.. skill.cardUsageList.Select(text => CardUsageTypeTool.ReadCardUsageType(text, skill.name))];
        if (cardUsages.Length > 0)
            return;
        VaelLog.Error("BattleCard: cardUsageList is null or empty: " + skill.name);
        cardUsages = [CardUsageTypeLua.BuffSelf];
    }

    public Skill skill { get; }
    public ISkillTargetFinder? targetFinder { get; }
    public bool isFriendCard { get; }
    public CardUsageTypeLua[] cardUsages { get; }
    public bool isInHand { get; private set; }

    /// <summary>The player has dropped it a little too early. It stays his order when he takes another ship.</summary>
    public bool isWaiting => _waitTimer > 0;

    public CardUsageTypeLua cardMainUsage => cardUsages[0];
    public string name => skill.name;
    public string nameText => VaelLocalization.GetCore("Skill", name);
    public string descText => skill.GetBattleTimeSkillText(_player.IsPointEnough(this), targetFinder);

    /// <summary>The first thing that keeps it from being played.</summary>
    public string whyNotText => isWaiting && MustTurnTo(_awaited.Live()) ? VaelLocalization.GetScene("BattleMsg", "SkillTargetAside")
        : skill.GetWhyNotText(_player.IsPointEnough(this), targetFinder);

    public int pointCost => skill.cardPointCost;
    public int quality => skill.quality;

    /// <summary>Whose skill it is; none for those of the ship itself.</summary>
    public Module? hero => skill.part.Live()?.Get<Module>();

    /// <summary>The only ship that it helps; null for cards that do more.</summary>
    public Unit? onlyFor => targetFinder is SkillTargetSelf or SkillTargetSelfHpRecover or SkillTargetFriendHpRecover
        && !Array.Exists(cardUsages, static usage => usage is CardUsageTypeLua.BuffFriendly or CardUsageTypeLua.Creation or CardUsageTypeLua.AntiAir)
        ? targetFinder.GetUnit() : null;

    /// <summary>Enough points, a ship that lives, a skill that can be cast, and somebody to cast it on.</summary>
    public bool isPlayable => Battle.isPlaying && hasTarget && _player.IsPointEnough(this);

    /// <summary>
    /// It lacks only what the next seconds may bring: some points, the end of another card, craft to fire at, or that the ship turns and flies to the
    /// enemy who is meant.
    /// </summary>
    /// <param name="wasInReach">Somebody was there a moment ago, and may be again.</param>
    public bool IsPlayableWithin(float seconds, Unit? enemy, bool wasInReach) =>
        Battle.isPlaying && !manualDisable && skill.CheckUnit() != null && skill.IsStateReady() && !skill.isForbidden
        && targetFinder switch
        {
            SkillTargetSelfAirNear => true,
            SkillTargetEnemyMainTargetBase fought when enemy != null || fought.isAside => true,
            _ => targetFinder?.ExistAnyTarget() == true || (wasInReach && targetFinder is not SkillTargetSelfShieldDown),
        }
        && (_player.noLimitCardPoint || _player.cardPoint + _player.cardPointRsp * seconds >= pointCost);

    /// <summary>It would go to another enemy now: the ship has to turn to the one who is meant.</summary>
    public bool MustTurnTo(Unit? enemy) => enemy != null && targetFinder is SkillTargetEnemyMainTargetBase finder && finder.MustTurnTo(enemy);

    internal bool isAttack => cardMainUsage is CardUsageTypeLua.Damage or CardUsageTypeLua.Debuff or CardUsageTypeLua.Creation;

    /// <summary>Mends or protects: a player may mean it for whoever needs that most.</summary>
    public bool isCare => cardMainUsage is CardUsageTypeLua.Recover or CardUsageTypeLua.Shield or CardUsageTypeLua.Defence;

    /// <summary>It may come into the hand.</summary>
    internal bool isDue => skill.CanCast() && isNeeded;

    /// <summary>
    /// Nobody would play repairs before the ship has more than scratches, nor protect it from what isn't there, and such cards would hold up all others.
    /// </summary>
    internal bool isNeeded => targetFinder switch
    {
        SkillTargetSelfHpRecover => skill.unit.curHp < skill.unit.hp * Scratched,
        SkillTargetSelfShieldDown or SkillTargetSelfAirNear or SkillTargetEnemyMainGaining when !targetFinder.ExistAnyTarget() => false,
        _ => cardMainUsage is not (CardUsageTypeLua.Shield or CardUsageTypeLua.Defence) || onlyFor == null || skill.unit.isThreatened,
    };

    /// <summary>It can help against nothing now: neither hull nor shield is hurt, no craft and missiles are near, or the enemy has gained nothing.</summary>
    internal bool isUseless => !isWaiting
        && targetFinder is SkillTargetSelfHpRecover or SkillTargetSelfShieldDown or SkillTargetSelfAirNear or SkillTargetEnemyMainGaining
        && !targetFinder.ExistAnyTarget();

    /// <summary>All but the points.</summary>
    internal bool hasTarget => canCast && targetFinder?.ExistAnyTarget() == true;

    private bool canCast => !manualDisable && skill.CheckUnit() != null && skill.CanCast();

    // A card in the player's fingers, then dropped.
    public void OnStartDrag()
    {
        targetFinder?.AutoFind("");
        skill.ShowTargetIndicator(targetFinder);
    }

    public void OnUpdateDrag() => targetFinder?.AutoFind("");

    /// <summary>The enemy over whom the card is held. If it reaches him it is for him, and the ship fights on there.</summary>
    public void Aim(Unit? enemy)
    {
        _aimed = new KeptUnit(enemy);
        if (targetFinder is SkillTargetOne finder)
            finder.chosen = enemy;
    }

    /// <summary>The friend over whom the card is held.</summary>
    public void Favour(Unit? friend)
    {
        if (targetFinder is SkillTargetSelfAndOurLowestHpRecover finder)
            finder.chosen = friend;
    }

    /// <summary>It will be played as soon as it can: the ship may turn to him meanwhile.</summary>
    public void Await(Unit? enemy, float seconds)
    {
        _awaited = new KeptUnit(enemy);
        _waitTimer = seconds;
        _isForOne = enemy != null && targetFinder is SkillTargetEnemyMainTargetBase;
        if (enemy != null && targetFinder is SkillTargetOne)
            Attack(enemy);
    }

    public void StopWaiting() => _waitTimer = 0;

    /// <summary>Once a frame while it waits.</summary>
    internal void Wait()
    {
        _waitTimer -= GameTime.deltaTime;
        var enemy = _awaited.Live();
        if (_isForOne && targetFinder is SkillTargetEnemyMainTargetBase finder)
        {
            if (enemy == null || !enemy.isAlive)
            {
                StopWaiting();
                return;
            }

            if (!finder.CanHit(enemy))
            {
                // The captain may have gone for another meanwhile.
                Attack(enemy);
                return;
            }
        }

        if (!isPlayable)
            return;
        _waitTimer = 0;
        Aim(enemy);
        if (!PlayByHand())
            OnEndDrag(useOrCancel: false);
    }

    /// <summary>The player is about to play it: for a moment the captain leaves him the points, and it stays in the hand.</summary>
    public void Reserve()
    {
        uselessFor = 0;
        _player.Rest();
    }

    public void OnEndDrag(bool useOrCancel)
    {
        Aim(null);
        Favour(null);
        if (!useOrCancel)
            skill.CancelTargetIndicator();
    }

    /// <summary>By the player himself.</summary>
    public bool PlayByHand()
    {
        if (!Play())
            return false;
        Battle.statistics.cardsPlayed++;
        OnEndDrag(useOrCancel: true);
        return true;
    }

    /// <summary>Asks whether its skill and that skill's ship can act, finds the target, then pays, then casts. False leaves everything as it was.</summary>
    public bool Play()
    {
        if (!canCast || targetFinder is not { } finder || !finder.AutoFind("") || !_player.PointCost(pointCost))
            return false;
        if (!skill.Cast(finder))
        {
            _player.Refund(pointCost);
            return false;
        }

        Follow(_aimed.Live());
        _player.table.TakeBack(this);
        _player.SendHeroWord(this);
        return true;
    }

    /// <summary>Its skill can be cast at once.</summary>
    public void ForceReset()
    {
        if (!skill.CanCast())
            skill.Reset();
    }

    internal void EnterHand() => (isInHand, uselessFor) = (true, 0);
    internal void LeaveHand() => (isInHand, manualDisable, _waitTimer) = (false, false, 0);

    /// <summary>Craft that it launches, however far he is, and guns that it loads go for him, too.</summary>
    private void Follow(Unit? enemy)
    {
        if (enemy == null)
            return;
        var ship = _player.unit;
        var isReached = targetFinder is SkillTargetOne finder
            ? finder.GetUnit() == enemy
            : cardMainUsage is CardUsageTypeLua.Creation || Vector3.Distance(ship.position, enemy.position) < ship.fireDistance + enemy.boundRadius2;
        if (isReached)
            Attack(enemy);
    }

    private void Attack(Unit enemy) => (_player.unit.aiLogic.unitAI as UnitAIBase)?.Attack(enemy);
}
