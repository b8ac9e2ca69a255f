/// <summary>Makes all shots and keeps the spare ones: by name, style, faction and scale, as numbers and not as a text.</summary>
[UpdateOrder(BattleOrder.BulletManager)]
public class BulletManager : EngineComponent, IBattleManager
{
    public static BulletManager manager = null!;

    /// <summary>Missiles in flight, by side.</summary>
    public static Dictionary<int, LinkedList<Bullet>> playerMissiles = [];

    public int sceneCounter;

    public static void Create() { }
    public static void Init() { }
    public static void Clear() { }
    public static void _Free(Bullet bullet) { }

    /// <summary>Mind the order: way first, then place. Null without a name or a model.</summary>
    public static Bullet? CreateBullet(string bulletName, float scale, Vector3 dir, Vector3 position, Unit fromUnit, AttackInfo info, BulletTarget? target = null) => null;

    public static Bullet? CreateBullet(string bulletName, Vector3 dir, Vector3 position, Unit fromUnit, AttackInfo info, BulletTarget? target = null) =>
        CreateBullet(bulletName, 0, dir, position, fromUnit, info, target);

    public static Bullet? CreateAOEBullet(string bulletName, Vector3 position, AttackInfo info, int faction, string style, int playerId) => null;

    /// <summary>A beam, owned by whoever asks for it.</summary>
    public static VirtualBullet? CreateVirtualBullet(string bulletName, float scale, Unit unit, Transform? parent) => null;

    public static VirtualBullet? CreateVirtualBullet(string bulletName, Unit unit, Transform? parent) => CreateVirtualBullet(bulletName, 0, unit, parent);

    /// <summary>For whoever takes several: take the next node first, a hit missile leaves the list.</summary>
    public static LinkedList<Bullet> GetMissiles(int playerId) => [];
    public static Bullet? GetNearestMissile(Vector3 position, int playerId, float radius, bool checkAimCount) => null;

    public void BattleBegin() => Init();
    public void BattleEnd() => Clear();
}
