/// <summary>The corner of a part: not seen yet, or locked. A new part that is locked is new first.</summary>
public class PartUserFlagIcon : EngineComponent
{
    private const float CheckInterval = 0.25f;

    private DataPart? _part;
    private string _shown = "";
    private float _timer;

    public SceneObject goIcon;
    public Image imageIcon;

    /// <summary>A ring around it.</summary>
    public Image? imageCircle;

    public Sprite spriteNew, spriteLock;
    public Color colorNew = Color.white;

    /// <summary>For each kind of lock.</summary>
    public Color[] colorLock = [Color.white];

    /// <param name="dataPart">Null for no mark.</param>
    public void Init(DataPart? dataPart)
    {
        _part = dataPart;
        Refresh();
    }

    public void Refresh()
    {
        _shown = _part?.userFlag ?? "";
        goIcon.isActive = _part is { isNew: true } or { isLock: true };
        if (_part is not null)
        {
            imageIcon.sprite = _part.isNew ? spriteNew : spriteLock;
            imageIcon.color = _part.isNew ? colorNew : colorLock[Math.Clamp(_part.lockGroup, 1, colorLock.Length) - 1];
            imageCircle.Live()?.color = imageIcon.color;
        }
    }

    public override void Update()
    {
        _timer += EngineTime.unscaledDeltaTime;
        if (_timer < CheckInterval)
            return;
        _timer = 0;
        if (_part is not null && _part.userFlag != _shown)
            Refresh();
    }
}
