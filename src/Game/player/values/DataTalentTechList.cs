/// <summary>A technology and how far the player has raised it.</summary>
public class DataTalentTech(ZTTalentTechType t, int l)
{
    public ZTTalentTechType type = t;
    public int level = l;
}

/// <summary>The player's technologies. The server keeps them as one digit each, in the order of their table.</summary>
public class DataTalentTechList : IPlayerList
{
    /// <summary>Levels are kept as one digit each.</summary>
    public const int HighestDigit = 9;

    private const string Target = "talentTech";

    /// <summary>With gaps where the table has none.</summary>
    public List<DataTalentTech?> techs = [];

    // The digits behind them: levels of technologies that only other tables have.
    private string _unknown = "";

    /// <summary>Points that the player can still spend.</summary>
    public int techPointLeft;

    /// <summary>Filled by the server.</summary>
    public bool init;

    /// <summary>Something changed here that the server does not know yet.</summary>
    public bool dirty { get; private set; }

    public void FillData(IVaelRequest require) => FillData(require.dataRsp!);

    public void FillData(JsonNode data)
    {
        if (data[Target] is not { } json)
            return;
        ZTWorldData.dataPullMessages.Add(Target);
        DataPull.Whole(() => Read(json), "DataTalentTechList.FillData", data);
    }

    /// <summary>Compares with what the server sent along with a reply. Texts of different lengths only differ in technologies that are new.</summary>
    public void CheckData(IVaelRequest require)
    {
        if (require.dataRsp?[Target]?.asString is not { } check)
            return;
        var local = ToString();
        var length = Math.Min(check.Length, local.Length);
        if (check[..length] != local[..length])
            SessionLink.onDataError($"DataTalentTechList.CheckData: check fail:[check]: {check}\n[local]: {local}");
    }

    public void Check(DataPlayerBase dataPlayerBase) => techPointLeft = dataPlayerBase.totalTalentTechPoint - GetTechPointUsed();

    public int GetTechPointUsed() => Sum(_ => true) + _unknown.Sum(digit => digit - '0');

    public int GetTech(ZTTalentTechType techType) => Find(techType)?.level ?? 0;

    /// <summary>Whoever calls it has made sure that it may be raised.</summary>
    public void LevelUpTech(ZTTalentTechType techType)
    {
        dirty = true;
        if (Find(techType) is not { } tech)
            return;
        tech.level++;
        techPointLeft--;
    }

    /// <summary>Whether the technologies before it are far enough.</summary>
    public bool IsTechEnable(ZTTalentTechType techType)
    {
        if (ZTTalentTechDefine.Get(techType) is not { } tech)
            return false;
        if (tech.front == "")
            return true;
        if (tech.front == "ClassifyAll")
            return GetTechPointUsed() >= tech.frontParam;

        const string branchMark = "Classify";
        if (tech.front.StartsWith(branchMark, StringComparison.Ordinal) && TryParse<ZTTalentTechClassify>(tech.front.Replace(branchMark, ""), out var branch))
            return Sum(own => ZTTalentTechDefine.Get(own.type)?.classify == branch) >= tech.frontParam;
        return TryParse<ZTTalentTechType>(tech.front, out var before) && GetTech(before) >= tech.frontParam;
    }

    /// <summary>Sends the levels, if any changed.</summary>
    public void LazyPush()
    {
        if (dirty && init)
            SessionLink.change("talentTech.push", request =>
            {
                DP_Save(request);
                return true;
            });
    }

    public void DP_Save(JsonNode reqData)
    {
        SetDirty(false);
        reqData[Target] = ToString();
    }

    /// <summary>Gives back all points.</summary>
    public void AS_Reset(JsonNode reqData)
    {
        KeepForUndo();
        foreach (var tech in techs.OfType<DataTalentTech>())
            tech.level = 0;
        _unknown = "";
        techPointLeft = ZTWorldData.playerBase.totalTalentTechPoint;
        DP_Save(reqData);
    }

    /// <summary>Gives one side of a battle what the technologies are worth.</summary>
    public void SetGlobal(PlayerGlobalChars chars)
    {
        foreach (var tech in techs)
            if (tech is { level: > 0 })
                ZTTalentTechDefine.RunTechCharFunc(tech.type, tech.level, chars);
    }

    /// <summary>The digits, as the server has them.</summary>
    public override string ToString() => string.Concat(techs.OfType<DataTalentTech>().Select(tech => Math.Min(HighestDigit, tech.level)))
        + _unknown.PadRight(techs.Count(tech => tech is null), '0');

    void IPlayerList.Read(JsonNode json) => Read(json);
    JsonNode IPlayerList.ToPull() => ToString();

    /// <summary>Takes over all levels, if they are possible.</summary>
    internal void Push(ChangeRecord record, int points)
    {
        KeepForUndo();
        var (before, unknown) = (techs, _unknown);
        Read(record.json);
        record.Refuse(_unknown != "" && _unknown != unknown, "nobody can raise what the tables don't have");
        record.Refuse(GetTechPointUsed() > points, "too few points");

        // Levels that the player has stay, whatever the tables say today.
        foreach (var tech in techs.OfType<DataTalentTech>().Where(tech => tech.level > (before.Find(old => old?.type == tech.type)?.level ?? 0)))
            record.Refuse(tech.level > ZTTalentTechDefine.Get(tech.type)!.maxLevel || !IsTechEnable(tech.type), $"{tech.type} cannot be so high");
    }

    private static bool TryParse<T>(string name, out T value) where T : struct, Enum
    {
        if (Enum.TryParse(name, out value) && Enum.IsDefined(value))
            return true;
        VaelLog.Error($"DataTalentTech: invaild data: {name}");
        return false;
    }

    private void Read(JsonNode json)
    {
        var digits = json.asString ?? throw new FormatException("the levels are no text");
        var definitions = ZTTalentTechDefine.inst.techs;
        techs = [.. definitions.Select(tech => new DataTalentTech(tech.type, 0))];
        while (definitions.Count > 0 && techs.Count <= definitions.Max(tech => tech.id))
            techs.Add(null);
        dirty = false;
        foreach (var (tech, digit) in techs.Zip(digits))
            if (tech is not null)
                tech.level = char.IsAsciiDigit(digit) ? digit - '0' : throw new FormatException($"\"{digit}\" is no level");
        _unknown = string.Concat(digits.Skip(definitions.Count).TakeWhile(char.IsAsciiDigit)).TrimEnd('0');
        init = true;
    }

    private DataTalentTech? Find(ZTTalentTechType techType)
    {
        foreach (var tech in techs)
            if (tech?.type == techType)
                return tech;
        return null;
    }

    private int Sum(Func<DataTalentTech, bool> isCounted) => techs.Sum(tech => tech is not null && isCounted(tech) ? tech.level : 0);

    private void KeepForUndo()
    {
        var old = (techs.ConvertAll(tech => tech is null ? null : new DataTalentTech(tech.type, tech.level)), techPointLeft, _unknown);
        DataChange.OnUndo(() => (techs, techPointLeft, _unknown) = old);
    }

    private void SetDirty(bool isDirty)
    {
        var old = dirty;
        DataChange.OnUndo(() => dirty = old);
        dirty = isDirty;
    }
}
