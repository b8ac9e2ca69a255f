using System.Text.RegularExpressions;

/// <summary>Knows the products and their prices, but sells nothing. In simulation every purchase succeeds after a moment.</summary>
public class VaelIAPBase : IVaelIAP
{
    private const float SimulatedSeconds = 1.5f;

    protected VaelIAPInitParams _sale = new();
    protected VaelChlCfg _channel = new();

    public bool simMode { get; private set; }

    public virtual bool isInitOK => true;
    public virtual bool payWaySelect => false;

    public virtual void Init(VaelChlCfg cfg, VaelIAPInitParams p) => (_channel, _sale) = (cfg, p);
    public virtual void Free() => Tween.Stop(this);
    public virtual void Restore() { }
    public virtual void Consume(string id) { }
    public virtual void ShowPayWaySelectPanel(Action<string> onSelected) { }
    public void SetSimMode() => simMode = true;

    public virtual void Purchase(string productId)
    {
        if (!simMode)
            return;
        VaelLog.Info("VaelIAPBase: SimPurchase " + productId);
        Tween.Stop(this);
        Tween.After(SimulatedSeconds, () => MsgPurchaseSucc(MapGameToPay(productId), "", "")).For(this).Unscaled();
    }

    public virtual void ConsumeConfirm(string succProductId, string transactionId, string receipt) =>
        VaelLog.Debug("VaelIAPBase: ConsumeConfirm " + succProductId);

    /// <summary>The shop outside has sold something.</summary>
    public virtual void MsgPurchaseSucc(string payProductId, string transactionId, string receipt)
    {
        var gameId = MapPayToGame(payProductId);
        VaelLog.Info($"VaelIAP-MsgPurchaseSucc: payProductId={payProductId},gameId={gameId},transactionId={transactionId}");
        _sale.onPurchaseSucc?.Invoke(gameId, transactionId, receipt);
    }

    public virtual void MsgPurchaseFail(string id, string errorMsg)
    {
        VaelLog.Info("VaelIAP-MsgPurchaseFail: " + id);
        _sale.onPurchaseFail?.Invoke(MapPayToGame(id), errorMsg);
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

    public string MapGameToPay(string gameId) => _channel.iapProducts?.Find(p => p.id == gameId)?.payProductId ?? gameId;
    public string MapPayToGame(string payId) => _channel.iapProducts?.Find(p => p.payProductId == payId)?.id ?? payId;
}
