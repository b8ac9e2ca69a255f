/// <summary>The page on which a ship gets its parts.</summary>
public class YardPageTest : LobbyTest
{
    [TestCase(false)]
    [TestCase(true)]
    public void WhoClosesTheGameInTheYardKeepsWhatHeHasBuilt(bool isAtOnce)
    {
        var (yard, ship) = OpenYard();
        PartFitting.Uninstall(ship.allParts.First(part => part.partType == PartType.Weapon).dataPart!, ship);
        yard.UnitRecalc();
        if (isAtOnce)
            Await(() => !GameLoop.hasLastWork!());
        else
            Run(seconds: 1.5f);
        AwaitRest();
        GameClient.Relogin();
        AwaitEnd();
        Assert.That(WorldData.customUnits.Get(1)!.slots.Select(slot => slot.name), Does.Not.Contain("WeaponHeavy1").And.Contains("WeaponLight1"));
    }

    [Test]
    public void PartsThatTheirHullTakesNoLongerGoBackToTheStore()
    {
        PartDefine.GetItem("WL_Flak")!.limitMainFrame = ["MF_Anvil"];
        var (_, ship) = OpenYard();
        Assert.That(ship.allParts.Select(part => part.name), Does.Not.Contain("WL_Flak").And.Contains("WL_Needler"));
        Assert.That(WorldData.parts.Find("WL_Flak")!.isInstalled, Is.False);
        Assert.That(WorldData.customUnits.Get(1)!.dirtySub, Is.False, "the server knows it");
    }

    [Test]
    public void InTheYardPartsTellTheirLevelWhateverTheStoreWasAskedFor()
    {
        PartViewTipsSwitchButton.Choose(PartViewTipsKind.GenericScoreLevel);
        var (yard, _) = OpenYard();
        yard.SlotLayerChange(SlotLayer.Weapon);
        var cells = yard.GetAllBelow<PartGridDragButton>().Where(cell => cell.partData is not null);
        Assert.That(cells.Select(cell => cell.textLevel.Live()?.text ?? cell.levelPanel!.textLevel.text), Is.All.EqualTo("1"));
        Assert.That(yard.GetBelow<PartViewTipsSwitchButton>()!.textDesc.text, Is.EqualTo("Shows level"));
    }

    /// <summary>They rest while the panels show the same.</summary>
    [Test]
    public void TheValuesBelowAShipAreItsOwnWhenTheyComeBack()
    {
        var (yard, _) = OpenYard();
        yard.SlotLayerChange(SlotLayer.Weapon);
        yard.SlotLayerChange(SlotLayer.MainFrame);
        yard.UnitChange(2, SlotLayer.MainFrame);
        yard.SlotLayerChange(SlotLayer.Weapon);
        var values = new[] { "Values/Strip", "LeftPanel/Rows" }.Select(path => yard.transform.Find($"Ship/{path}/Hp/Value")!.Get<Text>()!.text);
        Assert.That(values.Distinct().Count(), Is.EqualTo(1));
    }

    /// <summary>He rises when the lobby has opened, and the yard may be open by then.</summary>
    [Test]
    public void WhatTheCommandersNewLevelAllowsCanBeDoneAtOnce()
    {
        var (yard, _) = OpenYard();
        var button = yard.transform.Find("Info/Operations/LevelUp")!.Get<VaelButton>()!;
        Assert.That(button.interactable, Is.False);
        ZTWorldData.playerBase.level = 2;
        DataPlayerBase.onLevelUp!();
        Assert.That(button.interactable);

        yard.transform.Find("Info/Operations/MainFrameInfoShow")!.Get<Button>()!.OnPointerClick(null!);
        Click("PopupPartInfoWindow/Card/Actions/LevelUp");
        Assert.That(button.interactable, Is.False, "the window of its details has used it up");
    }

    [TestCase(false, 0)]
    [TestCase(true, 1)]
    public void APartTellsWhatItsHullAddsWhenAsked(bool isAsked, int blocks)
    {
        var gun = OpenYard().ship.allParts.First(part => part.partSub == PartSub.WeaponHeavy).dataPart!;
        ZTOption.partInfoOtherCharShow.Set(isAsked);
        var card = PartInfoPopupWindow.Show(gun, Vector2.Zero);
        card.Show(gun, null, null);
        Assert.That(card.panelAttributeList!.GetAllBelow<PartCharBlockInfoPanel>().Count(block => block.textInfo!.text.Contains("Halberd")), Is.EqualTo(blocks));
    }

