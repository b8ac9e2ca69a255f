/// <summary>Which game this is, and how old its files are.</summary>
public class ZTVersionLabel : EngineComponent
{
    public Text text;

    public override void Update() => text.text = "v" + ZTConst.version + (GameClient.urdataTime == "" ? "" : "\n" + GameClient.urdataTime);
}
