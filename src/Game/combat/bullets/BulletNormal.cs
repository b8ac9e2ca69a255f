/// <summary>Flies straight on and hits what it meets. It notes what lies ahead, flies on and strikes when it gets there.</summary>
[Needs(nameof(speed))]
public class BulletNormal(Bullet bullet) : BulletCtrlBase(bullet)
{
    protected Vector3 direction;
    protected float leftDistance, hitDepthOffset;
    protected bool attacked, destroyed;

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        attacked = false;
        destroyed = false;
        direction = dir;
        leftDistance = distance * VaelRandom.Range(0.95f, 1.05f);
        hitDepthOffset = this.target.hitDepthOffset;
        pickMask = LayerManager.GetOppMask(playerId, target is null ? UnitType.LvLarge : target.unitType);
    }

    protected override void OnLUTUpdate(float lutDeltaTime, float time)
    {
        if (!attacked && !destroyed)
            attacked = LookAhead(lutDeltaTime);
    }

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        if (!destroyed)
            TimeUpdateImp(deltaTime, time);
    }

    protected virtual void TimeUpdateImp(float deltaTime, float time)
    {
        position += direction * (speed * deltaTime);
        leftDistance -= speed * deltaTime;
        TimeUpdate_DistanceCheck();
    }

    protected virtual void TimeUpdate_DistanceCheck()
    {
        if (leftDistance >= 0)
            return;
        if (attacked)
        {
            // Asked first: what was hit may be gone afterwards.
            var struck = targetPick.transformPicked;
            targetPick.TakeAttack(attackInfo, fromUnit);
            SelfDestory(position, struck);
        }
        else
            SelfDestory(position, null);
    }

    /// <summary>Once a flight, with its hit effect.</summary>
    protected virtual void SelfDestory(Vector3 position, Transform? follow)
    {
        if (destroyed)
            return;
        destroyed = true;
        ShowHit(position, follow);
        Free();
    }

    /// <summary>The way that is left ends where something stands.</summary>
    private bool LookAhead(float seconds)
    {
        if (!PickAhead(seconds))
            return false;
        targetPick.OffsetOnDir(up.Flat(), hitDepthOffset);
        leftDistance = Vector2.Distance(position.Flat(), targetPick.point);
        return true;
    }

    protected void ShowHit(Vector3 position, Transform? follow)
    {
        if (hitEffect != "")
            EffectManager.CreateHitEffect(targetPick.isOnShield, hitEffect, model, position, follow.Live());
    }
}
