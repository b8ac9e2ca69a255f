public partial class UnitAILuaBridge
{
    public UnitAILuaBridge(string className, Unit unit) => Create(className, unit, this);

    /// <summary>The script got its unit when it was made.</summary>
    public override void New(Unit unit) { }

    public override Vector3 GetDestPosition() =>
        _lua.Begin(nameof(GetDestPosition), out var call) && call.TryGet<Vector3>(out var place) ? place : ConstBattle.InvalidVector;
}
