/// <summary>What the player does with his ships and parts between battles, on a real server.</summary>
public class YardTest : SessionTest
{
    private CustomUnit _ship = null!;

    [SetUp]
    public void EnterYard()
    {
        LogIn();
        _ship = ZT2GenericSourceList.own!.GetCustomUnit(WorldData.customUnits.unitIdList[0])!;
    }

    [Test]
    public void ShipsFightWithTheValuesThatTheYardShows()
    {
        var (gun, place) = Gun();
        var before = Values(_ship);

        PartFitting.Uninstall(gun, _ship);
        Assert.That(gun.installOn, Is.Zero);
        Assert.That(Values(_ship), Is.Not.EqualTo(before));
        Assert.That(Values(Built()), Is.EqualTo(Values(_ship)));

        Assert.That(PartFitting.Install(gun, _ship, place));
        Assert.That((gun.installOn, Values(_ship)), Is.EqualTo((_ship.customUnitId, before)));
        Assert.That(Values(Built()), Is.EqualTo(before));

        WorldData.customUnits.LazyPush();
        AwaitRest();
        Assert.That(GameClient.isLoginOK);
    }

    [Test]
    public void AShipOnSaleHasTheValuesThatItWillHaveInTheFleet()
    {
        ZTWorldData.player.globalChars.Add(BattleReinforce.Create("HullYard", "", 1)!);
        var offer = ZT2GenericSource.OfOffer("Yard_Maul");
        var bought = new ZT2GenericSource(ZTWorldData.player, CustomUnitTemplateDefine.CreateUnit("Yard_Maul", out _)!.id);
        Assert.That(Values((CustomUnit)offer.unit!), Is.EqualTo(Values((CustomUnit)bought.unit!)));
        offer.Clear();
        bought.Clear();
    }

    [Test]
    public void PartsOfOneShipChangePlaces()
    {
        var guns = _ship.allParts.Where(part => part.partSub == PartSub.WeaponLight).ToArray();
        var (first, second) = (guns[0].slotPlug!, guns[1].slotPlug!);
        Assert.That(PartFitting.Install(guns[0].dataPart!, _ship, second));
        Assert.That((first.partPlugin, second.partPlugin), Is.EqualTo((guns[1], guns[0])));
        Assert.That(_ship.dataCustomUnit!.slots, Does.Contain(new DataAssembleUnit.SSlot(second.name, guns[0].id)));
    }

    [Test]
    public void WhatAPlaceNoLongerTakesLiesInTheStoreAgain()
    {
        var (gun, place) = Gun();
        var stranger = Spare("MA_Plating");
        stranger.installOn = _ship.customUnitId;
        Store(place, stranger.id);
        var ship = Built();
        ExpectError("part sub is not match with slot enable");
        Assert.That((stranger.installOn, _ship.dataCustomUnit!.dirtySub), Is.EqualTo((0, false)), "the server was told");
        Assert.That(_ship.dataCustomUnit.slots.Select(slot => slot.name), Does.Not.Contain(place.name));
        Assert.That(ship.allParts, Has.Length.EqualTo(_ship.allParts.Length - 1));
        AwaitRest();
        Assert.That(GameClient.isLoginOK);
    }

    [Test]
    public void APartThatNobodyKnowsTodayKeepsItsPlaceUntilAnotherTakesIt()
    {
        var ((gun, place), strange) = (Gun(), Spare("WL_New"));
        strange.installOn = _ship.customUnitId;
        Store(place, strange.id);
        var ship = Built();
        ExpectError("partType is error");
        ship.SaveSlots();
        Assert.That(_ship.dataCustomUnit!.slots, Does.Contain(new DataAssembleUnit.SSlot(place.name, strange.id)));

        gun.installOn = 0;
        Assert.That(PartFitting.Install(gun, ship, ship.rootPart!.sceneObject.GetAllBelow<Slot>().First(slot => slot.name == place.name)));
        Assert.That(_ship.dataCustomUnit.slots.Where(slot => slot.name == place.name).Select(slot => slot.id), Is.EqualTo(new[] { gun.id }));
        Assert.That((strange.installOn, PartFitting.Install(strange, ship, place)), Is.EqualTo((0, false)));
    }

