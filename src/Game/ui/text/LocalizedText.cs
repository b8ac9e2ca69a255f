using System.Collections;

/// <summary>
/// Puts a text of the player's language, and the font that it needs, into the element beside it. The text is looked up
/// again whenever the object is activated, so a new language shows when a screen is next opened.
/// </summary>
public abstract class LocalizedText : EngineComponent
{
    [Kept] private int _file;
    [Kept] private bool _isSet;
    private float _ownSize;
    private bool _isShown;

    /// <summary>Where the name of the text comes from.</summary>
    public enum UISourceFrom
    {
        Key = 0,

        /// <summary>The name of the object.</summary>
        Name = 1,

        /// <summary>What the template has written into the element.</summary>
        Text = 2,
    }

    public UISourceFrom sourceFrom = UISourceFrom.Text;
    public string key = "";

    /// <summary>Empty: the type of the present scene.</summary>
    public string type = "";

    /// <summary>Put into the text at {0}.</summary>
    public string param = "";

    public TextLocalizationType langType = TextLocalizationType.UI;
    public bool disableTextTransfer;
    public bool disableFontTransfer;

    /// <summary>Which font of the language: see <see cref="VaelFontLocalizeStyle"/>.</summary>
    public int fontIndex;

    /// <summary>Other sizes for some languages: "En,-4;Cn,2".</summary>
    public string specialCaseAdjust = "";

    protected LocalizedText(TextLocalizationType setFile) => _file = (int)setFile;

    /// <summary>The file, type and name of the text.</summary>
    protected (int file, string type, string key) place =>
        _isSet ? (_file, type, key) : ((int)langType, type == "" ? VaelLocalization.sceneName : type, key);

    protected abstract string shownText { get; set; }
    protected abstract Font shownFont { get; set; }
    protected abstract float shownSize { get; set; }

    /// <summary>Shows another text from now on.</summary>
    /// <param name="langId">Its file.</param>
    public virtual void Set(int langId, string type, string key, string param)
    {
        _isSet = true;
        _file = langId;
        this.type = type;
        this.key = key;
        Refresh(param);
    }

    /// <summary>Shows the same text with another value in it.</summary>
    public virtual void Refresh(string param)
    {
        this.param = param;
        if (_isShown)
            _TransferText();
    }

    public override void Awake()
    {
        _ownSize = shownSize;
        if (_isSet || disableTextTransfer)
            return;
        if (sourceFrom == UISourceFrom.Name)
            key = name;

        // Whoever copies this object later copies a translated text, which is no key any more.
        if (sourceFrom == UISourceFrom.Text)
        {
            key = shownText;
            sourceFrom = UISourceFrom.Key;
        }
    }

    /// <summary>At once, if it can: whatever a page writes into the element afterwards stays.</summary>
    public override void OnEnable()
    {
        if (VaelLocalization.initializeAndNoError)
            Show();
        else
            StartTask(ShowWhenReady());
    }

    public virtual void _TransferText()
    {
        if (disableTextTransfer)
            return;
        var (file, type, key) = place;
        shownText = param == "" ? VaelLocalization.Get(file, type, key) : VaelLocalization.Format(file, type, key, param ?? "");
    }

    public virtual void _TransferFont()
    {
        if (disableFontTransfer || !VaelFontLocalizeMgr.enableFontLocalize)
            return;
        var font = VaelFontLocalizeMgr.fonts!.ElementAtOrDefault(fontIndex);
        if (font == null || shownFont == font)
            return;
        shownFont = font;
        var more = (VaelFontLocalizeMgr.fontSizeAdjusts?.ElementAtOrDefault(fontIndex) ?? 0) + OwnAdjust();
        shownSize = _ownSize + more;
        OnNewSize(more);
    }

    /// <summary>Hides the element until its text is known, and shows it again.</summary>
    protected virtual void Hide(bool isHidden) { }

    /// <param name="more">What the font of the language adds to the size.</param>
    protected virtual void OnNewSize(int more) { }

    private IEnumerator ShowWhenReady()
    {
        if (!disableTextTransfer)
            shownText = "";
        Hide(true);
        while (!VaelLocalization.initializeAndNoError)
            yield return null;
        Show();
    }

    private void Show()
    {
        _isShown = true;
        Hide(false);
        _TransferFont();
        _TransferText();
    }

    private int OwnAdjust()
    {
        var adjust = 0;
        foreach (var entry in specialCaseAdjust.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = entry.Split(',');
            if (!VaelLocalization.langEigen.Contains(parts[0]))
                continue;
            if (parts.Length < 2 || !int.TryParse(parts[1], out var found))
                break;
            adjust = found;
        }

        return adjust;
    }
}
