using System.Globalization;

/// <summary>What the star map pays for victories, and what the shop sells.</summary>
internal static class Campaign
{
    private static Dictionary<string, InfoReward[]>? _victories;
    private static Dictionary<string, InfoShopProduct>? _products;

    static Campaign() => VaelResourceManager.onContentChange += () => (_victories, _products) = (null, null);

    /// <summary>The rewards of the place where this mission begins.</summary>
    public static InfoReward[] VictoryIn(int mission)
    {
        if (_victories is null)
        {
            _victories = [];
            InfoStarMapPointListBase.Init(points =>
            {
                foreach (var start in points.SelectMany(point => point.events).Where(start => start.execMode == StarMapEventMode.Mission))
                    _victories.TryAdd(start.execParam, start.GetResult("Win")?.rewards ?? []);
            });
        }

        return _victories.GetValueOrDefault($"{mission}", []);
    }

    /// <summary>By the key of the mission, such as "Gatehouse" or "Gatehouse.2". Null for one that does not exist.</summary>
    public static InfoMissionList.Mission? Mission(string key)
    {
        var (name, difficulty) = key.Split('.') is [var first, var rest] ? (first, rest) : (key, "0");
        var mission = InfoMission.defaultMissionList.missions.Find(mission => mission.name == name);
        return mission is not null && int.TryParse(difficulty, NumberStyles.None, CultureInfo.InvariantCulture, out var step)
            && step <= ConfigDifficulty.GetCount()
            ? mission.At(step)
            : null;
    }

    /// <summary>In a harder battle a chest may be the better one of its kind, with the challenge level as the chance in percent.</summary>
    public static string ChestIn(InfoMissionList.Mission mission, string chest) =>
        mission.difficulty > 0 && ConfigChestList.Get(chest) is { goodLuckChest: not "" } plain
            && VaelRandom.Range(0f, 100f) < ConfigCLevel.Get_MissionCLevel(mission.id, mission.difficulty)
            ? plain.goodLuckChest : chest;

    /// <summary>Null for what is not sold.</summary>
    public static InfoShopProduct? Product(string name)
    {
        if (_products is null)
            InfoShopProductList.Init(all => _products = all.DistinctBy(product => product.name).ToDictionary(product => product.name));
        return _products?.GetValueOrDefault(name);
    }
}
