/// <summary>
/// The bars of a large ship: its hull, its shield while that works, and how long its light guns fire on. They lie level below own
/// ships and above enemies: turned with their ship they would lie across its neighbours. On the other side stands what works on it.
/// </summary>
public class BattleUIHpBar : VaelView
{
    private const float OwnSize = 0.9f, OtherSize = 0.8f;

    /// <summary>What is left of a hull when its ship calls for help.</summary>
    private const float LowHull = 0.3f;

    /// <summary>Heights of the hand of cards, of the signs and calls above it, and of the upper row: behind none of them hides a bar.</summary>
    private const float HandHeight = 436, SignsHeight = 530, UpperRowHeight = 150;

    private const float BeatsPerSecond = 1.6f, BreakTime = 0.8f;

    /// <summary>Bars that would run into each other lie one above the other: their distance, and how fast they make room.</summary>
    private const float LineHeight = 44, LinesPerSecond = 5;

    /// <summary>Half the bars with their signs, and half a sign of the upper row.</summary>
    private static readonly Vector2 _reach = new(90, 24), _signReach = new(25, 22);

    public static readonly Color alarmColor = VaelColor.HexStrToColor("FF3B2EFF");

    public BattleUIGauge hull, shield;
    public Image barWeaponLight;

    /// <summary>Nothing can hit it before its towers have fallen.</summary>
    public Image imageSafe;

    /// <summary>Light behind the bar of a ship that calls for help.</summary>
    public SceneObject alarm;

    /// <summary>Splinters when a hull or a shield is gone.</summary>
    public SceneObject brakeHp, brakeShield;

    public BattleUIBuffRow buffs;

    private CanvasGroup _all = null!;
    private Unit _unit = null!;
    private Transform? _hpBarNode;
    private Color _color;
    private bool _isLoad;
    private float _lightWeaponFireTime, _line;

    /// <summary>Where it would lie if it were alone.</summary>
    private Vector3 _place;

    /// <summary>All who call for help beat together: 0 to 1.</summary>
    internal static float beat => EngineMath.PingPong(GameTime.time * 2 * BeatsPerSecond, 1);

    private bool isOwn => _unit.playerId == BattlePlayerId.PlayerId_MainPlayer;

    public static bool IsHullLow(Unit unit) => IsHullLow(unit, unit.curHp);
    public static bool IsHullLow(Unit unit, int points) => points < unit.hp * LowHull;

    public void Init(Unit unit)
    {
        _unit = unit;
        _all = sceneObject.Need<CanvasGroup>();
        _all.alpha = 0;
        // A fortress would find that of a tower which stands on it, and lose its bar with the tower.
        var node = unit.model!.FindPoint("HpBar");
        _hpBarNode = node != null && node.GetAbove<Unit>() == unit ? node : null;
        shield.sceneObject.isActive = barWeaponLight.sceneObject.isActive = false;
        SetDefaultHpColor(unit);
    }

    /// <summary>Seen once the ship no longer calls for help.</summary>
    public void SetSpecialHpColor(Color color)
    {
        // The ship that somebody takes over is seen before all others.
        transform.ToLast();
        _color = color;
        hull.color = alarm.isActive ? alarmColor : color;
    }

    public void SetDefaultHpColor(Unit unit) => SetSpecialHpColor(unit.model!.styleMainColor);

    /// <summary>After the ship and the camera have moved.</summary>
    public override void LateUpdate()
    {
        if (_unit == null || !_unit.isAlive)
            return;
        if (!_isLoad)
        {
            _isLoad = true;
            hull.Begin(_unit.curHp, _unit.hp);
        }

        _all.alpha = ZTOption.battleShowHpBar ? 1 : 0;
        hull.Show(_unit.curHp, _unit.hp);
        ShowAlarm(isOwn && IsHullLow(_unit));
        ShowShield();
        ShowLightGuns();
        imageSafe.sceneObject.isActive = _unit.subUnits.Count > 0;
        buffs.Show(_unit);
        Follow();
    }

    public override void OnDestroy() => Tween.Stop(this);

    /// <summary>The hull is gone: its bar bursts.</summary>
    public void SelfDestory()
    {
        buffs.sceneObject.isActive = alarm.isActive = hull.sceneObject.isActive = shield.sceneObject.isActive = false;
        barWeaponLight.sceneObject.isActive = imageSafe.sceneObject.isActive = false;
        Break(brakeHp);
        Tween.After(BreakTime, sceneObject.Destroy).For(this);
    }

