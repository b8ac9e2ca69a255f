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

        VaelModalDialogManager.ShowWindow_MessageBoxYesNo()!
            .ShowMsgWithText(VaelLocalization.GetUI("User", "GuestSignOutMsg")).ShowYes("OK").ShowNo("Cancel")
            .SetExitCallback(ModalDialogExitCode.Yes, _ => signOut());
    }
}
