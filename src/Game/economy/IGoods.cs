/// <summary>So much of one thing, given or paid.</summary>
public interface IGoods
{
    RewardClazz clazz { get; }

    /// <summary>A currency, an item, a part, a unit whose blueprints they are; empty where the kind says it all.</summary>
    string name { get; }

    /// <summary>For a permission its level.</summary>
    int amount { get; }

    int quality { get; }

    // As screens count it: some things are counted in hundredths.
    int amountWithPoint { get; }
    int balanceWithPoint { get; }

    /// <summary>The place in a random choice that it came from; below 0 for none.</summary>
    int randomIndex { get; set; }

    JsonNode ToJsonObject(bool shortName = true);

    /// <summary>False for what cannot be counted.</summary>
    bool AmountMul(float mul);

    // How screens show it.
    Sprite? image { get; }
    Sprite? glow { get; }
    Sprite? frame { get; }
    Sprite? gridBottom { get; }
    Color qualityColor { get; }
    Color qualityIconColor { get; }
    string nameText { get; }
    string desc { get; }
    string descInlineIcon { get; }
    string shortDesc { get; }
    string longDesc { get; }
    string amountStr { get; }
    int balance { get; }
    string balanceStr { get; }
    string balanceTextStr { get; }
}
