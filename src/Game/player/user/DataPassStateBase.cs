/// <summary>How far the player is in the pass of the season.</summary>
public class DataPassStateBase : IPlayerList
{
    public const string dataTarget = "passState";

    /// <summary>Points that each level takes, from level 0 on. Scripts set them.</summary>
    public int[] pointLevel = [], pointEndlessLevel = [];

    /// <summary>All that the server sent, for scripts.</summary>
    public JsonNode? data;

    public int passLevel { get; set; }
    public int passPoint { get; set; }
    public int endlessLevel { get; set; }
    public int endlessPoint { get; set; }

    public void FillData(IVaelRequest require) => FillData(require.dataRsp!);

    public void FillData(JsonNode json)
    {
        if (json[dataTarget] is { } own)
            DataPull.Whole(() => Read(own), "DataPassState.FillData", json);
    }

    public bool AS_PointAdd(int amount, JsonNode reqData)
    {
        if (amount < 1)
            return false;

        // One record for all that a request adds.
        var record = reqData.NeedObject("passPointAdd");
        record["oldLevel"] ??= passLevel;
        record["oldPoint"] ??= passPoint;
        Add(amount);
        record["pointAdd"] = AmountMath.Add(record.IntOr("pointAdd"), amount);
        record["levelAdd"] = passLevel - record["oldLevel"]!.asInt;
        return true;
    }

    /// <summary>Takes back points and the levels that came of them.</summary>
    public void ASRollback_PointAdd(int amount)
    {
        passPoint -= amount;
        while (passLevel > 0 && passLevel < pointLevel.Length && pointLevel[passLevel] > passPoint)
            passLevel--;
    }

    /// <summary>Bought points count for the endless levels. False near the top.</summary>
    public bool AS_PointBuyAdd(int amount)
    {
        if (amount <= 0 || passLevel >= pointLevel.Length - 2)
            return false;
        passPoint = AmountMath.Add(passPoint, amount);
        endlessLevel += CheckLevelUp();
        return true;
    }

    /// <summary>Levels that the points have gained.</summary>
    public int CheckLevelUp() => Math.Max(0, Array.FindLastIndex(pointLevel, need => need <= passPoint) - passLevel);

    /// <summary>A new season.</summary>
    public void Reset() => (passLevel, passPoint) = (0, 0);

    void IPlayerList.Read(JsonNode json) => Read(json);

    JsonNode IPlayerList.ToPull() => new()
    {
        ["passPoint"] = passPoint, ["passLevel"] = passLevel, ["endlessPoint"] = endlessPoint, ["endlessLevel"] = endlessLevel,
    };

    internal void AddPoints(ChangeRecord record)
    {
        record.Old("oldLevel", passLevel);
        record.Old("oldPoint", passPoint);
        Add(record.Amount("pointAdd"));

        // Only scripts know what the levels take.
        if (pointLevel.Length == 0)
            passLevel += Math.Max(0, record.Int("levelAdd"));
    }

    private void Add(int amount)
    {
        var old = (passPoint, passLevel);
        DataChange.OnUndo(() => (passPoint, passLevel) = old);
        passPoint = AmountMath.Add(passPoint, amount);
        passLevel += CheckLevelUp();
    }

    private void Read(JsonNode json)
    {
        data = json;
        passPoint = json.IntOr("passPoint");
        passLevel = json.IntOr("passLevel");
        endlessPoint = json.IntOr("endlessPoint");
        endlessLevel = json.IntOr("endlessLevel");
    }
}
