/// <summary>Shows on the field whom a skill is for: while its card is dragged, and a while after it was played.</summary>
public class SkillTargetIndicatorManager : Manager<SkillTargetIndicatorManager>, IBattleManager
{
    /// <summary>All that were ever made; hidden ones are free.</summary>
    private readonly List<SkillTargetIndicator> _list = [];

    public static new void Create() => Manager<SkillTargetIndicatorManager>.Create();
    public static void Init() => Create();

    /// <param name="name">A template in Model/TargetIndicator.</param>
    public static void Show(string name, Skill skill, ISkillTargetFinder finder)
    {
        Create();
        instance!.Take(name).Live()?.Show(skill, finder);
    }

    public static void Hide(string name, Skill skill)
    {
        foreach (var indicator in Find(name, skill))
            indicator.Hide();
    }

    public static void Cast(string name, float castStayTime, Skill skill)
    {
        foreach (var indicator in Find(name, skill))
            indicator.Cast(castStayTime);
    }

    public static void HideAll() => instance.Live()?._list.ForEach(static i => i.Hide());
    public static void Clear() => instance.Live()?._list.ForEach(static i => i.Hide(force: true));

    public void BattleBegin() { }
    public void BattleEnd() => Clear();

    private static SkillTargetIndicator[] Find(string name, Skill skill) =>
        instance.Live() is { } manager ? [.. manager._list.Where(i => i.skill == skill && i.name == name)] : [];

    private SkillTargetIndicator? Take(string name)
    {
        // One that still fades is not free yet. One that hid itself is, because its ship has died or its time was over.
        var free = _list.Find(i => i.name == name && !i.sceneObject.isActive);
        if (free != null)
            return free;
        var made = MarkTemplate.Make<SkillTargetIndicator, SkillTargetIndicatorLuaBridge>(name, "SkillTargetIndicatorManager.Show", transform);
        if (made != null)
            _list.Add(made);
        return made;
    }
}
