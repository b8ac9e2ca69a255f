/// <summary>What a part can do, value by value, and below it what makes it special.</summary>
public class PartAttributeListPanel : EngineComponent
{
    private const string Others = "Other";

    /// <summary>Longer values have a line for themselves.</summary>
    private const int LongestShort = 13;

    private readonly List<PartAttributeItem> _values = [];
    private readonly List<IPartBlockRow> _blocks = [];
    private Part? _part;
    private PartInfoPanel? _panel;

    public SceneObject prefabPartAttributeItem, prefabPartAttributeLine;

    /// <summary>For values told by signs, where they look different from all others.</summary>
    public SceneObject? prefabPartAttrIconsItem;

    public SceneObject prefabAffixItem, prefabCharBlockItem;

    /// <summary>Hold the rows, where a template keeps values and traits apart.</summary>
    public Transform? valueList, blockList;

    /// <summary>Titles and lines that come and go with the list.</summary>
    public SceneObject[] labelObjects = [];

    /// <summary>Leads to what others give the part, such as its hull. It stands there when they do.</summary>
    public Button? buttonOthers;

    public override void Awake() => buttonOthers.Live()?.onClick += ToggleOthers;

    /// <param name="reload">There may be other rows than before.</param>
    public void Show(PartInfoPanel partInfoPanel, PartInfoCollector partInfoText, Part part, bool reload)
    {
        _panel = partInfoPanel;
        var blocks = partInfoText.charList.FindAll(block => block.titleKey != Others || (buttonOthers != null && ZTOption.partInfoOtherCharShow));
        if (partInfoText.attrList.Count == 0 && partInfoText.charList.Count == 0)
        {
            Hide();
            return;
        }

        SetShown(true);
        if (reload || _part != part || _values.Count != partInfoText.attrList.Count || _blocks.Count != blocks.Count)
        {
            Clear();
            _part = part;
            foreach (var attr in partInfoText.attrList)
                _values.Add(RowOf(attr));
            foreach (var block in blocks)
                _blocks.Add((blockList.Live() ?? transform).Add<IPartBlockRow>(block.IsAffix() ? prefabAffixItem : prefabCharBlockItem));
        }

        for (var i = 0; i < _values.Count; i++)
            _values[i].Init(part, partInfoText.attrList[i]);
        for (var i = 0; i < _blocks.Count; i++)
            _blocks[i].Show(blocks[i], part);
        valueList.Live()?.sceneObject.isActive = valueList!.childCount > 0;
        blockList.Live()?.sceneObject.isActive = blockList!.childCount > 0;
        if (buttonOthers == null)
            return;
        buttonOthers.sceneObject.isActive = partInfoText.charList.Exists(block => block.titleKey == Others);
        buttonOthers.GetBelow<Text>(inactive: true)!.text = VaelLocalization.GetUI("PartInfo", ZTOption.partInfoOtherCharShow ? "HideOthers" : "ShowOthers");
    }

    public void Hide()
    {
        Clear();
        SetShown(false);
    }

    private void ToggleOthers()
    {
        ZTOption.partInfoOtherCharShow.Set(!ZTOption.partInfoOtherCharShow);
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        _panel.Live()?.RefreshWithWindowChange(true);
    }

    private PartAttributeItem RowOf(PartAttribute attr)
    {
        var (list, template) = IsLong(attr) ? (blockList, prefabPartAttributeLine) : (valueList, prefabPartAttributeItem);
        if (attr is PartAttributeIcon)
            template = prefabPartAttrIconsItem.Live() ?? template;
        return (list.Live() ?? transform).Add<PartAttributeItem>(template);
    }

    /// <summary>Colours don't count.</summary>
    private static bool IsLong(PartAttribute attr)
    {
        var (letters, isTag) = (0, false);
        foreach (var c in attr.GetValueText())
        {
            isTag |= c == '<';
            letters += isTag ? 0 : 1;
            isTag &= c != '>';
        }

        return letters > LongestShort;
    }

    private void Clear()
    {
        _values.ForEach(row => row.sceneObject.DestroyImmediate());
        _blocks.ForEach(row => ((EngineComponent)row).sceneObject.DestroyImmediate());
        _values.Clear();
        _blocks.Clear();
        _part = null;
    }

    private void SetShown(bool yes)
    {
        sceneObject.isActive = yes;
        foreach (var label in labelObjects)
            label.isActive = yes;
    }
}

/// <summary>A row that tells about one source of characteristics.</summary>
public interface IPartBlockRow
{
    void Show(CharInfoBlock block, Part part);
}

/// <summary>One value. A touch says what it means.</summary>
public class PartAttributeItem : EngineComponent
{
    private PartAttribute? _attr;
    private Part? _part;

    /// <summary>The whole line, or only its name where the value stands apart.</summary>
    public Text text;

    public Text? textValue;

    public override void Awake() => Get<Button>()?.onClick += () =>
    {
        if (_attr is not null && _part != null)
            Explain.Show(rect!, _attr.ToDetailDescText(_part));
    };

    public void Init(Part part, PartAttribute partAttr)
    {
        _part = part;
        _attr = partAttr;
        text.text = textValue != null ? partAttr.GetNameText() : partAttr.ToTextString();
        textValue.Live()?.text = partAttr.GetValueText();
        Get<Button>()?.look = Explain.LookOf(partAttr.ToDetailDescText(part));
    }
}

/// <summary>What a part brings by itself, a flaw, or what its set gives.</summary>
public class PartCharBlockInfoPanel : EngineComponent, IPartBlockRow
{
    private const string Fix = "Fix", Flaw = "Flaw";

    public Text? textInfo, textTitle;

    /// <summary>Take the colour of the block.</summary>
    public Image[] imageBg = [];

    /// <summary>Hidden where there is nothing to say above the text.</summary>
    public SceneObject? panelTitle;

    // One of them shows.
    public SceneObject? bgNormal, bgFlaw;

    public void Init(CharInfoBlock charInfoBlock, Part part)
    {
        foreach (var image in imageBg)
            image.color = charInfoBlock.color.WithAlpha(image.color.a);
        var isHero = part.partSub == PartSub.ModuleHero;
        textTitle.Live()?.text = charInfoBlock.GetTitleText(isHero, part.name);
        panelTitle.Live()?.isActive = !isHero || charInfoBlock.titleKey != Fix;
        textInfo.Live()?.text = charInfoBlock.GetAllText(hasTitle: false, isHero, part.name);
        bgNormal.Live()?.isActive = charInfoBlock.titleKey != Flaw;
        bgFlaw.Live()?.isActive = charInfoBlock.titleKey == Flaw;
    }

    void IPartBlockRow.Show(CharInfoBlock block, Part part) => Init(block, part);
}
