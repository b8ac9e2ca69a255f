/// <summary>A guest who signs out can never come back to his fleet, so he is asked first.</summary>
internal static class GuestSignOut
{
    public static void Ask(Action signOut)
    {
        if (!DataUser.instance.isGuest)
        {
            signOut();
            return;
        }

        VaelModalDialogManager.ShowWindow_MessageBoxLoss()!
            .ShowLabelWithText(VaelLocalization.GetUI("User", "SignOut"))
            .ShowMsgWithText(VaelLocalization.GetUI("User", "GuestSignOutMsg")).ShowYesWithText(VaelLocalization.GetUI("User", "SignOut")).ShowNo("Cancel")
            .SetExitCallback(ModalDialogExitCode.User1, _ => signOut());
    }
}
