/// <summary>A field around the ship. It hurts with what that skill is worth which made the ship.</summary>
public class SkillPassiveAOESustainedHolder_Derived : Skill
{
    [Value, RefersTo(typeof(InfoBullet))] public string aoeBullet = "";

    private static readonly BulletTarget _nobody = new();

    private VirtualBullet? _field;
    private Skill? _primary;

    public override void OnNew()
    {
        mode = SkillCastMode.Passive;
        _field = BulletManager.CreateVirtualBullet(aoeBullet, unit, unit.tempEffectNode);
        if (_field == null)
            VaelLog.Error("SkillPassiveAOESustainedHolder bullet is null: " + aoeBullet);
    }

    public override void OnInit() => _field.Live()?.Init();
    public override void OnFree() => _field.Live()?.Free();
    public override void OnDelete() => _field.Live()?.sceneObject.Destroy();

    /// <summary>"SetPrimarySkill", from the skill that made the ship.</summary>
    public override void Call(string method, object? data = null)
    {
        if (method == "SetPrimarySkill")
            _primary = data as Skill;
    }

    public override void OnStartCast()
    {
        if (_primary?.attackInfo is { } info)
            _field.Live()?.bulletCtrl.Attack(_nobody, info);
    }

    public override void OnEndCast() => _field.Live()?.bulletCtrl.EndAttack();
}
