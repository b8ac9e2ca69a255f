using System.Collections;
using System.Globalization;

/// <summary>Launches what the hangars hold, one after the other.</summary>
public class SkillInstructionBasicCarrierTakeOff : Skill
{
    private const float SecondsBetween = 1;

    public override void OnNew() => (mode, forbidAvoid) = (SkillCastMode.Trigger, true);

    // The ship knows its hangars only after all its skills are there, this one too.
    public override void OnStartCast()
    {
        if (unit is AssembleUnit ship)
            Battle.StartTask(Launch([.. ship.GetCarrierSkillList()]));
    }

    private static IEnumerator Launch(Skill[] launches)
    {
        foreach (var (i, launch) in launches.Index())
        {
            if (i > 0)
                yield return new WaitForSecondsGameTime(SecondsBetween);
            launch.Cast();
        }
    }
}

/// <summary>Repairs the hull: once at the start, then once a second.</summary>
public class SkillInstructionBasicHpRecover : Skill
{
    [IsPlayed] private const string Action = "MFHpRecover";

    [Value(grows = true)] public float hpRecoverFinal;

    private GivenBuff _sign;
    private SecondBeat _beat;

    public override void OnNew() => mode = SkillCastMode.Trigger;

    public override void OnInit() => medicInfo = SkillMedicInfoLoader.CreateRepair(this, hpRecoverFinal);

    public override void OnStartCast()
    {
        unit.EffectAction(Action);
        _sign = new GivenBuff(Buff.CreateAndAdd2(unit, this, nameof(BuffForShow), name, BuffGetMode.Special, duration));
        _beat = new SecondBeat(duration);
    }

    public override bool OnCasting()
    {
        if (_beat.Next(GameTime.deltaTime))
            medicInfo!.MedicOn(unit, unit.position, unit);
        return true;
    }

    public override void OnEndCast()
    {
        _sign.TakeBack();
        unit.EffectActionStop(Action);
    }
}

/// <summary>Raises the shield.</summary>
public class SkillInstructionBasicShieldOpen : Skill
{
    public override void OnNew() => (mode, forbidAvoid, duration) = (SkillCastMode.Trigger, true, 0);

    public override void OnStartCast()
    {
        if (unit.isAlive)
            unit.shield.Live()?.Open();
    }
}

/// <summary>The light weapons fire at will for a while.</summary>
public class SkillInstructionBasicWeaponLightFire : Skill
{
    public override void OnNew() => (mode, forbidAvoid) = (SkillCastMode.Trigger, true);

    public override void OnStartCast() => (unit as AssembleUnit).Live()?.LightWeaponFire(duration);

    /// <summary>"UpdateCooldown" changes what its card tells, not the cooldown that runs.</summary>
    public override void Call(string method, object? data = null)
    {
        if (method == "UpdateCooldown")
            cooldown = Convert.ToSingle(data, CultureInfo.InvariantCulture);
    }
}
