/// <summary>Short answers of the first screens, beside what was touched.</summary>
internal static class Tips
{
    /// <summary>Says something just above what it concerns.</summary>
    public static void Above(Component what, string words) =>
        VaelPopupTextWindow.ShowMsg(words, VaelPopupWindowHelper.GetPopupScreenPoint(what.rect!, new Vector2(0, 1)));

    public static void Refuse(Component what, string type, string key)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
        Above(what, VaelLocalization.GetUI(type, key));
    }
}
