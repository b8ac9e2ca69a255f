/// <summary>A ring of shots around the ship.</summary>
public class SkillFuYouPao : Skill
{
    [Value(grows = true)] public int attackCount = 1;
    [Value, RefersTo(typeof(InfoBullet))] public string bullet = "";

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        attackCount = Math.Max(1, attackCount);
        LoadAttackInfo();
    }

    public override void OnStartCast()
    {
        var extend = unit.mainFrame == null ? 0 : unit.mainFrame.shieldBoundExtend;
        for (var i = 0; i < attackCount; i++)
        {
            // Whole degrees: what is left over gapes before the first one.
            var way = new Vector3(VaelDir2D.AngleToDir(unit.rotateZ + i * (360 / attackCount)), 0);
            BulletManager.CreateBullet(bullet, way, unit.transform.position + way * ((unit.boundRadius + extend) * 1.5f), unit, attackInfo!);
        }
    }
}

/// <summary>Volleys from the muzzles of the model, for as long as the cast lasts.</summary>
public class SkillBoss_YuLei : Skill
{
    private const float Aiming = 0.5f;

    [Value, RefersTo(typeof(InfoBullet))] public string bullet = "Missile";

    /// <summary>Seconds between two volleys; 0 for a single one.</summary>
    [Value] public float attackDelay = 1;

    private readonly BulletTarget _target = new();
    private float _wait;

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        LoadAttackInfo();
    }

    public override void OnStartCast()
    {
        Show("YuLeiCast");
        _wait = Aiming;
    }

    public override bool OnCasting()
    {
        if (_wait <= 0 || (_wait -= GameTime.deltaTime) > 0)
            return true;
        _wait = attackDelay;
        _target.SetUnit(curTargetFinder?.GetUnit());
        ZTAudioPlayer.PlayBattle(InfoBullet.GetFireAudio(bullet));
        foreach (var muzzle in unit.model!.FindPoints("FP"))
            BulletManager.CreateBullet(bullet, new Vector3(muzzle.up, 0), muzzle.position, unit, attackInfo!, _target);
        return true;
    }

    public override void OnEndCast() => Show("YuLeiStop");

    private void Show(string state) => unit.model.Live()?.animator.Live()?.Play(state);
}

/// <summary>One great bomb. It appears at its target while the ship prepares, and goes off with the cast.</summary>
public class SkillMoShiHeBao : Skill
{
    [Value, RefersTo(typeof(InfoBullet))] public string bullet = "Sun";

    private HeldMissile? _bomb;

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        LoadAttackInfo();
    }

    public override void OnStartPrepare()
    {
        var place = curTargetFinder?.GetPoint() ?? default;
        var bomb = BulletManager.CreateBullet(bullet, (place - unit.transform.position).Flat().Direction().WithDepth(0), place, unit, attackInfo!);
        _bomb = bomb == null ? null : new HeldMissile(bomb);
    }

    public override void OnStartCast()
    {
        _bomb?.Release();
        _bomb = null;
    }

    /// <summary>Nothing stays of a cast that was broken off before it began.</summary>
    public override void OnEndCast()
    {
        _bomb?.Drop();
        _bomb = null;
    }
}
