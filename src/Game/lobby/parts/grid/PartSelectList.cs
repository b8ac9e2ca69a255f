/// <summary>The parts that were chosen in a grid.</summary>
public class PartSelectList
{
    private readonly List<DataPart> _chosen = [];

    public HashSet<DataPart> list = [];

    /// <summary>0 for any number.</summary>
    public int maxCount;

    /// <summary>Shows the marks anew after a change.</summary>
    public Action? refreshViewList;

    /// <summary>Gets the part where only one is asked for.</summary>
    public Action<DataPart>? selectReturn;

    /// <summary>The money that they would bring together.</summary>
    public string price => AmountChange.Create(AmountClazz.Account, "Money", list.Sum(part => part.GetSellMoney())).ToString(VaelAmount.Format.ThousandSeparated, errorCheck: false);

    /// <summary>In the order in which they were chosen. The next call fills the same list.</summary>
    public List<DataPart> GetList()
    {
        _chosen.Clear();
        _chosen.AddRange(list);
        return _chosen;
    }

    public int CurCount() => list.Count;
    public bool Contains(DataPart dataPart) => list.Contains(dataPart);
    public bool IsFull() => maxCount > 0 && list.Count >= maxCount;
    public bool CanAdd(DataPart dataPart) => !IsFull() && !Contains(dataPart);

    // A new set: one from which something was removed no longer keeps the order.
    public void Clear() => list = [];

    public void Add(DataPart dataPart)
    {
        list.Add(dataPart);
        refreshViewList?.Invoke();
    }

    public void Remove(DataPart dataPart)
    {
        list = [.. list.Where(part => part != dataPart)];
        refreshViewList?.Invoke();
    }
}
