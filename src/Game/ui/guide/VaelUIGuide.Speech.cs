// Who speaks in a lesson, and where.
public partial class VaelUIGuide
{
    private const string Adjutant = "Adjutant";
    private const float TextFadeTime = 0.2f;

    // One for each panel.
    public Text[] textMain;
    public CanvasGroup[] canvasGroupTextMain;

    public Image? npcIcon;
    public Text? textNpcName;

    /// <summary>The texts of the guide are in this file, under this type, unless their key names another type.</summary>
    public int localizeFile = VaelLocalization.UI;
    public string localizeType = "UIGuide";

    public float textMainOrignPosY;
    public bool mainTextShown { get; private set; }

    /// <summary>By "key" or "type.key".</summary>
    public string GetLangText(string key)
    {
        if (key == "")
            return "";
        var parts = key.Split('.');
        return parts.Length == 1 ? VaelLocalization.Get(localizeFile, localizeType, key) : VaelLocalization.Get(localizeFile, parts[0], parts[1]);
    }

    public void ShowText(string textKey, VaelUIGuideInfoMask.TextPosition position, float postionYAdjust,
        int panelIdx = 0, VaelUIGuideInfoVoicePlay? voicePlay = null, string npc = "")
    {
        if (voicePlay is not null)
        {
            VaelUISoundPlayer.Stop();
            VaelUISoundPlayer.Play(voicePlay.name);
        }

        HideText();
        mainTextShown = true;
        if (panelIdx < 0 || panelIdx >= textMain.Length)
        {
            VaelLog.Error("Panel does not exist!");
            panelIdx = 0;
        }

        var speaker = npc == "" ? Adjutant : npc;
        if (npcIcon.Live() is { } icon)
        {
            icon.sprite = VaelResourceManager.instance.LoadAsset<Sprite>("GUI/NPCIcon", speaker);
            icon.enabled = icon.sprite != null;
        }

        if (textNpcName.Live() is { } name)
            name.text = VaelLocalization.Get(VaelLocalization.Scene, "NPCName", speaker);
        textMain[panelIdx].text = GetLangText(textKey);

        var panel = canvasGroupTextMain[panelIdx];
        var place = panel.transform.localPosition;
        panel.transform.localPosition = place with
        {
            Y = position switch
            {
                VaelUIGuideInfoMask.TextPosition.Lower => textMainOrignPosY + postionYAdjust,
                VaelUIGuideInfoMask.TextPosition.Upper => postionYAdjust - textMainOrignPosY,
                VaelUIGuideInfoMask.TextPosition.Middle => postionYAdjust,
                _ => place.Y,
            },
        };
        panel.alpha = 0;
        panel.sceneObject.isActive = true;
        Tween.Fade(panel, 1, TextFadeTime).Unscaled();
    }

    public void HideText()
    {
        foreach (var panel in canvasGroupTextMain)
            panel.sceneObject.isActive = false;
        foreach (var text in textMain)
            text.text = "";
        mainTextShown = false;
    }

    private void PrepareSpeech()
    {
        textMainOrignPosY = canvasGroupTextMain[0].transform.localPosition.Y;
        foreach (var panel in canvasGroupTextMain)
            panel.alpha = 0;
    }
}
