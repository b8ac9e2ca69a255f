/// <summary>Hands what happens to a component on to the methods of a Lua object. A missing method is no error.</summary>
public abstract class LuaInstanceBridge : VaelView
{
    private static readonly string[] _contactMethods =
        ["OnCollisionEnter2D", "OnCollisionStay2D", "OnCollisionExit2D", "OnTriggerEnter2D", "OnTriggerStay2D", "OnTriggerExit2D"];

    /// <summary>The Lua object; null while nothing is bound.</summary>
    public LuaTable? Table { get; private set; }

    protected void SetTable(LuaTable? table)
    {
        Table = table;
        VaelLuaClient.instance.Join(this);
        FeelContacts();
    }

    /// <summary>Contacts are looked for only where a script wants to hear of them.</summary>
    protected void FeelContacts()
    {
        if (Table is not null && Array.Exists(_contactMethods, Table.Has) && Get<ContactReporter>() == null)
            sceneObject.Add<ContactReporter>();
    }

    public virtual IVaelMessage? OnCall(IVaelMessage message) =>
        Table is not null && Table.TryBegin("OnCall", out var call) ? call.With(message).GetOrDefault<IVaelMessage>() : null;

    public override void OnMessage(IVaelMessage message) => Tell("OnMessage", message);
    public virtual void MC_OnMessage(IVaelMessage message) => Tell("MC_OnMessage", message);

    public override void OnEnable() => Tell("OnEnable");
    public override void OnDisable() => Tell("OnDisable");
    public override void OnApplicationPause(bool paused) => Tell("OnApplicationPause", paused);
    public override void OnApplicationQuit() => Tell("OnApplicationQuit");

    public void OnContactBegin(Contact2D contact) => Tell("OnCollisionEnter2D", contact);
    public void OnContactStay(Contact2D contact) => Tell("OnCollisionStay2D", contact);
    public void OnContactEnd(Contact2D contact) => Tell("OnCollisionExit2D", contact);
    public void OnTriggerBegin(Collider2D other) => Tell("OnTriggerEnter2D", other);
    public void OnTriggerStay(Collider2D other) => Tell("OnTriggerStay2D", other);

    public void OnTriggerEnd(Collider2D other)
    {
        // Whoever was blown up inside has left too.
        if (Table is not null && Table.TryBegin("OnTriggerExit2D", out var call))
            call.WithLeaving(other).Run();
    }

    public override void OnDestroy()
    {
        try
        {
            Tell("OnDestroy");
        }
        finally
        {
            // Lua and C# do not see each other's garbage: two that hold one another stay for ever.
            Table?.Dispose();
            Table = null;
        }
    }

    protected void Tell(string method)
    {
        if (Table is not null && Table.TryBegin(method, out var call))
            call.Run();
    }

    protected void Tell<T>(string method, T argument)
    {
        if (Table is not null && Table.TryBegin(method, out var call))
            call.With(argument).Run();
    }
}
