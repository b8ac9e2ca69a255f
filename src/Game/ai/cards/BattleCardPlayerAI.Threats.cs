// What threatens a ship, and which cards help against it.
public partial class BattleCardPlayerAI
{
    private enum Threat
    {
        LargeEnemy,
        SmallEnemy,
        Missile,
        HpPercent,
        DebuffToDispel,
    }

    /// <summary>What a usage gains at each of the four levels of a threat; the greatest counts. Usages without a line are good at any time.</summary>
    private static readonly Dictionary<CardUsageTypeLua, (Threat threat, int[] gains)[]> _answers = new()
    {
        [CardUsageTypeLua.Shield] =
        [
            (Threat.LargeEnemy, [-1, 1, 2, 2]), (Threat.SmallEnemy, [-1, 1, 2, 3]), (Threat.Missile, [-1, 1, 2, 3]), (Threat.HpPercent, [-1, 0, 1, 2]),
        ],
        [CardUsageTypeLua.AntiAir] = [(Threat.SmallEnemy, [-1, 2, 3, 3]), (Threat.Missile, [-1, 2, 3, 3])],
        [CardUsageTypeLua.Defence] = [(Threat.LargeEnemy, [-1, 1, 2, 2]), (Threat.HpPercent, [-1, 0, 1, 2])],
        [CardUsageTypeLua.Recover] = [(Threat.HpPercent, [-1, 0, 1, 2])],
        [CardUsageTypeLua.BuffFriendly] = [(Threat.LargeEnemy, [-1, 1, 1, 1])],
        [CardUsageTypeLua.DispelSelf] = [(Threat.DebuffToDispel, [-1, 1, 2, 2])],
    };

    private void LookAround()
    {
        var unit = _player.unit;
        _threats[(int)Threat.LargeEnemy] = unit.GetAttackTargetByLargeUnits(3);
        _threats[(int)Threat.SmallEnemy] = LevelOf(unit.GetAttackTargetBySmallUnits(11), 1, 6, 11);
        _threats[(int)Threat.Missile] = LevelOf(unit.targetOnMissileCount, 1, 4, 7);
        _threats[(int)Threat.HpPercent] = unit.hullShare switch { >= 0.99f => 0, >= 0.66f => 1, >= 0.33f => 2, _ => 3 };
        _threats[(int)Threat.DebuffToDispel] = Math.Min(3, unit.buffList.GetCanDispelCount(BuffGainType.Debuff, BuffGetMode.Normal));
    }

    private static int LevelOf(int count, int some, int many, int tooMany) => count >= tooMany ? 3 : count >= many ? 2 : count >= some ? 1 : 0;

    /// <summary>What a usage gains by the worst threat that it answers.</summary>
    private int BonusOf(CardUsageTypeLua usage)
    {
        if (!_answers.TryGetValue(usage, out var answers))
            return 0;
        var bonus = -1;
        foreach (var (threat, gains) in answers)
            bonus = Math.Max(bonus, gains[_threats[(int)threat]]);
        return bonus;
    }
}
