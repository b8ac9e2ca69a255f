/// <summary>What the tasks that ask the server share.</summary>
internal static class LoadAnswer
{
    public static bool CanAsk(this VaelSocketIOClient? client) => client != null && client.isConnetOK;

    /// <summary>Has an answer read. Null when that went well, else the code of what went wrong.</summary>
    public static int? Take(IVaelRequest request, string taskName, Action<IVaelRequest> reader)
    {
        try
        {
            reader(request);
        }
        catch (Exception e)
        {
            // An answer that was read by half must not pass for a good one.
            GameClient.SetRspDataParseError(taskName, request, e.Message, e.StackTrace ?? "");
        }

        return GameClientSideError.isError ? GameClientSideError.rspCode : null;
    }
}