    [Test]
    public void WhatIsStoredTwiceStaysInItsFirstPlace()
    {
        var guns = _ship.allParts.Where(part => part.partSub == PartSub.WeaponLight).ToArray();
        Store(guns[1].slotPlug!, guns[0].id);
        var ship = Built();
        Assert.That(ship.lightWeapons, Has.Count.EqualTo(2));
        ship.SaveSlots();
        ExpectError($"AssembleUnit.SaveSlots: save id part found, remove it. rootId={ship.rootPart!.id},partId={guns[0].id}");
        Assert.That(_ship.dataCustomUnit!.slots.Where(slot => slot.id == guns[0].id).Select(slot => slot.name), Is.EqualTo(new[] { guns[0].slotPlug!.name }));
        Assert.That(ship.lightWeapons, Has.Count.EqualTo(1));
    }

    [Test]
    public void PartsOnTwoPlacesOfAShipAreToldAndStayInOne()
    {
        var guns = _ship.allParts.Where(part => part.partType == PartType.Weapon).ToArray();
        var shield = _ship.allParts.First(part => part.partSub == PartSub.ShieldGen);
        var slots = _ship.dataCustomUnit!.slots;
        var right = slots.ToArray();
        slots.Insert(0, new("ModuleNormal1", shield.id));
        slots.Add(new("ModuleNormal2", guns[0].id));
        Assert.That(ZT2GenericSourceList.own!.CheckSlotSamePart());
        ExpectError($"same part in slot found(data),partId={shield.id},slot={shield.slotPlug!.name},");
        ExpectError($"ModuleNormal2={guns[0].id}\n");
        Assert.That(_ship.dataCustomUnit.slots.Select(slot => slot.id), Is.EquivalentTo(right.Select(slot => slot.id)));
    }

    [Test]
    public void ExactlyEnoughMoneyIsEnoughForAllLevels()
    {
        ZTWorldData.playerBase.level = 3;
        var plan = new CoreFleetSuggestUpgradeCustomUnit(_ship);
        var (cost, levels) = Price();
        GiveMoney(cost);
        Assert.That(plan.Do(out var isComplete, out _, out _) && isComplete);
        GiveMoney(cost - 1);
        Assert.That(plan.Do(out isComplete, out _, out _) && !isComplete);
        GiveMoney(0);
        Assert.That((plan.Do(out _, out var why, out _), why), Is.EqualTo((false, "You need more credits. Victories bring some.")));
        Assert.That(levels, Is.GreaterThan(0));
    }

    [TestCase(11, 10, 1000000, "CustomUnitUpgradeAll_NeedStars")]
    [TestCase(10, 10, 1000000, "CustomUnitUpgradeAll_NoNeed")]
    [TestCase(11, 9, 0, "NoEnoughMoney")]
    public void WhoCantGrowHearsWhy(int commander, int parts, int money, string why)
    {
        ZTWorldData.playerBase.level = commander;
        GiveMoney(money);
        foreach (var part in CoreFleetSuggestUpgradeCustomUnit.PartsOf(_ship))
            part.level = parts;
        Assert.That(new CoreFleetSuggestUpgradeCustomUnit(_ship).CanUpgrade(out var told, out _), Is.False);
        Assert.That(told, Is.EqualTo(VaelLocalization.GetScene("Msg", why)));
    }

