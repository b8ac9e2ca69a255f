/// <summary>How a dialog was left: which of its answers was chosen.</summary>
public enum ModalDialogExitCode
{
    Ok = 1,
    Yes = 2,
    No = 3,
    Close = 4,
    Cancel = 5,
    Redirect = 6,
    Other = 7,
    User1 = 101,
    User2 = 102,
    User3 = 103,
    User4 = 104,
}

public delegate void ModalDialogExitCallback(VaelModalDialog md);
