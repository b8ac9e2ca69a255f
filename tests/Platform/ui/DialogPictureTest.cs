/// <summary>Example dialogs, each a page of template text, in both languages and in the windows that players have.</summary>
public class DialogPictureTest : PictureTest
{
    private static readonly string _folder = Path.GetFullPath(Path.Combine(PictureCheck.folder, "../../ui"));

    [TestCase("Widgets", 1080, 1920, false)]
    [TestCase("Widgets", 1080, 2160, false)]
    [TestCase("Widgets", 540, 960, false)]
    [TestCase("Question", 1080, 1920, true)]
    [TestCase("Settings", 1080, 1920, false)]
    [TestCase("Settings", 540, 960, true)]
    [TestCase("Hangar", 1080, 1920, false)]
    [TestCase("Hangar", 1080, 2160, true)]
    public void ADialogFitsItsWindow(string name, int width, int height, bool inChinese)
    {
        Open(name, width, height, inChinese);
        Run(seconds: 0.5f);
        Expect($"{name}-{width}x{height}{(inChinese ? "-zh" : "")}");
    }

    /// <summary>As part of the picture of a camera, wherever that is and however it is turned.</summary>
    [Test]
    public void ACanvasCanLieBeforeACamera()
    {
        var dialog = Open("Settings", 1080, 1920);
        camera.transform.position = new Vector3(300, -70, -10);
        camera.transform.angle = 30;
        camera.orthographicSize = 5;
        var canvas = dialog.GetAbove<Canvas>()!;
        canvas.mode = CanvasMode.Camera;
        canvas.camera = camera;
        Run(seconds: 0.5f);
        Expect("Settings-1080x1920");
    }

    [Test]
    public void AWindowRisesIntoView()
    {
        Open("Settings", 540, 960);
        RunFrames(4);
        Expect("states-rising");
    }

    [Test]
    public void ControlsShowWhatIsDoneToThem()
    {
        var dialog = Open("Settings", 1080, 1920);
        var field = dialog.GetBelow<InputField>()!;
        field.text = "Third Fleet 第三舰队";
        field.Focus();
        Run(seconds: 0.5f);
        var save = Find(dialog, "Save").GetAbove<Button>()!;
        InputQueue.PressMouse(0, true, save.transform.position.Flat());
        RunFrames(2);
        field.Focus();
        RunFrames(2);
        Expect("states-pressed");

        InputQueue.PressMouse(0, false, save.transform.position.Flat());
        RunFrames(2);
        var choice = dialog.GetBelow<Dropdown>()!.transform.position.Flat();
        InputQueue.PressMouse(0, true, choice);
        InputQueue.PressMouse(0, false, choice);
        RunFrames(30);
        Expect("states-open");
    }

    private static SceneObject Open(string name, int width, int height, bool inChinese = false)
    {
        Drawing.screen!.Destroy();
        Drawing.screen = new RenderTexture(width, height);
        Screen.Resize(width, height);
        Resources.source = new FolderSource([Path.Combine(_folder, "dialogs"), .. ContentFolder.roots]);
        var dialog = Resources.Load<SceneObject>(name)!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
        if (inChinese)
            Translate(dialog);
        return dialog;
    }

    private static void Translate(SceneObject dialog)
    {
        var words = File.ReadLines(Path.Combine(_folder, "dialogs/Chinese.txt")).Select(l => l.Split('|')).ToDictionary(l => l[0], l => l[1]);
        foreach (var text in dialog.GetAllBelow<Text>(inactive: true))
            text.text = words.GetValueOrDefault(text.text, text.text);
    }

    private static Text Find(SceneObject dialog, string word) => dialog.GetAllBelow<Text>().Find(t => t.text == word)!;

    private static void Expect(string name) => PictureCheck.Compare(PictureCheck.Smaller(screen.Read()), Path.Combine(_folder, "pictures", $"{name}.png"));
}
