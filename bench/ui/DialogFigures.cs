using System.Text;

/// <summary>How long the player waits for a dialog of 100 elements, up to its first picture.</summary>
internal static class DialogFigures
{
    /// <summary>Its template, and those of its parts, are read and copied.</summary>
    [Figure(5, FigureAttribute.Milliseconds)]
    public static double FirstOpening()
    {
        var manager = BeginUi();
        return Measure.Milliseconds(() =>
        {
            Resources.source = new DialogSource();
            Open(manager);
            manager.panelTemplate.transform.Child(0).sceneObject.DestroyImmediate();
        });
    }

    [Figure(1, FigureAttribute.Milliseconds)]
    public static double NextOpening()
    {
        var manager = BeginUi();
        return Measure.Milliseconds(() => Open(manager));
    }

    private static VaelModalDialogManager BeginUi()
    {
        Resources.source = new DialogSource();
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        GameLoop.Step(1 / 60f);
        return VaelModalDialogManager.instance!;
    }

    private static void Open(VaelModalDialogManager manager)
    {
        var dialog = manager.Show("Hundred")!;
        GameLoop.Step(1 / 60f);
        dialog.ExitForce();
    }

    /// <summary>Adds to the content a dialog of 25 rows, each with its words, its value and its mark.</summary>
    private sealed class DialogSource : AssetSource
    {
        private readonly FolderSource _content = new(ContentFolder.roots);

        private static readonly byte[] _dialog = Encoding.UTF8.GetBytes($"""
            <Object rect="fill">
              <VaelModalDialog />
              <Use template="GUI/Skin/Window" rect="center 920x1800" Title.text="Fleet">
                <Object name="Rows" rect="fill 40,100,40,40">
                  <VerticalLayout />
                  {string.Concat(Enumerable.Range(0, 25).Select(i => $"<Use template=\"GUI/Skin/Row\" text=\"Ship {i}\" Value.text=\"{i * 31}\" preferredHeight=\"60\" />"))}
                </Object>
              </Use>
            </Object>
            """);

        public override Stream? Open(string file) => file == "GUI/MessageBox/Hundred.xml" ? new MemoryStream(_dialog) : _content.Open(file);
        public override IEnumerable<string> List(string folder) => _content.List(folder);
    }
}
