/// <summary>People of the story speak, one after the other, over whatever is open. A tap writes a line to its end, the next one goes on.</summary>
public class ZTMsgBoxScene : EngineComponent, ITelling
{
    /// <summary>In the middle of a battle the first touches are still meant for cards.</summary>
    private const float DeafTime = 0.8f;

    /// <summary>A tap so soon after a line's last letter was meant to write it to its end.</summary>
    private const float LateTime = 0.4f;

    /// <summary>They stand on the left; whoever stands on the right is mirrored.</summary>
    public RectTransform speaker, listener;
    public Image imageSpeaker, imageListener, light, drawer;
    public Text textName, textCount;
    public TextKeyboardEffect words;
    public SceneObject buttonSkip;

    /// <summary>A light far behind them.</summary>
    public Image flash;

    /// <summary>Moves as long as the speaker does.</summary>
    public Image voice;

    private ZTDialogStage _stage = new();
    private string[] _crew = [];
    private CanvasGroup _speakerCanvas = null!;
    private Vector2 _speakerPlace;
    private int _line;
    private float _hearsFrom;

    public override void Awake()
    {
        _speakerCanvas = speaker.sceneObject.Need<CanvasGroup>();
        _speakerPlace = imageSpeaker.rect!.anchoredPosition;
    }

    public override void OnDestroy() => Tween.Stop(this);

    /// <summary>The captains who are aboard. Whose ship stays at home leaves his lines to one of them.</summary>
    public void SetCrew(string[] captains) => _crew = captains;

    public void Show(ZTDialogStage stage)
    {
        _stage = stage;
        _line = 0;
        _hearsFrom = EngineTime.unscaledTime + (GameState.isInBattle ? DeafTime : 0);
        buttonSkip.isActive = !stage.disableSkip;
        textCount.sceneObject.isActive = stage.dialogItems.Length > 1;
        ShowLine();
    }

    public override void Update()
    {
        if (voice.enabled && !words.isWriting)
            _hearsFrom = EngineTime.unscaledTime + LateTime;
        voice.enabled = words.isWriting;
    }

    public void OnPointerDown(PointerEvent eventData)
    {
        if (EngineTime.unscaledTime < _hearsFrom)
            return;
        if (words.isWriting)
        {
            words.Finish();
            voice.enabled = false;
        }
        else if (++_line < _stage.dialogItems.Length)
            ShowLine();
        else
            GetAbove<VaelModalDialog>()!.Exit(ModalDialogExitCode.Ok);
    }

    private void ShowLine()
    {
        if (_line >= _stage.dialogItems.Length)
            return;
        var line = _stage.dialogItems[_line];
        var own = Speaker(Array.Find(_stage.dialogActors, a => a.actorId == line.actorId));
        var other = Speaker(Array.Find(_stage.dialogActors, a => a.actorId != line.actorId));
        var isAlone = own is not null && own == other;
        var isRight = line.position == DialogPositionMode.Right && !isAlone;
        Place(speaker, imageSpeaker, own, isRight);
        Place(listener, imageListener, isAlone ? null : other, !isRight);

        var color = own is null ? Color.white : ColorOf(own, ConstCommon.partQualityColors);
        drawer.color = textName.color = color;
        light.color = color with { a = light.color.a };
        textName.text = own is null ? "" : PartDefine.GetNameText(own);
        textCount.text = $"{_line + 1} / {_stage.dialogItems.Length}";
        words.Get<Text>()!.text = line.content;
        words.Show();
        Appear(line);
        Happen(line.bgEffect);
    }

    private void Appear(ZTDialogItem line)
    {
        var picture = imageSpeaker.rect!;
        Tween.Stop(picture);
        Tween.Stop(_speakerCanvas);
        picture.anchoredPosition = _speakerPlace;
        picture.localAngle = 0;
        _speakerCanvas.alpha = line.hide ? 0 : 1;
        if (line.emotion != "" && !line.hide)
            SpeakerMood.Enter(line.emotion, picture, _speakerCanvas, size: 2).Unscaled().For(this);
    }

    private void Happen(BgEffect effect)
    {
        if (effect == BgEffect.MoveShock && !Tween.IsPlaying(speaker))
            foreach (var shaken in (RectTransform[])[speaker, listener, words.rect!])
                Tween.Shake(shaken, 14, 0.7f).Unscaled().For(this);
        if (effect == BgEffect.Lightning)
            Tween.Fade(flash, 0, 0.15f).From(0.5f).Unscaled().For(this).Then(() => Tween.Fade(flash, 0, 0.7f).From(0.9f).Unscaled().For(this));
    }

    private string? Speaker(DialogActor? actor)
    {
        if (actor is null || _crew.Length == 0 || IsAboard(actor.actorName))
            return actor?.actorName;

        // Two who are missing have two others speak for them, if there are as many.
        var missing = _stage.dialogActors.Where(a => !IsAboard(a.actorName)).Select(a => a.actorName).ToList();
        var others = _crew.Where(name => !Array.Exists(_stage.dialogActors, a => a.actorName == name)).ToList();
        return others.ElementAtOrDefault(missing.IndexOf(actor.actorName)) ?? _crew[0];
    }

    private bool IsAboard(string captain) => _crew.Contains(captain) || IsOfReach(captain);

    private static void Place(RectTransform place, Image picture, string? who, bool isRight)
    {
        place.sceneObject.isActive = who is not null;
        place.localScale = new Vector3(isRight ? -1 : 1, 1, 1);
        if (who is null)
            return;
        picture.sprite = IconCacheManager.GetIcon("GUI/PartIcon", PartDefine.GetIcon(who));
        picture.enabled = picture.sprite != null;
    }

    private static Color ColorOf(string who, Color[] qualities) => IsOfReach(who)
        ? InfoFaction.GetMainColor(InfoFaction.FactionId_DefaultEnemy, "")
        : qualities[PartDefine.GetQuality(who, out _)];

    /// <summary>Their captains serve nobody else, and have no quality.</summary>
    private static bool IsOfReach(string who) => PartDefine.GetQuality(who, out _) == 0;
}
