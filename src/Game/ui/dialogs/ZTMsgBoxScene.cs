/// <summary>People of the story speak, one after the other, over whatever is open. A tap writes a line to its end, the next one goes on.</summary>
public class ZTMsgBoxScene : EngineComponent, IPointerDown
{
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
    private CanvasGroup _speakerCanvas = null!;
    private Vector2 _speakerPlace;
    private int _line;

    public override void Awake()
    {
        _speakerCanvas = speaker.sceneObject.Need<CanvasGroup>();
        _speakerPlace = imageSpeaker.rect!.anchoredPosition;
    }

    public override void OnDestroy() => Tween.Stop(this);

    public void Show(ZTDialogStage stage)
    {
        _stage = stage;
        _line = 0;
        buttonSkip.isActive = !stage.disableSkip;
        textCount.sceneObject.isActive = stage.dialogItems.Length > 1;
        ShowLine();
    }

    public override void Update() => voice.enabled = words.isWriting;

    public void OnPointerDown(PointerEvent eventData)
    {
        if (words.isWriting)
            words.Finish();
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
        var (own, other) = (Array.Find(_stage.dialogActors, a => a.actorId == line.actorId), Array.Find(_stage.dialogActors, a => a.actorId != line.actorId));
        var isRight = line.position == DialogPositionMode.Right;
        Place(speaker, imageSpeaker, own, isRight);
        Place(listener, imageListener, other, !isRight);

        var color = own is null ? Color.white : ColorOf(own, ConstCommon.partQualityColors);
        drawer.color = textName.color = color;
        light.color = color with { a = light.color.a };
        textName.text = own is null ? "" : PartDefine.GetNameText(own.actorName);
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

    private static void Place(RectTransform place, Image picture, DialogActor? who, bool isRight)
    {
        place.sceneObject.isActive = who is not null;
        place.localScale = new Vector3(isRight ? -1 : 1, 1, 1);
        if (who is null)
            return;
        picture.sprite = IconCacheManager.GetIcon("GUI/PartIcon", PartDefine.GetIcon(who.actorName));
    }

    private static Color ColorOf(DialogActor who, Color[] qualities) => IsOfReach(who)
        ? InfoFaction.GetMainColor(InfoFaction.FactionId_DefaultEnemy, "")
        : qualities[PartDefine.GetQuality(who.actorName, out _)];

    /// <summary>Their captains serve nobody else, and have no quality.</summary>
    private static bool IsOfReach(DialogActor who) => PartDefine.GetQuality(who.actorName, out _) == 0;
}