    private void ShowAlarm(bool yes)
    {
        hull.Call(yes);
        if (alarm.isActive == yes)
            return;
        alarm.isActive = yes;
        hull.color = yes ? alarmColor : _color;
    }

    private void ShowShield()
    {
        var works = _unit.shield != null && _unit.shield.IsWorkAndActive();
        if (works != shield.sceneObject.isActive)
        {
            shield.sceneObject.isActive = works;
            if (works)
                shield.Begin(_unit.shield!.curHp, _unit.shield.hp);
            else if (_unit.shield != null && _unit.shield.curHp < 1)
                Break(brakeShield);
        }

        if (works)
            shield.Show(_unit.shield!.curHp, _unit.shield.hp);
    }

    private void Break(SceneObject splinters)
    {
        splinters.isActive = true;
        Tween.After(BreakTime, () => splinters.isActive = false).For(this);
    }

    private void ShowLightGuns()
    {
        if (_unit is not AssembleUnit ship)
            return;
        barWeaponLight.sceneObject.isActive = ship.isLightWeaponFire;

        // Orders to fire add up.
        _lightWeaponFireTime = ship.isLightWeaponFire ? Math.Max(_lightWeaponFireTime, ship.lightWeaponFireTimer) : 0;
        if (ship.isLightWeaponFire)
            barWeaponLight.fillAmount = ship.lightWeaponFireTimer / _lightWeaponFireTime * BattleUIGauge.SlideLength;
    }

    private void Follow()
    {
        var camera = BattleCameraController.Camera;
        var aside = new Vector3(0, isOwn ? -1 : 1, 0);
        var distance = _hpBarNode != null ? Vector3.Distance(_hpBarNode.position, _unit.position) : _unit.boundRadius * 1.1f;
        _place = KeepInSight(camera.WorldToScreen(_unit.position + aside * distance), camera.WorldToScreen(_unit.position).Y) with { Z = transform.position.Z };
        _line = EngineMath.MoveTowards(_line, CountMet(), LinesPerSecond * GameTime.deltaTime);
        transform.position = _place - aside * (_line * LineHeight * transform.worldScale.Y);

        // Whoever waits behind the upper row doesn't show his bar on it.
        if (transform.position.Y > Drawing.screenSize.Y - UpperRowHeight * transform.parent!.worldScale.Y)
            _all.alpha = 0;

        var scale = Math.Max(BattleCameraController.CameraScalePercent * (isOwn && _unit.isAssemblyUnit ? OwnSize : OtherSize), 0.1f);
        transform.localScale = new Vector3(scale, scale, 1);

        buffs.transform.position = camera.WorldToScreen(_unit.position - aside * _unit.boundRadius * 1.15f) with { Z = transform.position.Z };
    }

    /// <summary>Those that lie in the same place and are seen before this one.</summary>
    private int CountMet()
    {
        var (count, bars, reach) = (0, transform.parent!, _reach * transform.worldScale.Flat());
        for (var i = transform.siblingIndex + 1; i < bars.childCount; i++)
        {
            // One that has just gone still has its place there.
            if (bars.Child(i).sceneObject.Get<BattleUIHpBar>() is not { } other)
                continue;
            var way = Vector2.Abs((other._place - _place).Flat());
            count += other.hull.sceneObject.isActive && way.X < reach.X * 2 && way.Y < reach.Y ? 1 : 0;
        }

        return count;
    }

    /// <summary>Whether the bars or the signs lie over this part of the screen.</summary>
    internal bool Covers(Rect area)
    {
        if (_all.alpha == 0 || !hull.sceneObject.isActive)
            return false;
        return Lies(transform, _reach) || buffs.count > 0 && Lies(buffs.transform, _signReach with { X = _signReach.X * buffs.count });

        bool Lies(Transform what, Vector2 half)
        {
            half *= transform.worldScale.Flat();
            return new Rect(what.position.Flat() - half, half * 2).Overlaps(area);
        }
    }

    /// <summary>Between the hand and the upper row.</summary>
    internal static bool IsInSight(float height, Transform bars) => height == Sight(height, bars, HandHeight);

    private static float Sight(float height, Transform bars, float lowest)
    {
        var unit = bars.worldScale.Y;
        return Math.Clamp(height, lowest * unit, Drawing.screenSize.Y - UpperRowHeight * unit);
    }

    /// <summary>As long as its ship is seen, so is the bar.</summary>
    private Vector3 KeepInSight(Vector3 place, float shipHeight) =>
        IsInSight(shipHeight, transform.parent!) ? place with { Y = Sight(place.Y, transform.parent!, SignsHeight) } : place;
}
