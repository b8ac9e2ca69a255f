/// <summary>Spare buffs, by key. Those that timed out or were refused never come here: their script objects are released when the battle ends.</summary>
public class BuffManager : IBattleManager
{
    public static void Create() { }
    public static void Init() { }
    public static void Clear() { }
    public static Buff? Get(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode) => null;
    public static void Free(Buff go) { }

    public void BattleBegin() => Init();

    /// <summary>After the units, which give theirs back first.</summary>
    public void BattleEnd() => Clear();
}
