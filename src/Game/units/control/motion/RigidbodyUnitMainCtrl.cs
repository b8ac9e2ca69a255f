/// <summary>Moves a unit by forces on its body.</summary>
public abstract class RigidbodyUnitMainCtrl(Unit unit) : UnitMainCtrl(unit)
{
    /// <summary>Near its goal a ship turns more and more gently.</summary>
    protected const float SmoothAngle = 20;

    private const float SideFlameAngle = 5;

    protected Body2D body => unit.rigid!;

    /// <summary>The side jets that its present turn needs.</summary>
    protected FlameWish flames;

    public override float speed => body.velocity.Length();
    public override Vector3 velocity => body.velocity.WithDepth(0);

    /// <summary>The last life may have left a wreck: frozen, and much lighter.</summary>
    public override void OnInit()
    {
        unit.SetupRigidbody();
        body.isFrozen = false;
        body.velocity = Vector2.Zero;
        body.angularVelocity = 0;
        flames = default;
    }

    protected void Halt()
    {
        body.velocity = Vector2.Zero;
        body.angularVelocity = 0;
        unit.flameCtrl.Shutdown(FlameCtrl.ALL);
    }

    /// <summary>All but the main engine, which has more to say than yes and no.</summary>
    protected void ShowJets()
    {
        Burn(FlameCtrl.BACK, flames.back);
        Burn(FlameCtrl.LEFT, flames.left);
        Burn(FlameCtrl.RIGHT, flames.right);
    }

    /// <summary>From the bow to that way, in degrees, counter-clockwise.</summary>
    protected float AngleTo(Vector2 way) => AngleBetween(unit.up.Flat(), way);

    protected static float AngleBetween(Vector2 from, Vector2 to) =>
        MathF.Atan2(Vector2.Cross(from, to), Vector2.Dot(from, to)) * (180 / MathF.PI);

    private void Burn(int group, bool yes)
    {
        if (yes)
            unit.flameCtrl.Thrust(group);
        else
            unit.flameCtrl.Shutdown(group);
    }

    /// <summary>The side jets push the bow round; the last few degrees need none.</summary>
    protected void FlameForTurn(float angle) => (flames.left, flames.right) = (flames.left || angle < -SideFlameAngle, flames.right || angle > SideFlameAngle);
}

/// <summary>Which jets shall burn.</summary>
public struct FlameWish
{
    public bool main, back, left, right;
}
