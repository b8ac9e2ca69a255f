/// <summary>What a commander has behind him: his service record, and what he was given for good. Each is there once there is something in it.</summary>
public class CommanderRecord : EngineComponent
{
    public SceneObject goRecord, goHeld;
    public Text textLevel, textPoints;
    public Image bar;
    public RewardGridPanel gift;

    /// <summary>Where the permissions stand, and how each of them looks.</summary>
    public Transform held;
    public SceneObject heldTemplate;

    public override void OnEnable()
    {
        var state = ZTWorldData.passState;
        var next = ServiceRecord.After(state.passPoint);
        goRecord.isActive = state.passPoint > 0 && next is not null;
        if (next is var (last, more, rewards))
        {
            textLevel.text = VaelLocalization.FormatUIType("Service", "Level", state.passLevel);
            textPoints.text = $"{state.passPoint - last:N0} / {more - last:N0}";
            bar.fillAmount = (float)(state.passPoint - last) / (more - last);
            gift.Show(RewardFactory.CreateByArray(rewards)[0]);
        }

        held.Clear();
        ZTWorldData.permissions.Foreach(permission =>
        {
            if (permission is { amount: > 0 } && permission.info.ownIcon != null)
                held.Add<HeldPermission>(heldTemplate).Show(permission);
        });
        goHeld.isActive = held.childCount > 0;
    }
}

/// <summary>Something that the player has been given for good. A touch explains it.</summary>
public class HeldPermission : EngineComponent
{
    public Image icon;
    public Graphic frame;
    public Button button;

    public void Show(DataPlayerPermission permission)
    {
        icon.sprite = InfoPlayerPermission.GetIcon(permission.name);
        frame.color = ConstCommon.partQualityColors[InfoPlayerPermission.GetQuality(permission.name)];
        button.onClick += () => Explain.Show(rect!, InfoPlayerPermission.GetDescText(permission.name, permission.amount));
    }
}
