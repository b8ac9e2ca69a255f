/// <summary>For testers: server, version, speed of the pictures, and how the session stands.</summary>
public class GameStateShow : VaelShowFPS
{
    public override void Update()
    {
        base.Update();
        if (!GameClient.isInstanced)
            return;
        text.text = $"({DataUser.serverId}) v{ZTConst.version}-{VaelLuaClient.scriptVersion}\n{text.text}\n"
            + $"PING: {GameClient.IOClient.ping}\n{GameClient.loginState}";
    }
}
