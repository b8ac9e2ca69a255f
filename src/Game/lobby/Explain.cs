/// <summary>Tells players what something means, above what they touched.</summary>
public static class Explain
{
    private const float Seconds = 15, Distance = 25, DistanceOfGoods = 50;

    /// <summary>Nothing happens where there is nothing to tell.</summary>
    public static void Show(RectTransform touched, string text)
    {
        if (text == "")
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        VaelPopupHyperFixWidthWindow.ShowMsg(text, Above(touched), Seconds);
    }

    /// <summary>What has nothing to tell doesn't light up.</summary>
    public static ControlLook LookOf(string text) => text == "" ? ControlLook.None : ControlLook.Tint;

    /// <summary>What lies in a cell.</summary>
    public static void ShowGoods(RectTransform cell, string text)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        VaelPopupFixWidthWindow.ShowMsg(text, VaelPopupWindowHelper.GetPopupScreenPoint(cell, new Vector2(0, 1), DistanceOfGoods), Seconds);
    }

    /// <summary>The description of a value, with what stands in for {0} and so on.</summary>
    public static void ShowAttribute(RectTransform touched, string key, params object[] values) =>
        Show(touched, PartAttributeConfig.GetAttribueDesc(null, key, values));

    /// <summary>Why something can't be done.</summary>
    public static void Refuse(RectTransform touched, string key)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
        VaelPopupTextWindow.ShowMsgWithKey(key, VaelPopupWindowHelper.GetPopupScreenPoint(touched, new Vector2(0, 1)), Seconds);
    }

    /// <summary>What was touched is gone.</summary>
    public static void Hide()
    {
        VaelPopupTextWindow.HideMsg();
        VaelPopupFixWidthWindow.HideMsg();
        VaelPopupFixWindow.HideMsg();
        VaelPopupHyperFixWidthWindow.HideMsg();
        VaelPopupHyperFixWidthLongWindow.HideMsg();
    }

    /// <summary>Where texts with links go.</summary>
    public static Vector2 Above(RectTransform touched) => VaelPopupWindowHelper.GetPopupScreenPoint(touched, new Vector2(0, 1), Distance);
}
