/// <summary>The privacy policy alone.</summary>
public class MsgBoxPrivacyPolicy : EngineComponent
{
    public Text textMessage;

    public override void Start() => StartTask(LegalTexts.Fill((textMessage, "PrivacyPolicy")));
}
