/// <summary>The card of a ship that can be had. The ship exists as long as its card is open: all that is on it can be asked.</summary>
public class ShipOffer : EngineComponent
{
    private ZT2GenericSource? _ship;

    /// <param name="ship">A name in Data/Define/CustomUnitTemplate.</param>
    /// <returns>Its score as it comes.</returns>
    public int Show(string ship)
    {
        _ship = ZT2GenericSource.OfOffer(ship);
        Get<ZT2GenericInfoMainPanel>()!.Show(_ship, null);
        return _ship.score;
    }

    /// <summary>What a ship of the player would score if all its parts had the level of this one.</summary>
    public int ScoreAtSameLevel(ZT2GenericSource own)
    {
        var level = ((AssembleUnit)_ship!.unit!).rootPart!.dataPart!.level;
        return CoreFleetSuggestUpgradeCustomUnit.PartsOf((CustomUnit)own.unit!).Sum(part => part.ScoreAt(level));
    }

    public override void OnDisable()
    {
        _ship?.Clear();
        _ship = null;
    }
}
