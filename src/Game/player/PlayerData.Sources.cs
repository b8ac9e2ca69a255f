/// <summary>The ships of one side as screens show them: built when they are looked at.</summary>
public interface IUnitSourceList
{
    void Load(PlayerData side);

    /// <summary>All of them anew, after something changed that counts for every ship.</summary>
    void Recalc();

    void Clear();
}

public partial class PlayerData
{
    /// <summary>Set by the lobby, which makes these lists.</summary>
    public static Func<PlayerData, IUnitSourceList>? newSourceList;

    /// <summary>Those of other sides, which hold ships since they were loaded.</summary>
    private static readonly HashSet<IUnitSourceList> _borrowed = [];

    static PlayerData() => GameLoop.onReset += () =>
    {
        newSourceList = null;
        _borrowed.Clear();
    };

    public IUnitSourceList? sourceList;

    /// <summary>None for other sides.</summary>
    public IUnitSourceList? sourceMainPlayerList => playerType == PlayerType.MainUser ? sourceList : null;

    public void LoadSourceList()
    {
        sourceList ??= newSourceList?.Invoke(this);
        if (sourceList is null)
            return;
        if (playerType != PlayerType.MainUser)
            _borrowed.Add(sourceList);
        sourceList.Load(this);
    }

    public void CalcSourceList() => sourceList?.Recalc();

    public void ClearSourceList()
    {
        if (sourceList is null)
            return;
        _borrowed.Remove(sourceList);
        sourceList.Clear();
        sourceList = null;
    }

    /// <summary>When memory is cleared: the ships of all sides but the player's own. Whoever shows them again loads them again.</summary>
    public static void ClearTempSourceList()
    {
        foreach (var list in _borrowed)
            list.Clear();
        _borrowed.Clear();
    }
}
