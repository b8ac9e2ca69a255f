/// <summary>Pages behind plain toggles.</summary>
public class VaelMultiPageFrame : PageFrame
{
    private bool _isInit;

    public ToggleGroup? toggleGroup;

    /// <summary>One for each page.</summary>
    public Toggle[] toggle = [];

    private protected override bool isReady => base.isReady && _isInit;

    private protected override CanvasGroup? row => toggleGroup == null ? null : toggleGroup.sceneObject.Need<CanvasGroup>();

    public override void Awake()
    {
        foreach (var tab in toggle)
        {
            tab.onChange += isOn => OnToggleValueChange(isOn);
            tab.group = toggleGroup;
        }
    }

    public override void OnDisable() => _isInit = false;

    public override void InitPage(int index)
    {
        base.InitPage(index);
        _isInit = true;
    }

    public virtual void OnToggleValueChange(bool isOn)
    {
        // While one tab takes the place of another, both are on for a moment.
        if (isOn && isReady && sceneObject.isActiveInScene && toggle.Count(t => t.isOn) == 1)
            OpenChosen(i => toggle[i].isOn);
    }

    public override void OnPageChangeByToggle(int current, int dest)
    {
        base.OnPageChangeByToggle(current, dest);
        if (isReady)
            VaelUISoundPlayer.Play(VaelUISoundId.Click);
    }

    private protected override void SelectTab(int index)
    {
        // The chosen one first: a group doesn't let its last tab go.
        toggle[index].SetQuietly(true);
        for (var i = 0; i < toggle.Length; i++)
            toggle[i].SetQuietly(i == index);
    }
}
