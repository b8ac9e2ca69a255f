public class ConsumeTest : EconomyTest
{
    // What the player has, how often he can pay of five times, and where the request tells it.
    [TestCase(RewardClazz.Account, "Money", 300, 1000, 3, "accountCosts")]
    [TestCase(RewardClazz.Account, "Money", 500000000, 1000, 0, null)]
    [TestCase(RewardClazz.PlayerItem, "FuelBox", 2, 10, 5, "playerItemCosts")]
    [TestCase(RewardClazz.ScPlayerItem, "SeasonMedal", 4, 4, 1, "scPlayerItemCosts")]
    [TestCase(RewardClazz.PlayerCollection, "SilentCore", 91, 90, 0, null)]
    [TestCase(RewardClazz.Blueprint, "Swift", 30, 30, 1, "blueprintCosts")]
    public void IsPaidAtOnceOrNotAtAll(RewardClazz clazz, string name, int amount, int balance, int times, string? record)
    {
        var cost = ConsumeFactory.Create(new InfoConsume { clazz = clazz, name = name, amount = amount })!;
        Assert.That((cost.balance, cost.CheckBalanceBatchAmount(5), cost.isBalanceEnoughOrPicked), Is.EqualTo((balance, times, record is not null)));
        Assert.That(cost.CheckBalanceOrPick(out var message), Is.EqualTo(message == ""));

        var request = new JsonNode();
        Assert.That(cost.AS_ApplyCost(request, "Test"), Is.EqualTo(record is not null));
        if (record is null)
        {
            Assert.That((cost.balance, request.count), Is.EqualTo((balance, 0)));
            if (clazz == RewardClazz.Account)
                ExpectError("Exception to data control");
            return;
        }

        Assert.That((cost.balance, request.Has(record)), Is.EqualTo((balance - amount, true)));
        cost.ASRollback();
        Assert.That(cost.balance, Is.EqualTo(balance));
    }

    [TestCase(AmountClazz.Account, "Gold", "change amount type fail:\"Gold\" is no currency")]
    [TestCase(AmountClazz.Blueprint, "", "name is not specified")]
    [TestCase(AmountClazz.Blueprint, "Raft", "change amount type fail:the player has no unit \"Raft\"")]
    public void NobodyHasWhatThereIsNot(AmountClazz clazz, string name, string reason)
    {
        Assert.That(AmountClazzHelper.GetBalance(clazz, name), Is.Zero);
        ExpectError("AmountClazzHelper.GetBalance: " + reason);
        if (clazz != AmountClazz.Account)
            return;
        Assert.That(AmountChange.Create(clazz, name, 5).AS_Cost(new JsonNode()), Is.False);
        ExpectError("AmountChange: " + reason);
    }

    [TestCase(0, true, "")]
    [TestCase(2, true, "")]
    [TestCase(3, false, "3")]
    public void APermissionIsAskedForAndKept(int level, bool isEnough, string told)
    {
        var cost = new ConsumePlayerPermission("CustomUnitSlotLevel.ModuleArmor", level);
        Assert.That(cost.CheckBalanceOrPick(out var message), Is.EqualTo(isEnough));
        Assert.That(message, Does.Contain(told));
        Assert.That(cost.AS_ApplyCost(new JsonNode(), "Test"), Is.EqualTo(isEnough));
        cost.ASRollback();
        Assert.That(cost.balance, Is.EqualTo(2));
    }

    /// <summary>In a cell, and items in a line of text, too.</summary>
    [Test]
    public void AllThatIsPaidHasAPicture()
    {
        Assert.That(InfoPlayerItem.itemDict.Keys.Where(name => ConfigInlineIcon.Get(name) == "" || TableIcons.Find("GUI/PlayerItemIcon", name) == null), Is.Empty);
        Assert.That(new ConsumePlayerPermission("CustomUnitSlotLevel.ModuleArmor", 1).image != null);
    }

    [Test]
    public void NoPartPaysTwice()
    {
        var taken = new ConsumeLock();
        var info = new InfoConsume { clazz = RewardClazz.Part, partSub = PartSub.WeaponHeavy, quality = 1 };
        ConsumeList costs = ConsumeFactory.CreateByArray([info, info], consumeLock: taken);
        Assert.That(costs.isAllBalanceEnoughOrHasPickable && !costs.isAllBalanceEnoughOrPicked);
        GameLoader.LoadTexts("English");
        Assert.That(costs[1].checkFailMsg, Does.StartWith("Choose a part first"));

        var gun = WorldData.parts.all[1];
        costs[0].Pick(gun);
        Assert.That((costs[0].isPicked, costs[1].hasPickable), Is.EqualTo((true, false)));
        Assert.That(costs[1].checkFailMsg, Does.StartWith("You have no spare part"));
        costs[0].Unpick();
        Assert.That(costs[1].hasPickable);

        costs[1].Pick(WorldData.parts.all[2]);
        Assert.That(costs[1].isPicked, Is.False, "a light weapon is no heavy one");

        costs[0].Pick(gun);
        var request = new JsonNode();
        Assert.That(costs[0].AS_ApplyCost(request, "Test") && request.Has("partCosts") && !WorldData.parts.all.ContainsKey(1));
        costs[0].ASRollback();
        Assert.That(WorldData.parts.all[1], Is.SameAs(gun));
    }

    [Test]
    public void AServerCannotAskForAPart()
    {
        Assert.That(ConsumeFactory.CreateFromJson(new ConsumePart().Init(new InfoConsume { clazz = RewardClazz.Part }).ToJsonObject(shortName: true)), Is.Null);
        ExpectError("ConsumeFactory: PlayerPart todo");
    }

    [Test]
    public void ARefusedPaymentKeepsTheChosenPart()
    {
        var cost = new ConsumePart().Init(new InfoConsume { clazz = RewardClazz.Part, name = "WH_RailGun" });
        cost.Pick(WorldData.parts.all[1]);
        Assert.That(DataChange.All(new JsonNode(), () => cost.AS_ApplyCost(new JsonNode(), "Test") && !cost.isPicked && false), Is.False);
        Assert.That(cost.isPicked && cost.AS_ApplyCost(new JsonNode(), "Test"));
    }

    // What a cost asks for that is bound to a rail gun of quality 1 with 2 stars.
    [TestCase("<Consume clazz='Part' name='__Bind__'/>", "WH_RailGun", 1, 0)]
    [TestCase("<Consume clazz='Part' name='__Bind__' partStarRelative='-1'/>", "WH_RailGun", 1, 1)]
    [TestCase("<Consume clazz='Part' partSub='__Bind__' quality='2' partStar='3'/>", "", 2, 3)]
    [TestCase("<Consume clazz='PlayerItem' name='__Hero#HeroChest|PartChest__' amount='1'/>", "PartChest", 1, 0)]
    [TestCase("<Consume clazz='PlayerCollection' name='__BindWildcard#Blueprint__' amount='1'/>", "Blueprint.WH_RailGun", 1, 0)]
    public void ACostCanAskForTheLikeOfAPart(string xml, string name, int quality, int star)
    {
        var gun = WorldData.parts.all[1];
        gun.star = 2;
        var cost = ConsumeFactory.Create(VaelXmlSerialize.Deserialize<InfoConsume>("Cost",
            System.Text.Encoding.UTF8.GetBytes(xml), VaelFile.EncryptionMode.None)!, bindTarget: gun)!;
        Assert.That((cost.name, cost.quality, (cost as ConsumePart)?.star ?? 0), Is.EqualTo((name, quality, star)));
    }

    [TestCase(1, true)]
    [TestCase(2, false)]
    public void OnlyPartsThatCanPayAreOffered(int quality, bool isThere)
    {
        var cost = new ConsumePart().Init(new InfoConsume { clazz = RewardClazz.Part, quality = quality });
        Assert.That((cost.hasPickable, cost.partFilter!.Get().TrueForAll(cost.CheckType)), Is.EqualTo((isThere, true)));

        var picture = cost.image;
        cost.Pick(WorldData.parts.all[1]);
        Assert.That((picture != null, cost.image != picture), Is.EqualTo((true, isThere)));
        cost.Unpick();
        Assert.That(cost.image, Is.SameAs(picture), "not that of the part which was chosen before");
    }

    [Test]
    public void APartOfAnyQualityCanPay()
    {
        var cost = new ConsumePart().Init(new InfoConsume { clazz = RewardClazz.Part, name = "WH_RailGun" });
        Assert.That(cost.hasPickable);
        cost.Pick(WorldData.parts.all[1]);
        Assert.That(cost.isPicked);
    }

    [Test]
    public void PartsAreFoundBestFirst()
    {
        Assert.That(new PartFilter().Get().Select(p => p.id), Is.EqualTo(new[] { 2, 1 }));
        Assert.That(new PartFilter().SetStar(0, 0).Get().Select(p => p.id), Is.EqualTo(new[] { 1 }));
        Assert.That(new PartFilter().SetSlotLayer(SlotLayer.Defence).Has(), Is.False);
        Assert.That(new PartFilter().SetPartSub([]).Get(), Is.Empty);
        Assert.That(new PartFilter().SetPartSub(PartSub._Error).noFilter);
    }
}
