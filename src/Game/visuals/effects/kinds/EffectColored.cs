/// <summary>An effect whose parts take its colour.</summary>
public abstract class EffectColored : Effect
{
    /// <summary>The radius of a ship for which it is drawn; it grows and shrinks with others. 0 for one size.</summary>
    public float forRadius;

    private List<ISetColor> _setColors = [];

    public override void Awake()
    {
        base.Awake();
        _setColors = GetAllBelow<ISetColor>(inactive: true);
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        if (forRadius > 0 && model != null && model.boundRadius > 0)
            transform.localScale *= model.boundRadius / forRadius;
        Tint(color);
    }

    private protected void Tint(Color color)
    {
        foreach (var part in _setColors)
            part.SetColor(color);
    }
}

/// <summary>Part of a model's template, there from the beginning to the end.</summary>
public class EffectFix : EffectColored;

public class EffectFixEmpty : EffectFix;

/// <summary>Always there, in the colour of its side.</summary>
public class EffectColorAlways : EffectColored;

/// <summary>Always there, as it was drawn.</summary>
public class EffectEmptyAlways : Effect;
