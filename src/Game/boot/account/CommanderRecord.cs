/// <summary>What a commander has behind him: his service record, his medals, and what he was given for good. Each shows when it is not empty.</summary>
public class CommanderRecord : EngineComponent
{
    public SceneObject goRecord, goMedals, goHeld;
    public Text textLevel, textPoints;
    public Image bar;
    public RewardGridPanel gift;

    /// <summary>Where medals and permissions stand, and how each of them looks.</summary>
    public Transform medals, held;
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

        medals.Clear();
        var owned = ZTWorldData.inventories.all.Values.Select(medal => (medal, info: InfoInventory.Get(medal.name)));
        foreach (var (medal, info) in owned.Where(piece => piece.info is not null).OrderBy(piece => piece.info!.sort))
            medals.Add<HeldThing>(heldTemplate).Show(Sprites.Find($"icons/{info!.icon}"), info.quality, $"{medal.nameText}\n{medal.descText}\n{medal.state}");
        goMedals.isActive = medals.childCount > 0;

        held.Clear();
        ZTWorldData.permissions.Foreach(permission =>
        {
            if (permission is { amount: > 0 } && permission.info.ownIcon != null)
                held.Add<HeldThing>(heldTemplate).Show(InfoPlayerPermission.GetIcon(permission.name), InfoPlayerPermission.GetQuality(permission.name),
                    InfoPlayerPermission.GetDescText(permission.name, permission.amount));
        });
        goHeld.isActive = held.childCount > 0;
    }
}

/// <summary>Something that the player has been given for good. A touch explains it.</summary>
public class HeldThing : EngineComponent
{
    public Image icon;
    public Graphic frame;
    public Button button;

    public void Show(Sprite? picture, int quality, string words)
    {
        icon.sprite = picture;
        frame.color = ConstCommon.partQualityColors[quality];
        button.onClick += () => Explain.Show(rect!, words);
    }
}
