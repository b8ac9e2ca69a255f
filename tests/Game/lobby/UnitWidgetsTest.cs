/// <summary>What lies on cells and cards, and hears of the unit that they show.</summary>
public class UnitWidgetsTest : SessionTest
{
    private ZT2GenericSource ship => ZT2GenericSourceList.own!.GetCustomUnitSource(1)!;
    private ZT2GenericSource craft => ZT2GenericSource.OfCraft(WorldData.player, "Swift");

    [SetUp]
    public void BeginCards()
    {
        ConstCommon.Init();
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        LogIn();
    }

    /// <summary>Where the ship comes without its source, and on cards, which send both.</summary>
    [TestCase(false)]
    [TestCase(true)]
    public void SignsOfAShipExplainItAndTellItsStory(bool withSource)
    {
        var category = Widget<ZT2GenericInfo_CategoryIcon>("Category");
        var type = Widget<ZT2GenericInfo_TypeIcon>("Type");
        category.icon = category.Get<Image>()!;
        type.icon = type.Get<Image>()!;
        foreach (var widget in new Component[] { category, type })
        {
            if (withSource)
                widget.sceneObject.Send("MC_Show", ship);
            widget.sceneObject.Send("MC_Show", ship.unit);
        }

        Assert.That((category.icon.enabled, type.icon.sprite), Is.EqualTo((true, IconCacheManager.GetIcon("GUI/CommonIcon", "UnitType/Super"))));
        category.Get<Button>()!.OnPointerClick(new PointerEvent());
        Assert.That(VaelPopupHyperFixWidthWindow.inst!.textMsg.text,
            Does.Contain(VaelLocalization.GetCommon("PositionCategoryMainDesc", ship.positionCategory)).And.Contain(ZT2GenericSource.AssembleUnitDesc(ship.genericName)));
    }

    [Test]
    public void TextsTellWhatTheirTemplateAsksFor()
    {
        ((AssembleUnit)ship.unit!).rootPart!.SetStar(3);
        Assert.That((Told(UnitInfo.Star, ship), Told(UnitInfo.Star, craft)), Is.EqualTo(("+3", "")));

        var price = AmountChange.Create(AmountClazz.Account, "Money", craft.levelUpMoneyCost).ToString();
        Assert.That((Told(UnitInfo.LevelUpCost, craft), Told(UnitInfo.LevelUpCost, ship)), Is.EqualTo((price, "")));
        craft.genericUnitData!.level = ConfigCommon._.GenericUnitMaxLevel;
        Assert.That(Told(UnitInfo.LevelUpCost, craft), Is.Empty, "there is no next level");

        var story = SimpleUnitDefine.GetDescText("Swift");
        Assert.That((Told(UnitInfo.EnemyStory, craft), Told(UnitInfo.EnemyStory, craft, ZT2GenericSource.EMPTY)), Is.EqualTo((story, story)));
        Assert.That(Told(UnitInfo.EnemyStory, new ZT2GenericSource(WorldData.player, "Ember_Anvil")), Is.EqualTo(ZT2GenericSource.AssembleUnitDesc("MF_Anvil")).And.Not.Empty);
    }

    [Test]
    public void ACraftTellsTheLevelAtWhichItsHangarLaunchesIt()
    {
        var hangar = ZT2GenericSourceList.own!.GetCustomUnit(3)!.moduleCarriers[0];
        hangar.SetLevel(6);
        var swift = ZT2GenericSourceList.own.GetOrCreateSimpleUnitSource("Swift", hangar, hangar.skillInfoList.GetCarrierSkillInfo()!);
        Assert.That((Told(UnitInfo.Level, swift), Told(UnitInfo.Level, craft)), Is.EqualTo(("Level 6", "Level 1")));
    }

    [TestCase("Score", "Swift", true)]
    [TestCase("ShieldHP", "Swift", true)]
    [TestCase("ShieldHP", "TurretSmall", false)]
    public void ValuesThatACraftLacksAreLeftOut(string value, string name, bool isShown)
    {
        var unit = (SimpleUnit)craft.unit!;
        unit.sceneObject.name = name;
        unit.shieldInfo.shieldEnable = true;
        var item = Widget<ZT2GenericInfo_CharInfoItem>(value);
        item.textValue = new SceneObject("Value").Add<Text>();
        item.Show(unit);
        Assert.That(item.sceneObject.isActive, Is.EqualTo(isShown));
    }

    [Test]
    public void APilotsRowNamesHisSeat()
    {
        var record = craft.genericUnitData!;
        record.slotLevel[1] = 1;
        record.driverInstall[1] = 7;
        record.drivers.Add(7, new DataDriver { id = 7, name = "Ace", quality = 2, level = 4 });
        var rows = Resources.Load<SceneObject>("GUI/MessageBox/PopupDriverListView")!.Copy().GetBelow<GenericUnitDriverListView>()!;
        rows.Init(craft);
        var row = rows.drvierGridPanel.Child(1).Get<GenericUnitDriverListViewGrid>()!;
        Assert.That((row.textName.text, row.textDesc.color), Is.EqualTo(("Seat 2: Ace, level 4", ConstCommon.driverQualityColors[2])));
    }

    /// <summary>Players build some kinds without learning anything of them. The card before may have told of pilots.</summary>
    [Test]
    public void ACraftWithoutSeatsHasNobodysPilots()
    {
        foreach (var (name, hasSeats) in new[] { ("Swift", true), ("Moth", false), ("Swift", true) })
        {
            GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ZT2GenericSource.OfCraft(WorldData.player, name), default, upper: true);
            Run(seconds: 1);
            var pilots = SceneObject.Find("SceneUI")!.GetBelow<ZT2GenericInfo_DriverListPanel>()!;
            Assert.That((pilots.buttonAll!.sceneObject.isActive, pilots.panelEmpty!.isActive), Is.EqualTo((hasSeats, hasSeats)), name);
            Assert.That(SceneObject.Find("SceneUI")!.GetAllBelow<ZT2GenericOperButton>().Select(button => button.textTitle!.text),
                Is.EqualTo(hasSeats ? ["Pilots", "+10 levels", "Level up"] : Array.Empty<string>()), name);
            GenericUnitInfoPopupWindowHelper.Hide();
            Run(seconds: 1);
        }
    }

    [Test]
    public void TheYardCountsItsShipsAnewWithoutTurningBack()
    {
        var ships = Resources.Load<SceneObject>("GUI/Page/Ships")!.Copy(SceneObject.Find("SceneUI/Pages")!.transform).GetBelow<CustomUnitWarehouseView>()!;
        ships.moveAnim = false;
        ships.Resize(1);
        ships.OnClickNextPage();
        ZT2GenericSourceList.own!.RemoveCustomUnits(3);
        ships.Reload();
        Assert.That((ships.curPage, ships.totalCount, ships.textCapacity!.text), Is.EqualTo((1, 2, "Ships 2 / 10")));
        ships.Show();
        Assert.That(ships.curPage, Is.Zero);
    }

    private static string Told(UnitInfo what, params ZT2GenericSource[] units)
    {
        var text = new SceneObject("Text");
        text.Add<Text>();
        text.Add<UnitInfoText>().what = what;
        foreach (var unit in units)
            text.Send("MC_Show", unit);
        return text.Get<Text>()!.text;
    }

    private static T Widget<T>(string name) where T : Component, new()
    {
        var widget = new SceneObject(name, SceneObject.Find("SceneUI/Pages")!.transform);
        widget.Add<Image>();
        widget.Add<Button>();
        return widget.Add<T>();
    }
}
