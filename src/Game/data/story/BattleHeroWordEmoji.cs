/// <summary>Moods.</summary>
public static class BattleHeroWordEmoji
{
    public const string None = "";
    public const string Happy = "Happy";
    public const string Angry = "Angry";
    public const string Sad = "Sad";
    public const string Mad = "Mad";
}
