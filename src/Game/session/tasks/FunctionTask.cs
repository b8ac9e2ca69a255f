/// <summary>Calls the functions that scripts hand over as steps.</summary>
internal static class FunctionTask
{
    public const int Failed = -2;

    /// <summary>The function's own code. A fault in it is logged and fails only this step.</summary>
    public static int Run(Func<int> function, string what)
    {
        try
        {
            return function();
        }
        catch (Exception e)
        {
            VaelLog.Error(what + ":", e);
            return Failed;
        }
    }
}
