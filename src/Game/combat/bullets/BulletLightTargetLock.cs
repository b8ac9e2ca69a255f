/// <summary>A light shot that closes in on its target by a share of the way each moment, and hardly ever misses.</summary>
public class BulletLightTargetLock(Bullet bullet) : BulletNormal(bullet)
{
    protected override void TimeUpdateImp(float deltaTime, float time)
    {
        if (target.vaild)
            up = (target.positionWithOffset - position) with { Z = 0 };

        // All the way in a long frame: it strikes there, for a missile would be gone by the next one.
        if (speed * deltaTime >= 1 && target.vaild && targetPick.From(target, position.Flat()))
        {
            Strike();
            return;
        }

        position += up * (speed * deltaTime);
        leftDistance -= speed * deltaTime;
        if (leftDistance < 0)
            SelfDestory(position, null);
    }

    protected override void OnLUTUpdate(float lutDeltaTime, float time)
    {
        if (!destroyed && targetPick.PickRaycast(position, up, speed / 60, pickMask))
            Strike();
    }

    private void Strike()
    {
        var struck = targetPick.transformPicked;
        targetPick.TakeAttack(attackInfo, fromUnit);
        SelfDestory(new Vector3(targetPick.point, 0), struck);
    }
}