    [Test]
    public void WorkAwayFromBattleIsToldOfShipsThatDoSome()
    {
        var (yard, ship) = OpenYard();
        Assert.That(Told(), Has.Length.EqualTo(6));
        ship.simAttr!.storage = 1;
        yard.SlotLayerChange(SlotLayer.MainFrame);
        Run(seconds: 1);
        Assert.That(Told().Except(["Attack", "Hp", "Defence", "HpRecover", "ShieldHp", "MoveSpeed"]), Is.EqualTo(["Storage"]));

        string[] Told() => [.. yard.transform.Find("Ship/LeftPanel/Rows")!.GetAllBelow<AssembleUnitInfo_Readout>()
            .Where(row => row.textValue.sceneObject.isActive).Select(row => row.name)];
    }

    [Test]
    public void PointsOfTheCrewCountUpForAnotherShip()
    {
        var (yard, ship) = OpenYard();
        var shown = yard.GetAllBelow<AssembleUnitInfo_StatPoint>().First(point => ship.statPoint!.statPoints[point.index] > 0);
        var points = $"{ship.statPoint!.statPoints[shown.index]}";
        Assert.That(shown.textValue.text, Is.EqualTo(points));
        shown.MC_Show(ship);
        Assert.That(shown.textValue.text, Is.EqualTo(points), "the same one");
        shown.MC_Show(ZT2GenericSourceList.own!.GetCustomUnit(2)!);
        shown.MC_Show(ship);
        Assert.That(shown.textValue.text, Is.EqualTo("0"));
        Run(seconds: 0.3f);
        Assert.That(shown.textValue.text, Is.EqualTo(points));
    }

    [Test]
    public void AnotherFilterOfTheYardsStoreBeginsWithItsFirstPage()
    {
        foreach (var name in Enumerable.Repeat("WL_Needler", 25))
            WorldData.parts.AddInList(new DataPart(PartDefine.GetItem(name)!));
        var (yard, _) = OpenYard();
        yard.SlotLayerChange(SlotLayer.Weapon);
        yard.partWarehouseView.SelectPage(2);
        Run(seconds: 1);
        yard.partWarehouseView.subFilterList.partSubFilter = PartSub.WeaponLight;
        Assert.That((yard.partWarehouseView.curPage, yard.partWarehouseView.pageCount), Is.EqualTo((0, 3)));
    }

    [Test]
    public void EachListOfPartsKeepsItsOwnChoice()
    {
        foreach (var name in Enumerable.Repeat("WL_Needler", 25).Append("WH_RailGun"))
            WorldData.parts.AddInList(new DataPart(PartDefine.GetItem(name)!));
        var (yard, _) = OpenYard();
        yard.SlotLayerChange(SlotLayer.Weapon);
        Press(yard, "Kind2");
        yard.partWarehouseView.SelectPage(2);
        Run(seconds: 1);
        var count = yard.partWarehouseView.totalCount;
        Assert.That(State(yard), Is.EqualTo((2, count, "Kind2")));

        foreach (var exit in new[] { ModalDialogExitCode.Cancel, ModalDialogExitCode.Yes })
        {
            var box = (PartWarehouseSelectMsgBox)VaelModalDialogManager.ShowWindow("MessageBoxPartWarehouseSelect")!;
            box.ShowSelect(PartViewOperationPanel.Kept(PartSub._Error), showFliter: true);
            Run(seconds: 1);
            Assert.That((Lit(box), box.partView.totalCount), Is.EqualTo(("", WorldData.parts.count)));
            Press(box, "Attack");
            Assert.That((Lit(box), box.partView.totalCount), Is.EqualTo(("Attack", 1)));
            Press(box, "Attack");
            Assert.That((Lit(box), box.partView.totalCount), Is.EqualTo(("", WorldData.parts.count)), "the next touch widens it again");
            Press(box, "Attack");
            box.Exit(exit);
            Run(seconds: 1);
            Assert.That(State(yard), Is.EqualTo((2, count, "Kind2")));
        }

        pages.Show("Parts");
        Run(seconds: 2);
        Press(pages.curPage!, "Support");
        pages.GoBack();
        Run(seconds: 2);
        Assert.That(State(yard), Is.EqualTo((0, count, "Kind2")));

        static (int page, int count, string signs) State(ZTUnitEditorPage yard) => (yard.partWarehouseView.curPage, yard.partWarehouseView.totalCount, Lit(yard));

        static string Lit(EngineComponent list) => string.Join(' ',
            list.GetAllBelow<PartListFilterButton>().Where(button => button is not PartListViewQualityFilterButton && button.highlight.isActive).Select(button => button.name));

        static void Press(EngineComponent list, string name)
        {
            list.GetAllBelow<PartListFilterButton>().First(button => button.name == name).Get<Button>()!.OnPointerClick(new PointerEvent());
            RunFrames(2);
        }
    }

