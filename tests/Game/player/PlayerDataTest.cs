/// <summary>Sides of a battle, as accounts and the game server fill them.</summary>
public class PlayerDataTest : PlayerTest
{
    [Test]
    public void AnOpponentComesWithHisShipsAndBonuses()
    {
        var data = server.Write();
        data["playerPermissions"] = JsonNode.Parse("""[{"n":"Reinforce.SpareHulls","a":1}]""");
        data["playerVars"] = JsonNode.Parse("""[{"n":"Reinforce.GunneryDrill","i":7,"s":""}]""");
        var side = new PlayerData();
        side.LoadPlayer(data);
        side.CalcGlobal();
        Assert.That((side.playerType, side.playerId, side.faction, side.parts.all.Count),
            Is.EqualTo((PlayerType.RealPlayer, 1, 4, ZTWorldData.parts.all.Count)));
        Assert.That(side.globalChars.commonChars.Select(c => (c.type, c.value)), Is.EqualTo(new[] { (CharType.WeaponAttackAddPercent, 7f) }));
        Assert.That(side.globalChars.GetDefenceTypeChars(DefenceType.Light), Has.Count.EqualTo(2));

        new PlayerData().LoadPlayer(null);
        ExpectError("pvp == null");
    }

    [Test]
    public void APermissionGivesWhatItSays()
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        var side = ZTWorldData.player;
        foreach (var amount in new[] { 5, 8 })
        {
            ZTWorldData.permissions.AS_Add(new PlayerPermissionObtain("Reinforce.GunneryDrill", amount), new JsonNode());
            side.CalcGlobal();
            Assert.That(side.globalChars.commonChars.Single(c => c.type == CharType.WeaponAttackAddPercent).value, Is.EqualTo(amount));
            Assert.That(side.GetDefaultReinforceDescText(), Does.Contain($"Gun attack +{amount}%"));
        }
    }

    /// <summary>A battle has taken its share before it begins, and the words are about the next one.</summary>
    [TestCase(90, 4, true)]
    [TestCase(40, 4, false)]
    [TestCase(30, 0, false)]
    [TestCase(10, 0, false)]
    public void MoraleHelpsOrDoesNothing(int morale, int gain, bool helpsNext)
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        ZTWorldData.scItems.FillData(JsonNode.Parse($$"""{"scPlayerItems": [{"id": 2, "a": {{100 * morale}}, "ts": ""}]}"""));
        Assert.That(ZTWorldData.player.GetSimMoraleBuffValue(), Is.EqualTo(gain));
        Assert.That(ZTWorldData.player.GetDefaultReinforceDescText().Contains("Attack +4%"), Is.EqualTo(helpsNext));
    }

    [TestCase(90, "1 h left")]
    [TestCase(0, "less than a minute left")]
    public void AMealSaysHowLongItHelps(int minutes, string told)
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        var meal = new BattleReinforce(InfoBattleReinforce.Get("HotMeals")!, "", 0) { validMinutes = minutes };
        Assert.That(meal.GetProviderAndDescText(","), Does.EndWith($"({told})"));
    }

    [Test]
    public void TheBonusesOfTheFleetCanBeReadInTheMiddleOfABattle()
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        var side = ZTWorldData.player;
        side.CalcGlobal();
        var inBattle = side.globalChars.commonChars.ToArray();
        ZTWorldData.vars.AS_Set([new PlayerVarValueSet("Reinforce.GunneryDrill") { valueInt = 7, setInt = true }], new JsonNode());

        Assert.That(side.GetDefaultReinforceDescText(), Does.Contain("Technology").And.Contain("Gun attack +7%"));
        Assert.That(side.globalChars.commonChars, Is.EqualTo(inBattle));
    }
}
