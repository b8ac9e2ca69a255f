/// <summary>Hand and stock of one ship's cards. It draws by itself.</summary>
public class BattleCardTable
{
    // With a UnitCardChangeMessage, in the namespace of battles.
    public const string MessageName_BattleCardDraw = "BattleCardTable.Draw";
    public const string MessageName_BattleCardRemove = "BattleCardTable.Remove";
    public const string MessageName_BattleCardPlay = "BattleCardTable.Play";
    public const string MessageName_BattleCardClearAll = "BattleCardTable.ClearAll";

    /// <summary>Those that wait to be drawn, those in the hand in the order of drawing, and those that were used up. All but friends' cards.</summary>
    public readonly List<BattleCard> waitCards = [], handCards = [], disableCards = [];

    /// <summary>Only scripts draw.</summary>
    public bool manualDrawMode;

    private readonly AssembleUnit _unit;
    private readonly BattleCardPlayer _player;
    private readonly int _handCardsCount;
    private readonly bool _hideCardPlayPanel;
    private readonly List<Skill> _ready = [];

    public BattleCardTable(AssembleUnit unit, BattleCardPlayer player, int handCardsCount, bool hideCardPlayPanel)
    {
        _unit = unit;
        _player = player;
        _handCardsCount = handCardsCount;
        _hideCardPlayPanel = hideCardPlayPanel;
        TakeOwnCards();
    }

    public record struct UnitCardChangeMessage(Unit unit, BattleCard? card, bool hideCardPlayShow);

    internal bool isLost => _unit == null || !_unit.isAlive;

    /// <summary>Draws until the hand is full, or none is left whose skill can be cast.</summary>
    internal void Fill()
    {
        while (!manualDrawMode && handCards.Count < _handCardsCount && DrawAny())
        {
        }
    }

    /// <summary>The card of that name, even when the hand is full or its skill still cools down; null when there is none.</summary>
    internal BattleCard? Draw(string skillName)
    {
        if (handCards.Find(c => c.name == skillName) is { } held)
            return held;
        if (waitCards.Find(c => c.name == skillName) is not { } card)
            return null;
        if (!card.skill.IsStateReady())
            card.skill.Reset();
        Draw(card);
        return card;
    }

    /// <summary>It was played.</summary>
    internal void TakeBack(BattleCard card)
    {
        // Unless its skill built the ship anew.
        if (handCards.Remove(card))
            PutAside(card, isPlayed: true);
        Tell(MessageName_BattleCardPlay, card, _hideCardPlayPanel);
    }

    internal void Clear()
    {
        foreach (var card in handCards)
            PutAside(card, isPlayed: false);
        handCards.Clear();
        Tell(MessageName_BattleCardClearAll, null);
    }

    /// <summary>Its ship was worked out anew in the middle of a battle, and the old skills are gone, also those that it lends.</summary>
    internal void OnRecalc()
    {
        if (isLost)
            return;
        Clear();
        waitCards.Clear();
        disableCards.Clear();
        TakeOwnCards();
        BattleFriendSkillPool.RefreshCards(_unit.playerId);
    }

    /// <summary>The friend who lent it is gone.</summary>
    internal void RemoveFriendHandSkill(Skill skill)
    {
        for (var i = handCards.Count - 1; i >= 0; i--)
            if (handCards[i] is { isFriendCard: true } card && card.skill == skill)
            {
                handCards.RemoveAt(i);
                card.LeaveHand();
                Tell(MessageName_BattleCardRemove, card);
            }
    }

    private void TakeOwnCards() =>
        waitCards.AddRange(_unit.GetPlayabSkills(includeSkillCaster: false).Select(skill => new BattleCard(skill, _player, isFriendCard: false)));

    /// <summary>An own card or one that a friend lends: all are equally likely.</summary>
    private bool DrawAny()
    {
        _ready.Clear();
        foreach (var card in waitCards)
            if (card.skill.CanCast())
                _ready.Add(card.skill);
        BattleFriendSkillPool.AddFree(_unit, _ready);
        if (_ready.Count == 0)
            return false;
        Draw(CardOf(_ready[VaelRandom.Range(0, _ready.Count)]));
        return true;
    }

    private BattleCard CardOf(Skill skill)
    {
        if (waitCards.Find(card => card.skill == skill) is { } own)
            return own;
        BattleFriendSkillPool.Lend(skill, this);
        return new BattleCard(skill, _player, isFriendCard: true);
    }

    private void Draw(BattleCard card)
    {
        waitCards.Remove(card);
        handCards.Add(card);
        card.EnterHand();
        Tell(MessageName_BattleCardDraw, card);
    }

    private void PutAside(BattleCard card, bool isPlayed)
    {
        card.LeaveHand();
        if (card.isFriendCard)
            BattleFriendSkillPool.GiveBack(card.skill);
        else
            (isPlayed && !card.skill.IsEnable() ? disableCards : waitCards).Add(card);
    }

    private void Tell(string message, BattleCard? card, bool hideCardPlayShow = false) =>
        Battle.Send(message, new UnitCardChangeMessage(_unit, card, hideCardPlayShow));
}