    [TestCase(5, "Your craft can grow.", "All craft have grown")]
    [TestCase(4, "Your fleet can grow.", "Levels raised as far as possible")]
    public void AdviceSaysWhoCanGrow(int parts, string before, string after)
    {
        ZTWorldData.playerBase.level = 5;
        GiveMoney(1000000);
        foreach (var part in ZTFleetUseEditorUIEvent.ships.SelectMany(CoreFleetSuggestUpgradeCustomUnit.PartsOf))
            part.level = parts;
        Assert.That(ZTFleetSuggestFleetUpgradePanel.CheckIsNeedShow());
        Assert.That(ZTFleetSuggestFleetUpgradePanel.stateText, Does.StartWith(before));
        ZTFleetSuggestFleetUpgradePanel.fleetSuggestUpgrade.Do(out _, out var told, out _);
        Assert.That(told, Does.StartWith(after));
    }

    [TestCase(0, null)]
    [TestCase(5, "Rail gun on {0} ")]
    [TestCase(12, "{0} can have a star")]
    public void AdviceNamesAStarThatCanBePaid(int metal, string? begin)
    {
        ZTWorldData.playerBase.level = 4;
        ZTWorldData.items.Get("MaterialMetal")!.amount = metal;
        var advice = ZTMsgBoxFleetSuggest.nothingText.Split('\n').FirstOrDefault(static line => line.Contains("a star"));
        Assert.That(advice, begin is null ? Is.Null : Does.StartWith(string.Format(begin, _ship.nickName)));
    }

    [TestCase(1000000, 0)]
    [TestCase(5000, 1, TestName = "{m}(as far as the money goes)")]
    public void AFleetGrowsTogether(int money, int apart)
    {
        ChangeOnServer(("playerBase", """{"level": 5, "exp": 0, "talentTechPoint": 0}"""),
            ("account", $$"""{"moneyStr": "{{money}}", "billStr": "0", "crystalStr": "0"}"""));
        LogIn();
        var fleet = new CoreFleetSuggestUpgrade();
        Assert.That(fleet.CanUpgrade(out _, out _));
        fleet.Commit();
        Assert.That(fleet.Commit(), Is.Not.Null, "nothing is left to buy, and the server takes that");
        AwaitRest();
        Assert.That(GameClient.isLoginOK);
        var levels = ZTFleetUseEditorUIEvent.ships.SelectMany(CoreFleetSuggestUpgradeCustomUnit.PartsOf).Select(part => part.level).ToArray();
        Assert.That((levels.Min() > 1, levels.Max() - levels.Min()), Is.EqualTo((true, apart)));
    }

    [Test]
    public void CraftAndPartsArePaidFromOnePurse()
    {
        GiveMoney(100);
        var cart = new DtrlFleetSuggestUpgrade();
        Assert.That(cart.Add("Swift", 1, 60));
        Assert.That(cart.Add(_ship.dataCustomUnit!, Gun().gun, 1, 41, 0), Is.False);
        Assert.That(cart.Add(_ship.dataCustomUnit!, Gun().gun, 1, 40, 0));
        Assert.That(cart.moneyCost, Is.EqualTo(100));
    }

    [TestCase(true)]
    [TestCase(false, 1, TestName = "{m}(the present one has a star)")]
    [TestCase(false, 0, 10, TestName = "{m}(the present one has grown, and there is no money)")]
    public void ABetterPartIsSuggested(bool isSuggested, int star = 0, int level = 1)
    {
        GiveMoney(0);
        foreach (var gun in ZTFleetUseEditorUIEvent.ships.SelectMany(ship => ship.allParts).Where(part => part.partSub == PartSub.WeaponLight))
        {
            gun.dataPart!.star = star;
            gun.dataPart.level = level;
        }

        var finer = Spare("WL_Flak");
        finer.quality = 3;
        finer.affixIds.Add("KEE4");
        finer.CalcMemoryData();
        Assert.That(Suggested().Select(place => place.suggest), isSuggested ? Is.EqualTo(new[] { finer }) : Is.Empty);
    }

