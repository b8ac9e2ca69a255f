/// <summary>For texts of the UI.</summary>
public class VaelTextLocalize() : LocalizedText(TextLocalizationType.UI)
{
    private Text _element = null!;
    private float _ownSmallest;
    private float? _hiddenAlpha;
    private bool _hasFont;

    protected override string shownText { get => _element.text; set => _element.text = value; }
    protected override Font shownFont { get => _element.font; set => _element.font = value; }
    protected override float shownSize { get => _element.size; set => _element.size = value; }

    public override void Awake()
    {
        _element = Get<Text>()!;
        _ownSmallest = _element.smallestSize;
        base.Awake();
    }

    /// <summary>Only once: whoever changes the size later keeps it.</summary>
    public override void _TransferFont()
    {
        if (_hasFont || disableFontTransfer || !VaelFontLocalizeMgr.enableFontLocalize)
            return;
        _hasFont = true;
        base._TransferFont();
    }

    protected override void OnNewSize(int more)
    {
        if (_ownSmallest > 0 && more > 0)
            _element.smallestSize = _ownSmallest + more;
    }

    protected override void Hide(bool isHidden)
    {
        if (isHidden)
        {
            _hiddenAlpha ??= _element.color.a;
            _element.color = _element.color.WithAlpha(0);
        }
        else if (_hiddenAlpha is { } alpha)
        {
            _element.color = _element.color.WithAlpha(alpha);
            _hiddenAlpha = null;
        }
    }
}

/// <summary>Keeps what the template says when there is no such text.</summary>
public class VaelTextLocalizeKN : VaelTextLocalize
{
    [Kept] private string? _original;

    public override void Awake()
    {
        _original ??= Get<Text>()!.text;
        base.Awake();
    }

    public override void _TransferText()
    {
        var (file, type, key) = place;
        if (disableTextTransfer || VaelLocalization.GetNullIfNull(file, type, key) is not null)
            base._TransferText();
        else
            shownText = _original!;
    }
}

/// <summary>For texts in the world.</summary>
public class VaelTextMeshLocalize() : LocalizedText(TextLocalizationType.Scene)
{
    private TextRenderer _mesh = null!;

    protected override string shownText { get => _mesh.text; set => _mesh.text = value; }
    protected override Font shownFont { get => _mesh.font; set => _mesh.font = value; }
    protected override float shownSize { get => _mesh.size; set => _mesh.size = value; }

    public override void Awake()
    {
        _mesh = Get<TextRenderer>()!;
        base.Awake();
    }
}
