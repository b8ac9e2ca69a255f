/// <summary>Blueprints of one unit.</summary>
public class ConsumeBlueprint : ConsumeBase
{
    public ConsumeBlueprint()
    {
    }

    public ConsumeBlueprint(string name, int count, int quality = -1) => Init(name, count, quality);
    public ConsumeBlueprint(string name, int count, int quality, string bindName) => Init(name, count, quality, bindName);

    public override RewardClazz clazz => RewardClazz.Blueprint;

    /// <param name="name">"__Bind__" for the unit of <paramref name="bindName"/>.</param>
    public void Init(string name, int amount, int quality = -1, string bindName = "")
    {
        this.name = name == "__Bind__" ? bindName : name;
        this.amount = amount;
        this.quality = quality >= 1 ? quality : amount >= 50 ? 3 : BlueprintGoods.IsRare(this.name) ? 6 : 0;
        _GenImage();
    }

    public void _GenImage() => image = BlueprintGoods.Icon(name);

    public override IConsume Copy() => new ConsumeBlueprint(name, amount, quality) { player = player };
}
