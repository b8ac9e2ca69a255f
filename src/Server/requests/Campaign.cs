/// <summary>What the star map pays for victories, and what the shop sells.</summary>
internal static class Campaign
{
    private static Dictionary<string, InfoReward[]>? _victories;
    private static Dictionary<string, InfoShopProduct>? _products;

    static Campaign() => GameLoop.onReset += () => (_victories, _products) = (null, null);

    /// <summary>The rewards of the place where this mission begins.</summary>
    public static InfoReward[] VictoryIn(int mission)
    {
        if (_victories is null)
        {
            _victories = [];
            InfoStarMapPointListBase.Init(points =>
            {
                foreach (var start in points.SelectMany(point => point.events).Where(start => start.execMode == "Mission"))
                    _victories.TryAdd(start.execParam, start.GetResult("Win")?.rewards ?? []);
            });
        }

        return _victories.GetValueOrDefault($"{mission}", []);
    }

    /// <summary>Null for what is not sold.</summary>
    public static InfoShopProduct? Product(string name)
    {
        if (_products is null)
            InfoShopProductList.Init(all => _products = all.ToDictionary(product => product.name));
        return _products?.GetValueOrDefault(name);
    }
}
