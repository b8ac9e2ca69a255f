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
        if (!inputBlock.shown)
            ShowUntilAnswer(r, inputBlock.Show, inputBlock.Hide);
    }

    public void ShowBlackMask(IVaelRequest r, float alpha = 1, bool hard = false, float fadeTime = -1, float delayTime = -1)
    {
        if (!blackMask.shown)
            ShowUntilAnswer(r, () => blackMask.Show(alpha, hard, fadeTime, delayTime), () => blackMask.Hide(hard, fadeTime, delayTime: 0));
    }

    public void Clear_()
    {
        inputBlock.Hide();
        rspWaitingDelay.Hide();
        blackMask.Hide();
        greyBlockMask.Hide();
    }

    private static void ShowUntilAnswer(IVaelRequest? request, Action show, Action hide)
    {
        // After one that has been answered, or that scripts could not make, nobody would take the block away again.
        if (request is not { isWaitingOrNoStart: true })
            return;
        show();
        request.AddRspSucc(_ => hide()).AddRspFail(_ => hide());
    }
}
