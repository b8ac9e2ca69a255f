/// <summary>Plays the cards of one ship: for the player, who may drag them, or by itself.</summary>
public class BattleCardPlayer
{
    // With the unit, in the namespace of battles.
    public const string MessageName_CardPlayerChangeHuman = "BattleCardPlayer_CardPlayerChangeHuman";
    public const string MessageName_CardPlayerChangeComputer = "BattleCardPlayer_CardPlayerChangeComputer";

    private readonly BattleCardPlayerAI _ai;
    private BattleCard? _recomendCard;

    /// <param name="cardPlayerAI">The class that plays as long as no human does.</param>
    /// <param name="noLimitCardPoint">Its cards cost nothing.</param>
    /// <param name="hideCardPlayPanel">Nobody is shown what it plays.</param>
    public BattleCardPlayer(AssembleUnit unit, string cardPlayerAI, int handCardsCount, bool noLimitCardPoint, bool hideCardPlayPanel)
    {
        this.unit = unit;
        this.noLimitCardPoint = noLimitCardPoint;
        _ai = BattleCardPlayerAI.Create(cardPlayerAI, this);
        table = new BattleCardTable(unit, this, handCardsCount, hideCardPlayPanel);
        pointCtrl = new BattleCardPointCtrl(unit);
    }

    public AssembleUnit unit { get; private set; }
    public int playerId => unit.playerId;
    public BattleCardTable table { get; }
    public BattleCardPointCtrl pointCtrl { get; }
    public bool noLimitCardPoint { get; }
    public bool inHumanCtrl { get; private set; }

    public float cardPoint => pointCtrl.cardPoint;
    public float cardPointRsp => pointCtrl.cardPointRps;
    public float cardPointMax => pointCtrl.maxPoint;
    public List<BattleCard> GetHandCardList() => table.handCards;
    public List<BattleCard> GetWaitCardList() => table.waitCards;

    /// <summary>What it would play now, as a hint for the player.</summary>
    public BattleCard? recomendCard => _recomendCard is { isInHand: true } card ? card : null;

    public void Update()
    {
        if (!Battle.isRunning || unit == null || !unit.isAlive)
            return;
        table.Fill();
        if (inHumanCtrl)
            _recomendCard = _ai.Recommend();
        else
            _ai.PlayByItself();
    }

    public void SetHumanCtrl(bool yes)
    {
        inHumanCtrl = yes;
        _recomendCard = null;
        var change = yes ? MessageName_CardPlayerChangeHuman : MessageName_CardPlayerChangeComputer;
        Battle.Send(change, unit);
    }

    public bool IsPointEnough(BattleCard card) => noLimitCardPoint || cardPoint >= card.pointCost;
    public bool PointCost(int cost) => noLimitCardPoint || pointCtrl.Cost(cost);

    public void AddPoint(int point)
    {
        if (!noLimitCardPoint)
            pointCtrl.AddPoint(point);
    }

    // For scripts that show how to play.
    public void EnableManualDrawMode(bool enable) => table.manualDrawMode = enable;
    public void ManualClearHoldCards() => table.Clear();
    public BattleCard? ManualDrawSpecify(string skillName) => table.Draw(skillName);
    public bool PlayCard(string skillName) => table.Draw(skillName)?.Play() == true;

    /// <summary>Its ship is gone: it plays no more.</summary>
    public void Clear()
    {
        unit = null!;
        pointCtrl.Clear();
    }

    /// <summary>Whoever plays it says so, and names the skill.</summary>
    internal void SendHeroWord(BattleCard card)
    {
        var word = BattleHeroWordName.BattleCardTypePrefix + card.cardMainUsage;
        if (card.isFriendCard)
            BattleHeroWordMessage.QuickSend(word, unit, card.hero);
        if (unit.viewCtrl == null)
            return;
        if (card.skill.isInstruction)
            unit.viewCtrl.HeroWord(word, card.hero);
        else
            unit.viewCtrl.HeroWordSkill(card.skill, word, card.hero);
    }
}
