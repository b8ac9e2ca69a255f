/// <summary>Whoever writes tables makes mistakes. The game goes on without the record that holds one, and says where it stands.</summary>
public class OneMistakeTest : TableTest
{
    // File, what is right, what stands there instead, and how many records the table has then; below 0 when it fails.
    private static readonly (string file, string right, string wrong, Func<int> count)[] _slips =
    [
        ("Define/PlayerItem.xml", "name=\"FuelBox\" id=\"1\"", "name=\"FuelBox\" id=\"one\"", () => InfoPlayerItem.Init() ? InfoPlayerItem.itemDict.Count : -1),
        ("Define/PlayerPermission.xml", "name=\"AffixSingle.*\"", "name=\"AffixSingle.*\" quality=\"good\"",
            () => InfoPlayerPermission.Init() ? InfoPlayerPermission.itemDict.Count + InfoPlayerPermission.itemDictWildcard.Count : -1),
        ("Define/ShopProduct.xml", "amount=\"9000\"", "amount=\"9,000\"", () => Loaded<InfoShopProductList>(InfoShopProductList.Init)),
        ("Define/Quest.xml", "quest=\"Card\" count=\"15\"", "qest=\"Card\" count=\"15\"", () => Loaded<InfoQuestList>(InfoQuestList.Init)),
        ("Define/Task.xml", "name=\"Ore\"", "naem=\"Ore\"", () =>
        {
            InfoTask.taskList = null;
            return TaskRecord.tasks.Count;
        }),
        ("Define/MissionDefine.xml", "unitLevel=\"1\"", "unitLevel=\"I\"", () => InfoMission.Init() ? InfoMission.misssionLength : -1),
        ("Define/PartStarUpCost.xml", "starRequire=\"1\"", "starRequire=\"one\"",
            () => InfoPartStarUpCost.Init() ? InfoPartStarUpCost.Get("Hero", "MH_Volley", 0, out _, out _, out _) ? 1 : 0 : -1),
        ("Define/EffectStyle.xml", "name=\"Small\" model=\"Effect/Hit\" scale=\"0.6\"", "name=\"Small\" model=\"Effect/Hit\" scale=\"tiny\"",
            () => DefineEffectStyle.Init() ? new[] { "*", "Small", "Blast" }.Count(name => DefineEffectStyle.Get("Hit", name, "") is not null) : -1),
        ("Define/Personality.json", "\"name\": \"Calm\"", "\"name\": 5",
            () => InfoPersonality.Init() ? new[] { "Normal", "Calm", "Bold" }.Count(name => InfoPersonality.Get(name) is not null) : -1),
        ("Define/Personality.json", "\"cardPlayer-handCardsCount\": 5", "\"cardPlayer-handCardsCount\": \"5\"",
            () => InfoPersonality.Init() ? new[] { "Normal", "Lord" }.Count(name => InfoPersonality.Get(name) is not null) : -1),
        ("Define/IncidentList.json", "\"triggerCD\": \"600\"", "\"triggerCD\": \"soon\"", () =>
        {
            InfoIncidentList.Init();
            return InfoIncidentList.list.Count;
        }),
        ("Define/PrefabUnit/Ember_Maul.xml", "</Unit>", "</Uni>", () => PrefabUnitDefine.Init() ? PrefabUnitDefine.GetAllPrefabUnitsName().Count : -1),
        ("Info/UIGuide.xml", "mode=\"AllAndBG\"", "mode=\"Everything\"", () =>
        {
            VaelUIGuideInfo.instance = null;
            VaelUIGuideInfo.Init();
            return VaelUIGuideInfo.instance?.Count ?? -1;
        }),
        ("Info/Skill/MissileVolley.xml", "cooldown=\"15\"", "cooldown=\"15 s\"",
            () => ConfigBattleCore.Init() && InfoSkill.Init() ? new[] { "MissileVolley", "Ablative" }.Count(name => InfoSkill.Get(name) is not null) : -1),
    ];

    private static IEnumerable<TestCaseData> Slips() => _slips.Select(slip => new TestCaseData(slip.file, slip.right, slip.wrong, slip.count).SetArgDisplayNames(slip.file));

    [TestCaseSource(nameof(Slips))]
    public void CostsOnlyItsOwnRecord(string file, string right, string wrong, Func<int> count)
    {
        var all = count();
        Spoil(file, right, wrong);
        Assert.That(count(), Is.EqualTo(all - 1));
        ExpectError($"Data/{Path.ChangeExtension(file, null)}");
        ExpectErrors();
    }

    /// <summary>What follows the missing one would take its place.</summary>
    [Test]
    public void FailsATableInWhichPlacesCount()
    {
        Spoil("Define/StatGain.xml", "type=\"Hp\"", "type=\"Hull\"");
        Assert.That(InfoStatGain.Init(), Is.False);
        ExpectError("type=\"Hull\" is no StatGainType");
        ExpectError("InfoStatGain Init fail(null)");
    }

    /// <summary>Without "MissionPass" a veteran would begin anew.</summary>
    [TestCase("id=\"3\"", "id=\"three\"", "id=\"three\" is not a whole number")]
    [TestCase("name=\"MissionPass\"", "naem=\"MissionPass\"", "<PlayerState> has no name")]
    public void FailsTheTableOfWhatIsRememberedOfPlayers(string right, string wrong, string told)
    {
        Spoil("Define/PlayerState.xml", right, wrong);
        Assert.That(InfoPlayerState.Init(), Is.False);
        ExpectError(told);
        ExpectError("InfoPlayerState Init fail(null)");
    }

    private static int Loaded<T>(Func<Action<T>, bool> init) where T : System.Collections.ICollection
    {
        var count = -1;
        init(list => count = list.Count);
        return count;
    }

    private void Spoil(string file, string right, string wrong)
    {
        var text = File.ReadAllText(ContentFolder.PathOf("Data/" + file));
        Assert.That(text, Does.Contain(right));
        Given("Data/" + file, text.Replace(right, wrong));
    }
}
