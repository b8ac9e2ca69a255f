/// <summary>Skills that ships lend to their friends. Each is in one hand at most. Only the two main sides have any.</summary>
public static class BattleFriendSkillPool
{
    private static readonly List<Item>[] _sides = [[], []];

    static BattleFriendSkillPool() => GameLoop.onReset += Clear;

    /// <summary>What is left of a hull that can wait for its repair.</summary>
    private const float Scratched = 0.8f;

    /// <summary>So much less of his hull has a friend who comes first.</summary>
    private const float MuchWorse = 0.2f;

    private sealed class Item(Skill skill)
    {
        public readonly Skill skill = skill;

        /// <summary>In whose hand it is. A ship that is lost keeps nothing from its friends.</summary>
        public BattleCardTable? holder;

        private bool isRepair => skill.defaultTargetFinder is SkillTargetFriendHpRecover;

        public bool IsFreeFor(Unit unit) => skill.unit != unit && skill.IsStateReady() && (!isRepair || IsInNeed(unit))
            && (holder is null or { isLost: true } || isRepair && !holder.isCommanded && unit.hullShare < holder.unit.hullShare - MuchWorse);

        /// <summary>Whoever has no more than a scratch leaves repairs to the others, and so does whoever has a friend in greater need.</summary>
        private bool IsInNeed(Unit unit)
        {
            var left = unit.hullShare;
            if (left >= Scratched)
                return false;
            foreach (var friend in UnitManager.GetLargeUnits(unit.playerId))
                if (friend != null && friend.isAlive && friend.isAssemblyUnit && friend != skill.unit && friend.hullShare < left - MuchWorse)
                    return false;
            return true;
        }
    }

    public static void Init() => Clear();

    public static void FillCards()
    {
        for (var side = 0; side < _sides.Length; side++)
            RefreshCards(side);
    }

    /// <summary>A ship has come or gone, and its skills with it.</summary>
    public static void RefreshCards(int playerId)
    {
        if (playerId < 0 || playerId >= _sides.Length)
            return;
        var (items, skills) = (_sides[playerId], UnitManager.GetFriendSkills(playerId));
        for (var i = items.Count - 1; i >= 0; i--)
            if (items[i] is var item && Array.IndexOf(skills, item.skill) < 0)
            {
                items.RemoveAt(i);
                item.holder?.RemoveFriendHandSkill(item.skill);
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

    /// <summary>How many its friends lend right now.</summary>
    internal static int CountFor(Unit unit)
    {
        var count = 0;
        foreach (var item in ItemsOf(unit))
            count += item.IsFreeFor(unit) ? 1 : 0;
        return count;
    }

    /// <param name="index">Below <see cref="CountFor"/>.</param>
    internal static Skill Lend(Unit unit, int index, BattleCardTable holder)
    {
        foreach (var item in ItemsOf(unit))
            if (item.IsFreeFor(unit) && index-- == 0)
            {
                // Who is lost may rise from the dead.
                item.holder?.RemoveFriendHandSkill(item.skill);
                item.holder = holder;
                return item.skill;
            }

        throw new ArgumentOutOfRangeException(nameof(index));
    }

    internal static void GiveBack(Skill skill)
    {
        foreach (var items in _sides)
            if (items.Find(i => i.skill == skill) is { } item)
                item.holder = null;
    }

    private static List<Item> ItemsOf(Unit unit) => unit.playerId < _sides.Length ? _sides[unit.playerId] : _none;

    private static readonly List<Item> _none = [];
}
