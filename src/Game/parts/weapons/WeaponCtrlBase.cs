/// <summary>What all built-in weapons share: fire points, cooldown, the target, and the tick of 0.05 seconds.</summary>
public abstract class WeaponCtrlBase(Weapon weapon) : WeaponCtrl
{
    protected readonly Weapon weapon = weapon;

    /// <summary>What to aim at, and what the burst that runs was aimed at.</summary>
    protected readonly BulletTarget target = new(), curAttackTarget = new();

    protected readonly List<Transform> firePoints = [];
    protected float fireCDTimer, fireDurationTimer;

    protected virtual void OnTimeUpdate(float deltaTime, float time) { }

    /// <param name="lutDeltaTime">Always 0.05, however long the frame was.</param>
    protected virtual void OnLUTUpdate(float lutDeltaTime, float time) { }
}
