/// <summary>One frame of a running battle, and who holds it or hurries it.</summary>
public partial class BattleFramework
{
    /// <summary>Seconds of battle so far, without pauses.</summary>
    public static float gameTimer { get => Battle.time; set => Battle.time = value; }

    /// <summary>Whole seconds.</summary>
    public static float gameTimerInt;

    private static float _tickTimer;

    private static VaelTimeScaleSetting _speed = new(1);
    private static float _chosenSpeed = 1;

    // Requests that are in force, or null.
    private static VaelTimeScaleSetting? _pausedTime, _coveredTime;
    private static VaelPauseSetting? _paused, _covered;

    /// <summary>Once a frame, after all units and shots. Anything but NoResult ends the battle.</summary>
    public static int BattleUpdate()
    {
        HoldWhileCovered(GameClient.isCovering);
        if (!Battle.isRunning)
            return (int)BattleResult.NoResult;

        gameTimer += GameTime.deltaTime;
        gameTimerInt = MathF.Floor(gameTimer);
        Script("BattleUpdate", gameTimer);
        if (_tickTimer <= 0)
        {
            Tell(static e => e.OnBattleLutUpdate());
            _tickTimer += GameTime.LogicUnitTime;
        }
        else
            _tickTimer -= GameTime.deltaTime;

        BattleInGameViewMain.BattleUpdate();
        Tell(static e => e.OnBattleUpdate());
        for (var node = UnitManager.allUnits.First; node != null;)
        {
            // The unit may leave in this call.
            var (unit, next) = (node.Value, node.Next);
            Tell(unit, static (e, unit) => e.OnUnitUpdate(unit));
            node = next;
        }

        return (int)Judge();
    }

    public static void BattlePause(bool pause)
    {
        VaelLog.Info($"BattleFramework.BattlePause: {pause}");
        Hold(pause, ref _paused, ref _pausedTime);
    }

    /// <summary>For scripts: twice as fast, whatever the player has chosen.</summary>
    public static void SetSpeedUpMode(bool enable)
    {
        speedUpMode = enable;
        SetSpeed(_chosenSpeed);
    }

    /// <summary>How fast the player wants his battles, this one and the next. Pauses and slow motion go on above it.</summary>
    public static void SetSpeed(float speed)
    {
        _chosenSpeed = speed;
        var now = speedUpMode ? 2 : speed;
        _speed.Modify(now);
        BattleCameraController.SetSpeed(now);
    }

    /// <summary>Won only when no event has anything left to bring.</summary>
    private static BattleResult Judge()
    {
        var (win, lose) = (false, false);
        // One may bring the next, as events do.
        for (var i = 0; i < _conditions.Count; i++)
        {
            _conditions[i].OnUpdate();
            win |= _conditions[i].ReachResultWin();
            lose |= _conditions[i].ReachResultLose();
        }

        return win && _events.TrueForAll(static e => e.IsComplete()) ? BattleResult.Win : lose ? BattleResult.Lose : BattleResult.NoResult;
    }

    /// <summary>Ships would fight while nobody can play their cards.</summary>
    private static void HoldWhileCovered(bool yes) => Hold(yes, ref _covered, ref _coveredTime);

    private static void Hold(bool yes, ref VaelPauseSetting? pause, ref VaelTimeScaleSetting? time)
    {
        if (yes == (pause != null))
            return;
        if (yes)
        {
            pause = VaelPauseManager.Pause();
            time = VaelTimeScaleManager.Pause();
            return;
        }

        VaelPauseManager.Unset(pause);
        VaelTimeScaleManager.Unset(time);
        pause = null;
        time = null;
    }

    private static void ClearRequests()
    {
        ForgetRequests();
        VaelTimeScaleManager.Clear();
        VaelPauseManager.Clear();
    }

    private static void ForgetRequests()
    {
        _pausedTime = null;
        _coveredTime = null;
        _paused = null;
        _covered = null;
    }
}
