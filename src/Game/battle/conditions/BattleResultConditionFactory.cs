public static class BattleResultConditionFactory
{
    /// <param name="name">"Defeat" is the class BattleResultConditionDefeat, in C# or in Lua.</param>
    public static IBattleResultCondition? Create(string name, string param)
    {
        IBattleResultCondition? made = null;
        if (!LuaUtils.SmartCreate<IBattleResultCondition>("BattleResultCondition" + name, MakeNative,
            luaClass => made = new BattleResultConditionLuaBridge(luaClass, param)))
            VaelLog.Warning("Create BattleResultCondition fail : " + name);
        return made;

        void MakeNative(Type type)
        {
            var native = (IBattleResultCondition)Activator.CreateInstance(type)!;
            native.New(param);
            made = native;
        }
    }
}
