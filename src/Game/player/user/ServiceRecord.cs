/// <summary>What a commander earns by playing on when the campaign is won: points, levels, and with each level a letter with a gift.</summary>
public static class ServiceRecord
{
    private const string Endless = "Endless";

    private static InfoCommonRewardList? _gifts;

    /// <summary>Of each level from 1 on, and the one that comes again and again when all levels are reached.</summary>
    private static InfoCommonRewardList gifts
    {
        get
        {
            if (_gifts is null)
                Load();
            return _gifts ?? [];
        }
    }

    private static IEnumerable<InfoCommonReward> levels => gifts.Where(gift => gift.type != Endless);

    public static bool Load() => Tables.Load<InfoCommonRewardList>("Data/Define/CommonBonus", "ServiceRecord", list =>
    {
        list.RemoveAll(gift => !gift.enable);
        _gifts = list;
    });

    /// <summary>Points that each level takes, from level 0 on.</summary>
    public static int[] GetPointLevels() => [0, .. levels.Select(level => level.number)];

    /// <summary>What comes next to somebody with so many points: the points of the last gift and of the next one. Null when nothing more comes.</summary>
    public static (int last, int next, InfoReward[] rewards)? After(int points)
    {
        var last = 0;
        foreach (var level in levels)
        {
            if (points < level.number)
                return (last, level.number, level.rewards);
            last = level.number;
        }

        if (gifts.Find(gift => gift.type == Endless) is not { number: > 0 } endless)
            return null;
        last += (points - last) / endless.number * endless.number;
        return (last, last + endless.number, endless.rewards);
    }

    /// <summary>All gifts on the way from one number of points to another.</summary>
    public static IEnumerable<InfoReward[]> Between(int points, int later)
    {
        while (After(points) is var (_, next, rewards) && next <= later)
        {
            yield return rewards;
            points = next;
        }
    }
}
