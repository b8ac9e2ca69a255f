/// <summary>Rewards and costs as texts for messages, each in the colour of its quality.</summary>
public static class RewardUtils
{
    public static string GetRewardText(IReward reward) => TextUtils.TextColor(reward.nameWithAmount, reward.qualityColor);
    public static string GetRewardText(List<IReward> rewards, string separator = " ") => string.Join(separator, rewards.Select(GetRewardText));
    public static string GetRewardText(IReward[] rewards, string separator = " ") => AsBlock(rewards.Select(GetRewardText), separator);

    public static string GetRewardGetText(IReward reward) => Received(GetRewardText(reward));
    public static string GetRewardGetText(List<IReward> rewards, string separator = " ") => Received(AsBlock(rewards.Select(GetRewardText), separator));
    public static string GetRewardGetText(IReward[] rewards, string separator = " ") => Received(GetRewardText(rewards, separator));

    public static string GetConsumeText(IConsume reward) => TextUtils.TextColor(reward.desc, reward.qualityColor);
    public static string GetConsumeText(List<IConsume> rewards, string separator = " ") => string.Join(separator, rewards.Select(GetConsumeText));
    public static string GetConsumeText(IConsume[] rewards, string separator = " ") => AsBlock(rewards.Select(GetConsumeText), separator);

    public static string GetConsumeCostText(IConsume consume) => Costs(GetConsumeText(consume));
    public static string GetConsumeCostText(List<IConsume> rewards, string separator = " ") => Costs(AsBlock(rewards.Select(GetConsumeText), separator));
    public static string GetConsumeCostText(IConsume[] rewards, string separator = " ") => Costs(GetConsumeText(rewards, separator));

    private static string Received(string text) => After("RewardGetTextFormat", text);
    private static string Costs(string text) => After("ConsumeCostTextFormat", text);

    /// <summary>Some languages have a space there already.</summary>
    private static string After(string format, string text) => VaelLocalization.FormatDefault(format, text).Replace("  ", " ");

    /// <summary>Set off from what stands before it: several things begin on a line of their own where the separator breaks lines.</summary>
    private static string AsBlock(IEnumerable<string> texts, string separator)
    {
        string[] all = [.. texts];
        return (all.Length < 2 ? " " : separator) + string.Join(separator, all);
    }
}
