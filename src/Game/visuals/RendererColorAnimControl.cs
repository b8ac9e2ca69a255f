using System.Xml.Serialization;

/// <summary>Fades whatever is seen on its object: a picture, a text, a material, a light, a group. Scripts fade whole trees with it.</summary>
public class RendererColorAnimControl : EngineComponent
{
    public enum TargetType
    {
        Unset = 0,
        CanvasGroup = 2,
        Image = 3,
        Light = 4,
        Renderer = 6,
        SpriteRenderer = 7,
        Text = 10,
    }

    /// <summary>One fade. Strengths are shares of what the object showed at first.</summary>
    public class Param
    {
        /// <summary>Below 0: from what is seen now.</summary>
        public float startValueFloat = -1;

        public float endValueFloat;
        public float duration;

        /// <summary>Runs on real time.</summary>
        public bool timeIgnore;

        public Action? onComplete;
    }

    [XmlIgnore] public Component? target;
    [XmlIgnore] public TargetType targetType;
    [XmlIgnore] public Tween? tween;

    private float _full;
    private Action? _onEnd;
    private Func<float>? _get;
    private Action<float> _set = _ => { };

    /// <summary>Gives everything that is seen on an object and below it such a control.</summary>
    public static void CreateChildrenRendererColorAnimControl(SceneObject go)
    {
        foreach (var seen in go.GetAllBelow<Component>(inactive: true))
            if (seen is Renderer or Image or Text or CanvasGroup)
                seen.sceneObject.Need<RendererColorAnimControl>();
    }

    public override void Awake()
    {
        if (Get<SpriteRenderer>() is { } sprite)
            Take(sprite, TargetType.SpriteRenderer, () => sprite.color.a, a => sprite.color = sprite.color.WithAlpha(a));
        else if (Get<Light>() is { } light)
            Take(light, TargetType.Light, () => light.intensity, i => light.intensity = i);
        else if (Get<Renderer>() is { } renderer)
        {
            if (renderer.sharedMaterial.Live()?.Has("_Color") == true)
                Take(renderer, TargetType.Renderer, () => renderer.material.color.a, a => renderer.material.color = renderer.material.color.WithAlpha(a));
        }
        else if (Get<Image>() is { } image)
            Take(image, TargetType.Image, () => image.color.a, a => image.color = image.color.WithAlpha(a));
        else if (Get<Text>() is { } text)
            Take(text, TargetType.Text, () => text.color.a, a => text.color = text.color.WithAlpha(a));
        else if (Get<CanvasGroup>() is { } group)
            Take(group, TargetType.CanvasGroup, () => group.alpha, a => group.alpha = a);
    }

    /// <summary>Also a message: told to an object, all below it fade together.</summary>
    public void MC_Fade(Param p)
    {
        if (_get is null)
            return;
        // This one cuts the last one short: whoever waited for it would wait for ever.
        TellEnd();
        if (p.startValueFloat >= 0)
            _set(p.startValueFloat * _full);

        // What the template lets pulse holds still meanwhile.
        var others = GetAll<TweenAnimation>();
        others.ForEach(o => o.Pause());
        _onEnd += p.onComplete;
        var fade = Tween.Change(this, "fade", _get, _set, p.endValueFloat * _full, p.duration).Then(() =>
        {
            others.ForEach(o => o.Live()?.Restart());
            TellEnd();
        });
        tween = p.timeIgnore ? fade.Unscaled() : fade;
    }

    private void TellEnd()
    {
        var told = _onEnd;
        _onEnd = null;
        told?.Invoke();
    }

    private void Take(Component seen, TargetType type, Func<float> get, Action<float> set)
    {
        target = seen;
        targetType = type;
        _get = get;
        _set = set;
        _full = get();
    }
}
