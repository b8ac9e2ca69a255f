/// <summary>Ends a request that the server does not grant. Nothing of it is kept.</summary>
/// <param name="rspCode">One of <see cref="RspCode"/>.</param>
/// <param name="rspCodeApp">With the code of success: the game takes its change back itself.</param>
internal sealed class Refusal(int rspCode, int rspCodeApp = 0) : Exception
{
    public int rspCode { get; } = rspCode;
    public int rspCodeApp { get; } = rspCodeApp;

    /// <summary>For the log: the reason, or else the line that refused.</summary>
    public string why { get => field ?? PlaceOfRefusal(); init; }

    private string PlaceOfRefusal()
    {
        const string need = $"{nameof(Request)}.{nameof(Request.Need)}(";
#pragma warning disable VF003 // for the place alone: a refusal is no fault
        return StackTrace?.Split('\n').FirstOrDefault(line => !line.Contains(need))?.Trim() ?? "";
#pragma warning restore VF003
    }
}
