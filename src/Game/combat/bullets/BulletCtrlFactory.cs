/// <summary>Makes the controller that a shot's definition names, in C# or in Lua.</summary>
public static class BulletCtrlFactory
{
    /// <summary>One that does nothing where the class cannot be made: the shot then hangs until the battle ends.</summary>
    public static BulletCtrl Create(string clazz, Bullet bullet)
    {
        BulletCtrl? ctrl = null;
        if (LuaUtils.SmartCreate<BulletCtrl>(clazz, type => ctrl = (BulletCtrl)Activator.CreateInstance(type, bullet)!,
            lua => ctrl = new BulletCtrlLuaBridge(lua, bullet)))
            return ctrl!;
        VaelLog.Warning("Create BulletCtrl fail, use empty-buff instead : " + clazz);
        return new BulletCtrl();
    }
}
