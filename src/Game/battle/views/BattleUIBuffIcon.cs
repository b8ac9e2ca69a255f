/// <summary>One sign over the bow of a ship, green for good and red for bad. A shade rises over it as its time runs out.</summary>
public class BattleUIBuffIcon : EngineComponent
{
    // A pale green and a deep red: those who see no red or green tell them apart by brightness.
    internal static readonly Color bad = VaelColor.HexStrToColor("FF3B2EFF");
    private static readonly Color _good = VaelColor.HexStrToColor("6FE8C0FF");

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
        frame.color = buff.buffGainType == BuffGainType.Debuff ? bad : _good;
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
