/// <summary>What an attack hits, and where.</summary>
public partial class TargetPick
{
    public Vector2 point;

    /// <summary>The unit hit, or the one whose shield or part was.</summary>
    public Unit? unit;

    public bool picked => unit != null;
}
