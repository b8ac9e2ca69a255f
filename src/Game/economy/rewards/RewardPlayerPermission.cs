/// <summary>A permission. Its amount is the level that the player reaches.</summary>
public class RewardPlayerPermission : RewardBase
{
    private PlayerPermissionObtain? _given;

    public RewardPlayerPermission()
    {
    }

    public RewardPlayerPermission(string name, int count = 1) => Init(name, count);

    public override RewardClazz clazz => RewardClazz.PlayerPermission;

    public bool isHeld => player.permissions[name] >= amount;

    // The level is part of the name.
    public override string nameText => InfoPlayerPermission.GetNameText(name, amount);
    public override string nameWithAmount => nameText;
    public override string shortDesc => nameText;
    public override string descInlineIcon => "";

    public RewardPlayerPermission Init(string name, int count = 1)
    {
        this.name = name;
        amount = count;
        quality = InfoPlayerPermission.GetQuality(name);
        image = InfoPlayerPermission.GetIcon(name);
        return this;
    }

    /// <summary>What the player holds already is left out.</summary>
    public override void AS_ApplyAdd(JsonNode data)
    {
        _given = null;
        if (isHeld)
            return;
        var obtain = new PlayerPermissionObtain(name, amount);
        _given = player.permissions.AS_Add(obtain, data) ? obtain : null;
        player.customUnits.Wear(player.permissions);
    }

    /// <summary>Back to the level that the player had.</summary>
    public override void ASRollback()
    {
        if (_given is not null)
            player.permissions.ASRollback_Add(_given);
        _given = null;
    }

    public override IReward Copy() => new RewardPlayerPermission(name, amount) { player = player };
}
