using System.Collections;

/// <summary>From its making to its end. Whoever makes a unit calls <see cref="Appear"/>; all others only ask for the end.</summary>
public partial class Unit
{
    private const float LeastLeaveTime = 0.25f;

    private float _weaponDelay, _skillDelay, _buffDelay;

    public override void Awake()
    {
        aiLogic = sceneObject.Need<UnitAILogic>();
        aiLogic.unit = this;
        aiLogic.enabled = false;
    }

    public override void OnEnable()
    {
        mainTarget = null;
        NotePose();
    }

    /// <summary>From its kind, once the definition is read and before any value is worked out.</summary>
    public virtual void Init()
    {
        if (hideFlagMoveEnable)
        {
            var engine = engineInfo.infoNode;
            unitCtrls.Create((engine?.GetAttribute("class") ?? "").Split(','), this);
            if (engine is not null)
                unitCtrls.OnNew(engine);
        }

        unitGroup?.units.Clear();
        unitGroup = null;
        BeginLife();
        cardPoint = cardPointInit;
    }

    /// <summary>The last step of its making: nothing hits it before it is valid.</summary>
    public virtual void InitComplete()
    {
        if (hideFlagBattleEnable)
            EnableCollider(false);
    }

    /// <summary>Taken from the pool.</summary>
    public virtual void Reinit()
    {
        shield.Live()?.Reinit();
        model.Live()?.Init();
        unitCtrls.OnInit();
        BeginLife();
        curHp = hp;
        buffList.Reinit();
        skillList.Init();
    }

    /// <summary>Seconds until it is there. With makeValid it can then fight.</summary>
    /// <param name="playKeys">What of its coming is played; scripts may leave it out.</param>
    public virtual float Appear(string? playKeys, bool makeValid, Action? onComplete = null)
    {
        if (!isBoring)
            return 0;
        playKeys ??= "";
        foreach (var subUnit in subUnits)
            subUnit.Live()?.Appear(playKeys, false);
        FindRoom();

        var time = unitCtrls.OnAppear(playKeys);
        if (time > 0)
            StartTask(Appearing(time, makeValid, onComplete));
        else
            Arrive(makeValid, onComplete);
        return time;
    }

    /// <summary>For a ship that is only shown.</summary>
    public virtual float OOB_Appear(string? playKeys, Action? onComplete = null)
    {
        if (!isOutOfBattle)
            return 0;
        var time = unitCtrls.OnAppear(playKeys ?? "");
        if (time > 0)
            StartTask(Appearing(time, false, onComplete));
        else
            onComplete?.Invoke();
        return time;
    }

    public bool isAsleep { get; private set; }

    /// <summary>In place of <see cref="Appear"/>: it lies dark and out of play until it becomes valid.</summary>
    public void Sleep()
    {
        isAsleep = true;
        EffectAction(UnitEffectCtrlBase.Asleep);
        foreach (var subUnit in subUnits)
            subUnit.Live()?.Sleep();
    }

    /// <summary>Ready to fight, and to be hit.</summary>
    public virtual void Valid()
    {
        if (isAsleep)
            EffectActionStop(UnitEffectCtrlBase.Asleep);
        isAsleep = false;
        if (isBoring)
        {
            state = UnitState.Valid;
            UnitManager.OnValid(this);
            WhenStillValid(_buffDelay, static u => u.buffList.StartOnValid());
            unitCtrls.OnValid();
        }

        // Whoever hears of a tower may send it away.
        foreach (var subUnit in subUnits.ToArray())
            subUnit.Live()?.Valid();
        EnableCollider(!specialStateIgnore);
        cardPoint = cardPointInit;
    }

    /// <summary>Leaves without dying: seconds until it is gone.</summary>
    public virtual float Disapper(string playKeys, Action? onComplete = null) =>
        isLeaving || isFree ? 0 : BeginToLeave(playKeys, false, onComplete);

    public virtual float SelfDestory() => isLeaving || isFree ? 0 : BeginToLeave("", true, null);

    /// <summary>Only the kinds call it, in the frame after the last point of the hull is gone. A buff may refuse.</summary>
    public virtual float Die() => isLeaving || isFree || buffList.OnDyingCheck() ? 0 : BeginToLeave("", true, null);

    /// <summary>For the kinds: it has begun to leave, or to jump. Its weapons end what they do.</summary>
    public virtual void Leave() { }

    /// <summary>Drifts for so many seconds, then it is freed.</summary>
    public virtual float Wreckage()
    {
        if (isWreckage || isFree)
            return 0;
        UnitManager.OnWreckage(this);
        var time = unitCtrls.OnWreckage();
        StartTask(Drifting(time));
        return time;
    }

    public virtual void Free()
    {
        if (isFree)
            return;
        state = UnitState.Free;
        EndLife();
        UnitManager.OnFree(this, unitCtrls.keepWreckageToBattleObject);
    }

