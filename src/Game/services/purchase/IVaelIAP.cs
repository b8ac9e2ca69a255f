/// <returns>Whether the game has taken the purchase.</returns>
public delegate bool IAPResultSuccDelegate(string productID, string transactionId, string receipt);

public delegate void IAPResultFailDelegate(string productID, string errorMsg);

/// <summary>Sells things for money.</summary>
public interface IVaelIAP
{
    bool isInitOK { get; }
    void Consume(string id);
    void Free();
    void Init(VaelChlCfg cfg, VaelIAPInitParams p);
    void Purchase(string productId);

    /// <summary>Asks for what was bought earlier.</summary>
    void Restore();

    void ConsumeConfirm(string succProductId, string transactionId, string receipt);
    float GetPrice(string id);
    VaelIAPProductPrice? GetProductPrice(string productId);
    bool payWaySelect { get; }
    void ShowPayWaySelectPanel(Action<string> onSelected);
}

public class VaelIAPInitParams
{
    public IAPResultSuccDelegate? onPurchaseSucc;
    public IAPResultFailDelegate? onPurchaseFail;
    public string[] items = [];
    public string[] consumeItems = [];
}

public class VaelIAPProductPrice
{
    public string id = "";
    public string priceString = "";
    public string title = "";
    public string description = "";
    public string isoCurrencyCode = "";
    public decimal price;
}
