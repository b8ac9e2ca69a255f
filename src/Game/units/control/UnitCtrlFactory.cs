/// <summary>Makes a controller that a unit's engine names, in C# or in Lua.</summary>
public static class UnitCtrlFactory
{
    /// <summary>One that does nothing where the class cannot be made.</summary>
    public static UnitMainCtrl Create(string clazz, Unit unit)
    {
        UnitMainCtrl? ctrl = null;
        if (LuaUtils.SmartCreate<UnitMainCtrl>(clazz, type => ctrl = (UnitMainCtrl)Activator.CreateInstance(type, unit)!,
            lua => ctrl = new UnitCtrlLuaBridge(lua, unit)))
            return ctrl!;
        VaelLog.Warning("Create UnitMainCtrl fail, use empty-buff instead : " + clazz);
        return new UnitMainCtrl(unit);
    }
}
