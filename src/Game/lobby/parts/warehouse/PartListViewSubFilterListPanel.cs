/// <summary>Narrows one list of parts: each has its own, with a choice of its own.</summary>
public class PartListViewSubFilterListPanel : EngineComponent
{
    private static readonly (PartListViewQualityFilterType type, int quality)[] _qualities =
    [
        (PartListViewQualityFilterType.All, -1),
        (PartListViewQualityFilterType.Common0, PartQuality.Common0),
        (PartListViewQualityFilterType.Good1, PartQuality.Good1),
        (PartListViewQualityFilterType.Epic2, PartQuality.Epic2),
        (PartListViewQualityFilterType.Rare3, PartQuality.Rare3),
        (PartListViewQualityFilterType.Golden4, PartQuality.Golden4),
        (PartListViewQualityFilterType.Legendary5, PartQuality.Legendary5),
    ];

    public event Action? onFilterChanged;

    /// <summary>The row of buttons.</summary>
    public SceneObject? partSubFilterList;

    /// <summary>For what only some kinds of parts are told apart by, such as guns for mining.</summary>
    public PartListViewSub2FilterButton[] partSub2FilterButtons = [];

    public CanvasGroup? canvas;

    // Unfolds a panel with the qualities, and shows the chosen one.
    public Button? buttonQualityFilterShow;
    public Text? textQualityFilterShow;

    /// <summary><see cref="PartSub._Error"/> for all.</summary>
    public PartSub partSubFilter { get; set => Choose(ref field, value); }

    // Empty for all.
    public string partSub2Filter { get; set => Choose(ref field, value); } = "";
    public string partCategoryMain { get; set => Choose(ref field, value); } = "";

    public PartListViewQualityFilterType quality { get; set => Choose(ref field, value); } = PartListViewQualityFilterType.All;

    /// <summary>For words; signs have their own colours.</summary>
    /// <param name="category">One of <see cref="PositionCategory"/>.</param>
    public static Color GetPartCategoryMainColor(string category) => category switch
    {
        PositionCategory.Attack => new Color(1, 0, 0, 1),
        PositionCategory.Skill => new Color(1, 0, 1, 1),
        PositionCategory.Defence => new Color(0.3f, 0.6f, 1, 1),
        PositionCategory.Support => new Color(0, 1, 0, 1),
        _ => new Color(0.3f, 0.9f, 1, 1),
    };

    /// <summary>-1 for any.</summary>
    public static int GetQualityFilter(PartListViewQualityFilterType type) => Array.Find(_qualities, q => q.type == type).quality;

    public void Clear()
    {
        partSubFilter = PartSub._Error;
        partSub2Filter = "";
        partCategoryMain = "";
    }

    /// <summary>Adds what the player chose here.</summary>
    public void Narrow(PartFilter filter)
    {
        if (partSubFilter != PartSub._Error)
            filter.SetPartSub(partSubFilter);
        if (partSub2Filter != "")
            filter.SetPartSub2(partSub2Filter);
        if (partCategoryMain != "")
            filter.SetPartCategoryMain(partCategoryMain);
        if (GetQualityFilter(quality) is >= 0 and var only)
            filter.SetQuality(only);
    }

    public override void OnEnable()
    {
        FilterChanged();
        LetNarrow(true);
    }

    /// <summary>Where it takes no touches it is faint.</summary>
    public void LetNarrow(bool yes)
    {
        canvas.Live()?.blocksPointer = yes;
        canvas.Live()?.alpha = yes ? 1 : 0.35f;
    }

    public virtual void FilterChanged()
    {
        buttonQualityFilterShow.Live()?.Get<WindowShowWithEffect>()?.Hide();
        if (textQualityFilterShow != null)
            (textQualityFilterShow.text, textQualityFilterShow.color) = Words(quality);
    }

    /// <summary>One button for each secondary kind that there is among these.</summary>
    public static void ShowSub2(PartListViewSub2FilterButton[] buttons, params PartSub[] kinds)
    {
        string[] subs2 = [.. PartDefine.AllSub2(kinds)];
        for (var i = 0; i < buttons.Length; i++)
            buttons[i].Init(i < subs2.Length ? subs2[i] : "");
    }

