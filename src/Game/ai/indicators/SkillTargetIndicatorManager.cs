/// <summary>Shows on the field whom a skill is for: while its card is dragged, and a while after it was played.</summary>
public class SkillTargetIndicatorManager : EngineComponent, IBattleManager
{
    public static void Create() { }
    public static void Init() => Create();
    public static void Show(string name, Skill skill, ISkillTargetFinder finder) { }
    public static void Hide(string name, Skill skill) { }
    public static void Cast(string name, float castStayTime, Skill skill) { }
    public static void HideAll() { }
    public static void Clear() { }

    public void BattleBegin() { }
    public void BattleEnd() => Clear();
}
