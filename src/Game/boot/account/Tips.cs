/// <summary>Short answers of the first screens, beside what was touched.</summary>
internal static class Tips
{
    /// <summary>Says something just above what it concerns.</summary>
    public static void Above(Component what, string words) =>
        VaelPopupTextWindow.ShowMsg(words, VaelPopupWindowHelper.GetPopupScreenPoint(what.rect!, new Vector2(0, 1)));

    /// <summary>Says it below, for what stands above may have to be read or mended.</summary>
    public static void Below(Component what, string words) => VaelPopupTextWindow.ShowBelow(words, what.rect!);

    public static void Refuse(Component what, string type, string key)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
        Above(what, VaelLocalization.GetUI(type, key));
    }
}
