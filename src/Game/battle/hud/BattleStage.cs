/// <summary>Shows the player's own ships after a battle.</summary>
public class BattleStage : EngineComponent
{
    /// <summary>By rank, the first one first.</summary>
    public List<SpriteRenderer> ships;

    /// <summary>And the scars between them. A wreck has holes of its own.</summary>
    public bool showsGuns;

    /// <summary>The last one of four has nobody beside it: it flies behind the first, who makes room.</summary>
    public Vector2 firstOfFour, lastOfFour;

    internal void Show(IReadOnlyList<Fighter> fleet)
    {
        for (var i = 0; i < ships.Count; i++)
            if (i < fleet.Count)
            {
                ships[i].sceneObject.isActive = true;
                ships[i].sprite = fleet[i].hull;
                if (showsGuns)
                    fleet[i].portrait.Live()?.PutOn(ships[i]);
                if (ships[i].Get<PassingShip>() is { } ship)
                    (ship.isTowed, ship.hasWarmLight) = (fleet[i].isLost, fleet[i].design is { skin: not "" });
            }
            else if (fleet.Count > 0)
                ships[i].sceneObject.isActive = false;

        if (fleet.Count != 4 || ships.Count < 4)
            return;
        ships[0].transform.localPosition = firstOfFour.WithDepth(0);
        ships[3].transform.localPosition = lastOfFour.WithDepth(0);
    }
}
