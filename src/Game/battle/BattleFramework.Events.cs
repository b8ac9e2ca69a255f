/// <summary>How events and scripts hear of the battle. A fault in one of them leaves the others, and the ship it was about, alone.</summary>
public partial class BattleFramework
{
    private static void Tell(Action<BattleEvent> what) => Tell(what, static (e, what) => what(e));

    private static void Tell<T>(T about, Action<BattleEvent, T> what)
    {
        for (var i = 0; i < _events.Count; i++)
            try
            {
                what(_events[i], about);
            }
            catch (Exception e)
            {
                EngineLog.Exception(e);
            }
    }

    private static bool Try(BattleEvent asked, Func<BattleEvent, bool> question, bool otherwise = false)
    {
        try
        {
            return question(asked);
        }
        catch (Exception e)
        {
            EngineLog.Exception(e);
            return otherwise;
        }
    }

    // Functions of the table "BattleFrameworkLua". An error in one reaches the battle script, which then ends the battle.
    private static void Script<A>(string function, A a)
    {
        if (VaelLuaClient.isInit)
            VaelLuaClient.instance.Call("BattleFrameworkLua." + function, a);
    }

    private static void Script<A, B>(string function, A a, B b)
    {
        if (VaelLuaClient.isInit)
            VaelLuaClient.instance.Call("BattleFrameworkLua." + function, a, b);
    }

    private static void Script<A, B, C>(string function, A a, B b, C c)
    {
        if (VaelLuaClient.isInit)
            VaelLuaClient.instance.Call("BattleFrameworkLua." + function, a, b, c);
    }
}
