public class EconomyScriptTest : ScriptTest
{
    [Test]
    public void ScriptsPriceAndPayAndGive()
    {
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        ZTWorldData.account.FillData(JsonNode.Parse("""{"account": {"moneyStr": "1000", "billStr": "0", "crystalStr": "0"}}"""));

        var told = Run<string>("""
            local costs = ConsumeList.New()
            costs:Add(ConsumeAccount.New("Money", 400))
            costs:Add(ConsumeAccount.New(AccountType.Money, 500))
            local before = costs:CheckBalanceBatchAmount(3)
            costs:Summary()

            local request = JsonNode.New()
            local paid = costs[0]:AS_ApplyCost(request, "Test")
            local enough, why = costs:CheckBalanceOrPicked()

            local reward = RewardFactory.CreateFromJson(JsonNode.Parse('{"c": "Account", "n": "Money", "a": 50}'))
            reward:AS_ApplyAdd(request)
            return table.concat({before, costs.Count, tostring(paid), tostring(enough), tostring(why ~= ""),
                reward.balance, reward.clazz == RewardClazz.Account and "Account" or "?"}, " ")
            """);
        Assert.That(told, Is.EqualTo("2 1 true false true 150 Account"));
    }
}
