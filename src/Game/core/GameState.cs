/// <summary>Where the player is: loading, in the lobby, in a battle. A battle leaves the lobby as it is.</summary>
public class GameState
{
    public const int State_Loading = 0;
    public const int State_Lobby = 1;

    static GameState() => GameLoop.onReset += () =>
    {
        state = State_Loading;
        isInBattle = false;
        isBattleVisible = true;
        onBattleVisible = null;
    };

    /// <summary>Told whenever the battlefield is shown or hidden, or a battle begins or ends, for effects that only a visible battle needs.</summary>
    public static Action? onBattleVisible;

    public static int state { get; private set; }
    public static bool isInBattle { get; private set; }
    public static bool isBattleVisible { get; private set; } = true;

    public static bool isInLobby => state == State_Lobby;
    public static bool isInBattleAndVisible => isInBattle && isBattleVisible;

    public static void LoadingInit() => (state, isInBattle) = (State_Loading, false);
    public static void LobbyInit() => state = State_Lobby;
    public static void BattleInit() => Change(inBattle: true, isBattleVisible);
    public static void BattleQuit() => Change(inBattle: false, isBattleVisible);
    public static void BattleVisible(bool yes) => Change(isInBattle, yes);

    private static void Change(bool inBattle, bool visible)
    {
        isInBattle = inBattle;
        isBattleVisible = visible;
        onBattleVisible?.Invoke();
    }
}
