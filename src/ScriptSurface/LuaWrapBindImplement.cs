/// <summary>Tells the script host how to show the game's classes to a new machine.</summary>
public sealed class LuaWrapBindImplement : VaelLuaWrapBind
{
    public LuaWrapBindImplement() => instance = this;

    public override void Bind(LuaMachine machine) => LuaBinder.Bind(machine);
}
