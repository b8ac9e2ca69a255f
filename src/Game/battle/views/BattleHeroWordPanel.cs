/// <summary>What a captain says, over the ship.</summary>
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

    /// <summary>From the middle of the ship to the upper edge of the bubble, and to the bubble's middle, in its own units.</summary>
    private const float Height = 256, Aside = 30;

    /// <summary>Close by, words would hide the ship that is shown.</summary>
    private const float LargestScale = 1.3f;

    private const float HighestPlace = 0.81f;

    /// <summary>From one row of bubbles to the next. A new one takes the first row in which it covers no other.</summary>
    private const float RowHeight = 124;

    private static readonly int[] _rows = [0, 1, -1, 2, -2];

    public SceneObject panelAvatar;
    public Image imageAvatar, frame;
    public Text textWord;

    /// <summary>Moves within the bubble's place.</summary>
    public RectTransform box;

    private CanvasGroup _canvas = null!;
    private BattleHeroWordInstance _word = null!;
    private float _timer;
    private int _row;

    public bool showing { get; private set; }

    public override void Awake() => _canvas = sceneObject.Need<CanvasGroup>();

    public void Show(BattleHeroWordInstance word, float time)
    {
        _word = word;
        _timer = time;
        showing = true;
        textWord.text = word.wordText;
        textWord.color = _colorWords.GetValueOrDefault(word.emoji, _colorWords[BattleHeroWordEmoji.None]);
        frame.color = InfoFaction.GetMainColor(word.unit.faction, word.unit.style);
        var avatar = word.avatar;
        panelAvatar.isActive = avatar != null;
        if (avatar != null)
            imageAvatar.sprite = avatar;
        SetState(word.emoji);
        sceneObject.isActive = true;
        Layout.Rebuild(box);
        foreach (var row in _rows)
        {
            _row = row;
            Follow();
            if (!CoversAnother())
                return;
        }
    }

    /// <summary>Captains of one character have the same words, and two at once sound like an echo.</summary>
    public bool IsHeardElsewhere(string words) =>
        transform.parent!.sceneObject.GetAllBelow<BattleHeroWordPanel>().Any(other => other != this && other.showing && other.textWord.text == words);

    public override void LateUpdate()
    {
        if (_timer <= 0 || _word.unit == null)
        {
            OnEnd();
            return;
        }

        _timer -= EngineTime.deltaTime;
        Follow();
    }

    public override void OnDestroy() => StopTweens();

    private void OnEnd()
    {
        StopTweens();
        showing = false;
        sceneObject.isActive = false;
    }

    private void Follow()
    {
        var scale = Math.Min(BattleCameraController.CameraScalePercent, LargestScale);
        transform.localScale = new Vector3(scale, scale, 1);

        // The whole bubble stays in sight, below the ships, the task and the switches. Nobody hears a ship that cannot be seen.
        var (place, unit) = (BattleCameraController.Camera.WorldToScreen(_word.unit.position), Math.Abs(transform.worldScale.Y));
        var screen = Drawing.screenSize;
        var isSeen = place.X >= 0 && place.X <= screen.X && place.Y >= 0 && place.Y <= screen.Y;
        _canvas.shift = isSeen ? Vector2.Zero : new Vector2(0, 2 * screen.Y / unit);
        var half = (((RectTransform)textWord.transform.parent!).size.X / 2 + Aside) * unit;
        place.X = Math.Clamp(place.X, half, Math.Max(half, screen.X - half));
        var highest = screen.Y * HighestPlace - Height * unit;
        place.Y = Math.Min(Math.Min(place.Y, highest) + _row * RowHeight * unit, highest);
        transform.position = place with { Z = transform.position.Z };
    }

    private bool CoversAnother()
    {
        var own = BoxOnScreen();
        foreach (var other in transform.parent!.sceneObject.GetAllBelow<BattleHeroWordPanel>())
            if (other != this && other.showing && other.BoxOnScreen().Overlaps(own))
                return true;
        return false;
    }

    private Rect BoxOnScreen()
    {
        var words = (RectTransform)textWord.transform.parent!;
        var size = words.size * words.worldScale.Flat();
        return new Rect(words.position.Flat() - size / 2, size);
    }

    /// <summary>Each mood has an entrance of its own.</summary>
    private void SetState(string emoji)
    {
        StopTweens();
        box.anchoredPosition = Vector2.Zero;
        box.localAngle = 0;
        _canvas.alpha = 1;
        switch (emoji)
        {
            case BattleHeroWordEmoji.Happy:
                Tween.SlideY(box, 20, 0.2f).Loop(LoopMode.ThereAndBack, 4).Ease(Ease.OutQuad).For(this);
                break;
            case BattleHeroWordEmoji.Angry:
                Tween.Shake(box, 5, 1).For(this);
                break;
            case BattleHeroWordEmoji.Sad:
                Tween.Fade(_canvas, 1, 0.6f).From(0).For(this);
                break;
            case BattleHeroWordEmoji.Mad:
                box.localAngle = ViewRandom.Range(-25f, 25f);
                break;
            default:
                Tween.Fade(_canvas, 1, 0.3f).From(0).Ease(Ease.OutQuad).For(this);
                break;
        }
    }

    private void StopTweens() => Tween.Stop(this);
}