    [TestCase("WH_TwinCannon", "WH_Drill", null)]
    [TestCase("WH_Drill", "WH_Cutter", "WH_Cutter")]
    [TestCase("WH_Drill", "WH_TwinCannon", "WH_TwinCannon")]
    [TestCase("WH_Drill", "WH_TwinCannon", null, 5, TestName = "{m}(where the next mission asks for ore)")]
    [TestCase("WH_Drill", "WH_TwinCannon", null, 12, 6, TestName = "{m}(where the player goes for ore again)")]
    [TestCase(null, "WH_Drill", "WH_Drill")]
    [TestCase(null, "WH_Drill WH_TwinCannon", "WH_TwinCannon")]
    public void DrillsMakeRoomForGunsWhenTheyHaveDug(string? present, string spare, string? suggested, int won = 0, int chosen = 1)
    {
        ZTWorldData.states.Get("MissionPass")!.valueInt = won;
        Victories.chosen = InfoMission.Get(chosen);
        var gun = _ship.allParts.First(part => part.partSub == PartSub.WeaponHeavy);
        var place = gun.slotPlug!;
        PartFitting.Uninstall(gun.dataPart!, _ship);
        ZTWorldData.parts.all.Remove(gun.id);
        if (present is not null)
            PartFitting.Install(Spare(present), _ship, place);
        foreach (var name in spare.Split(' '))
            Spare(name);
        Assert.That(Suggested().Find(s => s.slot == place)?.suggest!.name, Is.EqualTo(suggested));
    }

    [TestCase(0, true, TestName = "{m}(the one that has grown)")]
    [TestCase(29, false, TestName = "{m}(the one that gains more with its levels)")]
    public void OfTwoAlikeTheStrongerOneIsSuggested(int itemLevelOfOther, bool isGrownOne)
    {
        ZTWorldData.playerBase.level = 5;
        GiveMoney(1000000);
        var (gun, place) = Gun();
        PartFitting.Uninstall(gun, _ship);
        ZTWorldData.parts.all.Remove(gun.id);
        var (other, grown) = (Spare(gun.name), Spare(gun.name));
        other.ilvl = itemLevelOfOther;
        grown.level = 5;
        other.CalcMemoryData();
        grown.CalcMemoryData();
        Assert.That(other.genericScore, Is.EqualTo(grown.genericScore));
        Assert.That(Suggested().Find(s => s.slot == place)?.suggest, Is.SameAs(isGrownOne ? grown : other));
    }

    [Test]
    public void SuggestedPartsAreFittedAndStored()
    {
        var (gun, place) = Gun();
        PartFitting.Uninstall(gun, _ship);
        WorldData.customUnits.LazyPush();
        AwaitRest();

        var suggestion = Suggested().First(s => s.slot == place);
        var (money, price) = (WorldData.account.money, CorePartOper.LevelUp(_ship, suggestion.suggest!).moneyCost);
        var change = new CoreFleetSuggestPartChange();
        change.Add(suggestion, upgrade: true);
        Assert.That(place.partPlugin!.levelBase, Is.EqualTo(suggestion.suggest!.level + CorePartOper.LevelUp(_ship, suggestion.suggest).levelAdd));
        Assert.That(change.Commit(), Is.Not.Null);
        AwaitRest();
        Assert.That(WorldData.account.money, Is.EqualTo(money - price));
        Assert.That(GameClient.isLoginOK);
        Assert.That(Built().allParts.Select(part => part.id), Does.Contain(suggestion.suggest!.id));
    }

