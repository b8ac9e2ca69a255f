public partial class VaelAppTool
{
    /// <summary>
    /// Null until IAPInit and again after FreeAll. Meanwhile the queries below answer with a
    /// default, while purchase, confirm and restore log an error.
    /// </summary>
    private static IVaelIAP? _iap;
    private static IAPResultSuccDelegate? _onPurchaseSucc;
    private static IAPResultFailDelegate? _onPurchaseFail;

    /// <param name="items">All that the game sells for money.</param>
    /// <param name="consumeItems">Those of them that can be bought again.</param>
    public static void IAPInit(string[] items, string[] consumeItems, IAPResultSuccDelegate? onPurchaseSucc, IAPResultFailDelegate? onPurchaseFail)
    {
        // The game's callbacks are stored first, so that a report made during Init would find
        // them. The service itself gets PurchaseSucc and PurchaseFail, which pass the outcome on
        // and tell analytics. A second call replaces the callbacks and runs Init again on the
        // service that is already there.
        _onPurchaseSucc = onPurchaseSucc;
        _onPurchaseFail = onPurchaseFail;
        _iap ??= VaelChlFactory.CreateIAP(channel);
        _iap.Init(channel, new VaelIAPInitParams { items = items, consumeItems = consumeItems, onPurchaseSucc = PurchaseSucc, onPurchaseFail = PurchaseFail });
    }

    public static void InitIAP(string[] items, string[] consumeItems, IAPResultSuccDelegate? onPurchaseSucc, IAPResultFailDelegate? onPurchaseFail) =>
        IAPInit(items, consumeItems, onPurchaseSucc, onPurchaseFail);

    public static void IAPPurchase(string id)
    {
        Purchases(nameof(IAPPurchase))?.Purchase(id);
        AnalyticsEvent(VaelAnalyticsServerInterface.Event_PurchaseRequest, 1, id);
    }

    /// <summary>The game has handed over what was bought.</summary>
    public static void IAPConsumeConfirm(string succProductId, string transactionId, string receipt) =>
        Purchases(nameof(IAPConsumeConfirm))?.ConsumeConfirm(succProductId, transactionId, receipt);

    public static void IAPRestore() => Purchases(nameof(IAPRestore))?.Restore();
    /// <summary>
    /// Answers 0 without a service, so 0 does not prove that a thing is free.
    /// </summary>
    public static float IAPGetPrice(string id) => _iap?.GetPrice(id) ?? 0;
    public static VaelIAPProductPrice? IAPGetProductPrice(string id) => _iap?.GetProductPrice(id);

    /// <summary>Whether players first say how they want to pay.</summary>
    public static bool IAPNeedPayWaySelect() => _iap?.payWaySelect ?? false;

    /// <summary>
    /// Without a service nothing opens and onSelected is not called.
    /// </summary>
    public static void IAPShowPayWaySelectPanel(Action<string> onSelected) => _iap?.ShowPayWaySelectPanel(onSelected);

    private static IVaelIAP? Purchases(string caller)
    {
        if (_iap is null)
            VaelLog.Error($"VaelAppTool.{caller}: iap is null");
        return _iap;
    }

    /// <summary>
    /// Returns true only if the game's callback returned true. A missing callback counts as a
    /// refusal, since null != true holds. A refused purchase sends no success event, and the
    /// service gets false back.
    /// </summary>
    private static bool PurchaseSucc(string productID, string transactionId, string receipt)
    {
        if (_onPurchaseSucc?.Invoke(productID, transactionId, receipt) != true)
            return false;
        AnalyticsEvent(VaelAnalyticsServerInterface.Event_PurchaseSuccess, 1, productID);
        return true;
    }

    /// <summary>
    /// Unlike success, the event goes out even when the game has set no callback.
    /// </summary>
    private static void PurchaseFail(string productID, string errorMsg)
    {
        _onPurchaseFail?.Invoke(productID, errorMsg);
        AnalyticsEvent(VaelAnalyticsServerInterface.Event_PurchaseFail, 1, productID);
    }
}
