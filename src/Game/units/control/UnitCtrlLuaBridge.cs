using System.Xml;

public partial class UnitCtrlLuaBridge
{
    public UnitCtrlLuaBridge(string className, Unit unit) : base(unit) => Create(className, unit);

    public override void OnNew(XmlElement engineInfoNode)
    {
        if (_lua.Begin(nameof(OnNew), out var call))
            call.With(new XmlElementReader(engineInfoNode)).Run();
    }
}
