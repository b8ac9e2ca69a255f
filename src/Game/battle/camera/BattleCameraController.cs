using System.Xml.Serialization;

/// <summary>
/// Directs the camera of a battle: it frames the commanded ship with all that matters to it, shows newcomers and targets when it
/// is asked to, and lets the player look around for a while.
/// </summary>
[UpdateOrder(BattleOrder.Camera)]
public partial class BattleCameraController : EngineComponent, IFingerInputReceiver
{
    public const float DefaultUnitBorder = 8;

    private const float SlowDownFactor = 0.33f;

    /// <summary>Shares of the screen's height where no ship should hide: under the ships' buttons, at the lower edge, under the hand of cards.</summary>
    private const float ButtonsCover = 0.075f, EdgeCovers = 0.05f, HandCovers = 0.21f;

    /// <summary>The task lies below the buttons, and a question with its answers below that.</summary>
    private const float TaskCovers = 0.13f, QuestionCovers = 0.235f;

    /// <summary>From the begin until everybody has read it.</summary>
    private const float SecondsOfTask = 7;

    /// <summary>After a battle its captains speak there, as soon as the script Settlement has let the last shots land.</summary>
    private const float CaptainsCover = 0.45f, SecondsBeforeCaptains = 2.5f;

    static BattleCameraController() => GameLoop.onReset += () => timeScaleSetting = new VaelTimeScaleSetting(SlowDownFactor);

    public static BattleCameraController? instance;

    /// <summary>Least and greatest height that is seen, in units of the world.</summary>
    public float MinSize = ConstBattle.BattleCameraMinSize, MaxSize = ConstBattle.BattleCameraMaxSize;

    /// <summary>The height when a battle begins.</summary>
    public float InitSize = 100;

    /// <summary>Least and greatest height while something is shown that others asked for.</summary>
    public float CameraFocusAnimMinSize = 40, CameraFocusAnimMaxSize = 60;

    /// <summary>Half the height at which bars and words have their own size.</summary>
    public float ReferOrthographicSize = 50;

    [XmlIgnore] public BattleCamera? battleCamera;

    internal static VaelTimeScaleSetting timeScaleSetting = new(SlowDownFactor);

    private readonly VaelLinkedList<BattleCameraFocus> _focusList = [];
    private readonly Queue<BattleCameraAnim> _anims = [];
    private BattleCameraAnim? _currentAnim;
    private Camera _camera = null!;
    private float _disableAnimTimer, _taskTimer, _captainsTimer;
    private bool _disableAnimState, _humanCtrlPanel, _haveCoversChanged, _isAsking, _isOver;

    /// <summary>What shows the battle.</summary>
    public static Camera Camera => instance!._camera;

    /// <summary>How large bars and words are drawn now.</summary>
    public static float CameraScalePercent => instance!.ReferOrthographicSize / Camera.orthographicSize;

    private float coveredAbove => _isAsking ? QuestionCovers : _taskTimer > 0 ? TaskCovers : ButtonsCover;
    private float coveredBelow => _isOver && _captainsTimer <= 0 ? CaptainsCover : _humanCtrlPanel ? HandCovers : EdgeCovers;

    /// <summary>Height of the framed part against that of the screen.</summary>
    private float screenUseRate => 1 - coveredAbove - coveredBelow;

    public static float CalcUnitBorder(Unit unit) => BattleCameraAnimTarget.CalcUnitBorder(unit);
    public static float GetMinSize() => instance!.MinSize;
    public static float GetMaxSize() => instance!.MaxSize;

    /// <summary>From now on it directs; before, the camera stands still.</summary>
    public static void BattleStart() => instance.Live()?.Begin();

    public static void BattleEnd()
    {
        if (instance == null)
            return;
        instance.enabled = false;
        if (instance.battleCamera != null)
            instance.battleCamera.enabled = false;
        Clear();
    }

    /// <summary>Forgets all that was to be seen.</summary>
    public static void Clear()
    {
        if (instance == null)
            return;
        foreach (var focus in instance._focusList)
            focus.valid = false;
        instance._focusList.Clear();
        instance._anims.Clear();
        instance._currentAnim = null;
        instance._chosenTimer = 0;
        instance._state.Change(State.Focus);
        SlowDown(false);
        instance.ForgetView();
    }

    public static BattleCameraFocus RegisterNormalFocus()
    {
        var focus = new BattleCameraFocus();
        instance.Live()?._focusList.AddLast(focus);
        return focus;
    }

    public static void RemoveFocus(BattleCameraFocus focus)
    {
        focus.valid = false;
        instance.Live()?._focusList.Remove(focus);
    }

    /// <summary>Dropped while the player looks around or has chosen a view, or drags a card.</summary>
    public static void AddCameraAnim(BattleCameraAnim cameraAnim)
    {
        ArgumentNullException.ThrowIfNull(cameraAnim);
        if (instance != null && instance._disableAnimTimer <= 0 && !instance._disableAnimState && !instance.isManual && !instance.isChosen)
            instance._anims.Enqueue(cameraAnim);
    }

