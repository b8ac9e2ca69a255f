/// <summary>The death of its ship hurts all enemies, wherever they are.</summary>
public class BuffChaoJiZiBao : Buff
{
    private const float Delay = 0.3f;

    public override void OnLeave(bool isDie)
    {
        if (!isDie || srcSkill?.attackInfo is not { } strike)
            return;
        EffectManager.CreateEffect("ScreenBlink", "Red", unitOn.style, Color.white, default);
        // By then the ship may be gone, and another one may have its place.
        var (ship, place, enemy) = (new KeptUnit(unitOn), unitOn.position, BattlePlayerId.Opposite(unitOn.playerId));
        strike = strike.Copy();
        Tween.After(Delay, () => Strike(strike, ship, place, enemy)).Unscaled();
    }

    private static void Strike(AttackInfo strike, KeptUnit ship, Vector3 place, int enemy)
    {
        if (!Battle.isPlaying)
            return;
        var pick = new TargetPick();
        foreach (var target in UnitManager.GetUnits(enemy).ToArray())
            if (target != null && target.isAlive && pick.From(target, place.Flat()))
                strike.AttackOn(pick, place, ship.Live());
    }
}

/// <summary>The death of its ship sends a last shot at the nearest great enemy, or straight ahead.</summary>
public class BuffAnWuZhi : Buff
{
    [Value, RefersTo(typeof(InfoBullet))] public string bullet = "";

    /// <summary>And so many percent of the hull.</summary>
    [Value(grows = true)] public int damage, damagePecent;

    public override void OnInit(object? initData) => duration = 1;

    public override void OnLeave(bool isDie)
    {
        if (!isDie || bullet == "" || srcSkill is null)
            return;
        var strike = (srcSkill.attackInfo ?? srcSkill.LoadAttackInfo()).Copy();
        strike.attack = (int)Math.Min(damage + (long)damagePecent * unitOn.hp / 100, int.MaxValue);
        var enemy = UnitManager.SearchNearestUnit(unitOn.position, BattlePlayerId.Opposite(unitOn.playerId), 0, UnitType.LvLarge);
        var way = enemy == null ? unitOn.up : (enemy.position - unitOn.position).Flat().Direction().WithDepth(0);
        BulletManager.CreateBullet(bullet, way, unitOn.position, unitOn, strike, new BulletTarget(enemy));
    }
}
