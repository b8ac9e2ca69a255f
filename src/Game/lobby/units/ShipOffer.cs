/// <summary>The card of a ship that can be had. The ship exists as long as its card is open: all that is on it can be asked.</summary>
public class ShipOffer : EngineComponent
{
    private ZT2GenericSource? _ship;

    /// <param name="ship">A name in Data/Define/CustomUnitTemplate.</param>
    public void Show(string ship)
    {
        _ship = ZT2GenericSource.OfOffer(ship);
        Get<ZT2GenericInfoMainPanel>()!.Show(_ship, null);
    }

    public override void OnDisable()
    {
        _ship?.Clear();
        _ship = null;
    }
}
