/// <summary>A permission that the player must have. He keeps it.</summary>
public class ConsumePlayerPermission : ConsumeBase
{
    public ConsumePlayerPermission()
    {
    }

    public ConsumePlayerPermission(string name, int count) => Init(name, count);

    public override RewardClazz clazz => RewardClazz.PlayerPermission;

    // Only what is missing is told.
    public override string nameText => "";
    public override string desc => "";
    public override string shortDesc => "";
    public override string descInlineIcon => "";
    public override string stateText => "";

    public override string checkFailMsg => amount < 2
        ? VaelLocalization.FormatScene("Msg", "NoPermission", kind.Name(name))
        : VaelLocalization.FormatScene("Msg", "NoEnoughPermissionLevel", kind.Name(name), amount);

    public void Init(string name, int count)
    {
        this.name = name;
        amount = Math.Max(1, count);
        quality = InfoPlayerPermission.GetQuality(name);
        image = TableIcons.Find("GUI/PlayerItemIcon", "PlayerPermission");
    }

    public override IConsume Copy() => new ConsumePlayerPermission(name, amount) { player = player };
}
