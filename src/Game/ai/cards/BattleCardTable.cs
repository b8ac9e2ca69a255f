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

    /// <summary>A hand of fewer cards takes those, too, that the ship could do without.</summary>
    private const int Few = 2;

    /// <summary>Seconds between two looks for useless cards, and after how many of them such a card leaves.</summary>
    private const float LookTime = 1, Patience = 5;

    /// <summary>Only scripts draw.</summary>
    public bool manualDrawMode;

    private readonly AssembleUnit _unit;
    private readonly BattleCardPlayer _player;
    private readonly int _handCardsCount;
    private readonly bool _hideCardPlayPanel;
    private float _nextLook;

    public BattleCardTable(AssembleUnit unit, BattleCardPlayer player, int handCardsCount, bool hideCardPlayPanel)
    {
        _unit = unit;
        _player = player;
        _handCardsCount = handCardsCount;
        _hideCardPlayPanel = hideCardPlayPanel;
        waitCards.AddRange(unit.GetPlayabSkills(includeSkillCaster: false).Select(skill => new BattleCard(skill, player, isFriendCard: false)));
    }

    public record struct UnitCardChangeMessage(Unit unit, BattleCard? card, bool hideCardPlayShow);

    internal Unit unit => _unit;
    internal bool isLost => _unit == null || !_unit.isAlive;

    /// <summary>The player holds these cards himself.</summary>
    internal bool isCommanded => _player.inHumanCtrl;

    /// <summary>Draws until the hand is full, and makes room in it. Cards whose skills are not ready stay where they are.</summary>
    internal void Fill()
    {
        if (manualDrawMode)
            return;
        while (handCards.Count < _handCardsCount && DrawAny())
        {
        }

        _nextLook -= GameTime.deltaTime;
        if (_nextLook > 0)
            return;
        _nextLook = LookTime;
        MakeRoom();
    }

    /// <summary>It comes as soon as it is ready, if all stays as it is.</summary>
    internal bool IsWanted(BattleCard card) => card.isNeeded || (handCards.Count < Few && card.targetFinder?.ExistAnyTarget() == true);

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
        handCards.Remove(card);
        PutAside(card, isPlayed: true);
        Tell(MessageName_BattleCardPlay, card, _hideCardPlayPanel);
    }

    /// <summary>A card that has been useless for a while goes back when another one is due.</summary>
    private void MakeRoom()
    {
        foreach (var card in handCards)
            card.uselessFor = card.isUseless ? card.uselessFor + LookTime : 0;
        if (handCards.Find(static card => card.uselessFor > Patience) is not { } useless || !waitCards.Exists(static card => card.isDue))
            return;
        handCards.Remove(useless);
        PutAside(useless, isPlayed: false);
        Tell(MessageName_BattleCardRemove, useless);
    }

    internal void Clear()
    {
        foreach (var card in handCards)
            PutAside(card, isPlayed: false);
        handCards.Clear();
        Tell(MessageName_BattleCardClearAll, null);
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

    /// <summary>
    /// One of the own cards that are due, or one that a friend lends: all are equally likely. But a hand that only defends keeps its last place for a
    /// card against the enemy.
    /// </summary>
    private bool DrawAny()
    {
        if (handCards.Count == _handCardsCount - 1 && !handCards.Exists(static card => card.isAttack)
            && waitCards.Find(static card => card.isAttack && card.isDue) is { } attack)
        {
            Draw(attack);
            return true;
        }

        var (own, lent) = (0, BattleFriendSkillPool.CountFor(_unit));
        foreach (var card in waitCards)
            own += card.isDue ? 1 : 0;
        if (own + lent == 0)
            return handCards.Count < Few && DrawSpare();

        var drawn = VaelRandom.Range(0, own + lent);
        if (drawn >= own)
        {
            Draw(new BattleCard(BattleFriendSkillPool.Lend(_unit, drawn - own, this), _player, isFriendCard: true));
            return true;
        }

        foreach (var card in waitCards)
            if (card.isDue && drawn-- == 0)
            {
                Draw(card);
                return true;
            }

        return false;
    }

    private bool DrawSpare()
    {
        if (waitCards.Find(static card => card.hasTarget) is not { } card)
            return false;
        Draw(card);
        return true;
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
        VaelFacade.instance.SendNsMessageCommand(Const.VaelMessageNamepace_Battle_1, message, new UnitCardChangeMessage(_unit, card, hideCardPlayShow));
}
