/// <summary>Shows on the field whom a skill is for: while its card is dragged, and a while after it was played.</summary>
public class SkillTargetIndicatorManager : Manager<SkillTargetIndicatorManager>, IBattleManager
{
    /// <summary>All that were ever made; those without a skill are free.</summary>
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

    public static void HideAll() => instance.Live()?._list.ForEach(i => i.Free());
    public static void Clear() => HideAll();

    public void BattleBegin() { }
    public void BattleEnd() => Clear();

    private static Item[] Find(string name, Skill skill) =>
        instance.Live() is { } manager ? [.. manager._list.Where(i => i.skill == skill && i.indicator.name == name)] : [];

    private Item? Take(string name)
    {
        // One that hid itself, because its ship has died or its time was over, is free as well.
        if (_list.Find(i => i.indicator.name == name && (i.skill == null || !i.indicator.sceneObject.isActive)) is { } free)
            return free;
        var template = VaelResourceManager.instance.LoadAsset<SceneObject>("Model/TargetIndicator", name);
        if (template == null)
        {
            VaelLog.Error($"SkillTargetIndicatorManager.Show: there is no indicator {name}");
            return null;
        }

        var made = template.Copy(transform);
        var item = new Item(made.Get<SkillTargetIndicator>() ?? made.Add<SkillTargetIndicatorLuaBridge>());
        _list.Add(item);
        return item;
    }

    private sealed class Item(SkillTargetIndicator indicator)
    {
        public readonly SkillTargetIndicator indicator = indicator;
        public Skill? skill;

        public void Free()
        {
            skill = null;
            indicator.Hide();
        }
    }
}
