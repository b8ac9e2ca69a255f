/// <summary>Changes of a player's data that belong together, such as a price and what it buys: all of them hold, or none does.</summary>
public static class DataChange
{
    private static readonly Stack<Action> _undo = [];
    private static int _open;
    private static bool _isTakingBack;

    static DataChange() => GameLoop.onReset += () =>
    {
        _open = 0;
        _isTakingBack = false;
        _undo.Clear();
    };

    /// <summary>Makes the changes. If one is refused or fails, the player's data and the request are again as before.</summary>
    /// <param name="request">Takes the records of the changes.</param>
    /// <param name="changes">False when something was refused.</param>
    public static bool All(JsonNode request, Func<bool> changes)
    {
        var (mark, before) = (_undo.Count, request.Copy());
        var isDone = false;
        _open++;
        try
        {
            return isDone = changes();
        }
        finally
        {
            _open--;
            if (!isDone)
                TakeBack(mark, request, before);
            if (_open == 0)
                _undo.Clear();
        }
    }

    /// <summary>For the lists: how to take back what they are about to change.</summary>
    internal static void OnUndo(Action undo)
    {
        if (_open > 0 && !_isTakingBack)
            _undo.Push(undo);
    }

    private static void TakeBack(int mark, JsonNode request, JsonNode before)
    {
        _isTakingBack = true;
        while (_undo.Count > mark)
            _undo.Pop()();
        _isTakingBack = false;

        foreach (var name in request.names.ToArray())
            if (!before.Has(name))
                request.Remove(name);
        foreach (var name in before.names)
            request[name] = before[name];
    }
}
