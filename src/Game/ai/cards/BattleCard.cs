/// <summary>One skill as a card.</summary>
public class BattleCard
{
    /// <summary>A script keeps it from being played while it is in the hand.</summary>
    public bool manualDisable;

    private readonly BattleCardPlayer _player;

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
    public bool isSkillCanCast => skill.CanCast();

    public CardUsageTypeLua cardMainUsage => cardUsages[0];
    public string name => skill.name;
    public string nameText => skill.skillInfo.GetSimpleNameText();
    public string descText => skill.GetBattleTimeSkillText(_player.IsPointEnough(this), targetFinder);
    public int pointCost => skill.cardPointCost;
    public int quality => skill.quality;

    /// <summary>Whose skill it is; none for those of the ship itself.</summary>
    public Module? hero => skill.part.Live()?.Get<Module>();

    /// <summary>Enough points, a ship that lives, a skill that can be cast, and somebody to cast it on.</summary>
    public bool isPlayable => Battle.isPlaying && hasTarget && _player.IsPointEnough(this);

    /// <summary>What keeps it from being played, but for the points.</summary>
    public string whyNotText => skill.whyNotText is not "" and var why ? why : targetFinder?.ExistAnyTarget() == false ? targetFinder.WhyNobody() : "";

    /// <summary>With its cost: green when it can be played, red when only its skill and its targets are ready, else grey.</summary>
    public string debugText
    {
        get
        {
            var color = isPlayable ? "green" : isSkillCanCast && targetFinder?.ExistAnyTarget() == true ? "red" : "grey";
            return $"{TextUtils.TextColor(nameText, ConstCommon.normalColors[quality])}<color={color}>({pointCost})</color>";
        }
    }

    /// <summary>All but the points.</summary>
    internal bool hasTarget => canCast && targetFinder?.ExistAnyTarget() == true;

    private bool canCast => !manualDisable && skill.CheckUnit() != null && isSkillCanCast;

    // A card in the player's fingers.
    public void OnStartDrag()
    {
        targetFinder?.AutoFind("");
        skill.ShowTargetIndicator(targetFinder);
    }

    public void OnUpdateDrag() => targetFinder?.AutoFind("");

    public void OnEndDrag(bool useOrCancel)
    {
        if (!useOrCancel)
            skill.CancelTargetIndicator();
    }

    /// <summary>Finds the target, then pays, then casts. False leaves everything as it was.</summary>
    public bool Play()
    {
        if (!canCast || targetFinder is not { } finder || !finder.AutoFind("") || !finder.IsTargetFound() || !_player.PointCost(pointCost))
            return false;
        skill.Cast(finder);
        _player.table.TakeBack(this);
        _player.SendHeroWord(this);
        return true;
    }

    /// <summary>Its skill can be cast at once.</summary>
    public void ForceReset()
    {
        if (!isSkillCanCast)
            skill.Reset();
    }

    internal void EnterHand() => isInHand = true;
    internal void LeaveHand() => (isInHand, manualDisable) = (false, false);
}
