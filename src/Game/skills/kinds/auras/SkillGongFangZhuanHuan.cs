/// <summary>Tells its buff when the shield has risen and when it fell.</summary>
public class SkillGongFangZhuanHuan : Skill
{
    [IsPlayed] private const string Attack = "LookAttack", Defence = "LookDefence";

    [Value("buff")] public string buffName = "";

    /// <summary>Percent off what the ship suffers once its shield is gone, and more for what it deals once the shield is up.</summary>
    [Value(grows = true)] public float resistance, damageAddPecent;

    [Value(grows = true)] public float buffDuration = 5;

    // Seconds that are left of either.
    public float attackTimer, defenceTimer;

    private bool _isUp;
    private string _look = "";

    public override void OnNew() => mode = SkillCastMode.Passive;

    public override void OnInit()
    {
        (_isUp, attackTimer, defenceTimer) = (false, 0, 0);
        _look = "";
    }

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
        Show(defenceTimer > Math.Max(0, attackTimer) ? Defence : attackTimer > 0 ? Attack : "");
        return true;
    }

    // After a ban, and with the death of its ship.
    public override void OnEndCast() => Show("");

    /// <summary>What the tide brings lies on the ship, like that of a card.</summary>
    private void Show(string look)
    {
        if (look == _look)
            return;
        if (_look != "")
            unit.EffectActionStop(_look);
        if (look != "")
            unit.EffectAction(look);
        _look = look;
    }
}
