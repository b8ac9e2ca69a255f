/// <summary>Gives a part other affixes. As an upgrade it also makes the part better, and takes a second part for it.</summary>
public partial class PartRecast
{
    /// <summary>What an upgrade takes besides a part.</summary>
    public const string Core = "Q10PartCreater";

    /// <summary>Shows a part as it is now, on its ship and on whatever page the player is.</summary>
    public static Action<DataPart>? onReload;

    /// <summary>The part that an upgrade uses up.</summary>
    public DataPart? partQ6;

    public DataPart? partQ10;

    static PartRecast() => GameLoop.onReset += () => onReload = null;

    public PartRecast()
    {
    }

    public PartRecast(DataPart partQ10, bool isUp) => (this.partQ10, this.isUp) = (partQ10, isUp);

    public bool isUp { get; }

    /// <summary>The part as it came out; null when nothing came of it.</summary>
    public IReward? result { get; private set; }

    /// <summary>Which affixes it can get: suffixes if it has only prefixes (2), prefixes if it has only suffixes (1), or else both (0).</summary>
    public int targetCate
    {
        get
        {
            if (isUp || partQ10 is null || partQ10.affixIds.Count == 0)
                return 0;
            var prefixes = partQ10.affixIds.Count(id => InfoAffix.Get(id) is { isPreAffix: true });
            return prefixes == partQ10.affixIds.Count ? 2 : prefixes == 0 ? 1 : 0;
        }
    }

    /// <inheritdoc cref="PartCreate.CreateImmortalAffixPool"/>
    public List<InfoAffix> GenerateRandomAffix(float[] prob, int[] maxCount, int count = 5) =>
        [.. PartCreate.CreateImmortalAffixPool(partQ10!.name, count, prob, maxCount, targetCate).Select(id => InfoAffix.Get(id)!)];

    /// <summary>Changes the part at once. When it can't be done or paid nothing happens; when the server refuses, all is as before.</summary>
    /// <param name="onDone">The server has done it, too.</param>
    public void Recast(InfoAffix[] affixs, Action? onDone = null)
    {
        result = null;
        var part = partQ10!;
        var undo = part.Remember();
        var (record, costs) = (new JsonNode(), Costs());
        VaelRequest? request = null;
        if (!DataChange.All(record, () =>
        {
            part.AS_Recast(record, affixs, isUp);
            request = SessionLink.recast(record, isUp, [], costs);
            return request is { isError: false };
        }))
            return;

        result = new RewardPart().Init_Data(new InfoPartData(part)).CreateData();
        ReLoadPartView();
        request!.AddRspSucc(_ => onDone?.Invoke()).AddRspFail(answer =>
        {
            // Without an answer it may have been done all the same. The session asks for the player's data anew then.
            if (answer.isError)
                return;
            undo();
            result = null;
            costs.ForEach(cost => cost.ASRollback());
            ReLoadPartView();
        });
    }

    public void ReLoadPartView() => onReload?.Invoke(partQ10!);

    private ConsumeList Costs()
    {
        if (!isUp)
            return [];
        var second = new ConsumePart().Init(new InfoConsume { clazz = RewardClazz.Part, name = partQ6!.name, quality = partQ6.quality, amount = 1 });
        second.Pick(partQ6);
        return [second, new ConsumePlayerItem(Core, 1)];
    }
}
