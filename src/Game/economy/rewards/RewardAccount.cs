/// <summary>Money of one of the currencies.</summary>
public class RewardAccount : RewardBase
{
    public RewardAccount()
    {
    }

    public RewardAccount(AccountType type, int amount, int quality = -1) => Init(type, amount, quality);

    /// <exception cref="ArgumentException">There is no such currency.</exception>
    public RewardAccount(string type, int amount, int quality = -1) : this(AccountGoods.Read(type), amount, quality)
    {
    }

    public AccountType accountType { get; private set; }
    public override RewardClazz clazz => RewardClazz.Account;

    public void Init(AccountType type, int amount, int quality = -1) => Set(type, amount, quality < 0 ? 1 : quality);
    public void InitMoney(int quality, int amount, bool useQualityIcon = true) => Set(AccountType.Money, amount, quality);

    public RewardAccount SetMaxLimit(int limit)
    {
        amount = Math.Min(amount, limit);
        return this;
    }

    /// <summary>The first one with the amount of both.</summary>
    public static RewardAccount MergeAndCreateNewOne(RewardAccount f, RewardAccount s)
    {
        var sum = (RewardAccount)f.MemberwiseClone();
        sum.amount = AmountMath.Add(f.amount, s.amount);
        return sum;
    }

    public override IReward Copy() => new RewardAccount(accountType, amount, quality) { player = player };

    private void Set(AccountType type, int amount, int quality)
    {
        accountType = type;
        name = $"{type}";
        this.amount = amount;
        this.quality = quality;
        image = AccountGoods.Icon(type);
    }
}
