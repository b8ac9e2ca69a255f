/// <summary>An indicator whose template holds one script: its class has the functions Show, Hide, which returns for how long it fades, and Cast.</summary>
public class SkillTargetIndicatorLuaBridge : SkillTargetIndicator
{
    public override void Show(Skill skill, ISkillTargetFinder finder)
    {
        base.Show(skill, finder);
        if (Get<BridgeComponent>()?.Table is { } table && table.TryBegin("Show", out var call))
            call.With(skill).With<object>(finder).Run();
    }

    protected override float OnHide(bool force) =>
        Get<BridgeComponent>()?.Table is { } table && table.TryBegin("Hide", out var call) ? call.With(force).GetOrDefault<float>() : 0;

    public override void Cast(float castStayTime)
    {
        base.Cast(castStayTime);
        if (Get<BridgeComponent>()?.Table is { } table && table.TryBegin("Cast", out var call))
            call.With(castStayTime).Run();
    }

    protected override void Draw(Unit ship) { }
}
