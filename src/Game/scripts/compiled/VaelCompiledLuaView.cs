/// <summary>Base of battle panels that also exist in Lua: messages, calls to other scripted components, values of the template.</summary>
public class VaelCompiledLuaView : VaelView, IVaelLuaComponentCall
{
    /// <summary>
    /// Looked up by name through FindData. If two entries share a name, the first one wins.
    /// </summary>
    public List<VaelLuaDataBind> dataBind = [];

    public virtual void MC_OnMessage(IVaelMessage message) { }

    public virtual IVaelMessage? OnCall(IVaelMessage message) => null;

    /// <summary>Whether this is the class of that name or one built on it.</summary>
    public bool IsType(string name)
    {
        // Climbs from the actual class through its bases and compares full names, so a namespace
        // has to be part of the name. Interfaces are not matched.
        for (var type = GetType(); type is not null; type = type.BaseType)
            if (type.FullName == name)
                return true;
        return false;
    }

    /// <summary>Calls a method of the scripted component of this type on an object.</summary>
    public static void ViewCall(SceneObject go, string typeName, string method, object? argument) =>
        VaelLuaComponentCall.GetComponent(go, typeName)!.OnCall(new VaelMessage(method, argument));

    /// <summary>
    /// A child with such a component has to exist: the search gives null when there is none, and
    /// the call then throws. The answer of OnCall is dropped.
    /// </summary>
    public static void ViewCallInChildren(SceneObject go, string typeName, string method, object? argument) =>
        VaelLuaComponentCall.GetComponentInChildren(go, typeName)!.OnCall(new VaelMessage(method, argument));

    public static void ViewSendMessage(SceneObject go, string method, object? argument, bool requireReceiver) =>
        Send(go, "SendMessage", requireReceiver, go.Send, method, argument);

    public static void ViewSendMessageUpwards(SceneObject go, string method, object? argument, bool requireReceiver) =>
        Send(go, "SendMessageUpwards", requireReceiver, go.SendUp, method, argument);

    public static void ViewBroadcastMessage(SceneObject go, string method, object? argument, bool requireReceiver) =>
        Send(go, "SendMessage", requireReceiver, go.Broadcast, method, argument);

    /// <summary>
    /// Null can mean an unknown name, an array or an empty object reference.
    /// </summary>
    public object? GetData(string name) => FindData(name)?.Get();
    /// <summary>
    /// 0 for an unknown name and also for a single value, so it does not tell whether the entry
    /// exists.
    /// </summary>
    public int GetDataLength(string name) => FindData(name)?.GetLength() ?? 0;
    public object? GetDataElement(string name, int index) => FindData(name)?.GetElement(index);

    /// <summary>
    /// Only unboxes: the value must be a boxed Color, and text such as a hex string throws.
    /// </summary>
    public static Color ToColor(object value) => (Color)value;

    /// <summary>
    /// Passes its own name on so that the log shows which call failed. Where either side is no
    /// number, null included, the answer is false.
    /// </summary>
    public static bool EnumEquals(object? a, object? b) => VaelCompiledLuaEnum.Equals(a, b, "VaelCompiledLuaView.EnumEquals");
    public static int EnumToInt(object a) => VaelCompiledLuaEnum.ToInt(a);
    public static int StringToEnumInt(string? text, Type type, int defaultValue) => VaelCompiledLuaEnum.FromString(text, type, defaultValue);

    /// <summary>Calls back once, after seconds of game time or, unscaled, of real time.</summary>
    public static void DelayCall(float seconds, Action callback, bool unscaled)
    {
        var call = Tween.After(seconds, callback);
        if (unscaled)
            call.Unscaled();
    }

    private VaelLuaDataBind? FindData(string name) => dataBind.Find(d => d.name == name);

    /// <summary>
    /// The handler called is MC_OnMessage in each case; the wanted method travels inside the
    /// message. An inactive target is logged and gets nothing, whatever requireReceiver says.
    /// Otherwise a false from send counts as "nobody listened" and is logged only when a receiver
    /// is required.
    /// </summary>
    private static void Send(SceneObject go, string who, bool requireReceiver, Func<string, object?, bool> send, string method, object? argument)
    {
        if (!go.isActiveInScene)
            VaelLog.Error($"VaelCompiledLuaView.{who} target is not activie");
        else if (!send("MC_OnMessage", new VaelMessage(method, argument)) && requireReceiver)
            VaelLog.Error($"MC_OnMessage ({method}) has no receiver on {go.name}", go);
    }
}
