/// <summary>
/// Refreshes the values of a list after an absence. Nothing comes or goes by it: the server must send each thing that the
/// player holds once, or else the player logs in anew.
/// </summary>
internal sealed class BackgroundPull(string target, string place)
{
    private int _count = -1;

    private bool isWanted => ZTWorldData.dataBackgroundPullTarget.Contains(target);

    public void Start()
    {
        if (isWanted)
            _count = 0;
    }

    /// <param name="list">Of what the tables don't know it keeps the elements. Those need no new values.</param>
    /// <param name="refresh">Takes over one element; false when the player does not hold it.</param>
    public void Fill(JsonNode data, PlayerList list, Func<JsonNode, bool> refresh)
    {
        if (data[target] is not { } json)
            return;
        ZTWorldData.dataBackgroundPullMessages.Add(target);
        DataPull.Each(json, target, element =>
        {
            if (refresh(element))
                _count++;
            else if (!list.IsKept(new DataElement(element).Int("id")))
                ZTWorldData.BackgroundPullFailed($"{target}: pulled id is not found", $"{place}:{target}: pulled id is not found, {element}");
        }, mistake => ZTWorldData.BackgroundPullFailed($"{target}: data parse exception", $"{place}:{target}: data parse exception:{mistake}"));
    }

    public void End(int held)
    {
        if (isWanted && held != _count)
            ZTWorldData.BackgroundPullFailed($"{target}: count is not equal",
                $"{place}:{target}: count is not equal, _dict.Count={held} && backgroundFillCount={_count}");
        _count = -1;
    }
}
