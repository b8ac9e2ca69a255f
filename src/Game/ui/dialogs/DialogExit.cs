/// <summary>What all parts that close a dialog have in common.</summary>
internal static class DialogExit
{
    /// <summary>The sound of an answer: the dialog's own, else the usual one.</summary>
    public static void PlaySound(VaelModalDialog? dialog, ModalDialogExitCode code, string usual = "")
    {
        if (dialog.Live()?.audioDict?.GetValueOrDefault(code) is { } own)
            VaelUISoundPlayer.Play(own);
        else
            VaelUISoundPlayer.Play(usual != "" ? usual : code switch
            {
                ModalDialogExitCode.Yes => VaelUISoundId.Yes,
                ModalDialogExitCode.No => VaelUISoundId.No,
                ModalDialogExitCode.Close => VaelUISoundId.Close,
                _ => VaelUISoundId.Click,
            });
    }

    /// <summary>Closes the top dialog of the nearest manager.</summary>
    public static void ExitTop(Component from, ModalDialogExitCode code)
    {
        if (from.GetAbove<VaelModalDialogManager>() is { } manager)
            manager.Exit(code);
        else
            VaelModalDialogManager.ExitWindow(code);
    }

    public static void Exit(Component from, VaelModalDialog? dialog, ModalDialogExitCode code)
    {
        PlaySound(dialog, code);
        if (dialog.Live() is { } open)
            open.ExitEx(code);
        else
            ExitTop(from, code);
    }
}
