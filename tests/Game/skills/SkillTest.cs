/// <summary>Ships with the skills that a test wants.</summary>
public abstract class SkillTest : BattleTest
{
    private int _known;

    /// <summary>A skill as its definition makes it, in the middle of a battle.</summary>
    protected Skill Learn(Unit unit, string definition, int level = 1, int star = 0) => Learn(unit, SkillFactory.Create, definition, level, star);

    /// <summary>A skill of the test's own.</summary>
    protected T Learn<T>(Unit unit, string definition = "") where T : Skill, new() => (T)Learn(unit, _ => new T(), definition);

    protected SkillInfo Info(Unit unit, string definition, int level = 1, int star = 0)
    {
        var name = $"Skill{_known++}";
        var category = definition.Contains("<Category", StringComparison.Ordinal) ? "" : """<Category useMode="SkillCaster" />""";
        Given($"Data/Info/Skill/{name}.xml", $"<Skill>{category}{definition}</Skill>");
        InfoSkill.Init();
        var info = new SkillInfo(PartOf(unit), name, 0, level - unit.level, star - unit.star, SkillInfo.Remark_Fix);
        info.ApplySkillAttr(unit, PartOf(unit));
        return info;
    }

    /// <summary>Of a carrier the hangar.</summary>
    private static Part PartOf(Unit unit) => unit is AssembleUnit ship ? ship.moduleCarriers.FirstOrDefault(ship.rootPart!) : unit.Get<Part>()!;

    private Skill Learn(Unit unit, Func<SkillInfo, Skill?> make, string definition, int level = 1, int star = 0)
    {
        var info = Info(unit, definition, level, star);
        var skill = make(info)!;
        skill.New(info, unit, PartOf(unit));
        unit.skillList.AddSpecial(skill);
        skill.Init();
        return skill;
    }
}

/// <summary>Notes what happens to it.</summary>
public class NotingSkill : Skill
{
    public readonly List<string> notes = [];
    public Action? onEnd;

    public override void OnNew() => mode = SkillCastMode.Trigger;
    public override void OnStartPrepare() => notes.Add("prepare");
    public override void OnStartCast() => notes.Add("cast");

    public override void OnEndCast()
    {
        notes.Add("end");
        onEnd?.Invoke();
    }

    public override void OnReady() => notes.Add("ready");
}
