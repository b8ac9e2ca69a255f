/// <summary>Tells its buff when the shield has risen and when it fell.</summary>
public class SkillGongFangZhuanHuan : Skill
{
    [Value("buff")] public string buffName = "";

    /// <summary>Percent off what the ship suffers once its shield is gone, and more for what it deals once the shield is up.</summary>
    [Value(grows = true)] public float resistance, damageAddPecent;

    [Value(grows = true)] public float buffDuration = 5;

    // Seconds that are left of either.
    public float attackTimer, defenceTimer;

    private bool _isUp;

    public override void OnNew() => mode = SkillCastMode.Passive;
    public override void OnInit() => (_isUp, attackTimer, defenceTimer) = (false, 0, 0);

    public override void OnStartCast()
    {
        if (unit.shield != null)
            Buff.CreateAndAdd(unit, this, buffName, buffName, BuffGetMode.SkillPassive);
    }

    public override bool OnCasting()
    {
        if (unit.shield == null)
            return true;
        attackTimer -= GameTime.deltaTime;
        defenceTimer -= GameTime.deltaTime;
        var isUp = unit.shield.curHp >= 1;
        if (isUp && !_isUp)
            attackTimer = buffDuration;
        else if (!isUp && _isUp)
            defenceTimer = buffDuration;
        _isUp = isUp;
        return true;
    }
}
