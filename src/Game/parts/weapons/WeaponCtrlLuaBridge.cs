/*
 * Passes the weapon's XML node, wrapped in a reader, to the Lua controller's OnNew when Begin
 * returns true.
 */
using System.Xml;

public partial class WeaponCtrlLuaBridge
{
    public WeaponCtrlLuaBridge(string className, Weapon weapon) => Create(className, weapon);

    public override void OnNew(XmlElement infoNode)
    {
        if (_lua.Begin(nameof(OnNew), out var call))
            call.With(new XmlElementReader(infoNode)).Run();
    }
}
