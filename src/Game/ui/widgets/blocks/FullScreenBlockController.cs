/// <summary>Blocks the whole screen while the game waits for something.</summary>
public partial class FullScreenBlockController : Manager<FullScreenBlockController>
{
    /// <summary>Takes touches without being seen.</summary>
    public VaelFullScreenBlock inputBlock;

    /// <summary>Says after a while that an answer is awaited.</summary>
    public VaelFullScreenBlockDelay rspWaitingDelay;

    public VaelFullScreenBlockDelay blackMask;

    // For whoever wants them.
    public VaelFullScreenBlock greyBlockMask;
    public VaelFullScreenBlock iapGreyBlockMask;

    /// <summary>Takes touches until the request is answered, well or not.</summary>
    public static void ShowInputBlockRspWaitingScreen(IVaelRequest r) => instance.Live()?.ShowInputBlockRspWaiting(r);

    public static void ShowBlackMaskScreen(IVaelRequest r, float alpha = 1, bool hard = false, float fadeTime = -1, float delayTime = -1) =>
        instance.Live()?.ShowBlackMask(r, alpha, hard, fadeTime, delayTime);

    /// <summary>Takes all of them away.</summary>
    public static void Clear() => instance.Live()?.Clear_();

    public void ShowInputBlockRspWaiting(IVaelRequest r)
    {
        if (inputBlock.shown)
            return;
        inputBlock.Show();
        OnAnswer(r, inputBlock.Hide);
    }

    public void ShowBlackMask(IVaelRequest r, float alpha = 1, bool hard = false, float fadeTime = -1, float delayTime = -1)
    {
        if (blackMask.shown)
            return;
        blackMask.Show(alpha, hard, fadeTime, delayTime);
        OnAnswer(r, () => blackMask.Hide(hard, fadeTime, delayTime: 0));
    }

    public void Clear_()
    {
        inputBlock.Hide();
        rspWaitingDelay.Hide();
        blackMask.Hide();
        greyBlockMask.Hide();
    }

    private static void OnAnswer(IVaelRequest request, Action then) => request.AddRspSucc(_ => then()).AddRspFail(_ => then());
}
