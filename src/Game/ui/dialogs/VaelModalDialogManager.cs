/// <summary>
/// Shows the dialogs of one panel above each other, by the names of their templates. The newest one is the top.
/// Dialogs are kept when they close and used again.
/// </summary>
public partial class VaelModalDialogManager : EngineComponent
{
    public const float showHideAnimTime = 0.25f;
    public const string MESSAGEBOX_OK = "MessageBoxOK";
    public const string MESSAGEBOX_YES_NO = "MessageBoxYesNo";
    public const string MESSAGEBOX_MESSAGE_GO_NAME = "Message";

    /// <summary>The open dialogs, oldest first.</summary>
    private readonly List<VaelModalDialog> _open = [];

    /// <summary>The manager for which the static operations speak.</summary>
    public static VaelModalDialogManager? instance { get; private set; }

    public static bool inModel => instance.Live()?.IsInModel() ?? false;

    /// <summary>Where the templates lie among the built-in resources.</summary>
    public string msgBoxResPath = "GUI/MessageBox";

    /// <summary>Where they lie in the resource bundles, which come first.</summary>
    public string msgBoxABPath = "GUI/MessageBox";

    /// <summary>Holds the open dialogs.</summary>
    public SceneObject panelMDShown;

    /// <summary>Holds the closed ones, and templates that belong to the scene.</summary>
    public SceneObject panelTemplate;

    public bool global = true;

    internal VaelModalDialog? top => _open.Count > 0 ? _open[^1] : null;

    public override void Awake()
    {
        if (global)
            instance = this;
        transform.localPosition = Vector3.Zero;
        foreach (var child in Children(panelTemplate))
            child.isActive = false;
    }

    /// <summary>Opens a dialog above all others. Null when there is no template of this name.</summary>
    public VaelModalDialog? Show(string msgBoxName)
    {
        if ((FindClosed(msgBoxName).Live() ?? Make(msgBoxName, panelMDShown)).Live() is not { } shown)
            return null;
        Move(shown.transform, panelMDShown);
        shown.transform.ToLast();
        var dialog = shown.Need<VaelModalDialog>();
        dialog.Reset(this);
        dialog.HoldGame();
        dialog.RunShow(showHideAnimTime);
        _open.Add(dialog);
        Unfolded.Cover(dialog);
        return dialog;
    }

    /// <summary>The object of a closed dialog, to fill it before it is shown; made if need be.</summary>
    public SceneObject? Get(string msgBoxName, bool inShown)
    {
        if (inShown)
            return null;
        if (FindClosed(msgBoxName).Live() is { } closed)
            return closed;
        var made = Make(msgBoxName, panelTemplate);
        if (made != null)
            made.isActive = false;
        return made;
    }

    public bool IsInModel() => _open.Count > 0;

    public bool IsTop(VaelModalDialog md) => _open.Count > 0 && _open[^1] == md;
    public bool IsTop(string name) => IsTop(Is(name));
    public bool IsTop(object? id) => IsTop(Has(id));
    public bool IsInShown(string name) => Find(name) != null;
    public bool IsInShown(object? id) => Find(id) != null;

    /// <summary>The lowest open dialog of this name.</summary>
    public VaelModalDialog? Find(string name) => Find(Is(name));
    public VaelModalDialog? Find(object? id) => Find(Has(id));

    /// <summary>Somebody destroyed it while it was open.</summary>
    internal void Forget(VaelModalDialog gone) => _open.Remove(gone);

    private static Predicate<VaelModalDialog> Is(VaelModalDialog dialog) => md => md == dialog;
    private static Predicate<VaelModalDialog> Is(string name) => md => md.name == name;
    private static Predicate<VaelModalDialog> Has(object? id) => md => md.id is { } own && own.Equals(id);

    private static List<SceneObject> Children(SceneObject panel) => [.. panel.transform.GetChildren().Select(child => child.sceneObject)];

    private bool IsTop(Predicate<VaelModalDialog> isMeant) => _open.Count > 0 && isMeant(_open[^1]);

    private VaelModalDialog? Find(Predicate<VaelModalDialog> isMeant) => _open.Find(isMeant);

    private SceneObject? FindClosed(string name) => panelTemplate.transform.Find(name)?.sceneObject;

    private SceneObject? Make(string name, SceneObject panel)
    {
        var template = VaelResourceManager.instance == null ? null : VaelResourceManager.instance.LoadAsset<SceneObject>(msgBoxABPath, name);
        if (template == null)
            template = Resources.Load<SceneObject>($"{msgBoxResPath}/{name}");
        if (template == null)
        {
            EngineLog.Error("Load MessageBox fail: " + name);
            return null;
        }

        var made = template.Copy(panel.transform);
        made.name = name;
        if (made.Get<VaelModalDialogPopup>() is null)
            made.rect!.Fill();
        made.transform.localPosition = Vector3.Zero;
        made.transform.localScale = Vector3.One;
        return made;
    }

    private static void Move(Transform dialog, SceneObject panel)
    {
        dialog.SetParent(panel.transform, keepWorld: false);
        dialog.localPosition = Vector3.Zero;
    }
}
