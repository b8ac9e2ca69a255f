/// <summary>Skills that ships lend to their friends. Only the two main sides do.</summary>
public static class BattleFriendSkillPool
{
    public static void Init() { }
    public static void FillCards() { }
    public static void RefreshCards(int playerId) { }
    public static void Clear() { }
}
