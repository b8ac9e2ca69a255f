/// <summary>New players are sent gifts as they rise. The state counts those that they got.</summary>
public class DtrlPlayerStateNewMailGift
{
    public const string stateName = "NewUserMailGift";

    private const int LastLevel = 20;

    // Levels of the player's base that bring a gift.
    private static readonly int[] _levels = [3, 5, 10, 12, 15, 18];

    public static int curLevel => ZTWorldData.states.GetInt(stateName);

    /// <summary>Whether a player of this level has another gift to get.</summary>
    /// <param name="received">So many he has already.</param>
    public static bool IsDue(int received, int level) => !IsOver(received) && received < _levels.Length && level >= _levels[received];

    /// <summary>Asks for the next gift; null when it is not due.</summary>
    public VaelRequest? Require()
    {
        var level = ZTWorldData.playerBase.level;
        if (level > LastLevel || !IsDue(curLevel, level))
            return null;
        return SessionLink.change("newUserMailGift.require", request =>
        {
            AS_SetState(request);
            return true;
        });
    }

    public void AS_SetState(JsonNode reqData)
    {
        if (!IsOver(curLevel))
            ZTWorldData.states.AS_Set(new PlayerStateValueSet(stateName) { setInt = true, valueInt = curLevel + 1 }, reqData);
    }

    private static bool IsOver(int received) => received > ConfigMisc._.NewUserMailGiftMaxLevel;
}
