using System.Xml.Serialization;

/// <summary>
/// How a ship, a weapon, a shot or a thing in space looks: its body, the points on it, the effects and animations that it
/// plays by name, and the form in which it can be hit.
/// </summary>
public sealed partial class Model : EngineComponent
{
    // Given by the template, or found when the model is set up.
    public Renderer? mainRenderer;
    public Collider2D? mainCollider;

    /// <summary>Parts of the body that are shown and hidden together.</summary>
    [XmlIgnore] public List<SceneObject> modelSubs = [];

    /// <summary>Inner ones from the template, then weapons and sub-units that joined later.</summary>
    [XmlIgnore] public List<Model> childModels = [];

    /// <summary>All that makes up the body; these share the sorting of the model.</summary>
    [XmlIgnore] public List<Renderer> modelRenderers = [];

    /// <summary>Effects that are there as long as the model is.</summary>
    [XmlIgnore] public List<Effect> modelEffects = [];

    /// <summary>Effects that are kept and played again, by the names of their definitions.</summary>
    [XmlIgnore] public Dictionary<string, Effect> effectPlays = [];

    [XmlIgnore] public Animator? animator;
    [XmlIgnore] public Animator[] animators = [];

    /// <summary>None on an inner child model, which plays no animation.</summary>
    [XmlIgnore] public SpriteAnim[]? spriteAnims;

    /// <summary>Where effects without a point of their own sit.</summary>
    [XmlIgnore] public Transform? effectTempNode;

    /// <summary>Where generated things go.</summary>
    [XmlIgnore] public Transform? extraDefaultNode;

    [XmlIgnore] public InfoModel? infoModel;

    /// <summary>The effects of the definition, of its style and of whoever made the model, in one list.</summary>
    [XmlIgnore] public InfoEffectList infoEffectList = [];

    [XmlIgnore] public int sortingOrderOffset;
    [XmlIgnore] public int sortingLayerID;

    /// <summary>Go when the model goes.</summary>
    [XmlIgnore] public List<SceneObject> extraObjects = [];

    // The box around the collider, without the turn of the ship. The second radius is that of the inner circle.
    [XmlIgnore] public Bounds bound;
    [XmlIgnore] public float boundRadius;
    [XmlIgnore] public float boundRadius2;
    [XmlIgnore] public Vector3 boundCenter2;

    [XmlIgnore] public Color color;
    [XmlIgnore] public float refScale = 1;
    [XmlIgnore] public Vector3 templateOriginScale = Vector3.One;
    [XmlIgnore] public string style = "";
    [XmlIgnore] public int faction;

    /// <summary>Found inside the template of its parent, whose definition it uses.</summary>
    [XmlIgnore] public bool innerChildModel;

    public float originalScale => templateOriginScale.X * refScale;
    public Color styleMainColor => InfoFaction.GetMainColor(faction, style);

    public Color GetStyleColor(string colorName) => GetStyleColor(colorName, Color.white);
    public Color GetStyleColor(string colorName, Color defaultColor) => InfoFaction.GetColor(faction, style, colorName, defaultColor);

    /// <summary>Begins anew; for a ship or a shot that is used again.</summary>
    public void Init()
    {
        RefuseInner(nameof(Init));
        LookAsDrawn();
        sceneObject.Broadcast(nameof(Effect.MC_EffectResetIncludePosition), "");
    }

    /// <summary>The model has jumped: trails must not show the way.</summary>
    public void PositionReset()
    {
        RefuseInner(nameof(PositionReset));
        sceneObject.Broadcast(nameof(Effect.MC_EffectPositionReset));
    }

    /// <param name="killTweenAndTimer">Forgets calls that were to come with an effect or an animation.</param>
    public void Free(bool killTweenAndTimer = false)
    {
        RefuseInner(nameof(Free));
        sceneObject.Broadcast(nameof(Effect.MC_EffectStop));
        if (killTweenAndTimer)
        {
            Tween.Stop(this);
            BattleTimer.RemoveTimer(this);
        }

        if (infoModel is null)
            return;
        foreach (var anim in infoModel.infoAnimList.Keys)
            UseAnimStop(anim);
    }

    public void AddExtraObject(SceneObject obj) => extraObjects.Add(obj);

    public void DeleteExtraObject()
    {
        extraObjects.ForEach(o => o.Destroy());
        extraObjects.Clear();
    }

    public override void OnDestroy() => DeleteExtraObject();

    /// <summary>Whatever became of it before: it may have vanished, and its guns with it.</summary>
    private void LookAsDrawn()
    {
        foreach (var picture in modelRenderers)
            if (picture != null)
                picture.Get<PictureLook>()?.TakeOffAll();
        foreach (var child in childModels)
            child.Live()?.LookAsDrawn();
    }

    private void RefuseInner(string operation)
    {
        if (innerChildModel)
            VaelLog.Error($"Model.{operation}: cannot use for innerChildModel");
    }
}
