/// <summary>Captains who speak or ask while the battle goes on. Nobody has to listen: what is not answered goes away by itself.</summary>
public class BattleStory : EngineComponent
{
    private const float WriteTime = 1.2f, ReadTime = 5;

    /// <summary>An answer has to wait while a card is more urgent. A quick battle leaves no less time for it.</summary>
    private const float AnswerTime = 30;

    /// <summary>There is none where nobody looks.</summary>
    private static BattleStory? _instance;

    public BattleDialog dialog;
    public BattleNest nest;

    private Unit? _asking;
    private string _question = "";
    private float _left;

    public static bool isSeen => _instance != null;

    /// <param name="key">A text of "BattleDialog".</param>
    public static void Say(Unit speaker, string key) => _instance.Live()?.ShowLine(speaker, key);

    /// <param name="answers">Texts, too. The answer to the first one is the question's text with a 1, and so on.</param>
    public static void Ask(Unit speaker, string key, string[] answers) => _instance.Live()?.ShowQuestion(speaker, key, answers);

    public override void Awake() => _instance = this;

    // A pause leaves time to read.
    public override void Update()
    {
        if (_left <= 0 || EngineTime.deltaTime == 0)
            return;
        _left -= EngineTime.unscaledDeltaTime;
        var isAsking = nest.sceneObject.isActive;
        // Last words are read to their end.
        if (_left <= 0 || isAsking && (Battle.isOver || _asking.Live() is not { isAlive: true }))
            Quiet();
        else if (isAsking && nest.answer.Count > 0)
            ShowLine(_asking!, _question + (nest.answer[^1] + 1));
    }

    private void ShowLine(Unit speaker, string key)
    {
        Quiet();
        var panel = speaker.playerId == BattlePlayerId.PlayerId_MainPlayer ? 0 : 1;
        Draw(dialog.avatar[panel], speaker);
        dialog.PlayDialog(panel, 0, key, WriteTime, isfadeHideBefore: true, isChangePanel: true);
        _left = WriteTime + ReadTime;
    }

    private void ShowQuestion(Unit speaker, string key, string[] answers)
    {
        Quiet();
        Draw(nest.avatar, speaker);
        nest.answer.Clear();
        nest.PlayDialog(0, answers, key, WriteTime, fadeShow: true);
        BattleCameraController.MakeRoomForQuestion(true);
        _asking = speaker;
        _question = key;
        _left = WriteTime + AnswerTime;
    }

    private void Quiet()
    {
        _asking = null;
        _left = 0;
        BattleCameraController.MakeRoomForQuestion(false);
        if (dialog.sceneObject.isActive)
            dialog.HideAll(fadeHide: true);
        if (nest.sceneObject.isActive)
            nest.HideAll(fadeShow: false);
    }

    private static void Draw(Image avatar, Unit speaker)
    {
        var captain = (speaker as AssembleUnit).Live()?.heroCaptain;
        avatar.sprite = captain == null ? null : IconCacheManager.GetIcon("GUI/PartIcon", PartDefine.GetIcon(captain.sceneObject.name));
        avatar.sceneObject.isActive = avatar.sprite != null;
    }
}
