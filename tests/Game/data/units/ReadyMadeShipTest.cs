public class ReadyMadeShipTest : TableTest
{
    [SetUp]
    public void Tables()
    {
        foreach (var init in new[]
        {
            ConfigPartGrowth.Init, ConfigPartQuality.Init, ConfigPartRandom.Init, PartDefine.Init, InfoPartTemplate.Init, SimpleUnitDefine.Init,
        })
            Assert.That(init(), Is.True);
    }

    [Test]
    public void AShipOfABattleHasItsLevelInAllItsParts()
    {
        GivenShip("PrefabUnit", "<Slot name='WH_Nothing' /> <Slot name='Plating_Good' fromTemplate='true' slotName='Bow' /> <SubUnit name='Swift' />");
        PrefabUnitDefine.Init();
        var side = new PlayerData();
        var ship = side.prefabUnits.GetOrCreate(side, "Trial", 7, 2)!;
        ExpectError("partDefine is not exists: WH_Nothing");

        Assert.That(side.prefabParts.Get(ship.rootId)!.name, Is.EqualTo("MF_Maul"));
        Assert.That(ship.slots, Is.EqualTo(new[] { new DataAssembleUnit.SSlot("Bow", 2) }));
        Assert.That(side.prefabParts.all.Values.Select(p => (p.level, p.star, p.installOn)), Is.All.EqualTo((7, 2, Const.PREFAB_UNIT_ID)));
        Assert.That(ship.subUnits.Single().unitName, Is.EqualTo("Swift"));
        Assert.That(side.prefabUnits.GetOrCreate(side, "Trial", 9, 9), Is.SameAs(ship));
    }

    [TestCase("Trial", "MF_Maul")]
    [TestCase("Tri", "MF_Maul")]
    [TestCase("Some_Anvil_3", "MF_Anvil")]
    [TestCase("Some_", "MF_")]
    public void AShipIsKnownByTheBeginningOfItsName(string name, string hull)
    {
        GivenShip("PrefabUnit", "");
        PrefabUnitDefine.Init();
        Assert.That(PrefabUnitDefine.GetMainFrameName(name), Is.EqualTo(hull));
        Assert.That(PrefabUnitDefine.GetChestType("Trial", out _), Is.False);
    }

    [Test]
    public void AShipCarriesASetAlsoWithPartsFromTemplates()
    {
        GivenShip("PrefabUnit", "<Slot name='Broadside_WH_TwinCannon' fromTemplate='true' /> <Slot name='WL_Flak' /> <Slot name='SH_Reserve' />");
        Assert.That(InfoPartSet.Init() && PrefabUnitDefine.Init());
        Assert.That(PrefabUnitDefine.GetPartSet("Trial")?.name, Is.EqualTo("Broadside"));
    }

    [Test]
    public void AGivenShipBelongsToThePlayer()
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        GivenShip("CustomUnitTemplate", "<Slot name='WL_Flak' slotName='Stern' /> <Slot name='WH_Mortar' slotName='Bow' fromTemplate='true' />");
        CustomUnitTemplateDefine.Init();

        var ship = CustomUnitTemplateDefine.CreateUnit("Trial", out var parts)!;
        Assert.That((ship.id, ship.nickName), Is.EqualTo((1, "Open Door")));
        Assert.That(parts, Is.EqualTo(new[] { WorldData.parts.Get(ship.rootId), WorldData.parts.Get(ship.slots[0].id) }));

        Assert.That(CustomUnitTemplateDefine.CreateMainFrameData("Trial")!.id, Is.Zero, "it is in no list");
        Assert.That(CustomUnitTemplateDefine.GetNameText("Trial"), Is.EqualTo("Ship: Open Door"));
        Assert.That(CustomUnitTemplateDefine.GetDescText("Trial"), Does.Contain(">Maul<").And.Contain("Flak gun(Light gun)").And.Not.Contain("Mortar"));
        Assert.That(log[^1].text, Does.EndWith("part(design) is invalid,get info fail:WH_Mortar"));
    }

    [Test]
    public void PartsFromTemplatesKeepTheirLevelsAndGiveTheShipItsName()
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        Given("Data/Define/PartTemplate.xml", """
            <VaelXmlDictionary_Item> <Item name="OldHull" n="MF_Maul" q="1" l="20" /> <Item name="OldGun" n="WL_Flak" q="1" l="12" /> </VaelXmlDictionary_Item>
            """);
        InfoPartTemplate.Init();
        Given("Data/Define/CustomUnitTemplate/Old.xml", """
            <Unit level="5">
              <Root name="OldHull" fromTemplate="true" /> <Slot name="OldGun" fromTemplate="true" slotName="Bow" /> <Slot name="WL_Flak" slotName="Stern" />
            </Unit>
            """);
        CustomUnitTemplateDefine.Init();

        var ship = CustomUnitTemplateDefine.CreateUnit("Old", out var parts)!;
        Assert.That(parts!.Select(p => p.level), Is.EqualTo([20, 12, 5]));
        Assert.That(CustomUnitTemplateDefine.CreateMainFrameData("Old")!.level, Is.EqualTo(20));
        Assert.That((ship.nickName, CustomUnitTemplateDefine.GetNameText("Old")), Is.EqualTo(("Open Door", "Ship: Open Door")));
    }

    [Test]
    public void AMistakeCostsOnlyItsOwnShip()
    {
        GivenShip("PrefabUnit", "<Slot name='WL_Flak' quality='x' />");
        Assert.That(PrefabUnitDefine.Init(), Is.True);
        Assert.That(PrefabUnitDefine.GetAllPrefabUnitsName(), Has.Member("Ember_Maul").And.No.Member("Trial"));
        ExpectError("Load Trial failed: Data/Define/PrefabUnit/Trial(1): quality=\"x\"");
    }

    [Test]
    public void NobodyWhoCommandsAShipOnSaleWaitsInAChestToo()
    {
        CustomUnitTemplateDefine.Init();
        List<string> captains = [];
        InfoShopProductList.Init(all =>
        {
            foreach (var reward in all.SelectMany(product => product.rewardList!).Where(reward => reward.clazz == RewardClazz.CustomUnit))
                captains.AddRange(CustomUnitTemplateDefine.GetPlan(reward.name)!.places.Where(p => p.slotName.StartsWith("ModuleHero")).Select(p => p.name));
        });
        Assert.That(captains, Is.Not.Empty.And.Unique);
        Assert.That(captains.Where(name => PartDefine.GetItem(name)!.weight > 0), Is.Empty);
    }

    private void GivenShip(string folder, string slots) => Given($"Data/Define/{folder}/Trial.xml", $"<Unit> <Root name='MF_Maul' /> {slots} </Unit>");
}
