/// <summary>A component whose behaviour is a script, found by the script's type and asked by message.</summary>
public interface IVaelLuaComponentCall
{
    /// <summary>Asks at once and may answer.</summary>
    IVaelMessage? OnCall(IVaelMessage message);

    bool IsType(string name);
}