    [Test]
    public void APartInTheHandIsShownItsPlaceAndDrivesOutWhatWasThere()
    {
        WorldData.parts.AddInList(new DataPart(PartDefine.GetItem("SH_Tide")!));
        var (yard, ship) = OpenYard();
        var (place, old) = (ship.allParts.First(part => part.partSub == PartSub.ShieldGen).slotPlug!, ship.shield!);
        yard.SlotLayerChange(SlotLayer.Defence);
        var cell = yard.partWarehouseView.GetAllBelow<PartGridDragButton>().First(cell => cell.partData?.name == "SH_Tide");
        yard.BeginDrag(cell);
        var lit = yard.GetAllBelow<ZTUnitEditorUnitSlot>().Where(shown => shown.imageDropHighlight.enabled);
        Assert.That(lit.Select(shown => shown.slot), Is.EqualTo([place]));

        yard.EndDrag(cell.partData!);
        Assert.That(PartFitting.Install(cell.partData!, ship, place));
        yard.UnitRecalc();
        RunFrames();
        Assert.That((old == null, ship.shield == null), Is.EqualTo((true, false)), "its shield, too");
    }

    [TestCase("Attack", "Attack")]
    [TestCase("Defence", "", Description = "no heavy gun defends")]
    public void APlaceThatIsTouchedShowsWhatFitsThere(string category, string left)
    {
        WorldData.parts.AddInList(new DataPart(PartDefine.GetItem("WH_RailGun")!));
        var (yard, _) = OpenYard();
        yard.SlotLayerChange(SlotLayer.Weapon);
        var store = yard.partWarehouseView;
        store.subFilterList.partCategoryMain = category;
        yard.GetAllBelow<ZTUnitEditorUnitSlot>().First(place => place.slot!.slotEnable == PartSub.WeaponHeavy).OnPointerClick(new PointerEvent());
        Assert.That((store.subFilterList.partSubFilter, store.subFilterList.partCategoryMain, store.totalCount), Is.EqualTo((PartSub.WeaponHeavy, left, 1)));
    }

    /// <summary>Whoever has touched something else meanwhile is not called back.</summary>
    [TestCase(true, "Swift One!")]
    [TestCase(false, "Swift One")]
    public void ARefusedNameIsMendedWithoutAnotherTouch(bool isReturn, string text)
    {
        var rename = OpenYard().yard.GetBelow<ZTUnitEditorUnitRenameButton>()!;
        rename.Get<Button>()!.OnPointerClick(null!);
        InputQueue.Type("Swift One");
        RunFrames(2);
        if (isReturn)
            InputQueue.Press(Key.Return, true);
        else
            PointerEvents.selected = null;
        RunFrames(2);
        InputQueue.Type("!");
        RunFrames(2);
        Assert.That((rename.inputField.sceneObject.isActive, rename.inputField.text), Is.EqualTo((true, text)));
    }

    private static (ZTUnitEditorPage yard, CustomUnit ship) OpenYard()
    {
        pages.Show("UnitEditor", "", 1);
        Run(seconds: 2);
        return ((ZTUnitEditorPage)pages.curPage!, ((ZTUnitEditorPage)pages.curPage!).unit!);
    }
}
