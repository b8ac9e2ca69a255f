/// <summary>Gives its own unit a buff.</summary>
public abstract class SkillSelfBuff : Skill
{
    [Value("buff")] public string buffType = "";

    /// <summary>That of the type, unless the skill says something else.</summary>
    [Value] public string buffName = "";

    protected GivenBuff given;

    public override void OnNew()
    {
        if (buffName == "")
            buffName = buffType;
    }

    public override void OnInit() => given = default;

    public override void OnEndCast()
    {
        given.TakeBack();
        given = default;
    }

    protected void Give(BuffGetMode mode) => given = new GivenBuff(Buff.CreateAndAdd(unit, this, buffType, buffName, mode));
}

/// <summary>For the time of its cast, also when somebody dispels the buff.</summary>
public class SkillSelfBuffTrigger : SkillSelfBuff
{
    private const float CheckCycle = 0.5f;

    private float _timer;

    public override void OnNew()
    {
        base.OnNew();
        mode = SkillCastMode.Trigger;
        forbidAvoid = false;
    }

    public override void OnInit()
    {
        base.OnInit();
        _timer = 0;
    }

    public override void OnStartCast() => Give(BuffGetMode.Normal);

    public override bool OnCasting()
    {
        _timer += GameTime.deltaTime;
        if (_timer <= CheckCycle || StateGetLeftTime() < CheckCycle)
            return true;
        _timer -= CheckCycle;
        if (given.now is null && !unit.CheckIsInDispelDisable(BuffGainType.Buff, BuffGetMode.Normal))
            Give(BuffGetMode.Normal);
        return true;
    }
}

/// <summary>For as long as its unit may have skills.</summary>
public class SkillSelfBuffPassive : SkillSelfBuff
{
    public override void OnNew()
    {
        base.OnNew();
        mode = SkillCastMode.Passive;
        forbidAvoid = false;
    }

    public override void OnStartCast() => Give(forbidAvoid ? BuffGetMode.Special : BuffGetMode.SkillPassive);
}

/// <summary>Raises the shield as well.</summary>
public class SkillSelfShieldBuffTrigger : SkillSelfBuffTrigger
{
    public override void OnStartCast()
    {
        unit.shield.Live()?.Open();
        base.OnStartCast();
    }
}

/// <summary>Raises the shield as well, when its ship comes into the battle. No ban does that again.</summary>
public class SkillEnergyShouHu : SkillSelfBuffPassive
{
    public override void OnStartCast()
    {
        if (castCounter == 1)
            unit.shield.Live()?.Open();
        base.OnStartCast();
    }
}

/// <summary>The light weapons fire meanwhile.</summary>
public class SkillZhuanZhuFangKong : SkillSelfBuffTrigger
{
    public override void OnStartCast()
    {
        (unit as AssembleUnit).Live()?.LightWeaponFire(duration);
        base.OnStartCast();
    }
}
