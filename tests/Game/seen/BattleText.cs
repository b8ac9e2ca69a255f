using System.Text;

/// <summary>
/// A battle in words: at each moment the large ships with what their bars say, then whatever has changed since the moment before, of the signs on the field
/// and of the screen around it. Where ships are is told nowhere, or whoever makes one a little quicker would have to read all of it again.
/// </summary>
public sealed partial class BattleText
{
    private const string Screen = "UI/Pages/Battle/";

    private static readonly (string kind, string path)[] _single =
    [
        ("Lesson", "UIGuide/Main"), ("Window", "UI/Dialogs"), ("Message", "UI/Messages"),
        ("Own captain", Screen + "Field/Words/Own"), ("Other captain", Screen + "Field/Words/Others"),
        ("Keep", Screen + "Column/Hand/Keep"), ("Note", Screen + "Column/Hand/Note"), ("Dragged", Screen + "Column/Hand/Dragged"),
    ];

    /// <summary>What each part said when it was told last.</summary>
    private readonly Dictionary<(string kind, string name), string> _told = [];

    /// <summary>All kinds of shots, lights and numbers that there were.</summary>
    private readonly SortedSet<string> _lights = new(StringComparer.Ordinal);

    private static IEnumerable<Unit> ships => UnitManager.allUnits.Where(unit => unit.isLvLarge && !unit.isMine && unit.isValid);

    /// <summary>Shots come and go within a second: to be called often.</summary>
    public void Watch()
    {
        foreach (var shown in Renderers())
            if (shown.GetAbove<Unit>() == null && Sign(shown) == "")
            {
                var name = shown is TextRenderer word ? WordOf(word) : SeenText.Describe(shown);
                if (name != "")
                    _lights.Add(name);
            }
    }

    /// <summary>What has changed on the field and on the screen.</summary>
    /// <param name="kinds">Only these; all without any.</param>
    public string Tell(params string[] kinds)
    {
        var text = new StringBuilder();
        var now = Parts().Where(part => part.words != "" && IsMeant(part.kind)).ToArray();
        foreach (var kind in now.Where(IsNews).GroupBy(part => part.kind, part => part.words))
            text.Append(kind.Key).Append(": ").AppendJoin("; ", kind).Append('\n');
        if (_told.Keys.Except(now.Select(part => (part.kind, part.name))).Where(part => IsMeant(part.kind)).ToArray() is { Length: > 0 } gone)
        {
            text.Append("Gone: ").AppendJoin(", ", gone.Select(part => part.name == "" ? part.kind : part.name)).Append('\n');
            foreach (var part in gone)
                _told.Remove(part);
        }

        foreach (var (kind, name, words) in now)
            _told[(kind, name)] = words;
        return $"{text}";

        bool IsNews((string kind, string name, string words) part) => !StoredText.AreNear(part.words, _told.GetValueOrDefault((part.kind, part.name), ""));

        bool IsMeant(string kind) => kinds.Length == 0 || kinds.Contains(kind);
    }

    /// <summary>What is seen of each thing on the screen. Those of one kind stand in one line.</summary>
    private static IEnumerable<(string kind, string name, string words)> Parts()
    {
        foreach (var side in ships.GroupBy(ship => ship.playerId).OrderBy(side => side.Key))
            yield return (side.Key == 0 ? "Own" : "Others", "", string.Join("; ", side.Select(Describe)));
        yield return ("Craft", "", string.Join(", ", UnitManager.allUnits.Where(unit => unit.isValid).Except(ships).Select(NameOf).Distinct()));
        yield return ("Signs", "", string.Join(", ", Renderers().Select(Sign).Where(sign => sign != "").Distinct().Order(StringComparer.Ordinal)));
        foreach (var (kind, path) in _single)
            yield return (kind, "", Words(SceneObject.Find(path)));
        foreach (var (i, card) in Below("Field/Cards").Index())
            yield return ("Played", i == 0 ? "" : $"Played {i + 1}", Words(card));
        foreach (var part in Below("Column"))
            if (part.name is not ("Ships" or "Hand"))
                yield return (part.name, "", Words(part.name == "Task" ? part.transform.Child(0).sceneObject : part));
        foreach (var (i, ship) in Below("Column/Ships").Index())
            yield return ("Ships", $"ship {i + 1}", Words(ship));
        yield return ("Points", "", string.Join(' ', Below("Column/Hand").Where(part => part.name is "Points" or "Filling" or "Full" or "Gain").Select(Words)).Trim());
        foreach (var card in Below("Column/Hand/Cards"))
            yield return ("Cards", card.name, Words(card));
    }

    public string TellLights() => string.Join(", ", _lights) + "\n";

    private static IEnumerable<SceneObject> Below(string path) =>
        SceneObject.Find(Screen + path)?.transform.GetChildren().Select(part => part.sceneObject).Where(part => part.isActive) ?? [];
}
