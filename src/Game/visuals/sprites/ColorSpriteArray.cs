/// <summary>Shows another picture for each style, and in it for each side.</summary>
public class ColorSpriteArray : EngineComponent
{
    public Sprite[] defaultSprites = [];

    public List<StyleSprites> styleSprites = [];

    public void Set(string style, int colorSpriteIndex)
    {
        if (styleSprites.Find(s => s.style == style)?.sprites is { } sprites && colorSpriteIndex < sprites.Length)
            Show(sprites[colorSpriteIndex]);
        else
            SetDefault(colorSpriteIndex);
    }

    public void SetDefault(int colorSpriteIndex = 0) =>
        Show(colorSpriteIndex < defaultSprites.Length ? defaultSprites[colorSpriteIndex] : defaultSprites.FirstOrDefault());

    private void Show(Sprite? sprite)
    {
        if (Get<SpriteRenderer>() is { } shown)
        {
            shown.sprite = sprite;
            shown.enabled = sprite != null;
        }
    }
}

/// <summary>The pictures of one style, one for each side.</summary>
[Record]
public class StyleSprites
{
    public string style = "";
    public Sprite[] sprites = [];
}
