/// <summary>Makes the controller that a beam's definition names, in C# or in Lua.</summary>
public static class VirtualBulletCtrlFactory
{
    /// <summary>One that does nothing where the class cannot be made.</summary>
    public static VirtualBulletCtrl Create(string clazz, VirtualBullet bullet)
    {
        VirtualBulletCtrl? ctrl = null;
        if (LuaUtils.SmartCreate<VirtualBulletCtrl>(clazz, type => ctrl = (VirtualBulletCtrl)Activator.CreateInstance(type, bullet)!,
            lua => ctrl = new VirtualBulletCtrlLuaBridge(lua, bullet)))
            return ctrl!;
        VaelLog.Warning("Create VirtualBulletCtrl fail, use empty-buff instead : " + clazz);
        return new VirtualBulletCtrl();
    }
}
