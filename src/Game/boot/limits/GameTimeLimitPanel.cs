/// <summary>Says that the time for today is used up, and ends the game after a moment.</summary>
public class GameTimeLimitPanel : EngineComponent
{
    private const float Seconds = 15;

    private float _left;

    public Text textMsg;
    public Text textTimer;

    public void Show(string errMsgText)
    {
        sceneObject.isActive = true;
        textMsg.text = errMsgText;
        _left = Seconds;
    }

    public override void Update()
    {
        _left -= EngineTime.unscaledDeltaTime;
        textTimer.text = VaelLocalization.FormatUIType("RealName", "EndsIn", (int)MathF.Ceiling(Math.Max(0, _left)));
        if (_left <= 0)
            GameLoop.Quit();
    }
}
