/// <summary>Tells when a ship is gone, so that another one can take its place.</summary>
public sealed class Replacement : EngineComponent
{
    private Unit _ship = null!;
    private Action _onGone = null!;
    private int _life;

    public void Watch(Unit ship, Action onGone) => (_ship, _life, _onGone) = (ship, ship.life, onGone);

    public override void Update()
    {
        if (_ship != null && _ship.life == _life && !_ship.isInvalid)
            return;
        _onGone();
        sceneObject.Destroy();
    }
}
