/// <summary>Plays the cards of one ship: for the player, who may drag them, or by itself.</summary>
public class BattleCardPlayer
{
    public bool inHumanCtrl { get; private set; }
    public bool noLimitCardPoint { get; init; }
    public required Unit unit { get; init; }
    public required BattleCardTable table { get; init; }

    /// <summary>What it would play now, as a hint.</summary>
    public BattleCard? recomendCard => null;

    public void Update() { }
    public void SetHumanCtrl(bool yes) { }
    public bool IsPointEnough(BattleCard card) => false;
    public bool PointCost(int cost) => false;
    public void AddPoint(int point) { }
    public void EnableManualDrawMode(bool enable) { }
    public void ManualClearHoldCards() { }
    public BattleCard? ManualDrawSpecify(string skillName) => null;
    public bool PlayCard(string skillName) => false;
}
