/// <summary>One skill as a card.</summary>
public class BattleCard
{
    public required Skill skill { get; init; }
    public ISkillTargetFinder? targetFinder { get; init; }
    public bool isFriendCard { get; init; }
    public int pointCost { get; init; }
    public bool manualDisable;
    public bool isInHand { get; internal set; }

    /// <summary>Enough points, a ship that lives, a skill that can be cast, and somebody to cast it on.</summary>
    public bool isPlayable => false;

    // A card in the player's fingers, then dropped.
    public void OnStartDrag() { }
    public void OnUpdateDrag() { }
    public void OnEndDrag(bool useOrCancel) { }

    /// <summary>Asks whether its skill and that skill's ship can act, finds the target, then pays, then casts. False leaves everything as it was.</summary>
    public bool Play() => false;

    public void ForceReset() { }
}
