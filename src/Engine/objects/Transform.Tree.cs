/// <summary>The tree: parent, ordered children, paths.</summary>
public partial class Transform
{
    internal readonly List<Transform> children = [];

    private Transform? _parent;

    public Transform? parent
    {
        get => _parent;
        set => SetParent(value);
    }

    public Transform root => _parent is null ? this : _parent.root;

    public int childCount => children.Count;

    /// <summary>Place among the siblings; the last one is drawn on top. Setting it moves the object there.</summary>
    public int siblingIndex
    {
        get => siblings?.IndexOf(this) ?? 0;
        set
        {
            if (siblings is not { } list)
                return;
            list.Remove(this);
            list.Insert(Math.Clamp(value, 0, list.Count), this);
            _parent!.OnChildrenChanged();
        }
    }

    private List<Transform>? siblings => _parent?.children;

    public Transform Child(int index) => children[index];

    public IReadOnlyList<Transform> GetChildren() => children;

    public void ToLast() => siblingIndex = int.MaxValue;

    /// <summary>Moves the object below another one, or to the top of the scene; it keeps its place in the world unless told otherwise.</summary>
    public void SetParent(Transform? newParent, bool keepWorld = true)
    {
        if (ReferenceEquals(newParent, _parent))
            return;
        if (newParent is not null && newParent.IsWithin(this))
        {
            EngineLog.Error($"{sceneObject} cannot go below itself.", this);
            return;
        }

        var (place, heading, scale) = keepWorld ? (position, angle, worldScale) : default;
        var home = sceneObject.scene;
        Unlink();
        _parent = newParent;
        if (newParent is null)
        {
            sceneObject.ownScene = home ?? Scenes.current;
            sceneObject.ownScene.roots.Add(sceneObject);
        }
        else
        {
            newParent.children.Add(this);
            newParent.OnChildrenChanged();
        }

        Touch();
        if (keepWorld)
        {
            var outer = newParent?.worldScale ?? Vector3.One;
            localScale = new Vector3(Ratio(scale.X, outer.X), Ratio(scale.Y, outer.Y), Ratio(scale.Z, outer.Z));
            position = place;
            angle = heading;
        }

        TellNewParent();
        sceneObject.Refresh();

        // It no longer lies below the object with which it was to go.
        if (presence == Presence.Leaving)
            Removal.Queue(sceneObject);
    }

    /// <summary>A direct child by its exact name, or one further down by a path "A/B"; ".." goes up. Inactive ones count.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var step in path.Split('/'))
        {
            at = step == ".." ? at._parent : at.DirectChild(step);
            if (at is null)
                return null;
        }

        return at;
    }

    /// <summary>Sets all children free at once, at the top of the scene.</summary>
    public void DetachChildren()
    {
        for (var i = children.Count - 1; i >= 0; i--)
            children[i].SetParent(null);
    }

    public bool IsWithin(Transform other)
    {
        for (var at = this; at is not null; at = at._parent)
            if (ReferenceEquals(at, other))
                return true;
        return false;
    }

    /// <summary>Takes the object out of its parent or scene; the caller puts it somewhere else or lets it go.</summary>
    internal void Unlink()
    {
        sceneObject.ownScene?.roots.Remove(sceneObject);
        sceneObject.ownScene = null;
        if (_parent is not { } old)
            return;
        _parent = null;
        old.children.Remove(this);
        old.OnChildrenChanged();
    }

    /// <summary>Told when children come, go or change their order.</summary>
    private protected virtual void OnChildrenChanged() { }

    private Transform? DirectChild(string wanted)
    {
        foreach (var child in children)
            if (child.sceneObject.name == wanted && !child.isGone)
                return child;
        return null;
    }

    private static float Ratio(float inner, float outer) => outer == 0 ? inner : inner / outer;
}
