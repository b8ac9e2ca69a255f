/// <summary>For testers: server, version, speed of the pictures, and how the session stands.</summary>
public class GameStateShow : VaelShowFPS
{
    public override void Update()
    {
        base.Update();
        if (!GameClient.isInstanced)
            return;
        var scripts = VaelLuaClient.isInit ? VaelLuaClient.instance.lua!.Get<object>("LuaCodeVerison") : null;
        text.text = $"({DataUser.serverId}) v{ZTConst.version}-{scripts}\n{text.text}\nPING: {GameClient.IOClient.ping}\n{GameClient.loginState}";
    }
}
