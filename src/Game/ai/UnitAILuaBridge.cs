public partial class UnitAILuaBridge
{
    public UnitAILuaBridge(string className, Unit unit) => Create(className, unit, this);

    /// <summary>The script got its unit when it was made.</summary>
    public override void New(Unit unit) { }

    public override Vector3 GetDestPosition() =>
        lua is not null && lua.TryBegin("GetDestPosition", out var call) && call.TryGet<Vector3>(out var place) ? place : ConstBattle.InvalidVector;
}
