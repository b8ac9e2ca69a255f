public static class BattleEventFactory
{
    /// <param name="name">"Waves" is the class BattleEventWaves, in C# or in Lua.</param>
    public static BattleEvent? Create(string name, string param, string id, string pre, int unitLevel, int unitStar)
    {
        BattleEvent? made = null;
        if (!LuaUtils.SmartCreate<BattleEvent>("BattleEvent" + name, MakeNative,
            luaClass => made = new BattleEventLuaBridge(luaClass, param, id, pre, unitLevel, unitStar)))
            VaelLog.Warning("Create BattleEvent fail : " + name);
        return made;

        void MakeNative(Type type)
        {
            var native = (BattleEvent)Activator.CreateInstance(type)!;
            native.New(param, id, pre, unitLevel, unitStar);
            made = native;
        }
    }
}
