/// <summary>Skills that ships lend to their friends. Each is in one hand at most. Only the two main sides have any.</summary>
public static class BattleFriendSkillPool
{
    private static readonly List<Item>[] _sides = [[], []];

    static BattleFriendSkillPool() => GameLoop.onReset += Clear;

    private sealed class Item(Skill skill)
    {
        public readonly Skill skill = skill;

        /// <summary>In whose hand it is.</summary>
        public BattleCardTable? holder;
    }

    public static void Init() => Clear();

    public static void FillCards()
    {
        for (var side = 0; side < _sides.Length; side++)
            RefreshCards(side);
    }

    /// <summary>A ship has come or gone: its skills come or go with it, and what it had borrowed is free again.</summary>
    public static void RefreshCards(int playerId)
    {
        if (playerId < 0 || playerId >= _sides.Length)
            return;
        var (items, skills) = (_sides[playerId], UnitManager.GetFriendSkills(playerId));
        foreach (var item in items.ToArray())
        {
            var isGone = Array.IndexOf(skills, item.skill) < 0;
            if (isGone)
                items.Remove(item);
            if (!isGone && item.holder is not { isLost: true })
                continue;
            item.holder?.RemoveFriendHandSkill(item.skill);
            item.holder = null;
        }

        foreach (var skill in skills)
            if (!items.Exists(i => i.skill == skill))
                items.Add(new Item(skill));
    }

    public static void Clear()
    {
        foreach (var items in _sides)
            items.Clear();
    }

    /// <summary>Adds what its friends could lend it right now.</summary>
    internal static void AddFree(Unit unit, List<Skill> skills)
    {
        if (unit.playerId >= _sides.Length)
            return;
        foreach (var item in _sides[unit.playerId])
            if (item.holder is null && item.skill.unit != unit && item.skill.IsStateReady())
                skills.Add(item.skill);
    }

    internal static void Lend(Skill skill, BattleCardTable holder) => Find(skill)!.holder = holder;

    /// <summary>Its ship may be gone by then, and the skill with it.</summary>
    internal static void GiveBack(Skill skill)
    {
        if (Find(skill) is { } item)
            item.holder = null;
    }

    private static Item? Find(Skill skill) => _sides.Select(items => items.Find(item => item.skill == skill)).FirstOrDefault(static item => item is not null);
}
