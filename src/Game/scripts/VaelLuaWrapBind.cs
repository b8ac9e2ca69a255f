/// <summary>Shows the game's classes to a new Lua machine. Whoever knows all of them puts itself here.</summary>
public abstract class VaelLuaWrapBind
{
    public static VaelLuaWrapBind? instance { get; protected set; }

    public abstract void Bind(LuaMachine machine);
}
