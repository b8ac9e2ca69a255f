/// <summary>The player's base, whose level opens most of the game.</summary>
public class DataPlayerBase : IPlayerList
{
    private const string Target = "playerBase";

    public string name = "Human_Base";
    public int star;

    /// <summary>Filled by the server.</summary>
    public bool init;

    // Scripts know them under both names.
    public int _exp, _level = 1, _talentTechPoint;

    /// <summary>Told when the player has reached a level, for those who count such things.</summary>
    public static Action? onLevelUp;

    static DataPlayerBase() => GameLoop.onReset += () => onLevelUp = null;

    public int level { get => _level; set => _level = value; }

    /// <summary>Experience within the level.</summary>
    public int exp { get => _exp; set => _exp = value; }

    /// <summary>Points for technologies beyond the one of each level.</summary>
    public int talentTechPoint { get => _talentTechPoint; set => _talentTechPoint = value; }

    public int totalTalentTechPoint => talentTechPoint + level;

    public void FillData(IVaelRequest require) => FillData(require.dataRsp!);
    public void FillData(JsonNode data) => init |= HubPull.Whole(data, Target, Read, "DataPlayerBase.FillData");
    public void BackgroundFillData(JsonNode data) => HubPull.Background(data, Target, Read, "DataPlayerBase.BackgroundFillData");

    /// <summary>Compares with what the server sent along with a reply.</summary>
    public void CheckData(IVaelRequest require)
    {
        if (require.dataRsp?[Target] is not { } json)
            return;
        DataPull.Whole(() =>
        {
            if (json.NeedInt("level") is var check && check != level)
                SessionLink.onDataError($"DataPlayerBase.CheckData: check fail, levelCheck={check}&&level={level}&&rsp={require.dataRsp}");
        }, "DataPlayerBase.CheckData", require.dataRsp);
    }

    public string ToMD5RawString() => $"{level}|{exp}|{talentTechPoint}~";
    public string CalcMD5() => VaelSecurity.MD5(ToMD5RawString(), upperOrLower: false);
    public void SetMD5CheckData(JsonNode data) => data[Target] = CalcMD5();

    /// <summary>False at the highest level. Levels come later, with <see cref="CheckLevelUp"/>.</summary>
    public bool AS_ExpAdd(int expAdd, JsonNode reqData)
    {
        if (expAdd <= 0 || level >= ConfigCommon._.PlayerBaseMaxLevel)
            return false;

        // One record for all that a request adds.
        var record = reqData.NeedObject("playerBaseExpAdd");
        record["oldExp"] ??= exp;
        record["expAdd"] = AmountMath.Add(record.IntOr("expAdd"), expAdd);
        Set(level, AmountMath.Add(exp, expAdd));
        return true;
    }

    public void ASRollback_ExpAdd(int expAdd) => exp -= expAdd;

    /// <param name="newExp">What is left of the experience.</param>
    public bool AS_LevelUp(int levelAdd, int newExp, JsonNode reqData)
    {
        if (levelAdd <= 0)
            return true;
        reqData["playerBaseLevelUp"] = new JsonNode { ["oldExp"] = exp, ["oldLevel"] = level, ["levelAdd"] = levelAdd, ["exp"] = newExp };
        Set(level + levelAdd, newExp);
        ZTWorldData.Call_ZTWorldData2_OnPlayerBaseLevelUp(levelAdd, level);
        return true;
    }

    /// <summary>Asks the server for the levels that the experience pays. False when there are none.</summary>
    public bool CheckLevelUp()
    {
        if (SessionLink.isInRspWaiting() || PaidLevels(exp, out var rest) is not (> 0 and var levels))
            return false;
        var request = SessionLink.change("playerBase.levelUp", body =>
        {
            AS_LevelUp(levels, rest, body);
            ZTWorldData.talentTech.Check(this);
            return true;
        });
        request?.AddRspSucc(_ => onLevelUp?.Invoke());
        return true;
    }

    /// <summary>Experience for the next level.</summary>
    public int GetLevelUpExpRequire() => ExpRequire(level);

    public string GetLevelUpExpRequireText() => new VaelAmount(GetLevelUpExpRequire()).Abbreviate().ToString();
    public float GetExpLevelUpRate() => Math.Min(1, (float)exp / GetLevelUpExpRequire());

    /// <summary>The level that so much experience pays, and as a fraction the way to the next one.</summary>
    public float GetLevelWith(int experience)
    {
        var reached = level + PaidLevels(experience, out var rest);
        return reached + (ExpRequire(reached) is > 0 and var price ? Math.Clamp((float)rest / price, 0, 0.999f) : 0);
    }

    /// <summary>Experience that the next level still takes, beyond those that are paid; 0 at the highest.</summary>
    internal int GetMissingExp()
    {
        var reached = level + PaidLevels(exp, out var rest);
        return reached < ConfigCommon._.PlayerBaseMaxLevel ? ExpRequire(reached) - rest : 0;
    }

    public string GetExpLevelUpText() => $"{new VaelAmount(exp).Abbreviate()}/{GetLevelUpExpRequireText()}";

    void IPlayerList.Read(JsonNode json) => Read(json);
    JsonNode IPlayerList.ToPull() => new() { ["level"] = level, ["exp"] = exp, ["talentTechPoint"] = talentTechPoint };

    internal void AddExp(ChangeRecord record)
    {
        record.Old("oldExp", exp);
        record.Refuse(level >= ConfigCommon._.PlayerBaseMaxLevel, "the highest level is reached");
        Set(level, AmountMath.Add(exp, record.Amount("expAdd")));
    }

    internal void LevelUp(ChangeRecord record)
    {
        record.Old("oldExp", exp);
        record.Old("oldLevel", level);
        var levels = PaidLevels(exp, out var rest);
        record.Refuse(levels < 1 || record.Int("levelAdd") != levels || record.Int("exp") != rest, "the experience pays something else");
        Set(level + levels, rest);
    }

    private static int ExpRequire(int level) => ConfigCommon._.PlayerBaseLevelExpRequire.GetInt(level);

    private int PaidLevels(int experience, out int rest)
    {
        rest = experience;
        var reached = level;
        while (reached < ConfigCommon._.PlayerBaseMaxLevel && ExpRequire(reached) is > 0 and var price && rest >= price)
        {
            rest -= price;
            reached++;
        }

        return reached - level;
    }

    private void Read(JsonNode json)
    {
        level = json.NeedInt("level");
        exp = json.NeedInt("exp");
        talentTechPoint = json.IntOr("talentTechPoint");
    }

    private void Set(int newLevel, int newExp)
    {
        var old = (level, exp);
        DataChange.OnUndo(() => (level, exp) = old);
        level = newLevel;
        exp = newExp;
    }
}
