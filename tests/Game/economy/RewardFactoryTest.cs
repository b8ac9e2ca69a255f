public class RewardFactoryTest : EconomyTest
{
    [TestCase("type='Money' min='300' max='300' addition='10'", RewardClazz.Account, "Money", 330)]
    [TestCase("type='Account.Bill' min='5' max='5'", RewardClazz.Account, "Bill", 5)]
    [TestCase("type='PlayerItem.FuelBox' min='7' max='7' align='5'", RewardClazz.PlayerItem, "FuelBox", 5)]
    [TestCase("type='PlayerItem.SeasonMedal' min='1' max='1'", RewardClazz.ScPlayerItem, "SeasonMedal", 1)]
    [TestCase("type='PlayerRenown.Miners' min='3' max='3'", RewardClazz.PlayerRenown, "Miners", 3)]
    [TestCase("type='Part' quality='1' partSub='ModuleHero' partGen='Fix'", RewardClazz.Part, null, 1)]
    [TestCase("type='Part' quality='1' partSub='WeaponLight'", RewardClazz.Part, null, 1)]
    [TestCase("type='Part' quality='1' partSub='!MainFrame|ModuleHero'", RewardClazz.Part, null, 1)]
    [TestCase("type='Part' quality='25' partGen='Random'", RewardClazz.Part, null, 1)]
    public void AChestGivesWhatItsTableSays(string item, RewardClazz clazz, string? name, int amount)
    {
        var reward = RewardFactory.CreateFromChest(Xml<ConfigChestItem>($"<Item {item}/>"), 50)!;
        Assert.That((reward.clazz, name ?? reward.name, reward.amount), Is.EqualTo((clazz, name ?? reward.name, amount)));
    }

    [TestCase("Nonsense")]
    [TestCase("Blueprint.Swift")]
    [TestCase("Account")]
    [TestCase("PlayerItem")]
    [TestCase("PlayerItem.")]
    [TestCase("PlayerRenowns.Miners")]
    public void AChestGivesNothingForASlipInItsTable(string type)
    {
        Assert.That(RewardFactory.CreateFromChest(Xml<ConfigChestItem>($"<Item type='{type}' min='1' max='1'/>"), 50), Is.Null);
        ExpectError("RewardFactory: unknown chest type: " + type);
    }

    [TestCase("<Reward clazz='Account' name='Money' amount='3'/>", "", 3)]
    [TestCase("<Reward clazz='Account' name='Money' amount='3'/><Reward clazz='Account' name='Bill' amount='4'/><Weight prob='0'/><Weight/>", "", 4)]
    [TestCase("<Reward clazz='Account' name='Money' amount='3'/><Weight/><Weight/>", "weights.Length", 0)]
    [TestCase("", "rewards not found", 0)]
    public void APoolGivesOneOfItsRewards(string pool, string error, int amount)
    {
        var reward = RewardFactory.CreateFromChest(Xml<ConfigChestItem>($"<Item><Pool>{pool}</Pool></Item>"), 50);
        Assert.That(reward?.amount ?? 0, Is.EqualTo(amount));
        if (error != "")
            ExpectError(error);
    }

    [TestCase("clazz='PlayerItem' name='FuelBox' amount='9' randomMinAmout='9'", -1, 9)]
    [TestCase("clazz='PlayerItem' name='FuelBox' amount='9'", 4, 14)]
    [TestCase("clazz='PlayerItem' name='FuelBox'", -1, 15)]
    [TestCase("clazz='TopUpPoint' amount='9'", 4, 9)]
    public void AmountsGrow(string info, int x, int amount)
    {
        ZTWorldData.playerBase.level = 5;
        var reward = Xml<InfoReward>($"<Reward {info}><Growth basic='10' addition='1'/></Reward>");
        Assert.That(RewardFactory.Create(reward, x)!.amount, Is.EqualTo(amount));
    }

    [Test]
    public void EverybodyFindsWhatHeHasUnlockedHimself()
    {
        Given("Data/Define/Part/Laser.xml", "<Part type='Weapon' sub='WeaponHeavy' weight='999999' package='Laser'><Info damageType='Energy'/></Part>");
        Assert.That(PartDefine.Init());
        var other = new PlayerRecords();
        other.Read(JsonNode.Parse("""{"playerBase": {"level": 9, "exp": 0}, "playerPermissions": [{"id": 1, "n": "PartPackage.Tech.Laser", "a": 1}]}"""));

        var item = Xml<ConfigChestItem>("<Item type='Part' quality='1' partSub='WeaponHeavy'/>");
        Assert.That(Draws(null), Has.No.Member("Laser"));
        Assert.That(Draws(other), Has.Member("Laser"));
        Assert.That(RewardFactory.CreateFromChest(Xml<ConfigChestItem>("<Item type='Money' addition='10'/>"), 50, other)!.amount, Is.EqualTo(90));

        IEnumerable<string> Draws(IPlayerHoldings? player) => Enumerable.Range(0, 20).Select(_ => RewardFactory.CreateFromChest(item, 50, player)!.name);
    }

    [TestCase("HeroChest")]
    [TestCase("PartChest")]
    public void ChestsOfTheGameHoldWhatCanBeGiven(string chest)
    {
        foreach (var item in ConfigChestList.Get(chest)!.items)
            for (var cLevel = 0; cLevel <= 100; cLevel += 20)
            {
                var reward = RewardFactory.CreateFromChest(item, cLevel)!;
                Assert.That(reward.isValid && reward.amount > 0 && reward.image != null, $"{item.type}: {reward.toSimpleString}");
                reward.AS_ApplyAdd(new JsonNode());
            }
    }

    // Where each thing is defined, and how.
    [TestCase("PlayerItem", "FuelBox", "PlayerItem", "name=\"FuelBox\"")]
    [TestCase("ScPlayerItem", "SeasonMedal", "ScPlayerItem", "name=\"SeasonMedal\"")]
    [TestCase("PlayerCollection", "SilentCore", "PlayerCollection", "name=\"SilentCore\"")]
    [TestCase("PlayerCollection", "Blueprint.WL_Flak", "PlayerCollection", "name=\"Blueprint.*\"")]
    [TestCase("PlayerPermission", "CustomUnitSlotLevel.ModuleArmor", "PlayerPermission", "name=\"CustomUnitSlotLevel.ModuleArmor\"")]
    [TestCase("PlayerRenown", "Miners", "PlayerRenown", "name=\"Miners\"")]
    [TestCase("Blueprint", "Swift", "GenericUnitResearch", "name=\"Swift\"")]
    [TestCase("Part", "WL_Flak", "Part/WL_Flak", "type=\"Weapon\"")]
    [TestCase("CustomUnit", "Yard_Maul", "Part/MF_Maul", "type=\"MainFrame\"")]
    public void ARewardIsValidAsLongAsTheTablesHaveIt(string clazz, string name, string table, string definition)
    {
        var file = $"Data/Define/{table}.xml";
        var text = File.ReadAllText(ContentFolder.PathOf(file));
        Assert.That(text, Does.Contain(definition));
        var reward = RewardFactory.CreateFromJson(JsonNode.Parse($$"""{"c": "{{clazz}}", "n": "{{name}}", "a": 1, "pm": "Fix"}"""))!;
        Assert.That((IsValid(text), IsValid(text.Replace(definition, definition.Replace("=\"", "=\"Old"))), IsValid(text)), Is.EqualTo((true, false, true)));
        ExpectErrors();

        bool IsValid(string today)
        {
            Given(file, today);
            VaelResourceManager.ForgetContent();
            for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
            return reward.isValid;
        }
    }

    private static T Xml<T>(string xml) where T : class =>
        VaelXmlSerialize.Deserialize<T>("Test", System.Text.Encoding.UTF8.GetBytes(xml), VaelFile.EncryptionMode.None)!;

    [TestCase("3000", "3,000")]
    [TestCase("18.6K", "18.6K")]
    [TestCase("+1500", "+1500")]
    public void OnlyPlainAmountsAreSeparated(string amount, string shown) => Assert.That(GoodsBase.Separate(amount), Is.EqualTo(shown));
}
