using System.Xml.Serialization;

/// <summary>How far parts can grow, and what levels and stars add to their values.</summary>
[XmlRoot("PartGrowth")]
public class ConfigPartGrowth : ConfigTable<ConfigPartGrowth>
{
    public const int starUpAddFactor = 5;

    public static float potentialAttrLevelUpFactor, potentialAttrStarUpFactor;

    /// <summary>Stars that free the sleeping characteristics of a part, one after the other.</summary>
    public static int[] StarUpUnlockCharCondition = [5, 10, 15, 20, 25, 30];

    // By quality.
    [XmlArrayItem("Quality")] public int[] PartMaxStar;

    /// <summary>The highest level at each star.</summary>
    [XmlArrayItem("Star")] public VaelXmlField<int>[] PartStarLevelLimit;

    public float PotentialAttrLevelUpFactor, PotentialAttrStarUpFactor;
    public float ScoreBaseValueFactor, ScoreLevelAddRate, ScoreStarAddRate;
    public float BaseValueSpecialQualityFactor, BaseValueRandomQualityFactor;

    /// <summary>By <see cref="PartSub"/>.</summary>
    [XmlArrayItem("PartSub")] public VaelXmlField<float>[] BaseValuePartSubFactor;

    public float StarUpAddFactor, StarUpSkillLevelFactor;

    /// <summary>Qualities behind the end of the list have no stars.</summary>
    public static int GetMaxStar(int quality) => _.PartMaxStar.ElementAtOrDefault(quality);

    /// <summary>Stars beyond the end of the list bring no more levels, nor do those that no player can reach.</summary>
    public static int GetHighestLevel(int star) =>
        Math.Min(ConfigCommon._.PlayerBaseMaxLevel, _.PartStarLevelLimit[Math.Clamp(star, 0, _.PartStarLevelLimit.Length - 1)]);

    public static float GetPotentialAttrLevelUpFactor(int potential) => potentialAttrLevelUpFactor * potential + 1;
    public static float GetPotentialAttrStarUpFactor(int potential) => potentialAttrStarUpFactor * potential + 1;

    /// <summary>The shares of a value that come from the part itself, its level and its stars.</summary>
    public static void GetUp(out int base_, out int levelUp, out int starUp, IGrowing part, int base1, int levelUp1, int starUp1)
    {
        base_ = base1;
        levelUp = AttributeValueFmt.I(LevelFactor(part) * (levelUp1 * (part.level - 1)));
        starUp = AttributeValueFmt.I(StarFactor(part) * (starUp1 * part.star));
    }

    /// <inheritdoc cref="GetUp(out int, out int, out int, IGrowing, int, int, int)"/>
    public static void GetUp(out float base_, out float levelUp, out float starUp, IGrowing part, float base1, float levelUp1, float starUp1)
    {
        base_ = AttributeValueFmt.F(base1);
        levelUp = AttributeValueFmt.F(LevelFactor(part) * ((part.level - 1) * levelUp1));
        // Fractions grow twice as fast with stars as whole numbers do: all their values are balanced for it.
        starUp = part.star * starUp1 + AttributeValueFmt.F(part.star * starUp1 * StarFactor(part));
    }

    public static void GetOneLevelUpAdd(out int value, IGrowing part, int base1, int levelUp1, int starUp1) =>
        value = AttributeValueFmt.I(LevelFactor(part) * levelUp1);

    /// <inheritdoc cref="GetOneLevelUpAdd(out int, IGrowing, int, int, int)"/>
    public static void GetOneLevelUpAdd(out float value, IGrowing part, float base1, float levelUp1, float starUp1) =>
        value = AttributeValueFmt.F(LevelFactor(part) * levelUp1);

    public static void GetOneStarUpAdd(out int value, IGrowing part, int base1, int levelUp1, int starUp1) =>
        value = AttributeValueFmt.I(StarFactor(part) * starUp1);

    /// <inheritdoc cref="GetOneStarUpAdd(out int, IGrowing, int, int, int)"/>
    public static void GetOneStarUpAdd(out float value, IGrowing part, float base1, float levelUp1, float starUp1) =>
        value = starUp1 + AttributeValueFmt.F(StarFactor(part) * starUp1);

    public static float GetSkillLevelUp(int level, float levelUp1) => (level - 1) * levelUp1;
    public static float GetSkillStarUp(int level, int star, float starUp1) => star * starUp1;
    public static float GetSkillOneStarUpAdd(float starUp1) => starUp1;

    protected override void OnLoaded()
    {
        potentialAttrLevelUpFactor = PotentialAttrLevelUpFactor;
        potentialAttrStarUpFactor = PotentialAttrStarUpFactor;
    }

    private static float LevelFactor(IGrowing part) => GetPotentialAttrLevelUpFactor(part.potential);
    private static float StarFactor(IGrowing part) => GetPotentialAttrStarUpFactor(part.potential);
}