    public static void CancelAllCameraAnim()
    {
        if (instance == null)
            return;
        instance._anims.Clear();
        instance._currentAnim = null;
        if (instance._state.state is State.ToAnim or State.Anim)
            instance._state.Change(State.ToFocus);
    }

    public static void DisableAllCameraAnimForTime(float time)
    {
        CancelAllCameraAnim();
        if (instance != null)
            instance._disableAnimTimer = time;
    }

    public static void DisableAllCameraAnim(bool disable)
    {
        if (disable)
            CancelAllCameraAnim();
        if (instance != null)
            instance._disableAnimState = disable;
    }

    /// <summary>The hand of cards covers the lower part of the screen.</summary>
    public static void SetHumanPanel(bool humanCtrlPanel)
    {
        if (instance != null)
        {
            instance._humanCtrlPanel = humanCtrlPanel;
            instance._haveCoversChanged = true;
        }
    }

    /// <summary>The task covers more of the upper part for a while.</summary>
    public static void MakeRoomForTask(float seconds = SecondsOfTask)
    {
        if (instance == null)
            return;
        instance._haveCoversChanged |= instance._taskTimer <= 0;
        instance._taskTimer = Math.Max(instance._taskTimer, seconds);
    }

    /// <summary>Somebody asks, until the player has answered.</summary>
    public static void MakeRoomForQuestion(bool yes)
    {
        if (instance == null)
            return;
        instance._haveCoversChanged |= instance._isAsking != yes;
        instance._isAsking = yes;
    }

    /// <summary>The battle is over: those who are left come into the picture, above their captains, with the end of whoever fell last.</summary>
    public static void ShowSurvivors()
    {
        if (instance == null)
            return;
        BattleCameraFocus[] fallen = [.. instance._focusList.Where(static focus => focus is { valid: true, type: BattleCameraFocus.FocusType.Temp })];
        Clear();
        instance._isOver = true;
        instance._captainsTimer = SecondsBeforeCaptains;
        foreach (var ship in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
            if (ship != null && ship.isAlive && ship.isAssemblyUnit)
            {
                var focus = RegisterNormalFocus();
                focus.target = ship.sceneObject;
                focus.targetPosition = ship.position; // the last shots are still on their way, and may end it
                focus.borderSize = CalcUnitBorder(ship);
                focus.active = true;
                focus.isOwn = true;
            }

        // When nobody is left the picture stays as it is: wrecks alone would draw it away from the winners.
        if (instance._focusList.Count == 0)
            return;
        foreach (var focus in fallen)
        {
            focus.valid = true;
            instance._focusList.AddLast(focus);
        }
    }

    public override void Awake()
    {
        instance = this;
        _camera = GetBelow<Camera>()!;
        battleCamera = GetBelow<BattleCamera>();
        _fingers.mouseScrollToZoomDistance = 10;
        _fingers.twoFingerScreenRateTriggerZoomLevel = 0.1f;
        _fingers.mouseScrollDeltaTriggerZoomLevel = 0;
        AddStates();
        BattleCameraAnim.onPlay = AddCameraAnim;
        enabled = false;
    }

    public override void OnDestroy()
    {
        SlowDown(false);
        if (instance != this)
            return;
        instance = null;
        BattleCameraAnim.onPlay = null;
    }

    /// <summary>After all ships have moved.</summary>
    public override void LateUpdate()
    {
        ReadFingers();

        // The battle stands still while its captains speak, and they would hide their ships.
        var seconds = _isOver ? EngineTime.unscaledDeltaTime : GameTime.deltaTime;
        _disableAnimTimer = Math.Max(0, _disableAnimTimer - seconds);
        _chosenTimer = Math.Max(0, _chosenTimer - seconds);
        _haveCoversChanged |= Ends(ref _taskTimer, seconds) | Ends(ref _captainsTimer, seconds);
        _state.OnUpdate(seconds, GameTime.time);
        _haveCoversChanged = false;
    }

    private static bool Ends(ref float timer, float seconds) => timer > 0 && (timer -= seconds) <= 0;

    private void Begin()
    {
        enabled = true;
        if (battleCamera != null)
        {
            battleCamera.enabled = true;
            battleCamera.InitPosition();
        }

        ForgetView();
        EnableManualMode(true);
        _chosenTimer = 0;
        _disableAnimTimer = 0;
        _disableAnimState = false;
        _isAsking = false;
        _isOver = false;
        MakeRoomForTask();
        _camera.orthographicSize = InitSize / 2;
        _state.Start(State.Focus);
    }

    /// <summary>Slow motion keeps its share of the battle's own speed.</summary>
    internal static void SetSpeed(float speed) => timeScaleSetting.Modify(SlowDownFactor * speed);

    /// <summary>One request for all: it is never in force twice.</summary>
    private static void SlowDown(bool yes)
    {
        if (yes && timeScaleSetting.cancel)
            VaelTimeScaleManager.Set(timeScaleSetting);
        else if (!yes && !timeScaleSetting.cancel)
            VaelTimeScaleManager.Unset(timeScaleSetting);
    }
}
