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

    private static readonly List<IUnitSourceList> _borrowed = [];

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
        if (sourceList is null && newSourceList is not null)
            _borrowed.Add(sourceList = newSourceList(this));
        sourceList?.Load(this);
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

    /// <summary>When memory is cleared: the ships of all sides but the player's own.</summary>
    public static void ClearTempSourceList()
    {
        _borrowed.ForEach(static list => list.Clear());
        _borrowed.Clear();
    }
}
