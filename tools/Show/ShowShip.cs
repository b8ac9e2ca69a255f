/// <summary>A ship of the show: its model does all that is seen, the rest of it is just enough to keep a battle going.</summary>
public sealed class ShowShip : EngineComponent
{
    private const float SecondsToNext = 9;

    public Model model = null!;
    public FlameCtrl flames = null!;
    public ShieldGlow? shield;
    public float hull, mostHull, charge, mostCharge;

    private readonly List<Effect> _marks = [];
    private readonly List<SceneObject> _guns = [];
    private Vector3 _home;
    private float _heading, _start, _arrived, _spin;

    /// <summary>Somebody else moves it.</summary>
    public bool isFree;

    /// <summary>What shots and beams aim at.</summary>
    public readonly SimpleUnit unit = new();

    public bool isAlive { get; private set; }

    /// <summary>How far its shield reaches.</summary>
    private float ball => Math.Max(model.bound.extents.X, model.bound.extents.Y) * 1.12f;

    public bool isLarge => mostHull > 1000;

    public static ShowShip Make(string name, int side, string style, Vector3 place, float heading, float hull, int order)
    {
        var model = Model.CreateModel(name, side, style, Color.clear, 0, Const.SortingLayerId_Unit, order * Const.SortingOrder_UnitRange, null)!;
        var ship = model.sceneObject.Add<ShowShip>();
        (ship.model, ship.flames, ship.hull, ship.mostHull) = (model, new FlameCtrl(), hull, hull);
        (model.transform.position, model.transform.angle) = (place, heading);
        ship.unit.New(model);
        (ship._home, ship._heading, ship._start) = (place, heading, EngineRandom.Range(0f, 100));

        // Down the screen a ship is mirrored, so that its light still comes from the left.
        if (model.transform.up.Y < 0)
            model.transform.localScale *= new Vector3(-1, 1, 1);
        ship.flames.AddEffect(model.transform, model);
        return ship;
    }

    /// <summary>Puts weapons on the mounts of the hull, in turn.</summary>
    public ShowShip Arm(Color shots, params string[] weapons)
    {
        var mounts = new List<Transform>();
        VaelTransformFind.FindChildrenWithTag(transform, Const.Tag_Slot, mounts);
        mounts.RemoveAll(m => !m.name.StartsWith("Weapon"));
        for (var i = 0; i < mounts.Count; i++)
        {
            var name = mounts[i].name.StartsWith("WeaponLight") ? "Needler" : weapons[i % weapons.Length];
            var weapon = Model.CreateModel("Weapon/" + name, model.faction, model.style, model.color, 0,
                Const.SortingLayerId_Unit, model.sortingOrderOffset + Const.SortingOrder_Part, null)!;
            weapon.transform.SetParent(mounts[i], keepWorld: false);
            weapon.transform.localScale = Vector3.One;
            model.AddChildModel(weapon);
            ShowGun.Add(weapon, this, shots, name);
            _guns.Add(weapon.sceneObject);
        }

        return this;
    }

    public ShowShip Shield(float strength)
    {
        (charge, mostCharge) = (strength, strength);
        shield = new SceneObject("Shield", transform).Add<ShieldGlow>();
        shield.transform.localScale = new Vector3(ball * 2 / transform.localScale.Y);
        (shield.sortingLayer, shield.order) = (Const.SortingLayerId_Unit, model.sortingOrderOffset + Const.SortingOrder_Shield);
        (shield.mainColor, shield.patternColor) = (model.color with { a = 0.5f }, Color.Lerp(model.color, Color.white, 0.5f) with { a = 0.5f });
        (shield.textureColor, shield.hitColor) = (Color.Lerp(model.color, Color.black, 0.6f), Color.Lerp(model.color, Color.white, 0.3f));
        return this;
    }

    /// <summary>Comes out of nothing, with its engines cold.</summary>
    public void Appear()
    {
        (hull, charge, isAlive, _arrived) = (mostHull, mostCharge, true, EngineTime.time);
        flames.EnableEffect(false);
        var coming = model.UseEffect("ModelAppear", "Appear")!;
        Tween.After(coming.GetPlayDuration(), () =>
        {
            flames.EnableEffect(true);
            flames.Idle(FlameCtrl.MAIN);
            Tween.After(0.4f, () => flames.Thrust(FlameCtrl.MAIN)).For(this);
            shield.Live()?.Switch(true);
            _guns.ForEach(g => g.Get<ShowGun>()!.enabled = true);
        }).For(this);
    }

