using System.Xml.Serialization;

/// <summary>What one icon shows, or waits for.</summary>
public class QualityEffectCreateTask
{
    [XmlIgnore] public RectTransform parent = null!;
    public int quality;
    public int star;
    public SceneObject? effectQuality;
    public SceneObject? effectStarUp;
}

/// <summary>
/// Gives icons the glow of their quality and of their stars. A screen full of icons gets its effects over several
/// frames, and those that are not needed any more are used again.
/// </summary>
public class QualityEffectManager : EngineComponent
{
    private const string Folder = "GUI/Effect";
    private const int Qualities = 20, StarLevels = 6, StarsPerLevel = 5;

    /// <summary>In one frame so many are used again, or one new one is made.</summary>
    private const int MostReused = 4;

    private static QualityEffectManager? _instance;

    private readonly List<QualityEffectCreateTask> _tasks = [];
    private readonly Spares<string, SceneObject> _idle = new();
    private SceneObject?[]? _qualityTemplates;
    private SceneObject?[,]? _starTemplates;

    /// <summary>Whose turn it is.</summary>
    private int _next;

    /// <param name="pool">Carries this component and keeps what nobody needs now; without it one is made.</param>
    public static void Create(SceneObject? pool = null)
    {
        if (_instance != null)
            return;
        if (pool == null)
        {
            pool = new SceneObject(nameof(QualityEffectManager));
            pool.Add<QualityEffectManager>();
        }

        _instance = pool.Get<QualityEffectManager>();
        pool.KeepAcrossScenes();
    }

    /// <summary>Loads the templates. What has none shows nothing.</summary>
    public static void ResObjectLoad()
    {
        var manager = _instance!;
        if (manager._qualityTemplates is not null)
            return;
        manager._qualityTemplates = new SceneObject?[Qualities];
        manager._starTemplates = new SceneObject?[StarLevels, Qualities];
        for (var quality = 1; quality < Qualities; quality++)
        {
            manager._qualityTemplates[quality] = Load($"QualityEffect{quality}");
            for (var level = 1; level < StarLevels; level++)
                manager._starTemplates[level, quality] = Load($"StarUp{level}Effect{quality}");
        }
    }

    /// <summary>Asks for the effects of an icon. They appear over the next frames; asking again for the same does nothing.</summary>
    public static void Get(RectTransform parent, int quality, int star) => _instance.Live()?.Ask(parent, quality, star);

    /// <summary>Takes the effects of an icon away.</summary>
    public static void Free(RectTransform parent)
    {
        if (_instance.Live() is { } manager && manager.Find(parent) is { } task)
            manager.Remove(task);
    }

    /// <summary>Makes an effect that belongs to the caller. Null if there is no such one.</summary>
    public static SceneObject? CreateUmanagedQualityEffect(RectTransform parentRect, string name, int quality)
    {
        try
        {
            var template = Load($"{name}{quality}");
            if (template == null)
                return null;
            var effect = template.Copy(parentRect);
            FitQuality(effect, parentRect);
            return effect;
        }
        catch (Exception e)
        {
            VaelLog.Warning($"CreateUmanagedQualityEffect fail:{name}[quality:{quality}]", e);
            return null;
        }
    }

    public override void Update()
    {
        var reused = 0;
        for (var left = _tasks.Count; left > 0; left--)
        {
            if (_next >= _tasks.Count)
                _next = 0;
            var task = _tasks[_next];
            if (task.parent == null)
            {
                Remove(task);
                continue;
            }

            // Stays with an icon until it has both.
            if (!Fill(ref task.effectQuality, QualityTemplate(task.quality), task.parent, FitQuality, ref reused)
                || !Fill(ref task.effectStarUp, StarTemplate(task.star, task.quality), task.parent, FitStarUp, ref reused))
                return;
            _next++;
        }
    }

    private static SceneObject? Load(string name) => VaelResourceManager.instance.LoadAsset<SceneObject>(Folder, name);

    /// <summary>These are drawn for an icon that is 100 wide, and as high as it is.</summary>
    private static void FitQuality(SceneObject effect, RectTransform icon)
    {
        effect.rect!.sizeDelta = new Vector2(100, 100 * icon.size.Y / Math.Max(1, icon.size.X));
        effect.transform.localPosition = new Vector3(icon.rectangle.center, 0);
        effect.transform.localScale = new Vector3(icon.size.X / 100, icon.size.X / 100, 1);
    }

    private static void FitStarUp(SceneObject effect, RectTransform icon)
    {
        (effect.rect!.offsetMin, effect.rect.offsetMax) = (Vector2.Zero, Vector2.Zero);
        effect.transform.localScale = Vector3.One;
    }

    private QualityEffectCreateTask? Find(RectTransform icon)
    {
        foreach (var task in _tasks)
            if (task.parent == icon)
                return task;
        return null;
    }

    private void Ask(RectTransform parent, int quality, int star)
    {
        var (glow, stars) = (QualityTemplate(quality), StarTemplate(star, quality));
        var task = Find(parent);
        if (task is null)
        {
            if (glow != null || stars != null)
                _tasks.Add(new QualityEffectCreateTask { parent = parent, quality = quality, star = star });
            return;
        }

        if (glow != QualityTemplate(task.quality))
            PutAway(ref task.effectQuality);
        if (stars != StarTemplate(task.star, task.quality))
            PutAway(ref task.effectStarUp);
        task.quality = quality;
        task.star = star;
        if (glow == null && stars == null)
            Remove(task);
    }

    private void Remove(QualityEffectCreateTask task)
    {
        PutAway(ref task.effectQuality);
        PutAway(ref task.effectStarUp);
        var at = _tasks.IndexOf(task);
        _tasks.RemoveAt(at);
        if (at < _next)
            _next--;
    }

    /// <summary>Gives an icon its effect if it lacks one. False: enough for this frame.</summary>
    private bool Fill(ref SceneObject? effect, SceneObject? template, RectTransform icon, Action<SceneObject, RectTransform> fit, ref int reused)
    {
        if (effect != null || template == null)
            return true;
        var isReused = _idle.TryTake(template.name, out effect);
        if (!isReused)
            effect = template.Copy(icon);
        effect!.transform.SetParent(icon, keepWorld: false);
        fit(effect, icon);
        effect.isActive = true;
        return isReused && ++reused < MostReused;
    }

    private void PutAway(ref SceneObject? effect)
    {
        // One that went with its icon cannot be kept.
        if (effect != null)
        {
            effect.isActive = false;
            effect.transform.SetParent(transform, keepWorld: false);
            effect.transform.position = VaelMath.FarawayVector3;
            _idle.Add(effect.name, effect);
        }

        effect = null;
    }

    private SceneObject? QualityTemplate(int quality) => quality is > 0 and < Qualities ? _qualityTemplates?[quality] : null;

    private SceneObject? StarTemplate(int star, int quality) =>
        quality is > 0 and < Qualities && star is >= StarsPerLevel and < StarLevels * StarsPerLevel ? _starTemplates?[star / StarsPerLevel, quality] : null;
}
