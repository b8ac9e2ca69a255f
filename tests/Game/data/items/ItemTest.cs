public class ItemTest : TableTest
{
    [Test]
    public void BothSetsOfItemsHaveTheirOwnNumbers()
    {
        Given("Data/Define/PlayerItem.xml", """<PlayerItemList><PlayerItem name="Fuel" id="1"/></PlayerItemList>""");
        Given("Data/Define/ScPlayerItem.xml", """<PlayerItemList><PlayerItem name="Medal" id="1"/></PlayerItemList>""");
        Assert.That(InfoPlayerItem.Init());
        Assert.That((InfoPlayerItem.Get(1)!.name, InfoPlayerItem.ScGet(1)!.name, InfoPlayerItem.Get("Medal")!.isSc), Is.EqualTo(("Fuel", "Medal", true)));

        Given("Data/Define/ScPlayerItem.xml", """<PlayerItemList><PlayerItem name="Fuel" id="2"/></PlayerItemList>""");
        Assert.That(InfoPlayerItem.Init(), Is.False, "A name is unique over both sets");
        ExpectError("Fuel");
    }

    [TestCase("Blueprint.Laser", "Laser", "Part.Laser")]
    [TestCase("Blueprint", "Blueprint", "Blueprint")]
    [TestCase("Blueprints.Laser", "Blueprints.Laser", "Blueprints.Laser")]
    [TestCase("A.B.C", "B.C", "Affix.B.C")]
    [TestCase("Chart", "Chart", "Chart")]
    [TestCase("WL_Flak", "WL_Flak", "Part.WL_Flak")]
    public void CollectablesCanBeAboutSomethingElse(string name, string target, string fullName)
    {
        Given("Data/Define/PlayerCollection.xml", """
            <PlayerCollectionList>
              <PlayerCollection name="Blueprint.*" relation="Part"/> <PlayerCollection name="Chart"/>
              <PlayerCollection name="WL_Flak" relation="Part" prefixType="Blueprint"/>
              <PlayerCollection name="A.*" relation="Affix"/> <PlayerCollection name="A.B.*" relation="Part"/>
            </PlayerCollectionList>
            """);
        InfoPlayerCollection.Init();
        var info = InfoPlayerCollection.Get(name);
        Assert.That((info.GetRelationTargetName(name), info.GetRelationTargetGenericFullName(name)), Is.EqualTo((target, fullName)));
    }

    [TestCase("X.*", "0.1.1", "a.b")]
    [TestCase("X.*", "1.1.0", "X.a.")]
    [TestCase("X.*", "0.1.1.1", "X.a.b")]
    public void MasksChoosePiecesOfAName(string name, string mask, string target)
    {
        Given("Data/Define/PlayerVar.xml",
            $"""<PlayerVarList><PlayerVar name="{name}" relation="Part" relationMask="{mask}" effectPrefix="E"/></PlayerVarList>""");
        InfoPlayerVar.Init();
        var info = InfoPlayerVar.Get("X.a.b");
        Assert.That((info.GetRelationTargetName("X.a.b"), info.GetEffectKey("X.a.b")), Is.EqualTo((target, "E." + target)));
    }

    [Test]
    public void PermissionsKnowTheirSkinsAndParts()
    {
        Given("Data/Define/PlayerPermission.xml", """
            <PlayerPermissionList>
              <PlayerPermission name="PartSingle.*"/> <PlayerPermission name="Twice"/> <PlayerPermission name="Twice"/>
              <PlayerPermission name="CustomUnitSkin.Pike.Red"/> <PlayerPermission name="CustomUnitSkin.Pike.Blue"/>
            </PlayerPermissionList>
            """);
        Assert.That(InfoPlayerPermission.Init());
        ExpectError("wildcard relation is empty:PartSingle");
        ExpectError("same name info found:Twice");
        Assert.That(InfoPlayerPermission.allCustomUnitSkins["Pike"], Is.EqualTo(["Red", "Blue"]));
        Assert.That(InfoPlayerPermission.Get("PartSingle.Laser")!.GetRelationTargetGenericFullName("PartSingle.Laser"), Is.EqualTo("Part.Laser"));
        Assert.That(InfoPlayerPermission.Get("PartSingles.Laser"), Is.Null);
        ExpectError("InfoPlayerPermission Get fail:PartSingles.Laser");
    }

    [Test]
    public void ABonusThatIsGoneIsToldWithWhoeverHasIt()
    {
        Given("Data/Define/PlayerPermission.xml", """<PlayerPermissionList><PlayerPermission name="Reinforce.*" relation="Reinforce"/></PlayerPermissionList>""");
        Given("Data/Define/PlayerVar.xml", """<PlayerVarList><PlayerVar name="Reinforce.*" relation="Reinforce"/></PlayerVarList>""");
        Assert.That(InfoPlayerPermission.Init() && InfoPlayerVar.Init());
        Assert.That(InfoPlayerPermission.GetNameText("Reinforce.Gone", 1), Is.EqualTo(VaelLocalization.GetCore("PlayerPermission", "Reinforce.Gone")));
        ExpectError("Get InfoBattleReinforce fail: Gone");
        ExpectError("InfoPlayerPermission _GetText Reinforce fail:Reinforce.Gone");
        Assert.That(InfoPlayerVar.GetNameText("Reinforce.Gone", 1), Is.EqualTo(VaelLocalization.GetCore("PlayerVar", "Reinforce.Gone")));
        ExpectError("Get InfoBattleReinforce fail: Gone");
        ExpectError("InfoPlayerVar _GetText Reinforce fail:Reinforce.Gone");
    }

    [Test]
    public void StatesAreSetFromWhatThePlayerHas()
    {
        Given("Data/Define/PlayerState.xml", """<PlayerStateList><PlayerState name="Boost" id="1"/></PlayerStateList>""");
        InfoPlayerState.Init();
        var change = new InfoVarSet { name = "Boost", valueIntAdd = 3, duration = "1d2h" };
        Assert.That(change.ToStateSet(mulIntAdd: 2.5f)!.valueInt, Is.EqualTo(7));
        ExpectError("no data found, name=Boost");

        var end = new DateTime(2030, 1, 1);
        WorldData.states.FillData(JsonNode.Parse($$"""{"playerStates": ["1|10||{{end.ToTimestamp()}}"]}"""));
        var set = change.ToStateSet(mulDuration: 2)!;
        Assert.That((set.valueInt, set.valueTime, set.setStr), Is.EqualTo((13, end.AddHours(52), false)));

        // A state without a time begins now, not in the past.
        WorldData.states.FillData(JsonNode.Parse("""{"playerStates": ["1|||"]}"""));
        Assert.That(change.ToStateSet()!.valueTime, Is.GreaterThan(DateTime.Now));

        Assert.That(new InfoVarSet { name = "Gone" }.ToStateSet(), Is.Null);
        ExpectError("get info fail:Gone");
    }

    /// <summary>An hour is missing in one of these nights, and comes twice in the other.</summary>
    [TestCase("2027-03-28 01:30")]
    [TestCase("2027-10-31 01:30")]
    public void HelpLastsTwoHoursWhenClocksAreSetMeanwhile(string night)
    {
        Given("Data/Define/PlayerVar.xml", """<PlayerVarList><PlayerVar name="Boost"/></PlayerVarList>""");
        InfoPlayerVar.Init();
        using var abroad = new Abroad("Europe/Berlin");
        var begin = VaelDateTime.StringToDateTime(night).ToUniversalTime();
        VaelNetworkTime.stopped = begin.ToLocalTime();
        var end = new InfoVarSet { name = "Boost", duration = "2h" }.ToVarSet().valueTime;
        WorldData.vars.FillData(JsonNode.Parse($$"""{"playerVars": [{"id": 1, "n": "Boost", "i": 1, "s": "", "t": "{{end.ToTimestamp()}}"}]}"""));
        Assert.That((Helps(after: 80), Helps(after: 119), Helps(after: 121)), Is.EqualTo((true, true, false)));

        bool Helps(int after)
        {
            VaelNetworkTime.stopped = begin.AddMinutes(after).ToLocalTime();
            return WorldData.vars.GetTotalAmount("Boost") == 1;
        }
    }
}