    /// <summary>At once and for good, past any pool.</summary>
    public virtual void Delete()
    {
        if (isGone)
            return;
        if (!isFree)
            EndLife();
        UnitManager.Delete(this);
    }

    public override void OnDestroy()
    {
        level = 1;
        star = 0;
        hp = 0;
        defence = 0;
        skillList.Delete();
        unitCtrls.OnDelete();
    }

    public void SetOutOfBattle(bool yes) => state = yes ? UnitState.OutOfBattle : UnitState.Borning;

    /// <summary>Seconds after it has become valid.</summary>
    public bool mayWeaponsFire => _weaponDelay <= 0;

    public void SetValidDelay(float weaponValidDelay, float skillValidDelay, float buffValidDelay)
    {
        _weaponDelay = weaponValidDelay;
        _skillDelay = skillValidDelay;
        _buffDelay = buffValidDelay;
    }

    /// <summary>For the kinds, when they are valid: the weapons may have to wait.</summary>
    protected void WhenWeaponsMayFire(Action<Unit> call) => WhenStillValid(_weaponDelay, call);

    protected virtual void EndLife()
    {
        freeTime = GameTime.time;
        curHp = 0;
        BattleTimer.RemoveTimer(this);
        buffList.Clear();
        skillList.Free();
        ForgetOthers();
        flameCtrl.Reset();
        model.Live()?.Free();
        unitCtrls.OnFree();
        shield.Live()?.Free();
    }

    protected void EnableCollider(bool yes)
    {
        var hull = model.Live()?.mainCollider;
        if (hull != null)
            hull.enabled = yes;
        StandInTheWay(!yes && !isLeaving && !isFree);
        shield.Live()?.SetHittable(yes);
    }

    private void BeginLife()
    {
        life++;
        state = UnitState.Borning;
        isDie = false;
        isAsleep = false;
        _isComing = false;
        defenceBuffAdd = 0;
        hpRpsBuffAdd = 0;
        moveSpeedBuffAdd = 0;
        moveSpeed = moveSpeedOriginal;
        moveForce = moveForceOriginal;
        throttle = 1;
        dodgeBuffAdd = 0;
        dodgeLargeBuffAdd = 0;
        extraMedicAddPercentBuffAdd = 0;
        extraMedicAddDpsBuffAdd = 0;
        extraMedicAddBuffAdd = 0;
        cardPointMaxBuffAdd = 0;
        cardPointRpsBuffAdd = 0;
        cardPointRpsBuffPermanentAdd = 0;
        _skillBan = 0;
        _weaponBan = 0;
        _moveBan = 0;
        _medicBan = 0;
        _weaponDelay = 0;
        _skillDelay = 0;
        _buffDelay = 0;
        _repairTimer = RecoverCycle;
        _cardTimer = RecoverCycle;
        _relationTimer = 0;
        inWeaponFireFreeze = false;
        _ignoredFor.Clear();
        _isCarrying = false;
        Array.Clear(typeTargets);
        ForgetOthers();
    }

    private float BeginToLeave(string playKeys, bool isDie, Action? onComplete)
    {
        foreach (var subUnit in subUnits.ToArray())
            if (subUnit == null)
                continue;
            else if (isDie)
                subUnit.SelfDestory();
            else
                subUnit.Disapper(playKeys);
        subUnits.Clear();

        this.isDie = isDie;
        state = UnitState.Leaving;
        dieTime = GameTime.time;
        curHp = 0;
        Leave();
        buffList.OnLeave(isDie);
        skillList.Leave(isDie);
        _carrier.Live()?.RemoveSubUnit(this);
        _carrier = null;
        unitGroup?.units.Remove(this);
        unitGroup = null;
        UnitManager.OnLeave(this);

        var time = unitCtrls.OnLeave(playKeys, isDie);
        StartTask(Leaving(time, onComplete));
        return time;
    }

    private void Arrive(bool makeValid, Action? onComplete)
    {
        if (makeValid)
            Valid();
        onComplete?.Invoke();
    }

    private IEnumerator Appearing(float time, bool makeValid, Action? onComplete)
    {
        yield return new WaitForSecondsGameTime(time);
        Arrive(makeValid, onComplete);
    }

    private IEnumerator Leaving(float time, Action? onComplete)
    {
        yield return new WaitForSecondsGameTime(time > 0 ? time : LeastLeaveTime);
        EnableCollider(false);
        if (isDie && unitCtrls.enableWreckageState)
            Wreckage();
        else
            Free();
        onComplete?.Invoke();
    }

    private IEnumerator Drifting(float time)
    {
        if (time > 0)
            yield return new WaitForSecondsGameTime(time);
        Free();
    }

    private void WhenStillValid(float delay, Action<Unit> call)
    {
        if (delay <= 0)
        {
            call(this);
            return;
        }

        var began = life;
        BattleTimer.DelayCall(this, delay, () =>
        {
            if (isValid && life == began)
                call(this);
        });
    }
}
