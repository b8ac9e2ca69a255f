using System.Xml.Serialization;

/// <summary>Pages behind the game's own toggles. Only a tab that the player touches opens its page.</summary>
public class VaelMultiPageFrame2 : PageFrame
{
    public VaelToggleGroup? toggleGroup;

    /// <summary>One for each page.</summary>
    public VaelToggle[] toggle = [];

    /// <summary>Gets the old page and the new one.</summary>
    [XmlIgnore] public Action<int, int>? onPageChangeByToggle;

    private protected override CanvasGroup? row => toggleGroup == null ? null : toggleGroup.sceneObject.Need<CanvasGroup>();

    public override void Awake()
    {
        foreach (var tab in toggle)
        {
            tab.onValueChanged += OnToggleValueChange;
            if (toggleGroup != null)
                toggleGroup.ManualRegister(tab);
        }
    }

    public override void OnPageChangeByToggle(int current, int dest)
    {
        base.OnPageChangeByToggle(current, dest);
        if (!isReady)
            return;

        // Toggles of a group have sounded by now.
        if (toggleGroup == null)
            VaelUISoundPlayer.Play(VaelUISoundId.Click);
        onPageChangeByToggle?.Invoke(current, dest);
    }

    public virtual void OnToggleValueChange(VaelToggle changed, bool isOn, int triggerType)
    {
        if (triggerType != VaelToggle.TriggerType.UIClick || !isReady)
            return;
        OpenChosen(i => toggle[i].isOn);

        // Without a group a second touch has turned the tab off.
        if (toggleGroup == null)
            SelectTab(currentSelect);
    }

    private protected override void SelectTab(int index)
    {
        if (toggleGroup != null)
        {
            toggleGroup.InitWithSpecialOn(toggle[index]);
            return;
        }

        for (var i = 0; i < toggle.Length; i++)
            toggle[i].SetValue(i == index, false);
    }
}
