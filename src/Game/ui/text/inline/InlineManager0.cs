/// <summary>Draws the pictures of all <see cref="InlineText0"/> in the scene, those of one asset together.</summary>
public class InlineManager0 : Manager<InlineManager0>
{
    private readonly Dictionary<(int asset, string tag), SpriteInforGroup> _groups = [];

    /// <summary>One for each asset that texts may use.</summary>
    public List<SpriteGraphic0> _spriteGraphics = [];

    public override void OnEnable()
    {
        _groups.Clear();
        foreach (var graphic in _spriteGraphics)
            if (graphic.m_spriteAsset.Live() is { } asset)
                foreach (var group in asset.ListSpriteGroup.Where(g => g.ListSpriteInfor.Count > 0))
                    _groups.TryAdd((asset.Id, group.Tag), group);
    }

    internal SpriteInforGroup? Find(int asset, string tag) => _groups.GetValueOrDefault((asset, tag));

    /// <summary>Takes over where a text has its pictures now.</summary>
    internal void Show(InlineText0 text, List<TaggedText.SpriteTagInfo> pictures)
    {
        foreach (var graphic in _spriteGraphics)
            graphic.Show(text, pictures);
    }

    internal void Forget(InlineText0 text) => Show(text, []);
}

/// <summary>The pictures of one asset in all texts.</summary>
public class SpriteGraphic0 : SpriteGraphic
{
    private readonly Dictionary<InlineText0, List<TaggedText.SpriteTagInfo>> _texts = [];

    public SpriteAsset? m_spriteAsset;

    public override void Awake()
    {
        base.Awake();
        InitSpriteAsset(m_spriteAsset);
    }

    internal void Show(InlineText0 text, List<TaggedText.SpriteTagInfo> pictures)
    {
        var own = pictures.FindAll(p => p.isPlaced && p.asset == m_spriteAsset);
        if (own.Count == 0 && !_texts.Remove(text))
            return;
        if (own.Count > 0)
            _texts[text] = own;

        Clear();
        foreach (var picture in _texts.Values.SelectMany(p => p))
            Add(picture);
    }
}
