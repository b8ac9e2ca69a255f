/// <summary>Base of scene objects, components and loaded assets. A destroyed one compares equal to null at once.</summary>
public abstract class EngineObject
{
    internal Presence presence;

    /// <summary>The copy made of this object while a tree is being copied; references into the tree follow it.</summary>
    internal EngineObject? copy;

    public virtual string name { get; set; } = "";

    /// <summary>Whether this object was destroyed. During its own clean-up hooks it still counts as present.</summary>
    public bool isGone => presence >= Presence.Leaving;

    /// <summary>Whether its clean-up is over too, so that nothing of it is needed any more.</summary>
    public bool isCleanedUp => presence == Presence.Gone;

    /// <summary>Removes this object: absent for everybody at once, cleaned up at the end of the frame.</summary>
    public void Destroy() => Leave(now: false);

    /// <summary>Removes this object with all its clean-up inside this call.</summary>
    public void DestroyImmediate() => Leave(now: true);

    private protected virtual void Leave(bool now)
    {
        if (isGone)
            return;
        presence = Presence.Gone;
        OnReleased();
    }

    /// <summary>Called when an asset is destroyed, to give back what it holds.</summary>
    protected virtual void OnReleased() { }

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.isGone : b is null && a.isGone);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    public override string ToString() => $"{name} ({GetType().Name})";
}

internal enum Presence : byte { Here, CleaningUp, Leaving, Gone }

public static class EngineObjectExtensions
{
    /// <summary>
    /// The object itself, or a true null when it is destroyed. Behind this, ?. and ?? are safe. For whatever can hold an
    /// engine object: interfaces and type parameters too.
    /// </summary>
    public static T? Live<T>(this T? value) where T : class => value is EngineObject { isGone: true } ? null : value;
}
