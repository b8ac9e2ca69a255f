/// <summary>Shows the player's own ships after a battle.</summary>
public class BattleStage : EngineComponent
{
    /// <summary>By rank, the first one first.</summary>
    public List<SpriteRenderer> ships;

    /// <param name="fleet">The hulls that fought.</param>
    public void Show(IReadOnlyList<Sprite> fleet)
    {
        for (var i = 0; i < ships.Count; i++)
            if (i < fleet.Count)
                ships[i].sprite = fleet[i];
            else if (fleet.Count > 0)
                ships[i].sceneObject.isActive = false;
    }
}