    public override void Update()
    {
        if (!isAlive && isLarge)
            transform.angle += _spin * EngineTime.deltaTime;
        if (!isAlive || isFree)
            return;
        var time = _start + EngineTime.time;
        var drift = new Vector3(MathF.Sin(time * 0.5f) * 0.8f, MathF.Sin(time * 0.37f) * 1.1f, 0);

        // New ships glide in from their own side.
        var left = MathF.Exp(-(EngineTime.time - _arrived) * 0.7f) * 16;
        transform.position = _home + drift - new Vector3(new Vector2(0, 1).Turned(_heading) * left, 0);
        transform.angle = _heading + MathF.Sin(time * 0.3f) * 2.5f;

        // The jets work where a swing turns round.
        var push = MathF.Sin(time * 0.3f);
        Push(FlameCtrl.LEFT, push > 0.85f);
        Push(FlameCtrl.RIGHT, push < -0.85f);
        Push(FlameCtrl.BACK, EngineTime.time - _arrived is > 2.2f and < 3.4f);
        if (shield != null)
            (shield.direction, shield.patternPower) = (transform.up, charge / mostCharge * 2);
    }

    private void Push(int group, bool on)
    {
        if (on)
            flames.Thrust(group);
        else
            flames.Shutdown(group);
    }

    public bool IsHit(Vector2 point) =>
        charge > 0 ? Vector2.Distance(point, transform.position.Flat()) < ball : model.mainCollider!.Contains(point);

    /// <summary>Where a beam from there meets the ship.</summary>
    public Vector2 AimAt(Vector2 from)
    {
        var middle = transform.position.Flat();
        var way = (middle - from).Direction();
        for (var point = middle - way * ball; Vector2.Distance(point, middle) > 0.5f; point += way * 0.5f)
            if (IsHit(point))
                return point;
        return middle;
    }

    public void TakeHit(Vector2 point, float damage, Model shot)
    {
        if (!isAlive)
            return;
        var place = point.WithDepth(0);
        EffectManager.CreateHitEffect(charge > 0, damage < 100 ? "Small" : damage is > 220 and < 500 ? "Blast" : damage > 500 ? "BigBlast" : "Default", shot, place);
        if (charge > 0)
        {
            charge -= damage;
            shield!.Hit(place, 9);
            if (charge > 0)
                return;
            shield.Switch(false);
            EffectManager.CreateEffect("ShieldExplode", "Huge", model, transform.position, transform);
            return;
        }

        hull -= damage;
        if (EngineRandom.value < 0.25f)
            BattleShow.Number($"-{damage:0}", place, 2.6f, BattleShow.Ivory);
        if (hull <= 0)
            Die();
        else if (isLarge && hull < mostHull * 0.66f)
            Scorch(place);
    }

    private void Scorch(Vector3 place)
    {
        model.PlayEffect("ModelHullDamage", FormattableString.Invariant($"DamagePercent:{1 - hull / (0.66f * mostHull):0.00}"));
        if (_marks.Count >= 7 || model.mainCollider?.Contains(place.Flat()) != true)
            return;
        var mark = EffectManager.CreateAttachEffect("HullDamagePiece", "*", model, model.effectTempNode!)!;
        mark.transform.position = Vector3.Lerp(place, transform.position, 0.2f);
        mark.Play("CreateBurnEffect");
        _marks.Add(mark);
    }

    private void Die()
    {
        (isAlive, _spin) = (false, EngineRandom.Range(-4f, 4));
        flames.Shutdown(FlameCtrl.ALL);
        shield.Live()?.Switch(false, isAnimated: false);
        _guns.ForEach(g => g.Get<ShowGun>()!.enabled = false);
        model.UseEffect("Explode");
        _marks.ForEach(m => m.Delete());
        _marks.Clear();
        if (isLarge)
        {
            model.PlayEffect("ModelHullDamage", "WreckageShow:1");
            Tween.After(3, () => model.PlayEffect("ModelHullDamage", $"WreckageBurnOut:{SecondsToNext + 1}")).For(this);
        }
        else
        {
            model.EnableModelSub(false, includeMain: true);
        }

        Tween.After(isLarge ? SecondsToNext + 5 : 4, Return).For(this);
    }

    private void Return()
    {
        model.Free();
        model.Init();
        model.EnableModelSub(true, includeMain: true);
        Appear();
    }
}
