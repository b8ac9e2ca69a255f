/// <summary>Marks the method that answers a request: an event on the game's line, or a web call such as "user/signIn".</summary>
/// <param name="records">What a request may carry besides the fields of every request. Anything else is refused.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class AnswersAttribute(string request, params string[] records) : Attribute
{
    public string request { get; } = request;
    public string[] records { get; } = records;

    /// <summary>Whoever asks needs not have signed in to the game server.</summary>
    public bool isOpen { get; set; }
}
