/// <summary>Something that players can do with a part or a ship. Panels make one of each and hand the same ones to every part that they show.</summary>
public class OperButtonInfo
{
    /// <summary>Finds its sign and its words.</summary>
    public string name = "Close";

    /// <summary>In a menu it has a line for its price.</summary>
    public bool needTips;

    public Action<VaelButton>? onClick;

    /// <summary>When the wait that the click began is over.</summary>
    public Action<VaelButton, object?>? onClickAsyncResult;

    public Action<VaelButton>? onRspSucc, onRspFail;

    /// <summary>Whether it can be done now. Writes the price, or why not, on its button.</summary>
    public Func<VaelButton, bool>? onCheck;

    /// <summary>Whether a list that opens now has it; always when this is null.</summary>
    public Func<bool>? isThere;

    /// <summary>How much waits there for the player; its button says so.</summary>
    public Func<int>? waiting;

    public ZTAudio audioClick = ZTAudio.UIButtonClick;
    public ZTAudio audioError = ZTAudio.UIError;

    /// <summary>Whether the card of this part has a button for it at all.</summary>
    public virtual bool IsOffered(DataPart part) => true;

    /// <summary>What levels take together. A button for several says how many there will be.</summary>
    /// <param name="most">That the button is for.</param>
    /// <param name="levels">0 when there can be none.</param>
    protected static void ShowLevels(VaelButton button, int most, int levels, int cost)
    {
        if (most > 1)
            button.textTitle.Live()?.text = levels == 1
                ? VaelLocalization.GetUI("PartOperButton", "OneLevel")
                : VaelLocalization.FormatUI("PartOperButton", "Levels", levels == 0 ? most : levels);
        button.textTips.Live()?.text = levels == 0 ? "" : AmountChange.Create(AmountClazz.Account, "Money", cost).ToString(VaelAmount.Format.ThousandSeparated);
    }
}