    /// <summary>The box may show it for longer than it is true.</summary>
    [TestCase(true, 1)]
    [TestCase(false, 0)]
    public void ASuggestedPartThatIsGoneIsNotFitted(bool isOnAnotherShip, int marksTaken)
    {
        var (gun, place) = Gun();
        PartFitting.Uninstall(gun, _ship);
        gun.userFlag = "100";
        var suggestion = Suggested().First(s => s.slot == place);
        if (isOnAnotherShip)
            gun.installOn = 2;
        else
            ZTWorldData.parts.all.Remove(gun.id);
        var change = new CoreFleetSuggestPartChange();
        change.Add(suggestion, upgrade: true);
        var plan = change.dtrlFleetSuggestPartChange;
        Assert.That((place.partPlugin == null, plan.partUserFlagSets.Count, plan.partLevelUps.Count), Is.EqualTo((true, marksTaken, 0)));
    }

    [TestCase("100", true)]
    [TestCase("000", false)]
    public void AShipIsOfferedWhatHasJustComeIn(string marks, bool isOffered)
    {
        var (gun, place) = Gun();
        PartFitting.Uninstall(gun, _ship);
        gun.userFlag = marks;
        var ship = new CoreCustomUnitPartAnalyticSingle();
        Assert.That((ship.Analyze(_ship), ship.suggestResult.Exists(s => s.slot == place)), Is.EqualTo((isOffered, isOffered)));
    }

    [TestCase("WL_Flak", "000", 0, true)]
    [TestCase("WL_Flak", "010", 0, false, TestName = "Locked")]
    [TestCase("WL_Flak", "000", 1, false, TestName = "Starred")]
    [TestCase("MH_Surgeon", "000", 0, true, TestName = "A captain without a ship")]
    public void OnlyPlainPartsAreOfferedForSale(string name, string marks, int star, bool isOffered)
    {
        var spare = Spare(name, marks, star);
        var offered = PartViewOperationPanel.Sellable().Get();
        Assert.That(offered, isOffered ? Is.EqualTo(new[] { spare }) : Is.Empty);
    }

    private static List<CoreCustomUnitPartAnalyticSlotInfo> Suggested()
    {
        var fleet = new CoreCustomUnitPartAnalyticFleet();
        fleet.AnalyzeFleet();
        return fleet.suggestResult;
    }

    private static DataPart Spare(string name, string marks = "000", int star = 0)
    {
        var spare = new DataPart(new JsonNode
        {
            ["id"] = 5000 + ZTWorldData.parts.all.Count, ["n"] = name, ["q"] = 0, ["i"] = 0, ["l"] = 1, ["s"] = star, ["a"] = "", ["t"] = "", ["f"] = marks,
        });
        ZTWorldData.parts.AddInList(spare);
        return spare;
    }

    /// <summary>As a fault of former days, or an update, may have left it.</summary>
    private void Store(Slot place, int part)
    {
        var slots = _ship.dataCustomUnit!.slots;
        slots[slots.FindIndex(slot => slot.name == place.name)] = new DataAssembleUnit.SSlot(place.name, part);
    }

    private (DataPart gun, Slot place) Gun()
    {
        var gun = _ship.allParts.First(part => part.partSub == PartSub.WeaponLight);
        return (gun.dataPart!, gun.slotPlug!);
    }

    /// <summary>As a battle makes it: from what is stored.</summary>
    private CustomUnit Built() => UnitManager.CreateCustomUnitNoReg(WorldData.player, _ship.customUnitId)!;

    private (int cost, int levels) Price()
    {
        var (cost, levels) = (0, 0);
        foreach (var part in _ship.allParts)
            for (var level = part.levelBase; level < WorldData.playerBase.level; level++)
            {
                cost += part.dataPart!.GetLevelUpMoneyCost(level);
                levels++;
            }

        return (cost, levels);
    }

    private static void GiveMoney(int amount) =>
        ZTWorldData.account.FillData(new JsonNode { ["account"] = new JsonNode { ["moneyStr"] = $"{amount}", ["billStr"] = "0", ["crystalStr"] = "0" } });

    private static string Values(CustomUnit ship) => $"{ship.hp} {ship.defence} {ship.hpRecover} {ship.score} {string.Join(' ', ship.summaryAttr)}";
}
