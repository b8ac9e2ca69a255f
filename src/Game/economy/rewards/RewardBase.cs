/// <summary>What all rewards have in common. A kind says what it gives, and how it is given.</summary>
public abstract partial class RewardBase : GoodsBase, IReward
{
    public virtual bool isValid => kind.IsValid(name);
    public bool showDouble { get; set; }
    public string? labelText { get; set; }

    public virtual string toSimpleString => $"{clazz}|{name}|{amount}|{quality}";

    public virtual void AS_ApplyAdd(JsonNode data) => kind.Add(player, name, amount, data);
    public virtual void ASRollback() => kind.UndoAdd(player, name, amount);

    public abstract IReward Copy();

    public virtual void Reset()
    {
    }

    public bool Merge(IReward other) => Join(other.clazz, other.name, other.amount);

    public bool AmountAdd(int amount)
    {
        if (isCounted)
            this.amount = AmountMath.Add(this.amount, amount);
        return isCounted;
    }

    public virtual JsonNode ToJsonObject(bool shortName = false) => ToJson(shortName);
}
