/// <summary>Fades everything below it together, and says whether it takes part in the game.</summary>
public sealed class CanvasGroup : EngineComponent
{
    internal CanvasGroup? outer;

    public float alpha
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
                return;
            field = value;
            Repaint();
        }
    } = 1;

    /// <summary>Draws everything below beside its place, which stays where it is for layout and pointers.</summary>
    public Vector2 shift
    {
        get;
        set
        {
            if (field.Equals(value))
                return;
            field = value;
            Repaint();
        }
    }

    /// <summary>Off: buttons and other controls below act as if switched off.</summary>
    public bool interactable { get; set; } = true;

    /// <summary>Off: pointers go through everything below.</summary>
    public bool blocksPointer { get; set; } = true;

    /// <summary>The shares of this group and of all above it.</summary>
    internal float fullAlpha => alpha * (outer.Live()?.fullAlpha ?? 1);

    /// <summary>The shifts of this group and of all above it, in the world.</summary>
    internal Vector2 fullShift =>
        (shift == Vector2.Zero ? shift : Vector2.TransformNormal(shift, transform.localToWorld)) + (outer.Live()?.fullShift ?? Vector2.Zero);

    internal bool letsPointerIn => blocksPointer && (outer.Live()?.letsPointerIn ?? true);

    /// <summary>Whether controls on this object may be used, as far as groups have a say.</summary>
    public static bool AllowsUse(SceneObject control)
    {
        for (var at = control.transform; at is not null; at = at.parent)
            if (at.sceneObject.Get<CanvasGroup>() is { interactable: false, isActiveAndEnabled: true })
                return false;
        return true;
    }

    public override void OnEnable() => MarkCanvas();
    public override void OnDisable() => MarkCanvas();

    private void MarkCanvas()
    {
        GetAbove<Canvas>()?.MarkTree();
        Repaint();
    }

    private void Repaint()
    {
        if (!isAwake)
            return;
        using var below = Scratch<Graphic>.Take();
        sceneObject.GetAllBelow(below.list);
        foreach (var graphic in below.list)
            graphic.MarkVertices();
    }
}
