/// <summary>Against missiles and small craft; it passes over large ships.</summary>
public class BulletMissileMini(Bullet bullet) : BulletMissileNormal(bullet)
{
    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        pickMask = LayerManager.GetOppMask(playerId, UnitType.Flyer | UnitType.LvSmall);
    }
}

/// <summary>Turns after a target that lies ahead.</summary>
public class BulletMissileMiniGuide(Bullet bullet) : BulletMissileMini(bullet)
{
    /// <summary>Degrees a second.</summary>
    [Value] public float rotateSpeed;

    protected override void Fly(float deltaTime)
    {
        Guide(rotateSpeed * deltaTime);
        base.Fly(deltaTime);
    }
}
