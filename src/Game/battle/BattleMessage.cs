/// <summary>What the driver tells everybody who listens, screens and scripts alike.</summary>
public static class BattleMessage
{
    public const int NS = Const.VaelMessageNamepace_Battle_1;

    // With the unit.
    public const string UnitCreate = "BattleMessage_UnitCreate";
    public const string UnitValid = "BattleMessage_UnitValid";
    public const string UnitLeave = "BattleMessage_UnitLeave";
    public const string UnitWreckage = "BattleMessage_UnitWreckage";
    public const string UnitFree = "BattleMessage_UnitFree";
    public const string UnitPrepared = "BattleMessage_UnitPrepared";

    public const string BattleEnter = "BattleMessage_BattleEnter";
    public const string BattleEntered = "BattleMessage_BattleEntered";
    public const string BattleStart = "BattleMessage_BattleStart";

    // With the result, as a number.
    public const string BattleStop = "BattleMessage_BattleStop";
    public const string BattleSettleFinish = "BattleMessage_BattleSettleFinish";
    public const string BattleQuit = "BattleMessage_BattleQuit";

    public const string BattleTaskMessageChange = "BattleMessage_TaskMessageChange";

    /// <summary>The line that tells the player what to do reads differently now.</summary>
    public static void SendTaskMessageChange() => Battle.Send(BattleTaskMessageChange);
}
