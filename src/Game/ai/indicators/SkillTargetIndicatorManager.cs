/// <summary>Shows on the field whom a skill is for: while its card is dragged, and a while after it was played.</summary>
public class SkillTargetIndicatorManager : Manager<SkillTargetIndicatorManager>, IBattleManager
{
    /// <summary>All that were ever made; hidden ones are free.</summary>
    private readonly List<Item> _list = [];

    public static new void Create() => Manager<SkillTargetIndicatorManager>.Create();
    public static void Init() => Create();

    /// <param name="name">A template in Model/TargetIndicator.</param>
    public static void Show(string name, Skill skill, ISkillTargetFinder finder)
    {
        Create();
        if (instance!.Take(name) is not { } item)
            return;
        item.skill = skill;
        item.indicator.Show(skill, finder);
    }

    public static void Hide(string name, Skill skill)
    {
        foreach (var item in Find(name, skill))
            item.Free();
    }

    public static void Cast(string name, float castStayTime, Skill skill)
    {
        foreach (var item in Find(name, skill))
            item.indicator.Cast(castStayTime);
    }

    public static void HideAll() => instance.Live()?._list.ForEach(static i => i.Free());
    public static void Clear() => instance.Live()?._list.ForEach(static i => i.Free(force: true));

    public void BattleBegin() { }
    public void BattleEnd() => Clear();

    private static Item[] Find(string name, Skill skill) =>
        instance.Live() is { } manager ? [.. manager._list.Where(i => i.skill == skill && i.indicator.name == name)] : [];

    private Item? Take(string name)
    {
        // One that still fades is not free yet. One that hid itself is, because its ship has died or its time was over.
        if (_list.Find(i => i.indicator.name == name && !i.indicator.sceneObject.isActive) is { } free)
            return free;
        var made = MarkTemplate.Make<SkillTargetIndicator, SkillTargetIndicatorLuaBridge>(name, "SkillTargetIndicatorManager.Show", transform);
        if (made == null)
            return null;
        var item = new Item(made);
        _list.Add(item);
        return item;
    }

    private sealed class Item(SkillTargetIndicator indicator)
    {
        public readonly SkillTargetIndicator indicator = indicator;
        public Skill? skill;

        public void Free(bool force = false)
        {
            skill = null;
            indicator.Hide(force);
        }
    }
}
