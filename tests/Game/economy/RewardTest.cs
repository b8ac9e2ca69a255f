public class RewardTest : EconomyTest
{
    // What a server may send, what the player then has of it, and where the request tells it.
    [TestCase("{'c':'Account','n':'Money','a':200}", 1000, 1200, "accountAdds")]
    [TestCase("{'c':'PlayerItem','n':'FuelBox','a':5}", 10, 15, "playerItemAdds")]
    [TestCase("{'c':'ScPlayerItem','n':'SeasonMedal','a':5}", 4, 9, "scPlayerItemAdds")]
    [TestCase("{'c':'PlayerCollection','n':'SilentCore','a':5}", 90, 95, "playerCollectionAdds")]
    [TestCase("{'c':'PlayerCollection','n':'StarChart','a':1}", 0, 1, "playerCollectionAdds")]
    [TestCase("{'c':'PlayerRenown','n':'Miners','a':20}", 7, 27, "playerRenownAdds")]
    [TestCase("{'c':'PlayerPermission','n':'CustomUnitSlotLevel.ModuleArmor','a':3}", 2, 3, "playerPermissionAdds")]
    [TestCase("{'c':'Blueprint','n':'Swift','a':12}", 30, 42, "blueprintAdds")]
    [TestCase("{'c':'PassPoint','a':170}", 50, 220, "passPointAdd")]
    public void IsGivenAtOnceAndTakenBackWhenTheServerRefuses(string json, int before, int after, string record)
    {
        var reward = Read(json);
        var request = new JsonNode();
        Assert.That(reward.balance, Is.EqualTo(before));

        reward.AS_ApplyAdd(request);
        Assert.That((reward.balance, request.Has(record)), Is.EqualTo((after, true)));

        reward.ASRollback();
        Assert.That((reward.balance, ZTWorldData.passState.passLevel), Is.EqualTo((before, 0)));
    }

    [Test]
    public void ExperienceGoesToTheBase()
    {
        var reward = Read("{'c':'PlayerBaseExp','a':20}");
        reward.AS_ApplyAdd(new JsonNode());
        Assert.That(WorldData.playerBase.exp, Is.EqualTo(25));
        reward.ASRollback();
        Assert.That(WorldData.playerBase.exp, Is.EqualTo(5));
    }

    // How much more the player can have, how often the reward fits of five times, and what is left when it is cut down.
    [TestCase("{'c':'Account','n':'Money','a':100}", 950, 0, 50)]
    [TestCase("{'c':'Account','n':'Money','a':100}", 1300, 0, 0)]
    [TestCase("{'c':'Account','n':'Money','a':50}", 950, 1, 50, Description = "to the last place")]
    [TestCase("{'c':'PlayerCollection','n':'SilentCore','a':3}", 0, 3, 3)]
    [TestCase("{'c':'PlayerCollection','n':'SilentCore','a':12}", 0, 0, 9)]
    [TestCase("{'c':'PlayerItem','n':'MaterialGlass','a':3}", 0, 1, 3)]
    [TestCase("{'c':'PlayerItem','n':'MaterialGlass','a':9}", 0, 0, 5)]
    [TestCase("{'c':'Account','n':'Money','a':2000000000}", 950, 0, 50)]
    [TestCase("{'c':'PlayerBaseExp','a':7}", 0, 5, 7)]
    [TestCase("{'c':'PassPoint','a':7}", 0, 5, 7)]
    [TestCase("{'c':'TopUpPoint','a':7}", 0, 5, 7)]
    public void OnlyWhatFitsIsGiven(string json, int money, int times, int left)
    {
        ConfigMisc._.AccountLimit = 1000;
        ZTWorldData.account.money = money;
        var reward = Read(json);
        var wanted = reward.amount;

        Assert.That(reward.IsOverMaxLimit(out var message), Is.EqualTo(left < wanted));
        Assert.That(message == "", Is.EqualTo(left == wanted));
        Assert.That(reward.CheckOverMaxLimitBatchAmount(5), Is.EqualTo(times));
        Assert.That(reward.OverMaxLimitReduce(), Is.EqualTo(left > 0));
        Assert.That(reward.amount, Is.EqualTo(left));
    }

    [Test]
    public void WhatNoLongerFitsLeavesTheList()
    {
        ConfigMisc._.AccountLimit = 1000;
        RewardList rewards = [Read("{'c':'Account','n':'Money','a':1}"), Read("{'c':'Account','n':'Bill','a':1}")];
        Assert.That(rewards.IsAnyOverMaxLimit(out var message), Is.True);
        Assert.That(message, Does.Contain("Credits"));
        rewards.OverMaxLimitReduce();
        Assert.That(rewards.Select(r => r.name), Is.EqualTo(new[] { "Bill" }));
    }

    [Test]
    public void EqualThingsAreSummed()
    {
        RewardList rewards =
        [
            Read("{'c':'Account','n':'Money','a':100}"), Read("{'c':'PlayerItem','n':'FuelBox','a':2}"), Read("{'c':'Part','n':'WH_RailGun','pm':'Random'}"),
            Read("{'c':'Account','n':'Money','a':50}"), Read("{'c':'PlayerItem','n':'FuelBox','a':3}"), Read("{'c':'ScPlayerItem','n':'SeasonMedal','a':3}"),
        ];
        Assert.That(rewards.Merge(depthCopy: true).Select(r => (r.name, r.amount)), Is.EqualTo(new[] { ("Money", 150), ("FuelBox", 5), ("SeasonMedal", 3) }));
        Assert.That(rewards[0].amount, Is.EqualTo(100), "copies were summed");

        rewards.Summary();
        Assert.That(rewards.Select(r => (r.name, r.amount)), Is.EqualTo(new[] { ("Money", 150), ("FuelBox", 5), ("SeasonMedal", 3) }));
    }

    [Test]
    public void NoAmountGrowsBeyondTheLargestNumber()
    {
        const int much = 2_000_000_000;
        var (money, blueprint) = (new RewardAccount(AccountType.Money, much), new RewardBlueprint("Swift", much));
        Assert.That(money.amountStrForDouble, Does.StartWith("2147M"));
        Assert.That(RewardAccount.MergeAndCreateNewOne(money, money).amount, Is.EqualTo(int.MaxValue));
        money.AmountAdd(much);
        Assert.That((money.amount, blueprint.AddBlueprint(much).amount), Is.EqualTo((int.MaxValue, int.MaxValue)));
    }

    [Test]
    public void AMedalSaysWhereItHasNoRoom() =>
        Assert.That(new RewardInventory("Hunter").overMaxLimitMsg, Does.Contain("medal case").And.Contain(VaelLocalization.GetCore("Inventory", "Hunter")));

    [TestCase("{'c':'Account','n':'Money','a':12500}", "12,500 Credits", "12.5K")]
    [TestCase("{'c':'Blueprint','n':'Swift','a':12}", "12 × Swift fighter blueprint", "12 Swift fighter")]
    [TestCase("{'c':'PassPoint','a':12}", "12 Service points", "12")]
    [TestCase("{'c':'PlayerRenown','n':'Miners','a':1200}", "Renown with Miners +1,200", "Renown with Miners +1,200")]
    [TestCase("{'c':'PlayerPermission','n':'PartSingle.WH_RailGun'}", "Can build: Rail gun", "Can build: Rail gun")]
    public void TellsWhatItIs(string json, string name, string shortly)
    {
        var reward = Read(json);
        Assert.That((reward.nameWithAmount, reward.shortDesc), Is.EqualTo((name, shortly)));
        Assert.That(reward.longDesc, Does.Contain(name).And.Contain("\n"));
        Assert.That(reward.image != null);
    }

    [Test]
    public void TheBalanceIsWhatThePlayerHas()
    {
        Assert.That(Read("{'c':'PlayerItem','n':'FuelBox','a':5}").balanceTextStr, Is.EqualTo("You have 10"));
    }

    [TestCase("{'c':'Inventory','n':'X','a':1}", false)]
    [TestCase("{'c':'Nothing','n':'X','a':1}", true)]
    [TestCase("{'c':'Account','n':'Gold','a':1}", true)]
    [TestCase("{'c':'PlayerItem','n':'FuelBox'}", true)]
    [TestCase("{'c':'PlayerItem','n':'FuelBox','a':'many'}", true)]
    [TestCase("{'c':'PlayerItem','n':'FuelBox','a':1,'q':-2}", true)]
    [TestCase("{'c':'Part','pm':'Data'}", true)]
    [TestCase("{'c':'Part','pm':'Template'}", true)]
    public void WhatMakesNoSenseIsNoReward(string json, bool isTold)
    {
        Assert.That(RewardFactory.CreateFromJson(JsonNode.Parse(json.Replace('\'', '"'))), Is.Null);
        if (isTold)
            ExpectError("");
    }

    [TestCase(1, "Part chest")]
    [TestCase(2, "Part chests")]
    public void ItsNameSuitsTheNumberAboveIt(int amount, string name) =>
        Assert.That(Read($"{{'c':'PlayerItem','n':'PartChest','a':{amount}}}").nameText, Is.EqualTo(name));

    private static IReward Read(string json) => RewardFactory.CreateFromJson(JsonNode.Parse(json.Replace('\'', '"')))!;
}
