/// <summary>What it costs to hold all that a player owns.</summary>
public static class PlayerFigures
{
    /// <summary>
    /// Parts 1 to Ships are the hulls. The slots use two more for each ship, up to number 3 * Ships
    /// + 1 = 301, so Parts must not be smaller than that.
    /// </summary>
    private const int Parts = 2000, Ships = 100;

    /// <summary>Everything of an old hand, from the text of the reply to ships that are ready.</summary>
    [Figure(50, FigureAttribute.Milliseconds)]
    public static double FullPull()
    {
        // The text is made outside the measured action, so loading the configuration and writing
        // the reply do not count, but parsing does.
        var reply = Reply();
        return Measure.Milliseconds(() => Pull(reply));
    }

    /// <summary>A part gains a level for money, with all records and a way back.</summary>
    [Figure(0.02, FigureAttribute.Milliseconds)]
    public static double OneChange()
    {
        Pull(Reply());
        // The last part is a weapon that sits in no slot, as the ships use only the numbers up to
        // 301.
        var part = ZTWorldData.parts.Get(Parts)!;
        return Measure.Milliseconds(() =>
        {
            // Level and money are set back in each run, so that each does the same work. Otherwise
            // 1,000 would pay for only 100 runs at 10 each.
            part.level = 1;
            ZTWorldData.account.money = 1000;
            var request = new JsonNode();
            var cost = new AccountChange(AccountType.Money, 10);
            // The part is levelled only if the cost was accepted. A refusal throws, so that it
            // cannot pass for a quick change.
            if (!DataChange.All(request, () => ZTWorldData.account.AS_Cost(cost, request) && ZTWorldData.parts.AS_LevelUp(part, 1, request)))
                throw new InvalidOperationException("The change was refused.");
        });
    }

    /// <summary>A new part, among thousands of others.</summary>
    [Figure(0.02, FigureAttribute.Milliseconds)]
    public static double OnePartMore()
    {
        Pull(Reply());
        return Measure.Milliseconds(() =>
        {
            // The part is taken back at once, so that the next run finds the same number of parts
            // and the list does not grow with the runs.
            var part = new DataPart { name = "WL_Flak", level = 1 };
            ZTWorldData.parts.AS_Add(part, new JsonNode());
            ZTWorldData.parts.ASRollback_Add(part);
        });
    }

    /// <summary>Looking up what a player has, as each screen does in each frame.</summary>
    [Figure(0, FigureAttribute.Bytes)]
    public static double OwnedLookup()
    {
        Pull(Reply());
        return Measure.Bytes(() =>
        {
            // The sums only make the lookups run. Names and numbers must fit what Reply writes:
            // part 7, ship 3 and the unit Swift have to be there, or the lookups that expect a
            // result throw.
            _ = WorldData.account[AccountType.Money] + WorldData.items["FuelBox"] + WorldData.scItems["SeasonMedal"] + WorldData.collections["StarChart"];
            _ = WorldData.parts.Get(7)!.level + WorldData.parts.count + WorldData.parts.Find("WL_Flak", 1)!.id + WorldData.customUnits.Get(3)!.GetScore();
            _ = WorldData.units.Get("Swift")!.GetScore() + WorldData.units.GetLevelUpAddForBaseSkill("Swift");
            _ = WorldData.states.GetInt("NewUserMailGift") + WorldData.vars.GetInt("DoubleRewardUntil") + WorldData.vars.GetTotalAmount("Reinforce");
            // The || stops at the first true, so the later checks run only while the earlier ones
            // are false.
            _ = WorldData.permissions.IsCustomUnitPartOpen("") || WorldData.renowns.HasCanClaimReward() || WorldData.topUp.hasCanClaim;
        });
    }

    private static string Reply()
    {
        // LoadConfig works only as it is stepped, so it is run to its end before the ids of items
        // and states are read below.
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        // With $$ a single brace is plain JSON and a double one holds a value.
        var parts = Enumerable.Range(1, Parts).Select(id =>
            $$"""{"id":{{id}},"n":"{{(id <= Ships ? "MF_Maul" : "WL_Flak")}}","q":1,"i":30,"l":3,"s":1,"a":"KEE1KEE2","t":"","f":"0"}""");
        // Ship 1 has parts 102 and 103 in its slots, ship 100 has 300 and 301, so no part is used
        // twice.
        var ships = Enumerable.Range(1, Ships).Select(id =>
            $$"""{"id":{{id}},"rootId":{{id}},"nickName":"Ship","slots":[{"n":"A","id":{{Ships + 2 * id}}},{"n":"B","id":{{Ships + 2 * id + 1}}}]}""");
        return $$"""
            {
              "account": {"moneyStr": "1000", "billStr": "200", "crystalStr": "3"}, "playerBase": {"level": 10, "exp": 50}, "playerInfo": {"fuel": 120},
              "playerItems": [{{Each(InfoPlayerItem.itemDictById.Keys, "\"a\":5")}}], "scPlayerItems": [{"id": 1, "a": 3}],
              "playerStates": [{{Each(InfoPlayerState.stateDictById.Keys, "\"i\":0,\"s\":\"\"")}}], "scPlayerStates": [{"id": 1, "i": 0, "s": ""}],
              "playerCollections": [{"id": 2, "n": "StarChart", "a": 4}], "talentTech": "11", "userState": {},
              "genericUnits": [{"id": 1, "n": "Swift", "l": 1, "s": 0, "b": 30, "i": [1], "sl": [1], "d": [{"id": 1, "n": "Gunner", "q": 1, "l": 2, "s": 0}]}],
              "playerPermissions": [{{string.Join(',', Enumerable.Range(1, 300).Select(id => $$"""{"id":{{id}},"a":1,"n":"PartSingle.{{id}}"}"""))}}],
              "playerVars": [{{string.Join(',', Enumerable.Range(1, 100).Select(id => $$"""{"id":{{id}},"n":"Reinforce.{{id}}","i":1,"s":""}"""))}}],
              "inventories": [], "parts": [{{string.Join(',', parts)}}], "customUnits": [{{string.Join(',', ships)}}]
            }
            """;
    }

    /// <summary>
    /// Ids 1 and 2 with the rest "a":5 become {"id":1,"a":5},{"id":2,"a":5}. No ids give an empty
    /// text, which leaves a valid empty list.
    /// </summary>
    private static string Each(IEnumerable<int> ids, string rest) => string.Join(',', ids.Select(id => $$"""{"id":{{id}},{{rest}}}"""));

    /// <summary>
    /// Keep the order: Init comes first, the segment goes between the start and the end of the
    /// filling, and OnDataLoaded closes the pull. Both pulling steps get the same parsed reply.
    /// </summary>
    private static void Pull(string reply)
    {
        var data = JsonNode.Parse(reply);
        ZTWorldData.Init();
        ZTWorldData.OnDataPulling(data);
        ZTWorldData.OnDataFillStart();
        ZTWorldData.OnDataPullingSegment(data);
        ZTWorldData.OnDataFillEnd();
        ZTWorldData.OnDataLoaded("");
    }
}
