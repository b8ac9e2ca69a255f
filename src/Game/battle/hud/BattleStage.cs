/// <summary>Shows the player's own ships after a battle.</summary>
public class BattleStage : EngineComponent
{
    /// <summary>By rank, the first one first.</summary>
    public List<SpriteRenderer> ships;

    /// <summary>And the scars between them. A wreck has holes of its own.</summary>
    public bool showsGuns;

    /// <param name="fleet">The hulls that fought, what they carry, and whether they were lost.</param>
    public void Show(IReadOnlyList<(Sprite hull, ShipPortrait? portrait, bool isLost)> fleet)
    {
        for (var i = 0; i < ships.Count; i++)
            if (i < fleet.Count)
            {
                ships[i].sprite = fleet[i].hull;
                if (showsGuns)
                    fleet[i].portrait.Live()?.PutOn(ships[i]);
                if (fleet[i].isLost && ships[i].Get<PassingShip>() is { } ship)
                    ship.isTowed = true;
            }
            else if (fleet.Count > 0)
                ships[i].sceneObject.isActive = false;
    }
}
