/// <summary>One sign over the bow of a ship, green for good and red for bad. A shade rises over it as its time runs out.</summary>
public class BattleUIBuffIcon : EngineComponent
{
    private static readonly Color _good = VaelColor.HexStrToColor("58D68CFF"), _bad = VaelColor.HexStrToColor("FF5A46FF");

    public Image icon, frame, leftTimeFill;

    /// <summary>How many of them; empty for one.</summary>
    public Text textCount;

    private int _count;

    public Buff? buff { get; private set; }

    public void Show(Buff buff)
    {
        this.buff = buff;
        _count = 1;
        textCount.text = "";
        icon.sprite = buff.GetIcon();
        frame.color = buff.buffGainType == BuffGainType.Debuff ? _bad : _good;
        sceneObject.isActive = true;
    }

    public void AddCount(int add)
    {
        _count += add;
        textCount.text = BattleTextPopManager.NumberText(_count);
    }

    public void Hide()
    {
        buff = null;
        sceneObject.isActive = false;
    }

    public void ShowTime()
    {
        if (buff is not null)
            leftTimeFill.fillAmount = 1 - buff.leftTime / buff.duration;
    }
}
