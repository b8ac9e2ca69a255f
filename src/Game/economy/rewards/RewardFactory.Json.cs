// Rewards that servers send: mails, missions, chests.
public static partial class RewardFactory
{
    /// <summary>Reads the short form. Null for a text that makes no sense.</summary>
    public static IReward? CreateFromJson(JsonNode data, IPlayerHoldings? player = null)
    {
        try
        {
            return For(player, Read(data));
        }
        catch (FormatException e)
        {
            VaelLog.Error("IReward.CreateFromJson Fail: ", e);
            return null;
        }
    }

    /// <summary>All that a server has listed. What makes no sense is left out: the rest is not lost with it.</summary>
    public static RewardList CreateListFromJson(JsonNode list, IPlayerHoldings? player = null) =>
        [.. list.items.Select(data => CreateFromJson(data, player)).OfType<IReward>()];

    private static RewardBase? Read(JsonNode data)
    {
        var quality = data.IntOr("q");
        if (quality < -1)
            return Fail("IReward.CreateFromJson Fail: invalid quality: " + data);

        return VaelStrReader.ReadEnum(data.NeedText("c"), RewardClazz._Error) switch
        {
            RewardClazz.Account => Account(data.NeedText("n"), data.NeedInt("a"), quality),
            RewardClazz.Blueprint => new RewardBlueprint(data.NeedText("n"), data.NeedInt("a"), quality),
            RewardClazz.PlayerItem => new RewardPlayerItem(data.NeedText("n"), data.NeedInt("a")),
            RewardClazz.ScPlayerItem => new RewardScPlayerItem(data.NeedText("n"), data.NeedInt("a")),
            RewardClazz.PlayerCollection => new RewardPlayerCollection(data.NeedText("n"), data.NeedInt("a")),
            RewardClazz.PlayerRenown => new RewardPlayerRenown(data.NeedText("n"), data.IntOr("a", 1)),
            RewardClazz.PlayerPermission => new RewardPlayerPermission(data.NeedText("n"), data.IntOr("a", 1)),
            RewardClazz.TopUpPoint => new RewardTopUpPoint(data.NeedInt("a")),
            RewardClazz.PlayerBaseExp => new RewardPlayerBaseExp(data.NeedInt("a")),
            RewardClazz.PassPoint => new RewardPassPoint(data.NeedInt("a")),
            RewardClazz.CustomUnit => new RewardCustomUnit(data.NeedText("n")),
            RewardClazz.Part => ReadPart(data, quality),
            _ => null,
        };
    }

    private static RewardBase? ReadPart(JsonNode data, int quality)
    {
        if (!Enum.TryParse<RewardPartMode>(data.TextOr("pm"), out var mode))
        {
            VaelLog.Warning("IReward.CreateFromJson Fail: pm(partMode) is invalid and use special:" + data);
            mode = RewardPartMode.Fix;
        }

        var star = data.IntOr("ps");
        switch (mode)
        {
            case RewardPartMode.Fix:
                return new RewardPart().Init_Fix(data.NeedText("n"), star);
            case RewardPartMode.Data:
                return data["pd"] is { isObject: true } part
                    ? new RewardPart().Init_Data(new InfoPartData(part))
                    : Fail("IReward.CreateFromJson Fail: pm==Data but data missing: " + data);
            case RewardPartMode.Template:
                return data.TextOr("pt") is { Length: > 0 } template
                    ? new RewardPart().Init_Template(template)
                    : Fail("RewardFactory.CreateFromJson: part采用Template类型但未配置partTemplate");
            default:
                return new RewardPart().Init_Random(quality, data.TextOr("n"), data.IntOr("pc", -1), star: star);
        }
    }
}
