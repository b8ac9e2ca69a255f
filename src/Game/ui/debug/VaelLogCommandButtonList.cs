/// <summary>A button for each command of the debug console.</summary>
public class VaelLogCommandButtonList : EngineComponent
{
    /// <summary>Copied for each command; lies among them.</summary>
    public VaelLogCommandButton? goButtonPrototype;

    public ScrollView? scrollRect;

    /// <summary>
    /// Hides the prototype before it is seen. Its copies start hidden for the same reason, until
    /// Init switches them on.
    /// </summary>
    public override void Awake()
    {
        if (goButtonPrototype != null)
            goButtonPrototype.sceneObject.isActive = false;
    }

    public void UpdateList(VaelLogCommandMainPanel mainPanel, bool quickPath)
    {
        if (goButtonPrototype == null)
        {
            EngineLog.Log($"{nameof(VaelLogCommandButtonList)} \"{name}\" has no {nameof(goButtonPrototype)}");
            return;
        }

        // The prototype must be the first child here: the loop spares child 0 and removes the
        // rest, and so relies on DestroyImmediate lowering childCount at once.
        var buttons = goButtonPrototype.transform.parent!;
        while (buttons.childCount > 1)
            buttons.Child(1).sceneObject.DestroyImmediate();
        foreach (var command in quickPath ? VaelLogCommand.GetQuickPathCommands() : VaelLogCommand.GetAllCommands())
            goButtonPrototype.sceneObject.Copy(buttons).Get<VaelLogCommandButton>()!.Init(mainPanel, command);
        // The full list goes back to its start; an update of the quick path leaves the scroll
        // position alone.
        if (!quickPath && scrollRect != null)
            scrollRect.position = Vector2.Zero;
    }
}

/// <summary>Runs its command.</summary>
public class VaelLogCommandButton : EngineComponent
{
    public Text textTitle;
    public Button button;
    public Color colorDefault = new(209 / 255f, 244 / 255f, 1);

    /// <summary>
    /// Call it once for each copy: the click handler is added, so a second call would make one
    /// click count twice.
    /// </summary>
    public void Init(VaelLogCommandMainPanel mainPanel, string command)
    {
        var (parameters, color) = (VaelLogCommand.GetParamCount(command), VaelLogCommand.GetColor(command));
        sceneObject.name = "CmdButton." + command;
        sceneObject.isActive = true;
        // A command "give" with two parameters reads "give (2)", one without any just "give".
        textTitle.text = parameters == 0 ? command : $"{command} ({parameters})";
        // Alpha 0 counts as no colour of its own, which would also be invisible.
        textTitle.color = color.a > 0 ? color : colorDefault;
        button.onClick += () => mainPanel.ClickCmdButton(command);
    }
}
