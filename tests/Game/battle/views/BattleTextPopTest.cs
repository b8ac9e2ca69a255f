public class BattleTextPopTest : SkillTest
{
    [SetUp]
    public void Begin()
    {
        BattleTextPopManager.Init();
        BattleTextPopManager.SetMode(BattleTextPopManager.MODE_ALL);
    }

    private static IEnumerable<string> shown =>
        SceneObject.Find("BattleTextPopManager")!.GetAllBelow<BattleTextPop>().Where(p => p.shown).Select(p => p.Get<TextRenderer>()!.text);

    [Test]
    public void HitsThatComeCloseTogetherAreOneNumber()
    {
        var ship = Ship(1, 0, 0);
        var sum = Hit(ship, 100);
        Run(seconds: 0.2f);
        sum += Hit(ship, 100);
        Assert.That(shown, Is.EqualTo(new[] { $"{sum}" }));
        Run(seconds: 0.2f);
        var next = Hit(ship, 50);
        Assert.That(shown, Is.EquivalentTo(new[] { $"{sum}", $"{next}" }));
        Run(seconds: 2);
        Assert.That(shown, Is.Empty);
    }

    [Test]
    public void ScratchesAreLeftOutUntilTheyMatter()
    {
        BattleTextPopManager.SetMode(BattleTextPopManager.MODE_AUTO);
        var ship = Ship(1, 0, 0);
        var sum = Hit(ship, 6);
        Assert.That(shown, Is.Empty);
        sum += Hit(ship, 6);
        Assert.That(shown, Is.EqualTo(new[] { $"{sum}" }));
    }

    [Test]
    public void ATouchOfThePlayerCountsMoreThanWhatAScriptHasChosen()
    {
        BattleTextPopManager.SetMode(BattleTextPopManager.MODE_OFF);
        Resources.Load<SceneObject>("GUI/MessageBox/MessageBoxOption")!.Copy().GetBelow<ZT2BattleShowPopTextButton>()!.Get<Button>()!
            .OnPointerClick(new PointerEvent());
        Hit(Ship(1, 0, 0), 100);
        Assert.That(shown, Is.Not.Empty);
    }

    [Test]
    public void WordsOfOneShipStandBelowEachOther()
    {
        var ship = Ship(1, 0, 0);
        for (var i = 0; i < 3; i++)
        {
            BattleRecordDispatcher.CardPointAdd(ship, ship, i + 1, null);
            Run(seconds: 0.1f);
        }

        Run(seconds: 0.3f);
        var words = SceneObject.Find("BattleTextPopManager")!.GetAllBelow<BattleTextPop>().Where(p => p.shown);
        var heights = words.Select(p => p.transform.position.Y).Order().ToArray();
        Assert.That((heights.Length, heights[1] - heights[0] > 3, heights[2] - heights[1] > 3), Is.EqualTo((3, true, true)));
    }

    [Test]
    public void AWordDoesNotMakeRoomForItself()
    {
        var ship = Ship(1, 0, 0);
        Assert.That(PlaceOfNextWord(), Is.EqualTo(PlaceOfNextWord()));

        Vector3 PlaceOfNextWord()
        {
            BattleRecordDispatcher.CardPointAdd(ship, ship, 1, null);
            Run(seconds: 0.5f);
            var place = SceneObject.Find("BattleTextPopManager")!.GetAllBelow<BattleTextPop>().Find(p => p.shown)!.transform.position;
            Run(seconds: 3);
            return place;
        }
    }

    /// <summary>The card itself has told that it began.</summary>
    [TestCase(BattleTextPopManager.MODE_ALL, true)]
    [TestCase(BattleTextPopManager.MODE_AUTO, false)]
    public void WhoeverReadsEverythingIsToldWhatIsOver(int mode, bool isTold)
    {
        GameLoader.LoadTexts("English");
        BattleTextPopManager.SetMode(mode);
        GivenShip("Flagship", hull: 1000, type: UnitType.Huge);
        var ship = Ship(0, 0, 0, "Flagship");
        var card = Learn<NotingSkill>(ship);
        Buff.CreateAndAdd2(ship, card, nameof(BuffForShow), "Haste", BuffGetMode.Normal, intputDuration: 1);
        Run(seconds: 0.5f);
        Assert.That(shown, Is.Empty);
        Run(seconds: 0.8f);
        Assert.That(shown, Is.EqualTo(isTold ? [$"{card.skillInfo.GetSimpleNameText()}: over"] : Array.Empty<string>()));
    }

    [TestCase(10_000, "10000")]
    [TestCase(10_001, "10K")]
    [TestCase(10_000_000, "10000K")]
    [TestCase(10_000_001, "10M")]
    public void LargeNumbersAreShort(int amount, string text) => Assert.That(BattleTextPopManager.NumberText(amount), Is.EqualTo(text));
}
