/// <summary>Makes the controller that a weapon's definition names, in C# or in Lua.</summary>
public static class WeaponCtrlFactory
{
    /// <summary>One that never fires where the class cannot be made.</summary>
    public static WeaponCtrl Create(string clazz, Weapon weapon)
    {
        WeaponCtrl? ctrl = null;
        if (LuaUtils.SmartCreate<WeaponCtrl>(clazz, type => ctrl = (WeaponCtrl)Activator.CreateInstance(type, weapon)!,
            lua => ctrl = new WeaponCtrlLuaBridge(lua, weapon)))
            return ctrl!;
        VaelLog.Warning("Create WeaponCtrl fail, use empty-buff instead : " + clazz);
        return new WeaponCtrl();
    }
}