    /// <summary>Closes the gaps of hidden buttons.</summary>
    public void LayoutRebuild()
    {
        if (partSubFilterList != null)
            Layout.Rebuild(partSubFilterList.transform.parent!);
    }

    internal static (string, Color) Words(PartListViewQualityFilterType type) => GetQualityFilter(type) is >= 0 and var quality
        ? (VaelLocalization.Get("Quality", $"i{quality}"), ConstCommon.partQualityColors[quality])
        : (VaelLocalization.GetUI("PartInfo", "AllQualities"), TextUtils.normalTextColor);

    private void Choose<T>(ref T chosen, T value)
    {
        if (Equals(chosen, value))
            return;
        chosen = value;
        FilterChanged();
        onFilterChanged?.Invoke();
    }
}

/// <summary>Narrows a list while it is on; the next touch widens it again.</summary>
public abstract class PartListFilterButton : EngineComponent
{
    public SceneObject highlight;
    public Text? text;

    /// <summary>Of the list that it narrows.</summary>
    protected PartListViewSubFilterListPanel filters { get; private set; } = null!;

    protected abstract bool isChosen { get; set; }

    public override void Awake()
    {
        filters = GetAbove<PartListViewSubFilterListPanel>()!;
        Get<Button>()!.onClick += () =>
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
            isChosen = !isChosen;
        };
    }

    // Others change the choice too: the page, and places of ships.
    public override void Update()
    {
        if (highlight.isActive != isChosen)
            highlight.isActive = isChosen;
    }
}

public class PartListViewSubFilterButton : PartListFilterButton
{
    public PartSub sub;
    public Image? icon;

    protected override bool isChosen
    {
        get => filters.partSubFilter == sub;
        set => filters.partSubFilter = value ? sub : PartSub._Error;
    }

    /// <param name="sub"><see cref="PartSub._Error"/> hides the button.</param>
    /// <param name="hasPicture">Without it, there is more room for the name.</param>
    public void Init(PartSub sub, bool hasPicture = true)
    {
        this.sub = sub;
        sceneObject.isActive = sub != PartSub._Error;
        if (sub == PartSub._Error)
            return;
        text.Live()?.text = VaelLocalization.Get("PartSub", $"{sub}");
        if (icon == null)
            return;
        icon.sprite = IconCacheManager.GetIcon("GUI/CommonIcon", $"PartSubType/{sub}");
        icon.sceneObject.isActive = hasPicture;
        if (text != null)
            text.rect!.offsetMin = new Vector2(hasPicture ? icon.rect!.offsetMax.X + 10 : icon.rect!.offsetMin.X, text.rect.offsetMin.Y);
    }
}

public class PartListViewSub2FilterButton : PartListFilterButton
{
    public string sub2 = "";

    protected override bool isChosen
    {
        get => filters.partSub2Filter == sub2;
        set => filters.partSub2Filter = value ? sub2 : "";
    }

    public void Init(string sub2)
    {
        this.sub2 = sub2;
        sceneObject.isActive = sub2 != "";
        if (sub2 != "")
            text.Live()?.text = VaelLocalization.Get("PartSub2FilterLabel", sub2);
    }
}

public class PartListViewCategoryFilterButton : PartListFilterButton
{
    public string cateogry = "";
    public Image? icon;

    protected override bool isChosen
    {
        get => filters.partCategoryMain == cateogry;
        set => filters.partCategoryMain = value ? cateogry : "";
    }

    public override void Awake()
    {
        base.Awake();
        Init(cateogry);
    }

    /// <param name="category">Empty to hide the button.</param>
    public void Init(string category)
    {
        cateogry = category;
        sceneObject.isActive = category != "";
        if (category == "")
            return;
        text.Live()?.text = VaelLocalization.Get("PartCategoryMain", category);
        text.Live()?.color = PartListViewSubFilterListPanel.GetPartCategoryMainColor(category);
        icon.Live()?.sprite = Icons.Common("CategoryPositionIcon/" + category);
    }
}

public class PartListViewQualityFilterButton : PartListFilterButton
{
    public PartListViewQualityFilterType type;

    protected override bool isChosen
    {
        get => filters.quality == type;
        set => filters.quality = value ? type : PartListViewQualityFilterType.All;
    }

    public override void OnEnable()
    {
        if (text != null)
            (text.text, text.color) = PartListViewSubFilterListPanel.Words(type);
    }
}
