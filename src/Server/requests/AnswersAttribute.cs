/// <summary>Marks the method that answers a request: an event on the game's line, or a web call such as "user/signIn".</summary>
/// <param name="records">The changes that such a request may bring, as <see cref="PlayerRecords.Apply"/> knows them.
/// The method checks them, then they are made.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class AnswersAttribute(string request, params string[] records) : Attribute
{
    private IReadOnlyCollection<string>? _fields;

    public string request { get; } = request;
    public IReadOnlyCollection<string> records { get; } = [.. records.SelectMany(names => names.Split(' '))];

    /// <summary>What else the body may have, with blanks between.</summary>
    public string also { get; set; } = "";

    /// <summary>Whoever asks needs not have signed in to the game server.</summary>
    public bool isOpen { get; set; }

    /// <summary>A web call that reads texts or settings of the game, which only its own thread may do.</summary>
    public bool needsGame { get; set; }

    /// <summary>It does not wait for its turn in the game, so that it may tell of values that have changed meanwhile.</summary>
    public bool overtakes { get; set; }

    public IReadOnlyCollection<string> fields => _fields ??= [.. records.Select(kind => kind.Split(':')[0]), .. also.Split(' ')];
}
