/// <summary>What shots and buffs cost in each frame of a great battle.</summary>
public static class CombatFigures
{
    private const int Shots = 3000, Buffs = 1000;
    private const float Frame = 1 / 60f;

    // Of different kinds: two that count, one that only listens, one that is only there.
    private static readonly string[] _kinds = [nameof(BuffBaoShangGuangHuan), nameof(BuffEnergyShouHu), nameof(BuffTgDamageTypeReduce), nameof(BuffForShow)];

    /// <summary>They fly between 300 ships, look ahead and strike; those that are used up leave again.</summary>
    [Figure(1.5, FigureAttribute.Milliseconds)]
    public static double ShotsInFlight()
    {
        var (fly, idle) = (BeginShots(), Measure.Milliseconds(static () => GameLoop.Step(Frame)));
        return Math.Max(0, Measure.Milliseconds(fly) - idle);
    }

    [Figure(0, FigureAttribute.Bytes)]
    public static double ShotGarbage() => Measure.Bytes(BeginShots());

    [Figure(0.2, FigureAttribute.Milliseconds)]
    public static double BuffsAtWork() => Measure.Milliseconds(BeginBuffs());

    [Figure(0, FigureAttribute.Bytes)]
    public static double BuffGarbage() => Measure.Bytes(BeginBuffs());

    /// <summary>Each ship is hit, and its buffs hear of it.</summary>
    [Figure(0, FigureAttribute.Bytes)]
    public static double HitGarbage()
    {
        var (ships, pick, info) = (ShipsWithBuffs(), new TargetPick(), new AttackInfo(null) { attack = 1 });
        return Measure.Bytes(() =>
        {
            for (var i = 0; i < ships.Count; i++)
                if (pick.From(ships[i], default))
                    pick.TakeAttack(info, ships[i ^ 1]);
        });
    }

    /// <summary>An aura that keeps its buff on 250 ships.</summary>
    [Figure(0, FigureAttribute.Bytes)]
    public static double AuraGarbage()
    {
        var ships = Ships(250);
        return Measure.Bytes(() =>
        {
            foreach (var ship in ships)
                Buff.CreateAndAdd(ship, null, nameof(BuffForShow), "Aura", BuffGetMode.Aura);
        });
    }

    /// <summary>250 ships get a buff that others had before, and lose it.</summary>
    [Figure(0, FigureAttribute.Bytes)]
    public static double BuffFromPoolGarbage()
    {
        var ships = Ships(250);
        return Measure.Bytes(() =>
        {
            foreach (var ship in ships)
                ship.CancelBuff(Buff.CreateAndAdd(ship, null, nameof(BuffForShow), "Pooled", BuffGetMode.Normal)!);
        });
    }

    private static Action BeginBuffs()
    {
        var ships = ShipsWithBuffs();
        return () =>
        {
            foreach (var ship in ships)
                ship.buffList.Update();
        };
    }

    private static List<Unit> ShipsWithBuffs()
    {
        var ships = Ships(Buffs / _kinds.Length);
        foreach (var ship in ships)
            foreach (var kind in _kinds)
                Buff.CreateAndAdd(ship, null, kind, kind, BuffGetMode.Normal);
        return ships;
    }

    private static Action BeginShots()
    {
        var (ships, shots, info) = (Ships(300), new Bullet?[Shots], new AttackInfo(null) { attack = 1 });
        for (var i = 0; i < 200; i++)
            Fly();
        return Fly;

        void Fly()
        {
            for (var i = 0; i < shots.Length; i++)
                if (shots[i] is not { valid: true })
                {
                    var ship = ships[i % ships.Count];
                    shots[i] = BulletManager.CreateBullet("Shell", ship.up, ship.position + ship.up * (i % 40), ship, info);
                }
            GameLoop.Step(Frame);
        }
    }

    /// <summary>Two sides, face to face, that stand still and bear everything.</summary>
    private static List<Unit> Ships(int count)
    {
        FleetFigures.BeginBattle();
        var ships = new List<Unit>();
        for (var i = 0; i < count; i++)
        {
            var ship = UnitManager.CreateSimpleUnit(Battle.players[i % 2]!, "Outrider", 1, 0)!;
            ship.MoveCtrlResetPosition(new Vector3(i / 2 % 30 * 8 - 120, i / 60 * 20 - 100 + i % 2 * 10, 0), i % 2 * 180);
            ship.Valid();
            ship.hp = ship.curHp = 1_000_000_000;
            ships.Add(ship);
        }
        return ships;
    }
}
