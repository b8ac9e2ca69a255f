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

    [TestCase("MN_Capacitor", 2)]
    [TestCase("MC_ShrikeDeck", null, TestName = "{m}(none of these ships has one)")]
    [TestCase("MN_RamDeck", null, TestName = "{m}(made for another hull)")]
    public void TheNextPlaceForAPartIsTheOneThatNeedsTheFewestStars(string part, int? stars) =>
        Assert.That(PartFitting.FindNextTaker(Spare(part))?.place.starRequire, Is.EqualTo(stars));

    [TestCase("MN_RamDeck", "MF_Maul")]
    [TestCase("MN_LongMast", "MF_Lantern")]
    [TestCase("MC_OutriderDock", "MF_Maul")]
    public void TheShopSellsAShipThatTakesThePart(string part, string hull) => Assert.That(PartFitting.FindTakerOnSale(Spare(part)), Is.EqualTo(hull));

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

    [Test]
    public void AFleetGrowsToTheLevelThatAllOfItCanHave()
    {
        ZTWorldData.playerBase.level = 5;
        var fleet = new CoreFleetSuggestUpgrade();
        GiveMoney(1000000);
        Assert.That((fleet.Do(), fleet.level), Is.EqualTo((true, 5)));
        Assert.That(fleet.planText, Is.EqualTo("Now level 5: your whole fleet"));
        GiveMoney(fleet.moneyCost - 1);
        Assert.That((fleet.Do(), fleet.level), Is.EqualTo((true, 4)));
        GiveMoney(0);
        Assert.That(fleet.Do(), Is.False);

        // Too little for their craft is still enough for all ships, and too little for these for one.
        ZTWorldData.playerBase.level = 2;
        GiveMoney(1000000);
        Assert.That(fleet.Do() && fleet.isForAll);
        GiveMoney(fleet.moneyCost - 1);
        Assert.That((fleet.Do(), fleet.isForAll, fleet.level), Is.EqualTo((true, true, 2)));
        Assert.That((fleet.stateText, fleet.planText), Is.EqualTo(("Your ships can grow. Their craft need more credits.", "Now level 2: all your ships")));
        GiveMoney(fleet.moneyCost - 1);
        Assert.That((fleet.Do(), fleet.isForAll, fleet.isPressing, fleet.level), Is.EqualTo((true, false, true, 2)));
        Assert.That(fleet.planText, Is.EqualTo("Now level 2: First Strike"));
        Assert.That(fleet.moneyCost, Is.LessThan(WorldData.account.money));

        // Nor does it wait for money for the whole ship: the hull grows, and what else can be paid.
        var hull = _ship.rootPart!.dataPart!.GetLevelUpMoneyCost(1);
        GiveMoney(hull + Gun().gun.GetLevelUpMoneyCost(1));
        Assert.That((fleet.Do(), fleet.moneyCost > hull, fleet.moneyCost <= WorldData.account.money), Is.EqualTo((true, true, true)));
        GiveMoney(hull - 1);
        Assert.That(fleet.Do(), Is.False);

        // Ships without stars end below their commander, and nobody is promised more.
        ZTWorldData.playerBase.level = 12;
        GiveMoney(1000000);
        Assert.That((fleet.Do(), fleet.level), Is.EqualTo((true, 10)));
    }

    [Test]
    public void NoShipGrowsOnWhileAnotherWaitsForCredits()
    {
        ZTWorldData.playerBase.level = 3;
        foreach (var part in _ship.allParts)
            part.dataPart!.level = 3;
        var gun = Gun().gun;
        gun.level = 2;
        GiveMoney(gun.GetLevelUpMoneyCost(2));
        Assert.That(new CoreFleetSuggestUpgrade().Do(), Is.False);
    }

    [Test]
    public void AWholeShipComesBeforeAPartThatIsBehindWhereItGivesMoreForTheMoney()
    {
        ZTWorldData.playerBase.level = 4;
        foreach (var part in CoreFleetSuggestShip.staying.SelectMany(CoreFleetSuggestUpgradeCustomUnit.PartsOf))
            part.level = 3;
        var (gun, fleet) = (Gun().gun, new CoreFleetSuggestUpgrade());
        gun.level = 2;
        GiveMoney(gun.GetLevelUpMoneyCost(2));
        Assert.That((fleet.Do(), fleet.level), Is.EqualTo((true, 3)));
        GiveMoney(2500);
        Assert.That((fleet.Do(), fleet.level, fleet.isForAll), Is.EqualTo((true, 4, false)));
    }

    [Test]
    public void CraftAndPartsArePaidFromOnePurse()
    {
        GiveMoney(100);
        var cart = new DtrlFleetSuggestUpgrade();
        Assert.That(cart.Add("Swift", 1, 60));
        Assert.That(cart.Add(Gun().gun, 1, 41, 0), Is.False);
        Assert.That(cart.Add(Gun().gun, 1, 40, 0));
        Assert.That(cart.moneyCost, Is.EqualTo(100));
    }

    [Test]
    public void BetterPartsAreSuggestedForTheirPlaces()
    {
        var (gun, place) = Gun();
        PartFitting.Uninstall(gun, _ship);
        var found = CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false);
        Assert.That(found.Any(s => s.slot.slotEnable == place.slotEnable && s.suggest is not null));
        Assert.That(found.Select(s => s.suggest), Is.Unique);
    }

    [Test]
    public void AFinerGunTakesThePlaceOfItsLike()
    {
        GiveMoney(0);
        var guns = _ship.allParts.Where(part => part.partSub == PartSub.WeaponLight).ToArray();
        var (like, other) = (guns[0].slotPlug!, guns[1].slotPlug!);
        PartFitting.Install(Spare("WL_Flak"), _ship, other);
        guns[0].dataPart!.level = 2;
        Finer(guns[0].name);
        var found = CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false);
        Assert.That(found.Find(place => place.suggest!.name == guns[0].name)?.slot, Is.EqualTo(like));
    }

    [Test]
    public void NothingCallsForAPartThatThePlayerHasChangedForAnother()
    {
        var (gun, place) = Gun();
        Finer(gun.name);
        Assert.That(ZTMsgBoxFleetSuggest.HasParts());
        ZTMsgBoxFleetSuggest.Refuse(CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).Find(found => found.slot == place)!.suggest!);
        Assert.That(ZTMsgBoxFleetSuggest.HasParts(), Is.False);
        PartFitting.Uninstall(gun, _ship);
        Assert.That(ZTMsgBoxFleetSuggest.HasParts(), "an empty place");
    }

    [TestCase(5, null)]
    [TestCase(6, "WH_RailGun")]
    public void ADrillGivesWayToAGunWhenTheOreIsAboard(int passed, string? suggested)
    {
        ZTWorldData.states.Get("MissionPass")!.valueInt = passed;
        var gun = _ship.allParts.First(part => part.partSub == PartSub.WeaponHeavy);
        var (place, drill) = (gun.slotPlug!, Spare("WH_Drill", star: 1));
        PartFitting.Uninstall(gun.dataPart!, _ship);
        Assert.That(PartFitting.Install(drill, _ship, place));
        var found = CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: true).Find(s => s.slot == place);
        Assert.That(found?.suggest?.name, Is.EqualTo(suggested));
    }

    [Test]
    public void TheGunThatADrillReplacedComesBackBeforeAFinerOneThatHasYetToGrow()
    {
        GiveMoney(100000);
        ZTWorldData.playerBase.level = 7;
        ZTWorldData.states.Get("MissionPass")!.valueInt = 6;
        var gun = _ship.allParts.First(part => part.partSub == PartSub.WeaponHeavy).dataPart!;
        var place = _ship.allParts.First(part => part.dataPart == gun).slotPlug!;
        gun.level = 6;
        PartFitting.Install(Spare("WH_Drill"), _ship, place);
        Finer(gun.name, quality: 2, "KEE3");
        Assert.That(CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: true).Find(s => s.slot == place)?.suggest, Is.EqualTo(gun));
    }

    [TestCase(5)]
    [TestCase(6)]
    public void NobodyIsLedToPayForADrillThatComesOffAgain(int passed)
    {
        GiveMoney(1000000);
        ZTWorldData.playerBase.level = 5;
        ZTWorldData.states.Get("MissionPass")!.valueInt = passed;
        var (drill, fleet) = (Spare("WH_Drill"), new CoreFleetSuggestUpgrade());
        fleet.Do();
        fleet.Commit();
        Assert.That(CoreFleetSuggestPartChange.LevelUp(_ship, drill).levelAdd, Is.Zero);
        PartFitting.Install(drill, _ship, _ship.allParts.First(part => part.partSub == PartSub.WeaponHeavy).slotPlug!);
        Assert.That(fleet.Do(), Is.False, fleet.planText);
    }

    [Test]
    public void AGunIsSuggestedToTheHullThatMakesMostOfIt()
    {
        var ships = WorldData.customUnits.unitIdList.Select(id => ZT2GenericSourceList.own!.GetCustomUnit(id)!).ToArray();
        foreach (var gun in ships.SelectMany(ship => ship.allParts).Where(part => part.partSub == PartSub.WeaponHeavy).ToArray())
            PartFitting.Uninstall(gun.dataPart!, (CustomUnit)gun.unit!);
        foreach (var spare in ZTWorldData.parts.all.Values.Where(part => part.sub == PartSub.WeaponHeavy).Skip(1).ToArray())
            ZTWorldData.parts.all.Remove(spare.id);
        var found = CoreCustomUnitPartAnalytic.Analyze(ships, useNewPartOnly: false).Single(place => place.suggest!.sub == PartSub.WeaponHeavy);
        Assert.That(found.unit.rootPart!.name, Is.EqualTo("MF_Halberd"));
    }

    [Test]
    public void ACaptainIsSuggestedOnceForAShip()
    {
        var captain = _ship.allParts.First(part => part.partSub == PartSub.ModuleHero).dataPart!;
        PartFitting.Uninstall(captain, _ship);
        Spare(captain.name);
        Assert.That(CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).Select(s => s.suggest!.name), Is.EqualTo([captain.name]));
    }

    [TestCase("MH_Wingleader", "MF_Longdeck", TestName = "{m}(a wing needs hangars)")]
    [TestCase("MH_Customs", "MF_Anvil", TestName = "{m}(the first ship has a jammer already)")]
    public void ACaptainIsSuggestedWhereAllHisCardsAreOfUse(string name, string hull)
    {
        var ships = WorldData.customUnits.unitIdList.Select(id => ZT2GenericSourceList.own!.GetCustomUnit(id)!).ToArray();
        foreach (var captain in ships.SelectMany(ship => ship.allParts).Where(part => part.partSub == PartSub.ModuleHero).ToArray())
        {
            PartFitting.Uninstall(captain.dataPart!, (CustomUnit)captain.unit!);
            ZTWorldData.parts.all.Remove(captain.id);
        }

        PartFitting.Install(Spare("MN_Jammer"), _ship, PartFitting.OpenPlaces(_ship).First(place => place.slotEnable == PartSub.ModuleNormal));
        Spare(name);
        var found = CoreCustomUnitPartAnalytic.Analyze(ships, useNewPartOnly: false).Single(place => place.suggest!.sub == PartSub.ModuleHero);
        Assert.That(found.unit.rootPart!.name, Is.EqualTo(hull));
    }

    [TestCase("MH_Surgeon", 5, "MH_Surgeon")]
    [TestCase("MH_Surgeon", 0, null)]
    public void AFinerCaptainTakesOverWhoeverHasGrownAsFar(string name, int quality, string? suggested)
    {
        GiveMoney(0);
        Spare(name).quality = quality;
        Assert.That(CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).Find(s => s.slot.isCaptainHero)?.suggest?.name, Is.EqualTo(suggested));
    }

    [TestCase(100000, "WH_RailGun")]
    [TestCase(0, null)]
    public void AFinerGunIsWorthItsLevelsToWhoeverCanPayThem(int money, string? suggested)
    {
        ZTWorldData.playerBase.level = 10;
        var gun = _ship.allParts.First(part => part.partSub == PartSub.WeaponHeavy);
        gun.dataPart!.level = 10;
        Finer("WH_RailGun");
        GiveMoney(money);
        Assert.That(CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).Find(s => s.slot == gun.slotPlug)?.suggest?.name, Is.EqualTo(suggested));
    }

    /// <summary>Two of a kind count as one. Where there is none, a module of another kind must be much finer.</summary>
    [TestCase("MN_Loader", 0, 1, "ModuleNormal2")]
    [TestCase("MN_Loader", 1, 2, "ModuleNormal2")]
    [TestCase("MN_Fuses", 0, 1, null)]
    [TestCase("MN_Fuses", 0, 2, "ModuleNormal1")]
    public void AFinerModuleTakesThePlaceOfItsLike(string name, int present, int quality, string? suggested)
    {
        GiveMoney(100000);
        _ship.rootPart!.dataPart!.star = _ship.rootPart.star = 2;
        var places = PartFitting.OpenPlaces(_ship).Where(place => place.slotEnable == PartSub.ModuleNormal).ToArray();
        PartFitting.Install(Spare("MN_Capacitor"), _ship, places[0]);
        var loader = Spare("MN_Loader");
        loader.quality = present;
        PartFitting.Install(loader, _ship, places[1]);
        Finer(name, quality);
        Assert.That(CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).Find(s => s.suggest!.name == name)?.slot.name, Is.EqualTo(suggested));
    }

    [TestCase("MC_LapwingBay", false, TestName = "{m}(guards instead of attackers)")]
    [TestCase("MC_WrenBay", true)]
    [TestCase("SH_Tide", false, 1, TestName = "{m}(a shield of another kind)")]
    [TestCase("SH_Tide", true, 2, TestName = "{m}(a much finer shield)")]
    public void APlaceKeepsItsTask(string finer, bool isSuggested, int quality = 3)
    {
        GiveMoney(100000);
        Finer(finer, quality, "WLH5");
        var found = CoreCustomUnitPartAnalytic.Analyze(CoreFleetSuggestShip.staying, useNewPartOnly: false);
        Assert.That(found.Exists(place => place.suggest!.name == finer), Is.EqualTo(isSuggested));
    }

    [TestCase("SH_Veil", "SH_Bulwark")]
    [TestCase("SH_Bulwark", "SH_Veil")]
    public void AnEmptyPlaceIsForTheBestShieldWhateverLiesBeforeItInTheStore(string plain, string finer)
    {
        var shield = _ship.allParts.First(part => part.partSub == PartSub.ShieldGen);
        var place = shield.slotPlug!;
        PartFitting.Uninstall(shield.dataPart!, _ship);
        ZTWorldData.parts.all.Remove(shield.id);
        Spare(plain);
        Finer(finer, quality: 3, "WLH5");
        Assert.That(CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).Find(s => s.slot == place)?.suggest?.name, Is.EqualTo(finer));
    }

    [TestCase("SH_Veil", false, TestName = "{m}(thin and soon back instead of thick)")]
    [TestCase("SH_Bulwark", true)]
    public void AStarredShieldKeepsItsTask(string finer, bool isOffered)
    {
        GiveMoney(1000000);
        ZTWorldData.playerBase.level = 10;
        ZTWorldData.items.Get("MaterialMetal")!.amount = 1000;
        foreach (var shield in CoreFleetSuggestShip.staying.SelectMany(ship => ship.allParts).Where(part => part.partSub == PartSub.ShieldGen))
            shield.dataPart!.star = 1;
        Finer(finer, quality: 5, "WLH5");
        var found = CoreCustomUnitPartAnalytic.Analyze(CoreFleetSuggestShip.staying, useNewPartOnly: false);
        Assert.That(found.Count > 0 || FinerPart.Wish() is not null, Is.EqualTo(isOffered));
    }

    [Test]
    public void AFinerBerthIsSuggested()
    {
        GiveMoney(100000);
        CustomUnitTemplateDefine.CreateUnit("Yard_Maul", out _);
        ZT2GenericSourceList.own!.ReloadCustomUnits();
        Finer("MC_HeronDeck", quality: 3, "WLH5");
        var found = CoreCustomUnitPartAnalytic.Analyze([ZT2GenericSourceList.own!.GetCustomUnit(WorldData.customUnits.unitIdList.Max())!], useNewPartOnly: false);
        Assert.That(found.Select(s => s.suggest!.name), Does.Contain("MC_HeronDeck"));
    }

    [TestCase("WH_TwinCannon", "WH_Drill", null)]
    [TestCase("WH_Drill", "WH_Cutter", "WH_Cutter")]
    [TestCase("WH_Drill", "WH_RailGun", null)]
    [TestCase(null, "WH_Drill", "WH_Drill")]
    [TestCase(null, "WH_Drill WH_TwinCannon", "WH_TwinCannon")]
    public void GunsForRocksAndForFightsDoNotCompete(string? present, string spare, string? suggested)
    {
        ZTWorldData.states.Get("MissionPass")!.valueInt = 5; // the next one wants ore
        var gun = _ship.allParts.First(part => part.partSub == PartSub.WeaponHeavy);
        var place = gun.slotPlug!;
        PartFitting.Uninstall(gun.dataPart!, _ship);
        ZTWorldData.parts.all.Remove(gun.id);
        if (present is not null)
            PartFitting.Install(Spare(present), _ship, place);
        foreach (var name in spare.Split(' '))
            Spare(name);
        Assert.That(CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).Find(s => s.slot == place)?.suggest?.name, Is.EqualTo(suggested));
    }

    [Test]
    public void SuggestedPartsAreFittedAndStored()
    {
        var (gun, place) = Gun();
        PartFitting.Uninstall(gun, _ship);
        WorldData.customUnits.LazyPush();
        AwaitRest();

        var suggestion = CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).First(s => s.slot == place);
        var (money, price) = (WorldData.account.money, CoreFleetSuggestPartChange.LevelUp(_ship, suggestion.suggest!).moneyCost);
        Assert.That(CoreFleetSuggestPartChange.Fit(suggestion, raises: true), Is.Not.Null);
        AwaitRest();
        Assert.That(WorldData.account.money, Is.EqualTo(money - price));
        Assert.That(GameClient.isLoginOK);
        Assert.That(Built().allParts.Select(part => part.id), Does.Contain(suggestion.suggest!.id));
    }

    [Test]
    public void AStrongerShipOfTheDockTakesThePlaceOfTheWeakest()
    {
        Assert.That(CoreFleetSuggestShip.Find(), Is.Null);
        var strong = CustomUnitTemplateDefine.CreateUnit("Yard_Maul", out _)!;
        ZT2GenericSourceList.own!.ReloadCustomUnits();
        CoreFleetSuggestShip.Find()!.Take();
        Assert.That(ZTFleetUseEditorUIEvent.GetCustomUnits(), Is.EqualTo(new[] { strong.id, 2, 3 }));
        Assert.That(ZTWorldData.userState.dialog, Does.Contain("StrongerShip1"), "whoever was left at home is not offered again");
        Assert.That(CoreFleetSuggestShip.Find(), Is.Null);
        AwaitRest();
        Assert.That(GameClient.isLoginOK);
    }

    [Test]
    public void AShipThatStaysAtHomeGivesItsFinerPartForThePlainOneOfAnother()
    {
        CustomUnitTemplateDefine.CreateUnit("Yard_Maul", out _);
        ZT2GenericSourceList.own!.ReloadCustomUnits();
        CoreFleetSuggestShip.Find()!.Take();
        var finer = Gun().gun;
        Improve(finer);
        var place = CoreCustomUnitPartAnalytic.Analyze(CoreFleetSuggestShip.staying, useNewPartOnly: false).Find(place => place.suggest == finer)!;
        var (old, taker) = (place.curPart!, place.unit);
        CoreFleetSuggestPartChange.Fit(place, raises: false);
        Assert.That((finer.installOn, old.installOn), Is.EqualTo((taker.customUnitId, _ship.customUnitId)));
        AwaitRest();
        Assert.That(GameClient.isLoginOK);
    }

    [Test]
    public void NobodyIsToldToFlyWithAShipAndToTakeItsPartsAsWell()
    {
        ZTWorldData.playerBase.level = 5;
        var strong = CustomUnitTemplateDefine.CreateUnit("Yard_Maul", out _)!;
        ZT2GenericSourceList.own!.ReloadCustomUnits();
        ZTWorldData.userState.dialog.Add($"StrongerShip{strong.id}");
        Improve(ZT2GenericSourceList.own.GetCustomUnit(strong.id)!.allParts.First(part => part.partSub == PartSub.WeaponHeavy).dataPart!);
        Assert.That(CoreFleetSuggestShip.Find()?.ship.id, Is.EqualTo(strong.id));
        Assert.That(CoreCustomUnitPartAnalytic.Analyze(CoreFleetSuggestShip.staying, useNewPartOnly: false).Select(place => place.giver), Is.All.Null);
    }

    [Test]
    public void ADrillThatMakesRoomForAGunFromHomeWaitsInTheStore()
    {
        CustomUnitTemplateDefine.CreateUnit("Yard_Maul", out _);
        ZT2GenericSourceList.own!.ReloadCustomUnits();
        CoreFleetSuggestShip.Find()!.Take();
        var (gun, drill) = (_ship.allParts.First(part => part.partSub == PartSub.WeaponHeavy).dataPart!, Spare("WH_Drill"));
        var taker = CoreFleetSuggestShip.staying.First(ship => ship.allParts.Any(part => part.partSub == PartSub.WeaponHeavy));
        PartFitting.Install(drill, taker, taker.allParts.First(part => part.partSub == PartSub.WeaponHeavy).slotPlug!);
        Improve(gun);
        CoreFleetSuggestPartChange.Fit(CoreCustomUnitPartAnalytic.Analyze([taker], useNewPartOnly: false).Find(place => place.suggest == gun)!, raises: false);
        Assert.That((gun.installOn, drill.installOn), Is.EqualTo((taker.customUnitId, 0)), "only there the player finds it for the next ore");
    }

    [Test]
    public void NobodyPaysForAShipThatShouldMakeRoomForABetterOne()
    {
        GiveMoney(1000000);
        ZTWorldData.playerBase.level = 5;
        var strong = CustomUnitTemplateDefine.CreateUnit("Yard_Maul", out _)!;
        ZT2GenericSourceList.own!.ReloadCustomUnits();
        var fleet = new CoreFleetSuggestUpgrade();
        Assert.That((fleet.Do(), fleet.planText), Is.EqualTo((true, "Now level 5: Old Patience, Far Roost, craft")));
        ZTWorldData.userState.dialog.Add($"StrongerShip{strong.id}");
        Assert.That((fleet.Do(), fleet.planText), Is.EqualTo((true, "Now level 5: your whole fleet")), "whoever left the better one at home keeps them all");
    }

    [TestCase(2)]
    [TestCase(3, "Rail gun of First Strike can have a star.")]
    [TestCase(7, "2 heavy guns can have a star.")]
    [TestCase(100, "First Strike can have a star.", "5 heavy guns can have a star.")]
    public void MetalIsGoodForAHullOrForGuns(int metal, params string[] wishes)
    {
        ZTWorldData.playerBase.level = 4;
        ZTWorldData.items.Get("MaterialMetal")!.amount = metal;
        Assert.That((ShipWish.All().Select(static wish => wish.text), ShipWish.savingText), Is.EqualTo((wishes, "")));
    }

    [TestCase(4, 5, true)]
    [TestCase(3, 5, false, TestName = "{m}(nobody can have stars yet)")]
    [TestCase(4, 30, false, TestName = "{m}(all hulls have all stars)")]
    public void MetalIsSavedForTheNextStarOfAHull(int level, int stars, bool isSaved)
    {
        ZTWorldData.playerBase.level = level;
        CoreFleetSuggestShip.staying.ForEach(ship => ship.rootPart!.dataPart!.star = stars);
        ZTWorldData.items.Get("MaterialMetal")!.amount = isSaved ? 60 : 200;
        Assert.That((ShipWish.savingText != "", ShipWish.All().Length == 0), Is.EqualTo((isSaved, isSaved || level < 4)));
    }

    [Test]
    public void NobodyGivesAStarToAGunThatSomethingBetterReplaces()
    {
        ZTWorldData.playerBase.level = 4;
        ZTWorldData.items.Get("MaterialMetal")!.amount = 3;
        Assert.That(ShipWish.All().SingleOrDefault()?.text, Does.Contain("Rail gun of First Strike"));
        Finer("WH_RailGun");
        Assert.That(ShipWish.All().SingleOrDefault()?.text, Is.Not.Null.And.Not.Contain("Rail gun of First Strike"));
    }

    [Test]
    public void NoGunRunsAheadOfTheHulls()
    {
        ZTWorldData.playerBase.level = 4;
        ZTWorldData.items.Get("MaterialMetal")!.amount = 7;
        foreach (var gun in CoreFleetSuggestShip.staying.SelectMany(static ship => ship.allParts).Where(static part => part.partSub == PartSub.WeaponHeavy))
            gun.dataPart!.star = 1;
        Assert.That(ShipWish.All(), Is.Empty);
    }

    [Test]
    public void MetalIsSavedForWhoeverCannotGrowWithoutIt()
    {
        ZTWorldData.playerBase.level = 11;
        ZTWorldData.items.Get("MaterialMetal")!.amount = 4;
        Assert.That(ShipWish.All().SingleOrDefault()?.text, Does.Contain("Rail gun"));
        _ship.allParts.First(part => part.partSub == PartSub.ModuleHero).dataPart!.level = 10;
        Assert.That(ShipWish.All(), Is.Empty);
    }

    [Test]
    public void GunsHaveTheirStarsWithOneTouch()
    {
        ZTWorldData.playerBase.level = 4;
        var metal = ZTWorldData.items.Get("MaterialMetal")!;
        var has = metal.amount;
        metal.amount = 7;
        var wish = ShipWish.All()[0];
        metal.amount = has;
        wish.grant(static () => { });
        Assert.That(metal.amount, Is.EqualTo(has - 6));
        Assert.That(CoreFleetSuggestShip.staying.SelectMany(static ship => ship.allParts).Where(part => part.star == 1).Select(part => part.dataPart!.star), Is.EqualTo(new[] { 1, 1 }));
    }

    [TestCase(7, false)]
    [TestCase(9, true)]
    public void AFineGunGetsTheStarsOfThePlainOneWhosePlaceItTakes(int metal, bool isOffered)
    {
        GiveMoney(100000);
        ZTWorldData.playerBase.level = 11;
        foreach (var plain in CoreFleetSuggestShip.staying.SelectMany(static ship => ship.allParts).Where(static part => part.partSub == PartSub.WeaponLight))
            plain.dataPart!.star = 1;
        Finer("WL_Flak", affix: "KEE3");
        var fine = WorldData.parts.all.Values.Single(static part => part.quality == 3);
        ZTWorldData.items.Get("MaterialMetal")!.amount = metal;
        var wish = ShipWish.All()[0];
        Assert.That(wish.answer == "Fit and raise", Is.EqualTo(isOffered), wish.text);
        wish.grant(static () => { });
        Assert.That((fine.isInstalled, fine.star, fine.level), Is.EqualTo(isOffered ? (true, 1, 11) : (false, 0, 1)));
    }

    /// <summary>Nobody raises what he is told to replace next. But what has its levels already comes back first.</summary>
    [TestCase(4, "KEE3")]
    [TestCase(10, "")]
    public void AnEmptyPlaceIsForThePartThatWillStay(int levelOfPlain, string suggested)
    {
        GiveMoney(100000);
        ZTWorldData.playerBase.level = 10;
        var (gun, place) = Gun();
        PartFitting.Uninstall(gun, _ship);
        gun.level = levelOfPlain;
        Finer(gun.name, quality: 1, "KEE3");
        var found = CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).Find(found => found.slot == place)!;
        Assert.That(string.Join(",", found.suggest!.affixIds), Is.EqualTo(suggested));
    }

    /// <summary>Together with another gun it does more than its score tells.</summary>
    [Test]
    public void AGunThatPlaysADuetStays()
    {
        GiveMoney(100000);
        var (gun, place) = Gun();
        PartFitting.Uninstall(gun, _ship);
        ZTWorldData.parts.all.Remove(gun.id);
        PartFitting.Install(Spare("WL_10_F_YYRuiMing"), _ship, place);
        Finer("WL_Flak", quality: 1);
        Assert.That(CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).Exists(found => found.slot == place), Is.False);
    }

    /// <summary>Whoever has no metal for its stars may have the credits for its levels.</summary>
    [TestCase("KEE3", false)]
    [TestCase("KEE4", true)]
    public void AStarredGunGivesWayToOneThatBeatsItWithoutStars(string affix, bool isSuggested)
    {
        GiveMoney(100000);
        ZTWorldData.playerBase.level = 11;
        var (gun, place) = Gun();
        gun.star = 1;
        Finer(gun.name, affix: affix);
        Assert.That(CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).Exists(found => found.slot == place), Is.EqualTo(isSuggested));
    }

    [TestCase(5, 2)]
    [TestCase(6, 1)]
    public void TheShipWithTheDrillStaysWhileTheNextMissionWantsOre(int passed, int replaced)
    {
        ZTWorldData.states.Get("MissionPass")!.valueInt = passed;
        PartFitting.Install(Spare("WH_Drill"), _ship, _ship.allParts.First(part => part.partSub == PartSub.WeaponHeavy).slotPlug!);
        CustomUnitTemplateDefine.CreateUnit("Yard_Maul", out _);
        ZT2GenericSourceList.own!.ReloadCustomUnits();
        Assert.That(CoreFleetSuggestShip.Find()?.instead?.id, Is.EqualTo(replaced));
    }

    [TestCase(1, false)]
    [TestCase(5, true)]
    public void NobodyIsAdvisedToTakeWhatHasBeenOutgrown(int level, bool isOutgrown)
    {
        var (gun, place) = Gun();
        PartFitting.Uninstall(gun, _ship);
        ZTWorldData.parts.all.Remove(gun.id);
        Finer(gun.name);
        var advice = CoreCustomUnitPartAnalytic.Analyze([_ship], useNewPartOnly: false).First(s => s.slot == place);
        var present = Spare(gun.name);
        PartFitting.Install(present, _ship, place);
        present.level = level;
        Assert.That(advice.isOutgrown, Is.EqualTo(isOutgrown));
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

    private static DataPart Spare(string name, string marks = "000", int star = 0)
    {
        var spare = new DataPart(new JsonNode
        {
            ["id"] = 5000 + ZTWorldData.parts.all.Count, ["n"] = name, ["q"] = 0, ["i"] = 0, ["l"] = 1, ["s"] = star, ["a"] = "", ["t"] = "", ["f"] = marks,
        });
        ZTWorldData.parts.AddInList(spare);
        return spare;
    }

    private static void Finer(string name, int quality = 3, string affix = "KEE4") =>
        Improve(Spare(name), quality, affix);

    private static void Improve(DataPart part, int quality = 3, string affix = "KEE4")
    {
        part.quality = quality;
        part.affixIds.Add(affix);
        part.CalcMemoryData();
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
