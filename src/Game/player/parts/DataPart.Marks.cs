// The player's own marks: seen, locked, half locked. Each change gives the marks as they shall be; the part keeps its own until the server knows.
public partial class DataPart
{
    public bool isNew => Mark(UserFlag_New) == '1';
    public bool isLock => Mark(UserFlag_Lock) != '0';

    /// <summary>0 for none.</summary>
    public int lockGroup => Mark(UserFlag_Lock) - '0';

    /// <summary>For sorting: the first groups come last, parts without a lock have 0.</summary>
    public int lockGroupOrder => isLock ? (':' - Mark(UserFlag_Lock)) * 10 + 2 : 0;

    public string CalcUserFlag_New_Unset() => CalcUserFlag(UserFlag_New, '0');
    public string CalcUserFlag_Lock_Unset() => CalcUserFlag(UserFlag_Lock, '0');

    /// <summary>Hulls are never shown as new.</summary>
    public override string CalcUserFlag_New_Set() => CalcUserFlag(UserFlag_New, type == PartType.MainFrame ? '0' : '1');

    public string CalcUserFlag_Lock_Set(int group = 1) =>
        CalcUserFlag(CalcUserFlag(CalcUserFlag(UserFlag_HalfLock, '0'), UserFlag_New, '0'), UserFlag_Lock, FirstDigit(group));

    public string CalcUserFlag_HalfLock_Set(int group) => CalcUserFlag(CalcUserFlag(UserFlag_Lock, '0'), UserFlag_HalfLock, FirstDigit(group));

    private static char FirstDigit(int group) => $"{group}"[0];
}
