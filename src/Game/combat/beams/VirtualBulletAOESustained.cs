/// <summary>A field around its owner that hurts whoever is in it.</summary>
public class VirtualBulletAOESustained(VirtualBullet bullet) : VirtualBulletCtrlBase(bullet)
{
    [IsPlayed] private const string Field = "Attack";

    /// <summary>A larger field looks no larger.</summary>
    [Value] public float maxRenderSize = 10;

    private AttackInfo _info = null!;
    private float _toStrike;
    private bool _isOn;

    public override bool inDoing => _isOn;

    public override void OnInit() => _isOn = false;

    public override bool Attack(BulletTarget target, AttackInfo info)
    {
        if (_isOn)
            return true;
        _isOn = true;
        _info = info;
        _toStrike = AttackInfo.DSC_DELAY;
        if (model.PlayEffect(Field).Live() is { } effect)
            effect.transform.localScale = new Vector3(Math.Min(info.aoeRadius, maxRenderSize));
        return true;
    }

    public override void EndAttack()
    {
        _isOn = false;
        model.StopEffect(Field);
    }

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        if (!_isOn || (_toStrike -= deltaTime) > 0)
            return;
        _toStrike += AttackInfo.DSC;
        var enemies = LayerManager.GetOppMask(unit.playerId, UnitType.LvSmall | UnitType.LvLarge);
        TargetPickMany.QuickPickCircleAndAttack(position, _info.aoeRadius, enemies, _info, unit);
    }
}
