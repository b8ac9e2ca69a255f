using System.Xml.Serialization;

/// <summary>Does one thing with what its card shows. It says what that is and what it takes; touched while it can't be used, it says why.</summary>
public abstract class OperButton : VaelNetButton
{
    /// <summary>Lies below the price, where there is one.</summary>
    public Image? plate;

    /// <summary>In a row the price has a place of its own.</summary>
    public bool isRow;

    /// <summary>After a click these show what is true now: the card that the button lies on, and where that came from.</summary>
    [XmlIgnore] public SceneObject? parentWindow, srcObject;

    /// <summary>Whatever the operation needs to know.</summary>
    [XmlIgnore] public object? data1, data2, data3;

    private string _word = "";
    private Func<int>? _waiting;

    /// <summary>Where the words of its operations are found.</summary>
    protected virtual string words => "OperButton";

    /// <summary>Shows what the click changed also while it waits for its result, instead of afterwards.</summary>
    protected virtual bool refreshesAtOnce => false;

    // The commander gets the levels of a battle when the lobby has opened already, and parts may grow with him.
    public override void OnEnable()
    {
        base.OnEnable();
        DataPlayerBase.onLevelUp += UpdateState;
    }

    public override void OnDisable() => DataPlayerBase.onLevelUp -= UpdateState;

    public virtual void Show(SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo buttonInfo,
        object? data1 = null, object? data2 = null, object? data3 = null)
    {
        this.parentWindow = parentWindow;
        this.srcObject = srcObject;
        this.data1 = data1;
        this.data2 = data2;
        this.data3 = data3;
        ShowIcon(buttonInfo.name);
        _word = VaelLocalization.GetUI(words, buttonInfo.name);
        _waiting = buttonInfo.waiting;
        textTitle.Live()?.text = _word;
        textTips.Live()?.text = "";
        var (click, result) = (buttonInfo.onClick, buttonInfo.onClickAsyncResult);
        if (result is null || refreshesAtOnce)
            click += OnClickPostRefresh;
        else
            result += OnClickPostRefresh;
        AddListenerAysncResult(click, result, buttonInfo.onCheck, OnClickError);
        clickAudio = buttonInfo.audioClick;
        errorAudio = buttonInfo.audioError;
        UpdateState();
    }

    public virtual void OnClickPostRefresh(VaelButton button) => RefreshWindowAndSource();

    /// <summary>What the click began is done.</summary>
    public virtual void OnClickPostRefresh(VaelButton button, object? data) => RefreshWindowAndSource();

    /// <summary>Says why it can't be done.</summary>
    public virtual void OnClickError(VaelButton button) => ZTUIUtils.ButtonClickError(button);

    /// <summary>The card shows what is true now, and all its buttons ask whether they may be used.</summary>
    public void RefreshWindowAndSource()
    {
        parentWindow.Live()?.Broadcast(nameof(MC_OperButtonClickRefresh));
        srcObject.Live()?.Broadcast(nameof(MC_OperButtonClickRefresh));
    }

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

    public virtual void ShowIcon(string key) => imageIcon.Live()?.sprite = IconCacheManager.GetIcon("GUI/OperIcon", key);

    private static bool HasTips(VaelButton button) => button.textTips != null && button.textTips.text != "";
}

/// <summary>For any operation, wherever its button lies. What it needs to know is in the button's data.</summary>
public class PlainOperButton : OperButton;
