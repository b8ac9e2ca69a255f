/// <summary>Missiles in flight: whoever shoots at them finds them here, and large ships hear of those that fly at them.</summary>
public partial class BulletManager
{
    /// <summary>Missiles in flight, by side.</summary>
    public static Dictionary<int, LinkedList<Bullet>> playerMissiles = [];

    private float _toWarn = 1;

    static BulletManager() => GameLoop.onReset += () => playerMissiles = [];

    /// <summary>For whoever takes several: take the next node first, a hit missile leaves the list.</summary>
    public static LinkedList<Bullet> GetMissiles(int playerId)
    {
        if (!playerMissiles.TryGetValue(playerId, out var missiles))
            playerMissiles.Add(playerId, missiles = []);
        return missiles;
    }

    /// <param name="radius">0 for no limit.</param>
    /// <param name="checkAimCount">Only those that nobody has aimed at.</param>
    public static Bullet? GetNearestMissile(Vector3 position, int playerId, float radius, bool checkAimCount)
    {
        Bullet? nearest = null;
        var least = radius > 0 ? radius * radius : float.MaxValue;
        for (var node = GetMissiles(playerId).First; node is not null; node = node.Next)
        {
            var missile = node.Value;
            if (missile.isFree || checkAimCount && missile.aimCount > 0)
                continue;
            var distance = VaelDir2D.DistanceSqr(missile.position.Flat(), position.Flat());
            if (distance < least)
            {
                nearest = missile;
                least = distance;
            }
        }
        return nearest;
    }

    /// <summary>Missiles may change their target on the way.</summary>
    public override void Update()
    {
        _toWarn -= GameTime.deltaTime;
        if (_toWarn >= 0)
            return;
        _toWarn = 1;
        foreach (var missiles in playerMissiles.Values)
            for (var node = missiles.First; node is not null; node = node.Next)
                node.Value.WarnTarget();
    }

    private static void Register(Bullet bullet)
    {
        bullet.WarnTarget();
        GetMissiles(bullet.playerId).AddLast(bullet.missileNode);
    }

    private static void Unregister(Bullet bullet)
    {
        bullet.WarnNobody();
        bullet.missileNode.List?.Remove(bullet.missileNode);
    }
}
