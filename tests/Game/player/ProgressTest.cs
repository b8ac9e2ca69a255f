/// <summary>Levels, renown, permissions, technologies: how the player rises.</summary>
public class ProgressTest : PlayerTest
{
    // With 100, 150 and 200 for the levels after the third.
    [TestCase(99, 3, 99)]
    [TestCase(100, 4, 0)]
    [TestCase(260, 5, 10)]
    public void ExperiencePaysForLevels(int experience, int level, int rest)
    {
        Given("Data/Config/Common.xml", """
            <Common><PlayerBaseMaxLevel value="5"/><GenericUnitMaxLevel value="9"/><PlayerBaseLevelExpRequire basic="-50" addition="50"/></Common>
            """);
        Assert.That(ConfigCommon.Init());
        var own = ZTWorldData.playerBase;
        own.level = 3;
        own.exp = experience;
        server.playerBase.level = 3;
        server.playerBase.exp = experience;
        var shown = own.GetLevelWith(experience);
        Assert.That(own.CheckLevelUp(), Is.EqualTo(level > 3));
        Assert.That(shown, Is.EqualTo(own.GetLevelWith(own.exp)), "a victory tells it before it is paid");
        Assert.That((own.level, own.exp, ZTWorldData.talentTech.techPointLeft), Is.EqualTo((level, rest, level > 3 ? level + 5 - 1 : 14)));
        Assert.That(Owned(), Is.EqualTo(Stored()));
    }

    [Test]
    public void RenownOpensGifts()
    {
        var (renowns, request) = (ZTWorldData.renowns, new JsonNode());
        Assert.That(renowns.HasCanClaimReward(), Is.False);
        Assert.That(renowns.AS_Add(new PlayerRenownValue("Miners", 9), request) && renowns.AS_Add(new PlayerRenownValue("Miners", 991), request));
        Assert.That((renowns["Miners"], renowns.Get(1)!.level, renowns.HasCanClaimReward(1)), Is.EqualTo((1000, 3, true)));
        Assert.That(request.ToString(), Is.EqualTo("""{"playerRenownAdds":[{"id":1,"name":"Miners","old":0,"amount":1000,"oldLevel":0,"levelAdd":3}]}"""));
    }

    [Test]
    public void APermissionReachesALevelAndIsNotAddedUp()
    {
        var (permissions, request) = (ZTWorldData.permissions, new JsonNode());
        Assert.That(permissions.AS_Add(new PlayerPermissionObtain("PartSingle.WL_Flak", 1), request));
        Assert.That(permissions.AS_Add(new PlayerPermissionObtain("PartSingle.WL_Flak", 3, "Shop"), request));
        Assert.That(permissions.AS_Add(new PlayerPermissionObtain("PartSingle.WL_Flak", 3), request), Is.False);
        Assert.That(request["playerPermissionAdds"]!.ToString(),
            Is.EqualTo("""[{"id":2,"name":"PartSingle.WL_Flak","old":0,"amount":3,"category":"Shop","new":true}]"""));
        Assert.That(permissions.HasPartPackage("Single", "WL_Flak") && permissions.AS_Cost(new PlayerPermissionObtain("PartSingle.WL_Flak", 3), request));
    }

    [TestCase("", ZTTalentTechType.LightAttackAdd, true)]
    [TestCase("2", ZTTalentTechType.LightDodge, false)]
    [TestCase("3", ZTTalentTechType.LightDodge, true)]
    [TestCase("3030300", ZTTalentTechType.CommonBuildPointRecoverAdd, false)]
    [TestCase("4030300", ZTTalentTechType.CommonBuildPointRecoverAdd, true)]
    public void TechnologiesBuildOnOthers(string levels, ZTTalentTechType tech, bool isOpen)
    {
        ZTWorldData.talentTech.FillData(new JsonNode { ["talentTech"] = levels });
        Assert.That(ZTWorldData.talentTech.IsTechEnable(tech), Is.EqualTo(isOpen));
    }

    [Test]
    public void AFullTankBeginsToFillWhenItIsUsed()
    {
        var (info, request) = (ZTWorldData.playerInfo, new JsonNode());
        Assert.That(info.fuel, Is.EqualTo(info.maxFuel));
        var since = info.fuelRefreshTime;
        Assert.That(info.AS_FuelCost(20, request) && info.fuelRefreshTime > since && request["fuelCost"]!.Has("fuelRefreshTS"));
        since = info.fuelRefreshTime;
        Assert.That(info.AS_FuelCost(20, request) && info.fuelRefreshTime == since && !request["fuelCost"]!.Has("fuelRefreshTS"));
        Assert.That(info.AS_FuelRefresh(5, VaelNetworkTime.time.AddSeconds(9), request), Is.False);
        ExpectError("time is bad");
    }

    [Test]
    public void PilotsMakeTheirUnitsBetter()
    {
        var unit = ZTWorldData.units.Get("Swift")!;
        var alone = new DataGenericUnitEx(PlayerType.MainUser) { name = "Swift", level = 1 }.GetScore();
        var seated = unit.GetScore();
        unit.GetDriver(1)!.level += 5;
        Assert.That((seated > alone, unit.GetScore() > seated), Is.EqualTo((true, true)));

        unit.GetDriver(1)!.quality = 99;
        Assert.That(unit.GetScore(), Is.GreaterThan(alone), "a newer server knows better pilots");

        // The highest free number is taken first.
        DataDriver[] more = [new(), new(), new()];
        foreach (var pilot in more)
            unit.AddInList(pilot);
        Assert.That(unit.Remove(more[0]) && unit.Remove(more[1]));
        var last = new DataDriver();
        unit.AddInList(last);
        Assert.That(last.id, Is.EqualTo(3));

        var side = new PlayerGlobalChars();
        ZTWorldData.units.SetGlobal(side);
        Assert.That(side.GetOrCreateUnitNameChars("Swift").Select(c => c.type), Is.EqualTo(new[] { CharType.WeaponAttackAddPercent }));
    }

    [TestCase(false, "Gunner", 2)]
    [TestCase(true, "Mechanic", 1)]
    public void APilotIsDrawnAnewOrStaysAsHeWas(bool isPaid, string name, int level)
    {
        var (request, pilot) = (new JsonNode(), ZTWorldData.units.Get("Swift")!.GetDriver(1)!);
        DataChange.All(request, () => ZTWorldData.units.AS_DriverRecreate("Swift", new DataDriver { id = 1, name = "Mechanic", level = 1 }, request) && isPaid);
        Assert.That((pilot.name, pilot.level), Is.EqualTo((name, level)));
        Assert.That(server.Apply(request, [.. request.names]), Is.Null);
        Assert.That(Owned(), Is.EqualTo(Stored()));
    }
}
