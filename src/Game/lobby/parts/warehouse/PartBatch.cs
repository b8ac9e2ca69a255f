/// <summary>Many parts that leave the store together.</summary>
/// <param name="parts">A copy: the store changes when they are gone.</param>
public sealed class PartBatch(IEnumerable<DataPart> parts, bool isSale)
{
    private readonly List<DataPart> _parts = [.. parts];

    /// <summary>
    /// Empty once the shop is open. Before, nothing replaces what the first ships came with, and whoever had given it away could never win again.
    /// </summary>
    public static string whyAllStay => ConfigMisc._.ShopOpenMissionCondition is var mission && Victories.IsOpen(WorldData.states, $"{mission}") ? ""
        : VaelLocalization.FormatUI("PartInfo", "AllStay", mission);

    /// <summary>What is said of parts, or of captains.</summary>
    public static string Words(string key, PartSub sub) => VaelLocalization.GetUI(sub == PartSub.ModuleHero ? "CaptainStore" : "PartViewOperation", key);

    /// <summary>Asks first if a part is among them that somebody could miss.</summary>
    /// <param name="question">Empty to go on at once.</param>
    /// <param name="above">Where the gain is told.</param>
    /// <param name="then">Only when they are gone.</param>
    public void Take(string question, Transform above, Action then)
    {
        if (_parts.Count == 0)
            return;
        if (question == "")
            Take(above, then);
        else
        {
            var box = ((VaelMessageBox)VaelModalDialogManager.ShowWindow("MessageBoxPartsGo")!).Init();
            box.GetBelow<PartQuestionList>()!.Show(_parts);
            box.ShowMsgWithText(Words(question, _parts[0].sub)).ShowYesWithText(Words(isSale ? "SellEnter" : "ResolveEnter", _parts[0].sub)).ShowNo("Cancel")
                .SetExitAudio(ModalDialogExitCode.Yes, "").SetExitCallback(ModalDialogExitCode.Yes, _ => Take(above, then));
        }
    }

    /// <summary>What they give when they are taken apart.</summary>
    public static RewardList WorthOf(IEnumerable<DataPart> parts)
    {
        var rewards = new RewardList();
        foreach (var part in parts)
            rewards.AddRange(part.GetResolveReward());
        rewards.Summary();
        return rewards;
    }

    private void Take(Transform above, Action then)
    {
        if (isSale)
        {
            var price = _parts.Sum(part => part.GetSellMoney());
            if (DataAPI.Parts_Sell(_parts, new AccountChange(AccountType.Money, price)) is null or { isError: true })
                return;
            ZTUIUtils.ShowRewardPopupText(new RewardAccount(AccountType.Money, price), above);
        }
        else
        {
            var rewards = WorthOf(_parts);
            if (DataAPI.Parts_Resolve(_parts, rewards) is null or { isError: true })
                return;
            VaelLuaClient.instance.Call("Code2Lua.MessageBoxRewardShow.ShowRewards", (IReward[])[.. rewards]);
        }

        ZTAudioPlayer.PlayOneShot(ZTAudio.UIGetItem);
        then();
    }
}
