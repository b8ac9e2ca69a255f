/// <summary>Lets all timers run, from the first loading of the tables to the end.</summary>
[UpdateOrder(BattleOrder.Timers)]
public class TimerUpdater : EngineComponent
{
    public override void Awake()
    {
        sceneObject.KeepAcrossScenes();
        if (VaelLuaClient.isInit)
            VaelLuaClient.instance.Call("TimerUpateLua.Create", sceneObject);
    }

    public override void Update()
    {
        BattleTimer.Update();
        GlobalTimer.Update();
        GlobalRealTimer.Update();
    }

    /// <summary>Forgets everything that was to come, because the game begins anew.</summary>
    public static void Clear()
    {
        BattleTimer.Clear();
        GlobalTimer.Clear();
        GlobalRealTimer.Clear();
        if (VaelLuaClient.isInit)
            VaelLuaClient.instance.Tell("TimerUpateLua.Clear");
    }
}
