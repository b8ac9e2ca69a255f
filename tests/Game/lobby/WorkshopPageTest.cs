/// <summary>The page on which parts get other traits, or a better quality.</summary>
public class WorkshopPageTest : LobbyTest
{
    /// <summary>It reads all parts anew.</summary>
    [Test]
    public void TraitsThatWerePaidForOutlastANewLogin()
    {
        var gun = DrawTraits(out _);
        ZTWorldData.parts.ASRollback_Add(gun);
        ZTWorldData.parts.AddInList(FineGun());
        pages.Show("Base");
        Run(seconds: 2);
        pages.Show("Workshop");
        Run(seconds: 2);
        var workshop = (WorkshopPage)pages.curPage!;
        Assert.That((workshop.goPart.isActive, workshop.newTraits.childCount), Is.EqualTo((true, 2)));
    }

    [Test]
    public void TraitsThatWereSeenLongAgoHideNoPartThatCanBeRebuilt()
    {
        DrawTraits(out var workshop);
        ZTWorldData.items.FillData(new JsonNode { ["playerItems"] = JsonNode.Parse("""[{"id": 33, "a": 1}]""") });
        ZTWorldData.parts.AddInList(PlainGun(5001));
        ZTWorldData.parts.AddInList(PlainGun(5002));
        workshop.Show("", null);
        Assert.That(workshop.newTraits.childCount, Is.EqualTo(2), "he was on another page for a moment");
        workshop.Show("", 5001);
        workshop.Show("", null);
        Assert.That(workshop.buttonRebuild.sceneObject.isActive);
    }

    [Test]
    public void TraitsThatTheServerRefusesAreTakenBack()
    {
        var gun = DrawTraits(out var workshop);
        Assert.That(gun.affixStr, Is.EqualTo("PRE1KEE2"), "the player has only seen others");
        workshop.buttonTake.OnClick();
        Assert.That(gun.affixStr, Is.Not.EqualTo("PRE1KEE2").And.Length.EqualTo(8));

        // The server does not know this part.
        Await(() => gun.affixStr == "PRE1KEE2");
        Assert.That((workshop.newTraits.childCount, workshop.oldTraits.childCount), Is.EqualTo((2, 2)), "they are paid for, and can be taken again");
    }

    [Test]
    public void TraitsThatWerePaidWaitUntilTheyCanBeTaken()
    {
        DrawTraits(out var workshop);
        GameClient.Free();
        workshop.buttonTake.OnClick();
        ExpectError("maybe on login");
        Assert.That(workshop.newTraits.childCount, Is.EqualTo(2));
    }

    [Test]
    public void AnUpgradeThatTheServerRefusesGivesItsPriceBack()
    {
        var (gun, recast) = BeginUpgrade(cores: 3);
        recast.Recast(recast.Draw());
        Assert.That((gun.quality, gun.affixStr.Length, Cores(), HasSecond()), Is.EqualTo((2, 8, 2, false)));

        // The server knows neither of the parts.
        Await(() => recast.result is null);
        Assert.That((gun.quality, gun.affixStr, Cores(), HasSecond()), Is.EqualTo((0, "", 3, true)));

        static int Cores() => WorldData.items.GetAmount(PartRecast.Core);
        bool HasSecond() => WorldData.parts.all.ContainsValue(recast.partQ6!);
    }

    [Test]
    public void AChosenPartIsNoLongerGreyAlsoWhereThePageOpenedWithoutOne()
    {
        pages.Show("Workshop");
        Run(seconds: 2);
        var workshop = (WorkshopPage)pages.curPage!;
        var (gun, recast) = BeginUpgrade(cores: 0);
        workshop.Show("", gun.id);
        var cell = workshop.costs.grids[0];
        Assert.That(cell.imageIcon.material, Is.EqualTo(cell.matDisable));
        cell.consume!.Pick(recast.partQ6);
        cell.Refresh();
        Assert.That(cell.imageIcon.material, Is.Not.EqualTo(cell.matDisable));
    }

    [TestCase(0, false, "invalid data", Description = "without the price")]
    [TestCase(3, true, "maybe on login")]
    public void NothingComesOfAnUpgradeThatCannotBeSent(int cores, bool isSignedOut, string error)
    {
        var (gun, recast) = BeginUpgrade(cores);
        if (isSignedOut)
            GameClient.Free();
        recast.Recast(recast.Draw());
        ExpectError(error);
        Assert.That((gun.quality, gun.affixStr, recast.result, WorldData.parts.all.ContainsValue(recast.partQ6!)), Is.EqualTo((0, "", (IReward?)null, true)));
    }

    /// <summary>He would never see what the first look showed.</summary>
    [Test]
    public void WhoAsksForOtherTraitsTwiceAtOncePaysOnce()
    {
        var money = WorldData.account.money;
        DrawTraits(out var workshop);
        var left = WorldData.account.money;
        Assert.That(left, Is.LessThan(money));
        workshop.buttonDraw.OnClick();
        Assert.That(WorldData.account.money, Is.EqualTo(left));
        Run(seconds: 1);
        workshop.buttonDraw.OnClick();
        Assert.That(WorldData.account.money, Is.EqualTo(left - (money - left)));
    }

    private static (DataPart gun, PartRecast recast) BeginUpgrade(int cores)
    {
        ZTWorldData.items.FillData(new JsonNode { ["playerItems"] = JsonNode.Parse($$"""[{"id": 33, "a": {{cores}}}]""") });
        DataPart[] guns = [PlainGun(5000), PlainGun(5001)];
        foreach (var gun in guns)
            ZTWorldData.parts.AddInList(gun);
        return (guns[0], new PartRecast(guns[0], isUp: true) { partQ6 = guns[1] });
    }

    private static DataPart PlainGun(int id) => new(new JsonNode
    {
        ["id"] = id, ["n"] = "WL_Flak", ["q"] = 0, ["i"] = 30, ["l"] = 1, ["s"] = 0, ["a"] = "", ["t"] = "", ["f"] = "000",
    });

    private static DataPart FineGun() => new(new JsonNode
    {
        ["id"] = 5000, ["n"] = "WL_Flak", ["q"] = 2, ["i"] = 20, ["l"] = 1, ["s"] = 0, ["a"] = "PRE1KEE2", ["t"] = "", ["f"] = "000",
    });

    private DataPart DrawTraits(out WorkshopPage workshop)
    {
        var gun = FineGun();
        ZTWorldData.parts.AddInList(gun);
        pages.Show("Workshop", "", gun.id);
        Run(seconds: 2);
        workshop = (WorkshopPage)pages.curPage!;
        workshop.buttonDraw.OnClick();
        return gun;
    }
}
