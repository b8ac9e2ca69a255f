/// <summary>The card of a ship, and where it leads.</summary>
public class ShipCardTest : LobbyTest
{
    [Test]
    public void TheListBehindMoreGivesWayToWhatWasChosen()
    {
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ZT2GenericSourceList.own!.GetCustomUnitSource(1)!, Vector2.Zero, upper: true);
        Click("PopupCustomUnitInfoWindow/Card/Actions/More");
        Click("PopupOperButtonListWindow/Operations/MainFrameInfoShow");
        Assert.That(new[] { "PopupCustomUnitInfoWindow", "PopupOperButtonListWindow", "PopupPartInfoWindow" }.Select(VaelModalDialogManager.IsWindowInShown),
            Is.EqualTo(new[] { true, false, true }));
    }

    [TestCase(3, false)]
    [TestCase(4, true)]
    public void StarsBehindMoreAreForThoseWhoMayHaveThem(int level, bool opens)
    {
        ZTWorldData.playerBase.level = level;
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ZT2GenericSourceList.own!.GetCustomUnitSource(1)!, Vector2.Zero, upper: true);
        Click("PopupCustomUnitInfoWindow/Card/Actions/More");
        Click("PopupOperButtonListWindow/Operations/StarUp");
        Assert.That(VaelModalDialogManager.IsWindowInShown("MessageBoxPartStarUp"), Is.EqualTo(opens));
    }

    [Test]
    public void ACarriersCardLeadsToItsCraftWhichCanBeRaisedThere()
    {
        ZTWorldData.playerBase.level = 3;
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ZT2GenericSourceList.own!.GetCustomUnitSource(3)!, Vector2.Zero, upper: true);
        Click("PopupCustomUnitInfoWindow/Card/Signs/Craft/Swift");
        Assert.That(VaelModalDialogManager.IsWindowInShown("PopupCustomUnitInfoWindow"), Is.False, "one card at a time");

        var card = VaelModalDialogManager.instance!.Find("PopupUnitInfoWindow")!;
        var craft = card.GetBelow<ZT2GenericInfoMainPanel>()!.source;
        var (money, hp, level) = (ZTWorldData.account.money, craft.unit!.hp, craft.level);
        var spareHp = Spare().hp;
        Click("PopupUnitInfoWindow/Card/Actions/LevelUp");
        Assert.That((craft.levelBase, craft.level), Is.EqualTo((2, level + 1)), "what is learned of the kind counts for each craft");
        Assert.That(craft.unit.hp, Is.GreaterThan(hp));
        Assert.That(Spare().hp, Is.GreaterThan(spareHp), "a craft that no ship carries grows, too");
        Assert.That(card.transform.Find("Card/All/Values/HP/Value")!.Get<Text>()!.text, Is.EqualTo($"{craft.unit.hp}"));
        Assert.That(ZTWorldData.account.money, Is.LessThan(money));

        static Unit Spare() => ZT2GenericSourceList.own!.GetCraft("Swift").unit!;
    }

    [Test]
    public void TheCaptainOfAnEnemyHasACardToo()
    {
        var enemy = new PlayerData();
        enemy.LoadDefaultComputer(1, faction: 0);
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(new ZT2GenericSource(enemy, "Ember_Citadel"), Vector2.Zero, upper: true);
        VaelModalDialogManager.instance!.Find("PopupComputerPrefabUnitInfoWindow")!.GetBelow<AssembleUnitInfo_Captain>()!.partGridButton.OnClick();
        var card = VaelModalDialogManager.instance.Find("PopupPartInfoWindow_Hero")!.GetBelow<PartInfoPanel>()!;
        Assert.That((card.part == null, card.textName!.text), Is.EqualTo((false, card.partData!.nameText)));
    }

    [Test]
    public void ACaptainIsShownAfterAShipWithoutOne()
    {
        var ship = ZT2GenericSourceList.own!.GetCustomUnit(1)!;
        PartFitting.Uninstall(ship.allParts.First(part => part.partSub == PartSub.ModuleHero).dataPart!, ship);
        Assert.That((CaptainOf(1), CaptainOf(2)), Is.EqualTo((("", "No captain"), ("Tobin Rusk", "Corsair, Bold"))));

        static (string, string) CaptainOf(int id)
        {
            Run(seconds: 0.5f); // a card can't be closed at once
            GenericUnitInfoPopupWindowHelper.Hide();
            GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ZT2GenericSourceList.own!.GetCustomUnitSource(id)!, Vector2.Zero, upper: true);
            var captain = VaelModalDialogManager.instance!.Find("PopupCustomUnitInfoWindow")!.GetBelow<AssembleUnitInfo_Captain>()!;
            return (captain.textName.text, captain.textTitle!.text);
        }
    }
}
