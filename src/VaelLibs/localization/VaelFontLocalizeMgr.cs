/// <summary>The fonts of one language. Several stand on one template, and the last one that fits the chosen language counts.</summary>
public class VaelFontLocalizeStyle : EngineComponent
{
    /// <summary>The language's English name; empty for any.</summary>
    public string langName = "";

    /// <summary>A part of the language's tag; empty for any.</summary>
    public string langEigen = "";

    /// <summary>Texts name their font by its place here.</summary>
    public Font[] font = [];

    /// <summary>Added to the sizes of texts, by the same places.</summary>
    public int[] fontSizeAdjust = [];

    internal bool Fits(string language, string eigen) =>
        (langName != "" && langName == language) || (langEigen != "" && eigen.Contains(langEigen));
}

/// <summary>Tells texts which fonts the chosen language needs.</summary>
public class VaelFontLocalizeMgr
{
    public static bool enableFontLocalizeFlag = true;

    /// <summary>Null when texts keep their own fonts.</summary>
    public static Font[]? fonts;

    public static int[]? fontSizeAdjusts;
    public static SceneObject? goStyle;

    static VaelFontLocalizeMgr() => GameLoop.onReset += () =>
    {
        enableFontLocalizeFlag = true;
        fonts = null;
        fontSizeAdjusts = null;
        goStyle = null;
    };

    public static bool enableFontLocalize => enableFontLocalizeFlag && fonts is not null;

    /// <summary>Takes the styles from the scene, or else from a template. Without either nothing changes.</summary>
    public static void Init(bool loadFromAB, string stylePath, string styleName)
    {
        if (goStyle == null)
            goStyle = FindOrMake(loadFromAB, stylePath, styleName);
        if (goStyle == null)
            return;

        fonts = null;
        foreach (var style in goStyle.GetAll<VaelFontLocalizeStyle>())
            if (style.Fits(VaelLocalization.languageName, VaelLocalization.langEigen))
            {
                fonts = style.font;
                fontSizeAdjusts = style.fontSizeAdjust;
                EngineLog.Log($"Font Sytle: {style.langName} setup");
            }
    }

    private static SceneObject? FindOrMake(bool loadFromAB, string stylePath, string styleName)
    {
        var found = SceneObject.Find(nameof(VaelFontLocalizeStyle));
        if (found == null)
        {
            var template = loadFromAB
                ? VaelResourceManager.instance.LoadAsset_SceneObject(stylePath, styleName)
                : Resources.Load<SceneObject>($"{stylePath}/{styleName}");
            if (template == null)
                return null;
            found = template.Copy();
            found.name = nameof(VaelFontLocalizeStyle);
        }

        found.KeepAcrossScenes();
        return found;
    }
}
