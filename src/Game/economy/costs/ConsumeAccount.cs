/// <summary>Money of one of the currencies.</summary>
public class ConsumeAccount : ConsumeBase
{
    public ConsumeAccount()
    {
    }

    public ConsumeAccount(AccountType type, int amount, int quality = -1) => Init(type, amount, quality);

    /// <exception cref="ArgumentException">There is no such currency.</exception>
    public ConsumeAccount(string type, int amount, int quality = -1) : this(AccountGoods.Read(type), amount, quality)
    {
    }

    public AccountType accountType { get; private set; }
    public override RewardClazz clazz => RewardClazz.Account;

    public void Init(AccountType type, int amount, int quality = -1) => Set(type, amount, Math.Max(0, quality));
    public void InitMoney(int quality, int amount, bool useQualityIcon = true) => Set(AccountType.Money, amount, quality);

    public override IConsume Copy() => new ConsumeAccount(accountType, amount, quality) { player = player };

    private void Set(AccountType type, int amount, int quality)
    {
        accountType = type;
        name = $"{type}";
        this.amount = amount;
        this.quality = quality;
        image = AccountGoods.Icon(type);
    }
}
