/// <summary>From a copied template to a model: its parts are found, coloured, sorted and measured.</summary>
public sealed partial class Model
{
    /// <param name="color">Transparent for the main colour of the side.</param>
    /// <param name="scale">On top of the template's own; 0 leaves it.</param>
    /// <param name="sortLayerId">0 leaves the layers of the template.</param>
    /// <param name="effectList">More effects, which win over those of the definition.</param>
    public void New(InfoModel? infoModel, int faction, string style, Color color, float scale, int sortLayerId,
        int sortingOrderOffset, InfoEffectList? effectList)
    {
        FindParts();
        this.infoModel = infoModel;
        this.faction = faction;
        this.style = style;
        this.color = color.a > 0 ? color : styleMainColor;
        refScale = scale > 0 ? scale : 1;
        transform.localScale = templateOriginScale * refScale;

        var look = InfoFaction.GetColorSpriteIndex(faction, style);
        foreach (var variants in GetAllBelow<ColorSpriteArray>(inactive: true))
            variants.Set(style, look);
        foreach (var colored in GetAllBelow<ISetColor>(inactive: true))
            colored.SetColor(this.color);

        Sort(sortLayerId, sortingOrderOffset);
        // Some effects are as large as the ship.
        CalcBound(transform, mainCollider, out bound, out boundRadius, out boundCenter2, out boundRadius2);
        foreach (var effect in modelEffects)
            EffectManager.InitFixEffect(effect, this);
        infoEffectList = [];
        infoEffectList.Merge(infoModel?.allEffects);
        infoEffectList.Merge(infoModel?.infoStyleEffectList.GetValueOrDefault(style)?.infoEffectList);
        infoEffectList.Merge(effectList);
        EffectManager.CreateChildrenEffects(this, modelEffects);
        CreateLastingEffects();

        spriteAnims = [.. GetAllBelow<SpriteAnim>(inactive: true)];
        foreach (var child in childModels)
            child.NewInner(this, sortLayerId, sortingOrderOffset);
    }

    /// <summary>The box around a collider, with its centre told from the object.</summary>
    /// <param name="isInitZeroAngles">False for an object that may be turned: it is measured as if it were not.</param>
    public static void CalcBound(Transform transform, Collider2D? cl, out Bounds bound, out float boundRadius, out Vector3 center2,
        out float radius2, bool isInitZeroAngles = true)
    {
        var angle = transform.angle;
        if (!isInitZeroAngles)
            transform.angle = 0;

        bound = default;
        var hull = cl.Live() ?? transform.Get<Collider2D>();
        if (hull != null)
            bound = hull.bounds with { center = hull.bounds.center - transform.position };
        boundRadius = bound.extents.Length();
        center2 = bound.center;
        radius2 = boundRadius * 0.707f;

        if (!isInitZeroAngles)
            transform.angle = angle;
    }

    private void FindParts()
    {
        // What the template hides is set up like everything else.
        sceneObject.WakeUp();
        templateOriginScale = transform.localScale;
        animators = [.. GetAllBelow<Animator>(inactive: true)];
        animator = animators.FirstOrDefault();
        AddNodes();
        for (var i = 0; i < transform.childCount; i++)
            if (transform.Child(i).sceneObject is { tag: Const.Tag_ChildModel } child)
            {
                var inner = child.Need<Model>();
                inner.innerChildModel = true;
                inner.AddNodes();
                childModels.Add(inner);
            }

        modelEffects.AddRange(GetAllBelow<EffectFix>(inactive: true));
        FindBody();
        childModels.ForEach(c => c.FindBody());
    }

    private void AddNodes()
    {
        effectTempNode = new SceneObject("EffectNode", transform).transform;
        extraDefaultNode = new SceneObject("GenNode", transform).transform;
    }

    private void FindBody()
    {
        FindSubs(transform);
        if (mainRenderer == null && !innerChildModel)
            mainRenderer = Get<Renderer>() ?? modelRenderers.FirstOrDefault();
        if (mainRenderer == null)
            mainRenderer = GetBelow<Renderer>(inactive: true);
        if (mainRenderer != null && !modelRenderers.Contains(mainRenderer))
            modelRenderers.Add(mainRenderer);

        if (mainCollider == null)
            mainCollider = Get<Collider2D>();
        if (mainCollider == null)
            mainCollider = VaelTransformFind.FindChild(transform, "Collider").Live()?.Get<Collider2D>();
        if (mainCollider == null)
            mainCollider = GetBelow<Collider2D>(inactive: true);
    }

    private void FindSubs(Transform at)
    {
        for (var i = 0; i < at.childCount; i++)
        {
            var child = at.Child(i);
            if (childModels.Exists(m => m.transform == child))
                continue;
            if (child.sceneObject.tag != Const.Tag_ModelSub)
            {
                FindSubs(child);
                continue;
            }

            // What lies below belongs to this one, whatever its tag says.
            modelSubs.Add(child.sceneObject);
            modelRenderers.AddRange(child.GetAllBelow<Renderer>(inactive: true).Where(r => r.Get<EffectFix>() is null));
        }
    }

    private void Sort(int layerId, int orderOffset)
    {
        foreach (var renderer in modelRenderers)
        {
            if (layerId > 0)
                renderer.sortingLayer = layerId;
            renderer.order += orderOffset;
        }

        sortingLayerID = layerId > 0 ? layerId : mainRenderer.Live()?.sortingLayer ?? 0;
        sortingOrderOffset = orderOffset;
    }

    private void CreateLastingEffects()
    {
        foreach (var (name, info) in infoEffectList)
        {
            if (info.childModel != "" && !innerChildModel)
                continue;
            var mode = info.GetEffectStyle(style)?.mode;
            if (mode is EffectPlayMode.Always && CreateEffect(info).Live() is { } always)
                modelEffects.Add(always);
            else if (mode is EffectPlayMode.PlayLoop or EffectPlayMode.PlayOneTime && (innerChildModel || !info.lazyLoad)
                && CreateEffect(info).Live() is { } kept)
                effectPlays[name] = kept;
        }
    }

    private void NewInner(Model parent, int sortLayerId, int orderOffset)
    {
        color = parent.color;
        style = parent.style;
        faction = parent.faction;
        refScale = parent.refScale;
        Sort(sortLayerId, orderOffset);
        spriteAnims = null;
        EffectManager.CreateChildrenEffects(this, modelEffects);

        // The parent's list names them "Turret-Fire"; here they can be played as "Fire" too.
        foreach (var (name, info) in parent.infoEffectList)
            if (info.childModel == this.name)
                infoEffectList[name] = info;
        CreateLastingEffects();
        foreach (var (name, info) in infoEffectList.ToArray())
            if (name.StartsWith(this.name + "-"))
            {
                var shortName = name[(this.name.Length + 1)..];
                infoEffectList.TryAdd(shortName, info);
            }
    }
}
