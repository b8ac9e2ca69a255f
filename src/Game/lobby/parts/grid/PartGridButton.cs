/// <summary>What a tap on a part does.</summary>
public enum PartGridButtonClickMode
{
    None,
    CallbackFunc,
    MultiSelect,
    Select,
}

/// <summary>A part in a grid, to touch, to choose, or to hold for its card.</summary>
public class PartGridButton : PartCell, IPointerDown, IPointerUp
{
    private const float HoldTime = 0.3f, LongestFrame = 0.5f, FadeTime = 0.15f, VeilAlpha = 0.7f;

    private Action<PartGridButton>? _onClick, _onLongPress;
    private PartSelectList? _selectList;
    private PartGridButtonClickMode _clickMode;
    private float _downTimer;
    private bool _down, _isVeiled;

    /// <summary>How strong the light is in the template.</summary>
    private float? _glowAlpha;

    /// <summary>The kind of part.</summary>
    public Image? imageType;

    /// <summary>A light in the colour of the quality.</summary>
    public Image? imageGlow;

    public SceneObject? imageSelected;

    /// <summary>Lies over all others once no more can be chosen.</summary>
    public Image? imageDisableSelect;

    protected override string unknownIcon => "None";

    public void Show(DataPart partData, PartGridButtonClickMode clickMode, PartSelectList? selectList, Action<PartGridButton>? onClick,
        Action<PartGridButton>? onLongPress = null, bool showUserFlagIcon = false)
    {
        this.partData = partData;
        _clickMode = clickMode;
        _selectList = selectList;
        _onClick = onClick;
        _onLongPress = onLongPress;
        this.showUserFlagIcon = showUserFlagIcon;
        HideMarks();
        Refresh();
    }

    public void ShowEmpty()
    {
        partData = null;
        showUserFlagIcon = false;
        HideMarks();
        Refresh();
    }

    public override void Refresh()
    {
        base.Refresh();
        imageType.Live()?.enabled = partData is { isValid: true };
        if (partData is not { isValid: true } part)
            return;
        imageType.Live()?.sprite = IconCacheManager.GetIcon("GUI/CommonIcon", $"PartSubType/{part.sub}");
        ShowMarks(fade: false);
    }

    /// <summary>Only what shows the choice.</summary>
    public void RefreshSelect() => ShowMarks(fade: true);

    public virtual void OnPointerDown(PointerEvent eventData) => (_down, _downTimer) = (true, 0);

    public virtual void OnPointerUp(PointerEvent eventData)
    {
        if (!_down)
            return;
        _down = false;
        // The finger slid away, or scrolls.
        if (eventData.isDragging || eventData.hit.Live() is not { } hit || !hit.transform.IsWithin(transform))
            return;
        if (_downTimer < HoldTime)
            OnClick();
        else
            _onLongPress?.Invoke(this);
    }

    public override void Update()
    {
        if (_down && EngineTime.unscaledDeltaTime < LongestFrame)
            _downTimer += EngineTime.unscaledDeltaTime;
    }

    public void OnClick()
    {
        if (partData is null)
            return;
        if (_selectList is not null && _clickMode is PartGridButtonClickMode.Select or PartGridButtonClickMode.MultiSelect)
            Choose(_selectList!, partData);
        if (_onClick is null)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        _onClick(this);
    }

    protected override string LevelText(DataPart part) =>
        (part.isInstalled ? UnitSources.GetPart(part) : null).Live() is { levelAdd: not 0 } built && built.dataPart == part
            ? TextUtils.Highlight($"{built.level}")
            : base.LevelText(part);

    protected override void Colour(Color quality)
    {
        base.Colour(quality);
        if (imageGlow == null)
            return;
        _glowAlpha ??= imageGlow.color.a;
        imageGlow.color = quality == Color.clear ? quality : quality.WithAlpha(_glowAlpha.Value);
    }

    private void Choose(PartSelectList list, DataPart part)
    {
        var onlyOne = _clickMode == PartGridButtonClickMode.Select || list.maxCount == 1;
        if (_clickMode == PartGridButtonClickMode.MultiSelect && list.Contains(part))
        {
            if (onlyOne)
                return;
            list.Remove(part);
        }
        else
        {
            if (onlyOne)
                list.Clear();
            else if (!list.CanAdd(part))
                return;
            list.Add(part);
        }

        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (_clickMode == PartGridButtonClickMode.Select)
            list.selectReturn?.Invoke(part);
    }

    private void HideMarks()
    {
        imageSelected.Live()?.isActive = false;
        _isVeiled = false;
        if (imageDisableSelect == null)
            return;
        Tween.Stop(imageDisableSelect);
        imageDisableSelect.sceneObject.isActive = false;
    }

    private void ShowMarks(bool fade)
    {
        if (_selectList is null || partData is null)
            return;
        var isChosen = _selectList.Contains(partData);
        imageSelected.Live()?.isActive = isChosen;
        var isVeiled = _clickMode == PartGridButtonClickMode.MultiSelect && _selectList.maxCount != 1 && _selectList.IsFull() && !isChosen;
        if (imageDisableSelect == null || isVeiled == _isVeiled)
            return;

        _isVeiled = isVeiled;
        SetVeil(imageDisableSelect, fade);
    }

    private void SetVeil(Image veil, bool fade)
    {
        Tween.Stop(veil);
        if (_isVeiled)
            veil.sceneObject.isActive = true;
        if (fade)
            Tween.Fade(veil, _isVeiled ? VeilAlpha : 0, FadeTime).Unscaled().Then(() => veil.sceneObject.isActive = _isVeiled);
        else
        {
            veil.color = veil.color.WithAlpha(_isVeiled ? VeilAlpha : 0);
            veil.sceneObject.isActive = _isVeiled;
        }
    }
}
