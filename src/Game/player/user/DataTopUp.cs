/// <summary>What the player bought: contracts, funds and passes, and the VIP level that comes of it.</summary>
public class DataTopUp : IPlayerList
{
    /// <summary>
    /// The key of this data in an answer, and the name noted in dataPullMessages.
    /// </summary>
    private const string Target = "topUp";

    public int vipLevel, topUpPoint, topUpCount;

    // Two contracts for points, two for money: whether each runs, whether it can be signed, until when.
    public bool contract1, contract2, contract1CanSign, contract2CanSign;
    /// <summary>
    /// An end that was never set counts as over: Refresh then ends the contract and lets it be
    /// signed.
    /// </summary>
    public DateTime contract1End = VaelDateTime.NO_INIT_DATETIME, contract2End = VaelDateTime.NO_INIT_DATETIME;
    public int contract1Point, contract2Point;
    public bool cashContract1, cashContract2, cashContract1CanSign, cashContract2CanSign;
    public DateTime cashContract1End = VaelDateTime.NO_INIT_DATETIME, cashContract2End = VaelDateTime.NO_INIT_DATETIME;

    /// <summary>When the gift of the day was taken.</summary>
    public DateTime cashContract1ClaimDate = VaelDateTime.NO_INIT_DATETIME, cashContract2ClaimDate = VaelDateTime.NO_INIT_DATETIME;

    public bool advanceLevelFund, advanceMissionFund, advancePass, advanceEndlessPass;

    /// <summary>By VIP level, from 0 on: its gift was taken.</summary>
    public bool[] vipLevelRewardClaim = [];

    /// <summary>
    /// Set at the end of Read. Until then hasCanClaim is false.
    /// </summary>
    public bool init;

    /// <summary>
    /// Tells only whether the day allows a gift. Whether the contract runs stands in cashContract1.
    /// </summary>
    public bool cashContract1CanClaim => IsNewDay(cashContract1ClaimDate);
    public bool cashContract2CanClaim => IsNewDay(cashContract2ClaimDate);

    /// <summary>There is a gift to take.</summary>
    public bool hasCanClaim
    {
        get
        {
            // Starts at 1, since level 0 has no gift that AS_VipLevelRewardClaim would accept. At
            // level 3 with claims true, true, false, true it stops at 2 and returns true. The
            // array's length bounds the loop as well, in case the level is higher than the list
            // reaches.
            for (var level = 1; init && level <= vipLevel && level < vipLevelRewardClaim.Length; level++)
                if (!vipLevelRewardClaim[level])
                    return true;
            return false;
        }
    }

    public void FillData(IVaelRequest require) => FillData(require.dataRsp!);

    /// <summary>
    /// An answer without this key changes nothing, so one that speaks of other things may be passed
    /// in.
    /// </summary>
    public void FillData(JsonNode dataRsp)
    {
        if (dataRsp[Target] is not { } json)
            return;
        ZTWorldData.dataPullMessages.Add(Target);
        DataPull.Whole(() => Read(json), "DataTopUp.FillData", dataRsp);
    }

    /// <summary>
    /// FillData is hung on the success of the request, so the fields keep their old values until
    /// the answer is in.
    /// </summary>
    public IVaelRequest Pull() => VaelANRequestManager.instance!.Add("topUp.pull", SessionLink.newRequest()).AddRspSucc(FillData);

    /// <summary>
    /// Marks the gift as taken at once and writes the record for the server. The parameter hides
    /// the field of the same name: in here vipLevel is the level whose gift is asked for.
    /// </summary>
    public bool AS_VipLevelRewardClaim(int vipLevel, JsonNode req)
    {
        // An array of 11 allows levels 1 to 10. Before the first Read the array is empty, and
        // every level is refused. This must come before the array is indexed below.
        if (vipLevel < 1 || vipLevel > vipLevelRewardClaim.Length - 1)
        {
            VaelLog.Error("DataTopUp.AS_VipLevelRewardClaim: vipLevel < 1 || vipLevel > vipLevelRewardClaim.Length - 1");
            return false;
        }

        if (vipLevelRewardClaim[vipLevel])
        {
            VaelLog.Error("DataTopUp.AS_VipLevelRewardClaim: vipLevelRewardClaim[vipLevel] == true");
            return false;
        }

        // Written only after both checks, so a refused claim leaves the request as it was.
        req["vipLevelRewardClaim"] = new JsonNode { ["vipLevel"] = vipLevel };
        Claim(vipLevel);
        return true;
    }

    /// <summary>Ends the contracts whose time is over.</summary>
    public void Refresh()
    {
        // Without a login the flags stay as they were last read.
        if (!SessionLink.isLoginOK())
            return;
        Refresh(ref contract1, ref contract1CanSign, contract1End);
        Refresh(ref contract2, ref contract2CanSign, contract2End);
        Refresh(ref cashContract1, ref cashContract1CanSign, cashContract1End);
        Refresh(ref cashContract2, ref cashContract2CanSign, cashContract2End);
    }

    /// <summary>A new season: its pass is to be bought anew.</summary>
    public void DTRL_OnEvent_ServerStateSeasonReset() => advancePass = false;

    void IPlayerList.Read(JsonNode json) => Read(json);

