using System.Xml;

public partial class WeaponCtrlLuaBridge
{
    public WeaponCtrlLuaBridge(string className, Weapon weapon) => Create(className, weapon);

    public override void OnNew(XmlElement infoNode)
    {
        if (lua is not null && lua.TryBegin("OnNew", out var call))
            call.With(new XmlElementReader(infoNode)).Run();
    }
}
