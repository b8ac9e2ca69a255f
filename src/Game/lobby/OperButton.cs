/// <summary>Does one thing with what its card shows. It says what that is and what it takes; touched while it can't be used, it says why.</summary>
public abstract class OperButton : VaelNetButton
{
    /// <summary>Lies below the price, where there is one.</summary>
    public Image? plate;

    /// <summary>In a row the price has a place of its own.</summary>
    public bool isRow;

    private string _word = "";
    private Func<int>? _waiting;

    protected abstract Component? card { get; }

    // The commander gets the levels of a battle when the lobby has opened already, and parts may grow with him.
    public override void OnEnable()
    {
        base.OnEnable();
        DataPlayerBase.onLevelUp += UpdateState;
    }

    public override void OnDisable() => DataPlayerBase.onLevelUp -= UpdateState;

    public virtual void OnClickPostRefresh(VaelButton button) => RefreshWindowAndSource();

    /// <summary>The card shows what is true now, and all its buttons ask whether they may be used.</summary>
    public void RefreshWindowAndSource() => card.Live()?.sceneObject.Broadcast(nameof(MC_OperButtonClickRefresh));

    public void MC_OperButtonClickRefresh() => UpdateState();

    /// <summary>Makes room for the price below the word. A word alone stands in the middle.</summary>
    public static void PlaceWords(VaelButton button)
    {
        var hasTips = HasTips(button);
        button.textTitle.Live()?.rect!.Fill(74, hasTips ? 10 : 2, 10, hasTips ? 56 : 14);
    }

    public override void UpdateState()
    {
        base.UpdateState();
        plate.Live()?.enabled = HasTips(this);
        if (_waiting is not null)
            textTitle.Live()?.text = _waiting() is > 0 and var count ? $"{_word} {TextUtils.Plus(count)}" : _word;
        if (!isRow)
            PlaceWords(this);
    }

    /// <param name="words">Where its word is found.</param>
    protected void Show(OperButtonInfo info, string words)
    {
        ShowIcon(info.name);
        _word = VaelLocalization.GetUI(words, info.name);
        _waiting = info.waiting;
        textTitle.Live()?.text = _word;
        textTips.Live()?.text = "";
        AddListenerAysncResult(info.onClick + OnClickPostRefresh, info.onClickAsyncResult, info.onCheck, ZTUIUtils.ButtonClickError);
        isClickAsyncResult = false;
        clickAudio = info.audioClick;
        errorAudio = info.audioError;
        UpdateState();
    }

    public virtual void ShowIcon(string key) => imageIcon.Live()?.sprite = IconCacheManager.GetIcon("GUI/OperIcon", key);

    private static bool HasTips(VaelButton button) => button.textTips != null && button.textTips.text != "";
}
