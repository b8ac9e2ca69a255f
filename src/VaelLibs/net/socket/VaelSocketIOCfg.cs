/*
 * Holds the address and timings that VaelSocketIOClient.Connect copies onto its line. The first
 * Load reads an INI resource and hands it to the second, which overwrites every field from entries
 * that start with the given key. As Connect copies the values, a later Load takes effect only at
 * the next Connect.
 */
using System.Globalization;

/// <summary>How the game keeps its line to a server. All times are seconds.</summary>
public class VaelSocketIOCfg
{
    public string url = "";
    public float reconnectDelay = 5;
    public float ackExpirationTime = 18;
    public float pingInterval = 25;
    public float pingTimeout = 60;
    public float inBackgroundDisconnectTime = 180;

    public void Load(string key = "SocketIO", string filePathInRes = "Data/Net/Server")
    {
        var ini = new VaelINIFile();
        ini.LoadResource(filePathInRes);
        Load(key, ini);
    }

    public void Load(string key, VaelINIFile ini)
    {
        url = ini.Get(key + ".URL");
        reconnectDelay = ini.GetFloat(key + ".ReconnectDelay", 10);
        ackExpirationTime = ini.GetFloat(key + ".AckExpirationTime", 15);
        pingInterval = ini.GetFloat(key + ".PingInterval", 5);
        pingTimeout = ini.GetFloat(key + ".PingTimeout", 15);
        // Key "SocketIO" makes the entry's name SocketIOSocketIOInBackgroundDisconnectTime.
        inBackgroundDisconnectTime = ini.GetFloat(key + "SocketIOInBackgroundDisconnectTime", 180); // without a dot, as the files have it
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"reconnectDelay={reconnectDelay},ackExpirationTime={ackExpirationTime},pingInterval={pingInterval},pingTimeout={pingTimeout}"
        + $",inBackgroundDisconnectTime={inBackgroundDisconnectTime}");
}
