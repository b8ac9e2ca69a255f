/// <summary>How the part of a reward is made.</summary>
public enum RewardPartMode
{
    Random,
    Fix,
    Data,
    Template,
    UserData,
    _Error = 99,
}
