/// <summary>A single piece, such as a medal. The server hands it over by itself: this is for show.</summary>
public class RewardInventory : RewardBase
{
    public RewardInventory(string name)
    {
        this.name = name;
        amount = 1;
        if (InfoInventory.Get(name) is { } info)
            (quality, image) = (info.quality, Sprites.Find($"icons/{info.icon}"));
    }

    public override RewardClazz clazz => RewardClazz.Inventory;
    public override string overMaxLimitMsg => VaelLocalization.FormatScene("Msg", "InventoryCapacityLimit", nameText);

    public override IReward Copy() => new RewardInventory(name) { player = player };
}
