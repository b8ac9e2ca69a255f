/// <summary>Looks like a shell and does no harm: somebody else deals the damage.</summary>
public class BulletFake(Bullet bullet) : BulletNormal(bullet)
{
    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        if (target is null)
            return;
        var goal = target.isTargetUnit && target.unit!.isLvLarge ? target.positionWithOffset : target.position;
        leftDistance = Vector2.Distance(p.Flat(), goal.Flat());
        if (!target.isTargetUnit)
            leftDistance -= 0.02f * speed;
        else if (!target.unit!.isLvLarge)
            leftDistance -= target.unit.boundRadius2;
    }

    protected override void TimeUpdate_DistanceCheck()
    {
        if (leftDistance < 0)
            SelfDestory(position, targetPick.transformPicked);
    }
}
