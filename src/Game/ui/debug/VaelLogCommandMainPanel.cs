/*
 * Lets someone run debug commands while the game runs and shows what came of them. A typed line
 * goes through OnCommit, a button or QuickCall through ClickCmdButton; both end in Run, which
 * calls VaelLogCommand and queues a line of history. Run only marks that there is news, and Update
 * writes the text in the next frame it gets. Use chooses the panel that the static calls reach,
 * and Init may name a window to open when a command still needs its parameters.
 */
using System.Globalization;

/// <summary>The debug console: takes commands as lines or by their buttons, and remembers what they answered.</summary>
public class VaelLogCommandMainPanel : EngineComponent
{
    private readonly Queue<string> _lines = [];

    private Action<string>? _openPanel;
    private bool _hasNews = true;

    public static VaelLogCommandMainPanel? instance { get; private set; }

    public Text textHistory;
    public InputField inputCommand;
    public Button buttomCommit;
    public VaelLogCommandButtonList buttonList;

    /// <summary>For commands that are wanted without opening the console.</summary>
    public VaelLogCommandButtonList? quickPathButtonList;

    public ScrollView? scrollRectHistory;
    public int historyMaxLine = 50;

    /// <summary>Makes this the console of <see cref="VaelLogCommand"/>.</summary>
    public static void Use(VaelLogCommandMainPanel? mainPanel)
    {
        instance = mainPanel;
        // The handler reads instance when it is called, so it follows a later change of panel. It
        // is assigned, not added, so repeated calls of Use don't pile up.
        VaelLogCommand.onQuickPathChange = () => instance.Live()?.UpdateQuickPathButtons();
    }

    /// <summary>As if the command's button was clicked.</summary>
    public static void QuickCall(string name) => instance.Live()?.ClickCmdButton(name);

    /// <param name="showDebugPanelFunc">Opens the window in which the console lies, with the beginning of a command.</param>
    public void Init(Action<string>? showDebugPanelFunc) => _openPanel = showDebugPanelFunc;

    public override void Awake() => buttomCommit.onClick += OnCommit;

    public void Show(string? cmd)
    {
        sceneObject.isActive = true;
        // Makes Update write the history and reset its scroll position on opening, even if no
        // command ran since.
        _hasNews = true;
        buttonList.UpdateList(this, quickPath: false);
        BeginLine(cmd ?? "");
    }

    public void Hide() => sceneObject.isActive = false;

    public void UpdateQuickPathButtons()
    {
        if (quickPathButtonList != null)
            quickPathButtonList.UpdateList(this, quickPath: true);
    }

    /// <summary>Runs a command at once; one with parameters goes into the line to be completed.</summary>
    public void ClickCmdButton(string command)
    {
        // Three cases. Without parameters it runs. In the visible console "give" becomes "give id
        // count", names to be typed over, since they would be passed as words. Otherwise the
        // window opens with "give ", or this panel shows itself if Init named none.
        if (VaelLogCommand.GetParamCount(command) == 0)
        {
            Run(command, []);
            inputCommand.text = "";
        }
        else if (sceneObject.isActiveInScene)
            BeginLine($"{command} {string.Join(' ', VaelLogCommand.GetParamNames(command))}");
        else
            (_openPanel ?? Show)($"{command} ");
    }

    public void OnCommit()
    {
        var line = inputCommand.text.Trim();
        EngineLog.Log(line);
        // Runs of blanks count as one: "give  7 3" gives the name "give" and the words "7" and
        // "3". A blank line doesn't match, so nothing runs.
        if (line.Split((char[])[' ', '\t', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries) is [var name, .. var words])
            Run(name, words);
        inputCommand.text = "";
    }

    public override void Update()
    {
        if ((Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter)) && inputCommand.text != "")
            OnCommit();
        if (!_hasNews)
            return;
        _hasNews = false;
        textHistory.text = string.Join("\n", _lines);
        if (scrollRectHistory != null)
            scrollRectHistory.position = Vector2.Zero;
    }

    /// <summary>What is typed next comes behind it.</summary>
    private void BeginLine(string line)
    {
        inputCommand.Focus();
        inputCommand.text = line;
    }

    private void Run(string name, string[] words)
    {
        bool isDone;
        string result;
        try
        {
            // Passes up to four words and null for each that is missing: "give 7" passes "7",
            // null, null, null.
            isDone = VaelLogCommand.Call(name, words.ElementAtOrDefault(0), words.ElementAtOrDefault(1),
                words.ElementAtOrDefault(2), words.ElementAtOrDefault(3), out result);
        }
        catch (Exception e)
        {
            // A command that throws ends as a red line in the history, and the panel goes on
            // working.
            EngineLog.Exception(e, this);
            isDone = false;
            result = e.Message;
        }

        var (typed, color) = (string.Join(' ', words.Prepend(name)), VaelLogCommand.GetColor(name));
        if (color.a > 0)
            typed = TextUtils.TextColor(typed, color);
        if (result != "")
            typed += isDone ? $" : {result}" : $" : <color=red>{result}</color>";
        // The invariant culture keeps the colons, which other cultures may replace: "[14:05:09]
        // give 7 : done".
        _lines.Enqueue($"[{DateTime.Now.ToString("HH:mm:ss", CultureInfo.InvariantCulture)}] {typed}");
        // A loop, because historyMaxLine is public and may have been lowered by more than one
        // since the last command.
        while (_lines.Count > historyMaxLine)
            _lines.Dequeue();
        _hasNews = true;
    }
}
