/// <summary>Makes buffs by the names of their classes, and keeps the spare ones by key.</summary>
public class BuffManager : IBattleManager
{
    public static readonly BuffManager instance = new();

    private static readonly Spares<(string key, BuffGetMode given), Buff> _spare = new();

    // Those that timed out or failed when they were given never go back to the spare ones. What they hold of scripts is let go when the battle ends.
    private static readonly List<Buff> _dropped = [];

    static BuffManager() => GameLoop.onReset += Clear;

    public static void Create() { }
    public static void Init() { }

    /// <summary>After the units, which give theirs back first.</summary>
    public static void Clear()
    {
        _spare.Drop(static _ => true, static b => b.Delete());
        _spare.Clear();
        foreach (var buff in _dropped)
            (buff as IScripted)?.ReleaseLua();
        _dropped.Clear();
    }

    public static Buff Get(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode)
    {
        if (!_spare.TryTake((buffKey, buffGetMode), out var buff))
        {
            buff = Create(buffTypeName);
            buff.New(buffTypeName, buffName, buffKey, buffGetMode);
            _spare.Remember((buffKey, buffGetMode), buff);
        }

        buff.use++;
        return buff;
    }

    public static void Free(Buff go) => _spare.Add((go.buffKey, go.givenMode), go);

    public static void Drop(Buff buff)
    {
        if (buff is IScripted)
            _dropped.Add(buff);
    }

    public static Buff Create(string buffTypeName)
    {
        Buff? made = null;
        if (LuaUtils.SmartCreate<Buff>(buffTypeName, type => made = (Buff)Activator.CreateInstance(type)!, lua => made = new BuffLuaBridge(lua)))
            return made!;
        VaelLog.Warning("Create buff fail, use empty-buff instead : " + buffTypeName);
        return new EmptyBuff();
    }

    public void BattleBegin() => Init();
    public void BattleEnd() => Clear();
}

/// <summary>In place of a buff that nobody knows: it is seen and does nothing.</summary>
public class EmptyBuff : Buff;

/// <summary>Only an icon and a name, while a skill works on a unit.</summary>
public class BuffForShow : Buff;
