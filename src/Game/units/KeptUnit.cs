/// <summary>A unit that somebody keeps in mind. Once it has come back from the spare ones as another ship, there is nothing left of it.</summary>
public readonly struct KeptUnit(Unit? unit)
{
    private readonly Unit? _unit = unit;
    private readonly int _life = unit == null ? 0 : unit.life;

    public Unit? Live() => _unit != null && _unit.life == _life ? _unit : null;
}
