/// <summary>For weapons that shoot ahead of their target.</summary>
public class AttackUtils
{
    /// <summary>Where to aim so that the shot meets a moving unit.</summary>
    public static Vector3 ShootPointHit(Transform gun, Unit target, float bulletSpeed) => default;
}
