/// <summary>One effect on the commanded ship: the shade rises as its time runs out. A touch explains it.</summary>
public class UIBattleBuffIconGridPanel : EngineComponent
{
    /// <summary>The words lie over the player's ships.</summary>
    private const float ReadTime = 6;

    public Image icon, mask, frame;
    public Button button;

    private int _use;

    public Buff buff { get; private set; } = null!;

    public bool isOver => buff.use != _use || !buff.unitOn.GetBuffList().Contains(buff);

    public void Init(Buff buff)
    {
        this.buff = buff;
        _use = buff.use;
        sceneObject.name = buff.buffName;
        icon.sprite = buff.GetIcon();
        if (buff.buffGainType == BuffGainType.Debuff)
            frame.color = BattleUIBuffIcon.bad;
        button.onClick += Explain;
        OnUpdate();
    }

    public override void Update() => OnUpdate();

    public override void OnDestroy()
    {
        VaelPopupTextWindow.HideMsg(this);
        VaelPopupHyperFixWidthWindow.HideMsg(this);
    }

    private void OnUpdate()
    {
        // Auras are given again and again, for a moment each time.
        if (buff.use == _use)
            mask.fillAmount = buff.duration > 0 && buff.buffGetMode != BuffGetMode.Aura ? 1 - buff.leftTime / buff.duration : 0;
    }

    private void Explain()
    {
        if (BattleCardPlayPanel.TouchCardDesc())
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        var (point, name, about) = (VaelPopupWindowHelper.GetPopupScreenPoint(rect!, new Vector2(0, 1)), buff.GetNameText(), buff.GetDescText());
        if (about != "")
            VaelPopupHyperFixWidthWindow.ShowMsg(name + "\n" + about, point, ReadTime, this);
        else if (name != "")
            VaelPopupTextWindow.ShowMsg(name, point, ReadTime, this);
    }
}
