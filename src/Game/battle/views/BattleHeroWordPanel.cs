/// <summary>What the captains of one side say, at the edge of the fight: one at a time.</summary>
public class BattleHeroWordPanel : EngineComponent
{
    private static readonly Dictionary<string, Color> _colorWords = new()
    {
        [BattleHeroWordEmoji.None] = new(0.9f, 0.9f, 0.9f),
        [BattleHeroWordEmoji.Happy] = VaelColor.HexStrToColor("7FE0A0FF"),
        [BattleHeroWordEmoji.Angry] = VaelColor.HexStrToColor("FFB547FF"),
        [BattleHeroWordEmoji.Sad] = VaelColor.HexStrToColor("66C4FFFF"),
        [BattleHeroWordEmoji.Mad] = TextUtils.errorTextColor,
    };

    /// <summary>What has been read may be followed by the next captain's words.</summary>
    private const float ReadTime = 1;

    public SceneObject panelAvatar;
    public Image imageAvatar, frame;
    public Text textWord;

    /// <summary>Moves within the panel's place.</summary>
    public RectTransform box;

    private readonly Queue<BattleHeroWordInstance> _waiting = [];
    private CanvasGroup _canvas = null!;
    private Unit? _speaker;
    private float _timer, _spoken;

    public bool showing { get; private set; }

    /// <summary>Its words lie where the captains speak, and newcomers read one thing at a time.</summary>
    internal static bool isLessonTold => VaelUIGuide.instance.Live() is { mainTextShown: true };

    public override void Awake()
    {
        _canvas = sceneObject.Need<CanvasGroup>();
        box.sceneObject.isActive = false;
    }

    /// <summary>Nobody interrupts another captain, and nobody hears a ship that cannot be seen.</summary>
    public void Say(BattleHeroWordInstance word)
    {
        if (word.wordText == "" || isLessonTold || !IsSeen(word.unit))
            return;
        var isFree = !showing || _spoken >= ReadTime || word.unit == _speaker;
        if (!showing || isFree && word.mode == BattleHeroWordMessage.Mode_Replace)
            Show(word, word.duration);
        else if (word.mode == BattleHeroWordMessage.Mode_Queue)
            _waiting.Enqueue(word);
    }

    public void Show(BattleHeroWordInstance word, float time)
    {
        _speaker = word.unit;
        _timer = time;
        _spoken = 0;
        showing = true;
        textWord.text = word.wordText;
        textWord.color = _colorWords.GetValueOrDefault(word.emoji, _colorWords[BattleHeroWordEmoji.None]);
        frame.color = InfoFaction.GetMainColor(word.unit.faction, word.unit.style);
        var avatar = word.avatar;
        panelAvatar.isActive = avatar != null;
        if (avatar != null)
            imageAvatar.sprite = avatar;
        box.sceneObject.isActive = true;
        SetState(word.emoji);
    }

    /// <summary>Somebody may speak at any moment: nothing else is written on this line.</summary>
    internal bool Covers(Rect area) => box.GetWorldArea() is var line && area.min.Y < line.max.Y && area.max.Y > line.min.Y;

    public override void Update()
    {
        if (!showing)
            return;
        if (isLessonTold)
        {
            Clear();
            return;
        }

        _spoken += EngineTime.deltaTime;
        if (_spoken < _timer)
            return;
        while (_waiting.TryDequeue(out var word))
            if (word.timeoutTime >= EngineTime.time && word.unit != null)
            {
                Show(word, word.duration);
                return;
            }

        Clear();
    }

    public void Clear()
    {
        StopTweens();
        _waiting.Clear();
        _speaker = null;
        showing = false;
        box.sceneObject.isActive = false;
    }

    public override void OnDestroy() => StopTweens();

    private static bool IsSeen(Unit unit)
    {
        var place = BattleCameraController.Camera.WorldToViewport(unit.position);
        return place.X is >= 0 and <= 1 && place.Y is >= 0 and <= 1;
    }

    private void SetState(string emoji)
    {
        StopTweens();
        box.anchoredPosition = Vector2.Zero;
        box.localAngle = 0;
        _canvas.alpha = 1;
        SpeakerMood.Enter(emoji, box, _canvas).For(this);
    }

    private void StopTweens() => Tween.Stop(this);
}
