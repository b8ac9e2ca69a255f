/// <summary>Tells or asks something in a few words. A box without one of the texts ignores what is set for it.</summary>
public class VaelMessageBox : VaelModalDialog
{
    public Text? textLabel;
    public Text? textMessage;
    public Text? textYes;
    public Text? textNo;
    public Text? textOK;

    /// <summary>No title, no message, and the usual words on the buttons.</summary>
    public VaelMessageBox Init() => ShowLabel(null).ShowMsg(null).ShowOK(null).ShowYes(null).ShowNo(null);

    /// <summary>
    /// Takes a key to look up in the "Default" table; the variants ending in WithText show their
    /// words as they are.
    /// </summary>
    public VaelMessageBox ShowLabel(string? labelKey) => Put(textLabel, Words(labelKey));
    public VaelMessageBox ShowLabelWithText(string? msg) => Put(textLabel, msg);
    public VaelMessageBox ShowMsg(string? msgKey) => Put(textMessage, Words(msgKey));

    /// <summary>
    /// A call with a key alone picks the overload without args, so nothing is formatted there. With
    /// an empty key the args are ignored.
    /// </summary>
    public VaelMessageBox ShowMsg(string? msgKey, params object[] args) =>
        Put(textMessage, string.IsNullOrEmpty(msgKey) ? "" : VaelLocalization.FormatUI("Default", msgKey, args));

    public VaelMessageBox ShowMsgWithText(string? msg) => Put(textMessage, msg);
    /// <summary>
    /// An empty key brings back the usual word, whereas ShowYesWithText(null) leaves the button
    /// blank.
    /// </summary>
    public VaelMessageBox ShowYes(string? yesKey) => Put(textYes, ButtonWord(yesKey, "Yes"));
    public VaelMessageBox ShowYesWithText(string? msg) => Put(textYes, msg);
    public VaelMessageBox ShowNo(string? noKey) => Put(textNo, ButtonWord(noKey, "No"));
    public VaelMessageBox ShowNoWithText(string? msg) => Put(textNo, msg);
    public VaelMessageBox ShowOK(string? okKey) => Put(textOK, ButtonWord(okKey, "OK"));
    public VaelMessageBox ShowOKWithText(string? msg) => Put(textOK, msg);

    private static string Words(string? key) => string.IsNullOrEmpty(key) ? "" : VaelLocalization.GetUI("Default", key);

    /// <summary>
    /// With the usual word "Yes", a null key looks up "Yes" and the key "Buy" looks up "Buy", both
    /// in the "Button" table.
    /// </summary>
    private static string ButtonWord(string? key, string usual) => VaelLocalization.GetUI("Button", string.IsNullOrEmpty(key) ? usual : key);

    private VaelMessageBox Put(Text? place, string? words)
    {
        // Null becomes empty text, so words from an earlier use don't stay. If the place is
        // missing, the chain still goes on.
        if (place.Live() is { } text)
            text.text = words ?? "";
        return this;
    }
}
