/// <summary>A reward that the player takes by touching it.</summary>
public class RewardGridClaimButton : RewardGridPanel
{
    private const float RestTime = 0.1f, SwellTime = 0.2f, Swollen = 1.1f, TipTime = 15;

    /// <summary>Of the picture while it can't be taken.</summary>
    public Material? matGrayUI;

    public SceneObject? goStateClaimed, goStateActive;

    /// <summary>Handed back when the reward is taken.</summary>
    [System.Xml.Serialization.XmlIgnore] public object? userData;

    [System.Xml.Serialization.XmlIgnore] public Action<object?, VaelButton>? onClickClaim;

    public enum State
    {
        Locked = 0,
        Active = 1,
        Claimed = 2,
    }

    public State state { get; private set; }

    /// <summary>A touch takes it, or says that it is taken.</summary>
    internal bool answersTouch => state == State.Claimed || state == State.Active && onClickClaim is not null;

    public override void Awake() => sceneObject.Need<VaelNetButton>().AddListener(OnClick);

    public override void Show(IReward reward) => Show(reward, State.Locked);

    public void Show(IReward reward, State state)
    {
        this.state = state;
        base.Show(reward);
    }

    public void Refresh(State state)
    {
        this.state = state;
        Refresh();
    }

    public override void Refresh()
    {
        base.Refresh();
        RefreshState();
    }

    public void RefreshState(State state)
    {
        this.state = state;
        RefreshState();
    }

    /// <summary>Only how it can be taken. Whoever knows the cell as a plain one refreshes its texts.</summary>
    public new void RefreshState()
    {
        imageIcon.Live()?.material = state == State.Locked ? matGrayUI : null;
        imageGlow.Live()?.sceneObject.isActive = state != State.Locked;
        goStateClaimed.Live()?.isActive = state == State.Claimed;
        goStateActive.Live()?.isActive = state == State.Active;

        Tween.Stop(transform);
        if (state != State.Active)
        {
            Tween.Scale(transform, 1, RestTime).Unscaled();
            return;
        }

        transform.localScale = Vector3.One;
        new Sequence().Add(Tween.Scale(transform, Swollen, SwellTime).Ease(Ease.InOutBounce).Loop(LoopMode.ThereAndBack, 2)).Wait(RestTime).Loop().For(this);
    }

    private void OnClick(VaelButton button)
    {
        if (state == State.Active)
            onClickClaim?.Invoke(userData, button);
        else if (state == State.Claimed)
            VaelPopupTextWindow.ShowMsg(VaelLocalization.GetUI("ClaimStateClaimed"),
                VaelPopupWindowHelper.GetPopupScreenPoint(rect!, new Vector2(0, 1)), TipTime);
    }
}
