/// <summary>What players wonder about in a battle. Each word comes once, at the moment it explains.</summary>
public static class BattleTips
{
    /// <summary>False if the player has been told before.</summary>
    /// <param name="tip">A text of "BattleMsg".</param>
    public static bool TellOnce(string tip, params object[] values)
    {
        var isTold = VaelPerfBool.Create(tip, false);
        if (isTold)
            return false;
        isTold.Set(true);
        VaelMsgScrollManager.ShowMsg(VaelLocalization.FormatScene("BattleMsg", tip, values));
        return true;
    }
}
