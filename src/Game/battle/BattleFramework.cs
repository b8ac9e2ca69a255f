/// <summary>Drives a battle. The battle script calls these from top to bottom; nothing below this floor calls any.</summary>
public class BattleFramework : EngineComponent
{
    public static BattleStatistics statistics { get => Battle.statistics; set => Battle.statistics = value; }
    public static bool speedUpMode;
    public static float gameTimer, gameTimerInt;

    public static EngineComponent New(SceneObject go) => go.Add<BattleFramework>();
    public static void SetPlayer(PlayerData? player, int index) { }
    public static void Init(int unitLevel, int unitStar) { }
    public static void CreateBattleEvent(string name, string param, string id, string pre) { }
    public static void CreateBattleResultCondition(string name, string param) { }
    public static void Precreate() { }
    public static bool IsPrecreateFinish() => false;
    public static void StartEnter() { }
    public static void BattleEntered() { }
    public static bool IsEnterCreateFinish() => false;
    public static void BattleBeforeStart() { }
    public static void BattleStart() { }

    /// <summary>Once a frame, after all units and shots. Anything but NoResult ends the battle.</summary>
    public static int BattleUpdate() => 0;

    public static void BattleStop(int result) { }
    public static void BattleSettleFinish(int result) { }
    public static void BattleQuit(int result, bool isForceImmediate) { }
    public static void Delete() { }

    // At any time.
    public static void BattlePause(bool pause) { }
    public static void SetSpeedUpMode(bool enable) { }
    public static IBattleEvent? GetBattleEvent(string eventId) => null;
    public static string GetTaskMessageText() => "";
    public static void BattlefieldShow(bool show) { }
}
