/// <summary>What the player has seen so far.</summary>
public class DataUserState : IPlayerList
{
    private const string Target = "userState";

    // Stands for all tutorials.
    private const string AllTutorials = "_All";

    /// <summary>Story scenes.</summary>
    public HashSet<string> dialog = [];

    /// <summary>
    /// May hold the name that stands for all tutorials, and then HasTutorial is true for whatever
    /// name is asked.
    /// </summary>
    public HashSet<string> tutorial = [];

    /// <summary>Kept until the next login, on this device only.</summary>
    public HashSet<string> localTempFlag = [];

    /// <summary>
    /// Read sets init but leaves tutorialMainFinish alone.
    /// </summary>
    public bool init, tutorialMainFinish;

    public void RspFillData(VaelRequest require) => _RspFillData(require.dataRsp!);

    /// <summary>
    /// Without its key in the answer, the sets and the temporary flags stay as they are.
    /// </summary>
    public void _RspFillData(JsonNode data)
    {
        if (data[Target] is { } json)
            DataPull.Whole(() => Read(json), "DataUserState.FillData", data);
    }

    /// <summary>
    /// A name seen before is logged as an error and leaves the request untouched. AS_TutorialAdd
    /// returns false for it, too, but logs nothing.
    /// </summary>
    public bool AS_DialogAdd(string name, JsonNode req)
    {
        if (Add(dialog, name, "dialogAdd", req))
            return true;
        VaelLog.Error("DataUserState.AS_DialogAdd:same name item exists");
        return false;
    }

    public bool AS_TutorialAdd(string name, JsonNode req) => Add(tutorial, name, "tutorialAdd", req);

    /// <summary>
    /// Asks by name alone: a finished main tutorial does not count here.
    /// </summary>
    public bool HasTutorial(string name) => HasTutorial(name, tutorialMainOnly: false);

    /// <param name="tutorialMainOnly">It belongs to the main one, and is done with it.</param>
    public bool HasTutorial(string name, bool tutorialMainOnly) =>
        tutorialMainOnly && tutorialMainFinish || tutorial.Contains(AllTutorials) || tutorial.Contains(name);

    public bool HasLocalTempFlag(string name) => localTempFlag.Contains(name);

    /// <summary>False when it was there.</summary>
    public bool AddLocalTempFlag(string name) => localTempFlag.Add(name);

    public void RemoveLocalTempFlag(string name) => localTempFlag.Remove(name);

    void IPlayerList.Read(JsonNode json) => Read(json);

    /// <summary>
    /// The temporary flags are left out, as they stay on this device.
    /// </summary>
    JsonNode IPlayerList.ToPull() => new()
    {
        ["dialog"] = JsonNode.Array([.. dialog.Select(name => (JsonNode)name)]), ["tutorial"] = JsonNode.Array([.. tutorial.Select(name => (JsonNode)name)]),
    };

    /// <summary>
    /// A name that is already there changes nothing, and no one is told.
    /// </summary>
    internal void AddDialog(ChangeRecord record) => Add(dialog, record.Text("name"));
    internal void AddTutorial(ChangeRecord record) => Add(tutorial, record.Text("name"));

    private static bool Add(HashSet<string> names, string name, string key, JsonNode req)
    {
        // Counted before the name goes in, so with 3 names present the new one gets id 3.
        var id = names.Count;
        if (!Add(names, name))
            return false;
        req[key] = new JsonNode { ["id"] = id, ["name"] = name };
        return true;
    }

    private static bool Add(HashSet<string> names, string name)
    {
        if (!names.Add(name))
            return false;
        // Registered only when the name was really added. Otherwise an undo would remove one that
        // had been there before.
        DataChange.OnUndo(() => names.Remove(name));
        return true;
    }

    private void Read(JsonNode json)
    {
        // This is what ends the life of the temporary flags: each reading of the state drops them.
        localTempFlag.Clear();
        Read(json, "dialog", dialog);
        Read(json, "tutorial", tutorial);
        init = true;
    }

    private static void Read(JsonNode json, string key, HashSet<string> names)
    {
        // The set is emptied and filled again, not replaced, so whoever holds it sees the new
        // names.
        names.Clear();
        // An entry that is no text stops the reading with an exception. A name sent twice is kept
        // once.
        foreach (var name in json.ItemsOr(key))
            names.Add(name.asString ?? throw new FormatException($"\"{key}\" holds {name}"));
    }
}