    /// <summary>
    /// Writes the keys that Read asks for. Read demands most of them, so one left out here would be
    /// missed there.
    /// </summary>
    JsonNode IPlayerList.ToPull() => new()
    {
        ["vipLevel"] = vipLevel, ["topUpPoint"] = topUpPoint, ["topUpCount"] = topUpCount,
        ["contract1"] = contract1, ["contract1CanSign"] = contract1CanSign, ["contract1Point"] = contract1Point,
        ["contract1EndTS"] = contract1End.ToTimestamp(),
        ["contract2"] = contract2, ["contract2CanSign"] = contract2CanSign, ["contract2Point"] = contract2Point,
        ["contract2EndTS"] = contract2End.ToTimestamp(),
        ["cashContract1"] = cashContract1, ["cashContract1CanSign"] = cashContract1CanSign,
        ["cashContract1ClaimTS"] = cashContract1ClaimDate.ToTimestamp(), ["cashContract1EndTS"] = cashContract1End.ToTimestamp(),
        ["cashContract2"] = cashContract2, ["cashContract2CanSign"] = cashContract2CanSign,
        ["cashContract2ClaimTS"] = cashContract2ClaimDate.ToTimestamp(), ["cashContract2EndTS"] = cashContract2End.ToTimestamp(),
        ["advanceLevelFund"] = advanceLevelFund, ["advanceMissionFund"] = advanceMissionFund,
        ["advancePass"] = advancePass, ["advanceEndlessPass"] = advanceEndlessPass,
        ["vipLevelRewardClaim"] = JsonNode.Array([.. vipLevelRewardClaim.Select(claim => (JsonNode)claim)]),
    };

    internal void Claim(ChangeRecord record)
    {
        var level = record.Int("vipLevel");
        // The order matters: the array is indexed only once the level is known to lie within it.
        // Here the level is also held against the player's own, so at VIP level 3 the gift of
        // level 4 is refused.
        record.Refuse(level < 1 || level > vipLevel || level >= vipLevelRewardClaim.Length || vipLevelRewardClaim[level], "no such gift");
        Claim(level);
    }

    /// <summary>
    /// Never claimed counts as a new day, and is asked first so that no day is added to an unset
    /// date. A claim dated 5 May 00:00 opens again when the server's date is 6 May.
    /// </summary>
    private static bool IsNewDay(DateTime claimed) =>
        claimed.IsNoInitTime() || VaelNetworkTimeExtern.GetServerDate(VaelNetworkTime.time, returnWithLocal: true) >= claimed.AddDays(1);

    /// <summary>
    /// Works on the caller's fields through ref. It can only end a contract and only allow signing;
    /// the opposite comes from Read.
    /// </summary>
    private static void Refresh(ref bool isActive, ref bool canSign, DateTime end)
    {
        // A contract still runs at the very moment of its end.
        isActive &= !end.IsNoInitTime() && end >= VaelNetworkTime.time;
        // Needs isActive as just updated. With 3 days of advance and an end on 30 June 00:00, a
        // running contract can be signed again after 27 June 00:00. An ended one can be signed at
        // once, and the unset date is then not reckoned with.
        canSign |= !isActive || VaelNetworkTime.time > end.AddDays(-ConfigTopUp._.ContractExtensionAdvanceDay);
    }

    private void Claim(int level)
    {
        // Undo may simply write false, because both callers turn away a gift that was already
        // taken.
        DataChange.OnUndo(() => vipLevelRewardClaim[level] = false);
        vipLevelRewardClaim[level] = true;
    }

    /// <summary>
    /// Values read with Need must be there. Those read with Or and a second argument keep what is
    /// held now when the server leaves them out.
    /// </summary>
    private void Read(JsonNode json)
    {
        vipLevel = json.NeedInt("vipLevel");
        topUpPoint = json.NeedInt("topUpPoint");
        topUpCount = json.IntOr("topUpCount", topUpCount);
        contract1 = json.NeedBool("contract1");
        contract1CanSign = json.NeedBool("contract1CanSign");
        contract2 = json.NeedBool("contract2");
        contract2CanSign = json.NeedBool("contract2CanSign");
        contract1Point = json.NeedInt("contract1Point");
        contract1End = json.NeedTime("contract1EndTS");
        contract2Point = json.NeedInt("contract2Point");
        contract2End = json.NeedTime("contract2EndTS");
        cashContract1 = json.NeedBool("cashContract1");
        cashContract1CanSign = json.NeedBool("cashContract1CanSign");
        cashContract2 = json.NeedBool("cashContract2");
        cashContract2CanSign = json.NeedBool("cashContract2CanSign");
        cashContract1ClaimDate = json.NeedTime("cashContract1ClaimTS");
        cashContract1End = json.NeedTime("cashContract1EndTS");
        cashContract2ClaimDate = json.NeedTime("cashContract2ClaimTS");
        cashContract2End = json.NeedTime("cashContract2EndTS");
        advanceLevelFund = json.BoolOr("advanceLevelFund", advanceLevelFund);
        advanceMissionFund = json.BoolOr("advanceMissionFund", advanceMissionFund);
        advancePass = json.BoolOr("advancePass", advancePass);
        advanceEndlessPass = json.BoolOr("advanceEndlessPass", advanceEndlessPass);

        // Levels of which the server says nothing have no gift to take.
        var claims = json.NeedItems("vipLevelRewardClaim");
        // At least as long as the configured highest level. With 3 claims from the server and a
        // maximum of 10 there are 10 entries, and those from 3 to 9 become true.
        vipLevelRewardClaim = new bool[Math.Max(claims.Count, ConfigPrivilege._.VipLevelMaxLevel)];
        for (var i = 0; i < vipLevelRewardClaim.Length; i++)
            vipLevelRewardClaim[i] = i >= claims.Count || claims[i].asBool;
        // Comes last, so it is reached only when the whole answer could be read.
        init = true;
    }
}
