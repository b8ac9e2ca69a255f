/// <summary>What players wonder about in a battle. Each word comes once, at the moment it explains.</summary>
public static class BattleTips
{
    /// <param name="tip">A text of "BattleMsg".</param>
    public static void TellOnce(string tip, params object[] values)
    {
        var isTold = VaelPerfBool.Create(tip, false);
        if (isTold)
            return;
        isTold.Set(true);
        VaelMsgScrollManager.ShowMsg(VaelLocalization.FormatScene("BattleMsg", tip, values));
    }
}
