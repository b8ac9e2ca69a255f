/// <summary>What the game sees of its line to a server: requests with an answer, notices without one, and five moments to react to.</summary>
public class VaelSocketIOClient : EngineComponent
{
    private const string Module = "VaelSocketIOClient";

    /// <summary>The first client, through which requests go that name no other.</summary>
    public static VaelSocketIOClient? main;

    public Action? onConnected;
    public Action? onDisconnected;
    public Action? onPingTimeout;
    public Action? onError;
    public Action? onBeforQuitClose;

    /// <summary>An answer that somebody hands on.</summary>
    public class RspHelper
    {
        public bool isOK;
        public JsonNode? data;
    }

    /// <summary>The line itself, between <see cref="Init"/> and <see cref="Free"/>.</summary>
    public SocketIOComponent? socketIO { get; private set; }

    public bool isConnetOK => socketIO != null && socketIO.IsConnected;

    /// <summary>Milliseconds to the server; -1 without a line.</summary>
    public int ping => socketIO == null ? -1 : socketIO.pingPongTimeMS / 2;

    public bool isPingSlow => socketIO != null && socketIO.pingPongTimeMS > 1;

    /// <summary>Without a parent it lives as long as the game.</summary>
    public static VaelSocketIOClient Create(string name = "VaelSocketIOClient", SceneObject? parent = null)
    {
        var holder = new SceneObject(name, parent.Live()?.transform);
        if (parent == null)
            holder.KeepAcrossScenes();
        var client = holder.Add<VaelSocketIOClient>();
        if (main == null)
            main = client;
        return client;
    }

    public void Init()
    {
        if (socketIO != null)
            return;
        socketIO = sceneObject.Add<SocketIOComponent>();
        socketIO.On("connect", OnConnect);
        socketIO.On("disconnect", OnDisconnect);
        socketIO.On("error", OnError);
        socketIO.On("pingTimeout", OnPingTimeout);
        socketIO.On("beforeQuitClose", OnBeforeQuitClose);
    }

    /// <param name="url">Counts before the one in the settings.</param>
    public void Connect(VaelSocketIOCfg cfg, string url = "")
    {
        if (!HasLine("Connect"))
            return;
        socketIO!.url = string.IsNullOrEmpty(url) ? cfg.url : url;
        socketIO.reconnectDelay = cfg.reconnectDelay;
        socketIO.ackExpirationTime = cfg.ackExpirationTime;
        socketIO.pingInterval = cfg.pingInterval;
        socketIO.pingTimeout = cfg.pingTimeout;
        socketIO.inBackgroundDisconnectTime = cfg.inBackgroundDisconnectTime;
        socketIO.Connect();
    }

    public void Close()
    {
        if (socketIO == null)
            return;
        VaelLog.MInfo(Module, "Close");
        socketIO.Close();
    }

    /// <summary>Gives the line up. <see cref="Init"/> can make another one.</summary>
    public void Free()
    {
        if (socketIO == null)
            return;
        VaelLog.MInfo(Module, "Free - Destroy");
        var gone = socketIO;
        socketIO = null;
        gone.ClearAck(callback: true); // nobody would ever tell them
        gone.DestroyImmediate();
    }

    /// <summary>A handler that is there already is not added again.</summary>
    public void RegisterEvent(string ev, Action<SocketIOEvent> onMessage)
    {
        if (HasLine("RegisterEvent") && !socketIO!.Has(ev, onMessage))
            socketIO.On(ev, onMessage);
    }

    public bool HasRegisterEvent(string ev, Action<SocketIOEvent> onMessage) => HasLine("RegisterEvent") && socketIO!.Has(ev, onMessage);

    public void UnregisterEvent(string ev, Action<SocketIOEvent> onMessage) => socketIO.Live()?.Off(ev, onMessage);

    /// <summary>Asks the server. False when there is no connection; null comes as the answer then, one frame later.</summary>
    /// <param name="onRsp">Gets the answer's array, or null when none came.</param>
    /// <param name="timeout">Seconds; 0 for the time in the settings.</param>
    public bool Require(string ev, JsonNode? dataReq, Action<JsonNode?>? onRsp, float timeout = 0)
    {
        var isConnected = isConnetOK;
        if (isConnected)
            socketIO!.Emit(ev, dataReq, onRsp, timeout);
        else
            MainThread.Post(() => onRsp?.Invoke(null));
        return isConnected;
    }

    public bool RequireNextFrame(string ev, JsonNode? dataReq, Action<JsonNode?>? onRsp, float timeout = 0)
    {
        if (!isConnetOK)
            return Require(ev, dataReq, onRsp, timeout);
        MainThread.Post(() => Require(ev, dataReq, onRsp, timeout));
        return true;
    }

    /// <summary>Tells the server something, if it can hear it.</summary>
    public void Notice(string ev, JsonNode dataReq)
    {
        if (!isConnetOK)
            return;
        if (VaelLog.level <= VaelLogLevel.Debug2)
            VaelLog.MDebug2(Module, $"Notice: {ev}:{dataReq}");
        socketIO!.Emit(ev, dataReq);
    }

    public void RspAck(int packetId, JsonNode dataRsp)
    {
        if (!isConnetOK)
            return;
        VaelLog.MDebug2(Module, $"RspAck: {packetId}");
        socketIO!.Ack(packetId, dataRsp);
    }

    /// <summary>Waits for no answer any longer.</summary>
    public void ClearAck(bool callback) => socketIO.Live()?.ClearAck(callback);

    public void OnConnect(SocketIOEvent e) => React("OnConnect", VaelLogLevel.Debug, onConnected);
    public void OnDisconnect(SocketIOEvent e) => React("OnDisconnect", VaelLogLevel.Debug, onDisconnected);
    public void OnError(SocketIOEvent e) => React("OnError", VaelLogLevel.Info, onError);
    public void OnPingTimeout(SocketIOEvent e) => React("OnPingTimeout", VaelLogLevel.Info, onPingTimeout);
    public void OnBeforeQuitClose(SocketIOEvent e) => React("OnBeforeQuitClose", VaelLogLevel.Info, onBeforQuitClose);

    private static void React(string what, VaelLogLevel level, Action? callback)
    {
        VaelLog.Log(level, $"[VaelSocketIOClient] {what} ");
        callback?.Invoke();
    }

    private bool HasLine(string caller)
    {
        if (socketIO == null)
            VaelLog.MError(Module, caller + ": no Init");
        return socketIO != null;
    }
}
