using System.Text.RegularExpressions;

/// <summary>Knows the products and their prices, but sells nothing. In simulation every purchase succeeds after a moment.</summary>
public class VaelIAPBase : IVaelIAP
{
    private const float SimulatedPurchase = 1.5f, SimulatedConsumption = 0.5f;

    /// <summary>An order of the game server has it, a product's name has not. In simulation all orders sell one product.</summary>
    private const string OrderMark = "transid=", SimulatedOrder = "com.veldanoth.plorkin.bill1";

    private readonly object _consumption = new();

    protected VaelIAPInitParams _sale = new();
    protected VaelChlCfg _channel = new();

    /// <summary>What the shop outside calls the game's products, in their order. For channels without a list of products.</summary>
    protected string[] itemsMapping = [];

    /// <summary>The line to the shop outside was opened, and the shop is ready.</summary>
    protected bool started, iabSetup;

    public bool simMode { get; private set; }

    public virtual bool isInitOK => true;
    public virtual bool payWaySelect => false;

    /// <summary>The shop outside sells a thing again only when it has heard that it is used up.</summary>
    protected virtual bool hasConsumeAPI => false;

    public virtual void Init(VaelChlCfg cfg, VaelIAPInitParams p) => (_channel, _sale) = (cfg, p);

    public virtual void Free()
    {
        Tween.Stop(this);
        Tween.Stop(_consumption);
    }

    public virtual void Restore() { }
    public virtual void ShowPayWaySelectPanel(Action<string> onSelected) { }
    public void SetSimMode() => simMode = true;

    public virtual void Purchase(string productId)
    {
        if (!simMode)
            return;
        VaelLog.Info("VaelIAPBase: SimPurchase " + productId);
        var payId = productId.Contains(OrderMark, StringComparison.Ordinal) ? SimulatedOrder : MapGameToPay(productId);
        Tween.Stop(this);
        Tween.After(SimulatedPurchase, () => MsgPurchaseSucc(payId, "", "")).For(this).Unscaled();
    }

    public virtual void Consume(string id)
    {
        if (!simMode)
            return;
        Tween.Stop(_consumption);
        Tween.After(SimulatedConsumption, () => MsgConsumeSucc(id, "", "")).For(_consumption).Unscaled();
    }

    public virtual void ConsumeConfirm(string succProductId, string transactionId, string receipt) =>
        VaelLog.Debug("VaelIAPBase: ConsumeConfirm " + succProductId);

    /// <summary>The shop outside has sold something.</summary>
    public virtual void MsgPurchaseSucc(string payProductId, string transactionId, string receipt)
    {
        var gameId = MapPayToGame(payProductId);
        VaelLog.Info($"VaelIAP-MsgPurchaseSucc: payProductId={payProductId},gameId={gameId},transactionId={transactionId}");
        if (hasConsumeAPI && _sale.consumeItems.Contains(gameId))
            Consume(gameId);
        else
            _sale.onPurchaseSucc?.Invoke(gameId, transactionId, receipt);
    }

    public virtual void MsgPurchaseFail(string id, string errorMsg)
    {
        VaelLog.Info("VaelIAP-MsgPurchaseFail: " + id);
        _sale.onPurchaseFail?.Invoke(MapPayToGame(id), errorMsg);
    }

    public virtual void MsgConsumeSucc(string id, string transactionId, string receipt)
    {
        VaelLog.Info("VaelIAP-MsgConsumeSucc: " + id);
        _sale.onPurchaseSucc?.Invoke(MapPayToGame(id), transactionId, receipt);
    }

    public virtual void MsgConsumeFail(string id, string errorMsg)
    {
        VaelLog.Info("VaelIAP-MsgConsumeFail: " + id);
        _sale.onPurchaseFail?.Invoke(MapPayToGame(id), errorMsg);
    }

    public virtual void MsgInitSucc()
    {
        VaelLog.Info("VaelIAP-MsgInitSucc ");
        iabSetup = true;
    }

    public virtual void MsgInitFail(string errorInfo)
    {
        VaelLog.Info("VaelIAP-MsgInitFail: " + errorInfo);
        iabSetup = false;
        started = false;
    }

    /// <summary>A product's name may be a pattern that stands for a family of products. One of just this name comes first.</summary>
    public virtual VaelIAPProductPrice? GetProductPrice(string productId)
    {
        var product = _channel.iapProducts?.Find(p => p.id == productId) ?? _channel.iapProducts?.Find(p => Regex.IsMatch(productId, p.id));
        return product is null ? null : new VaelIAPProductPrice
        {
            id = productId,
            priceString = product.priceString,
            title = product.title,
            description = product.description,
            isoCurrencyCode = product.isoCurrencyCode,
            price = product.price,
        };
    }

    public virtual float GetPrice(string id) => _channel.iapProducts is null
        ? _channel.itemsPrice?.ElementAtOrDefault(Array.IndexOf(_sale.items, id)) ?? 0
        : (float)(GetProductPrice(id)?.price ?? 0);

    public string MapGameToPay(string gameId) =>
        (_channel.iapProducts is { } products ? products.Find(p => p.id == gameId)?.payProductId : Beside(gameId, _sale.items, itemsMapping)) ?? gameId;

    public string MapPayToGame(string payId) =>
        (_channel.iapProducts is { } products ? products.Find(p => p.payProductId == payId)?.id : Beside(payId, itemsMapping, _sale.items)) ?? payId;

    private static string? Beside(string id, string[] ids, string[] others) => others.ElementAtOrDefault(Array.IndexOf(ids, id));
}
