/// <summary>The card of a part, as players use it: with its buttons, and with a real server that minds every change.</summary>
public class PartCardTest : SessionTest
{
    [SetUp]
    public void BeginCards()
    {
        ConstCommon.Init();
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        LogIn();
    }

    [Test]
    public void TellsTheTraitsOfThePart()
    {
        var card = Show(Spare("WL_Needler", quality: 2, traits: "PRE1KEE2"));
        Assert.That(card.GetAllBelow<PartAffixPanel>().Select(row => row.textCharAllInfo.text), Has.One.Contains("Crit").And.One.Contains("8%"));
        card._GetAffix(out var before, out var behind);
        Assert.That((before, behind), Is.EqualTo((Name("KEE2"), Name("PRE1"))));

        static string Name(string trait) => VaelLocalization.GetCore("Affix", InfoAffix.Get(trait)!.name);
    }

    /// <summary>Their names would be out of sight, or their buttons.</summary>
    [Test]
    public void CardsWithMuchToTellFitTheWindow()
    {
        var card = Show(Spare("MC_SwiftBay", quality: 5, traits: "ACL3BTL3ADV3REP5HAS5SCA5KEL5PLA5SEA5STU5WLL5DRL5"));
        Run(seconds: 0.5f);
        var popup = card.GetAbove<VaelModalDialogPopup>()!.rect!;
        var (window, y, scale) = (((RectTransform)popup.parent!).rectangle, popup.localPosition.Y, popup.localScale.Y);
        Assert.That(y + popup.rectangle.min.Y * scale, Is.AtLeast(window.min.Y));
        Assert.That(y + popup.rectangle.max.Y * scale, Is.AtMost(window.max.Y));
    }

    [TestCase(Const.PREFAB_UNIT_ID, Description = "a ship that nobody owns")]
    [TestCase(1, Description = "a ship that lost it")]
    public void TellsOfPartsThatAreOnNoShipOfThePlayer(int ship)
    {
        Show(Spare("WL_Flak", quality: 0, traits: ""));
        var part = Spare("WL_Needler", quality: 2, traits: "PRE1KEE2");
        part.installOn = ship;
        Assert.That(Show(part).textName!.text, Is.EqualTo(part.nameText));
    }

    /// <summary>Its row is made in a list that the card before has hidden.</summary>
    [Test]
    public void ATraitKeepsItsGroundAfterAPartWithoutAny()
    {
        var plain = Spare("WL_Flak", quality: 0, traits: "");
        var fine = Spare("WL_Needler", quality: 2, traits: "PRE1KEE2");
        Assert.That(Show(fine).GetBelow<PartAffixPanel>()!.imageBg1.color.a, Is.Positive);
        Show(plain);
        Assert.That(Show(fine).GetBelow<PartAffixPanel>()!.imageBg1.color.a, Is.Positive);
    }

    /// <summary>In a table a star may cost a part, which the player looks at before he gives it away.</summary>
    [TestCase("WL_Needler")]
    [TestCase("MH_Corsair", Description = "captains have another card")]
    public void ThePriceOfAStarCanBeLookedAt(string name)
    {
        var gun = Spare("WL_Flak", quality: 1, traits: "");
        var price = Spare(name, quality: 1, traits: "");
        ConfigPartPrice.GetStarUpConsumeList(1, 0).Add(new InfoConsume { clazz = RewardClazz.Part, quality = 1, partSub = price.sub });
        var card = Show(gun);
        var box = MessageBoxPartStarUp.ShowWindow(card.part!, null);
        box.consumeGridListPanel.grids[^1].OnClickShowButton();
        var list = SceneObject.FindOne<PartWarehouseSelectMsgBox>()!;
        for (var times = 0; times < 2; times++)
        {
            Run(seconds: 0.5f);
            PartCardOpener.ShowPlain(list.partView.GetAllBelow<PartGridButton>().First(cell => cell.partData == price));
            Assert.That((box.shown, list.shown, SceneObject.Find("SceneUI")!.GetAllBelow<PartInfoPanel>().Count(shown => shown.partData == price)), Is.EqualTo((true, true, 1)));
        }

        Run(seconds: 0.5f);
        PartInfoPopupWindow.Hide();
        Assert.That((list.isTop, card.partData), Is.EqualTo((true, gun)));
        Run(seconds: 0.5f);
        list.Exit();
        box.ExitForce();
        PartInfoPopupWindow.Hide();
        Assert.That(VaelModalDialogManager.inModel, Is.False);
    }

    /// <summary>Its number is that of one that the player has.</summary>
    [Test]
    public void AGunOfAShipOnSaleStaysThatGun()
    {
        var gun = ((CustomUnit)ZT2GenericSource.OfOffer("Yard_Delver").unit!).allParts.First(part => part.partSub == PartSub.WeaponHeavy);
        var card = PartInfoPopupWindow.Show(gun.dataPart, Vector2.Zero);
        card.ShowBuilt(gun);
        card.panelAttributeList!.buttonOthers!.OnPointerClick(new PointerEvent());
        Run(seconds: 0.5f);
        Assert.That(card.part, Is.SameAs(gun));
    }

    [Test]
    public void CraftOfTheEnemyDoNotGrowWithThoseOfThePlayer()
    {
        WorldData.units.Get("Outrider")!.level = 15;
        var enemy = new PlayerData();
        enemy.LoadDefaultComputer(1, faction: 0);
        var dock = ((AssembleUnit)new ZT2GenericSource(enemy, "Ember_Maul").unit!).allParts.First(part => part.name == "MC_OutriderDock");
        var card = PartInfoPopupWindow.Show(dock.dataPart, Vector2.Zero);
        card.ShowBuilt(dock);
        Assert.That(card.panelUnitAttributeList!.GetAllBelow<PartAttributeItem>().First().textValue!.text, Is.EqualTo("1,500"));
    }

    /// <summary>A small card has less room, and its own look for values that are told by signs.</summary>
    [TestCase(0, "Lv. Pts")]
    [TestCase(2, "Lv. Star Pts")]
    public void TemplatesChooseHowValuesLook(int star, string labels)
    {
        var part = Spare("WL_Needler", quality: 2, traits: "");
        part.star = star;
        var card = Show(part);
        var values = card.panelMainAttrList!;
        values.useShortLabelName = values.hideStarUpWhenZero = values.isTextUseQualityColor = true;
        card.panelAttributeList!.prefabPartAttrIconsItem = Resources.Load<SceneObject>("GUI/Prefab/PartValue");
        card.Refresh(reload: true);
        Text[] shown = [.. new[] { values.textLevelLabel!, values.textStarLabel!, values.textScoreLabel! }.Where(text => text.isActiveAndEnabled)];
        Assert.That(string.Join(' ', shown.Select(text => text.text)), Is.EqualTo(labels));
        Assert.That(shown.Select(text => text.color), Is.All.EqualTo(ConstCommon.partQualityColors[2]));
        Assert.That(card.GetAllBelow<PartAttributeItem>().Select(row => row.textValue), Is.All.Not.Null, "those of damage are lines elsewhere");
    }

    /// <summary>Something else may have changed it meanwhile.</summary>
    [Test]
    public void TheMenuOfLocksSaysWhichOneThePartHas()
    {
        var (part, locks) = (Spare("WL_Needler", quality: 0, traits: ""), new PartInfoOperButtonInfoLockEntry());
        var card = PartInfoPopupWindow.Show(part, Vector2.Zero);
        card.Show(part, null, [locks]);
        card.GetBelow<PartInfoOperButton>()!.OnClick();
        part.DTRL_SetUserFlag_Lock(2);
        locks.UpdateState();
        Assert.That(SceneObject.FindOne<VaelPopupMenu>()!.GetAllBelow<PartInfoOperButton>().Select(entry => entry.textTitle!.text),
            Is.EqualTo(["Lock: keep", "Unlock", "Lock: for friends"]));
    }

    [Test]
    public void SaysWhenThereIsNoSuchPart()
    {
        PartInfoPopupWindow.Show(null, Vector2.Zero).Show(null, null, null);
        Assert.That(VaelPopupFixWidthWindow.inst!.sceneObject.GetAllBelow<Text>().Select(text => text.text), Has.Some.Contains("not known"));
    }

    [Test]
    public void EachLineOfACardHasWordsForSomePart()
    {
        var lines = typeof(PartInfoPanel).GetFields().Where(field => field.FieldType == typeof(Text)).ToList();
        var (there, filled) = (new HashSet<string>(), new HashSet<string>());
        foreach (var name in Directory.EnumerateFiles(Path.Combine(ContentFolder.roots[^1], "Data/Define/Part")).Select(Path.GetFileNameWithoutExtension))
        {
            var part = Spare(name!, quality: 2, traits: "");
            part.DTRL_SetUserFlag_Lock(1);
            var card = PartInfoPopupWindow.Show(part, Vector2.Zero);
            card.Show(part, null, null, PartInfoShowFlag.SellPrice);
            foreach (var line in lines)
                if (((Text?)line.GetValue(card)).Live() is { } text)
                    (text.text.Trim() != "" ? filled : there).Add($"{line.Name} of {card.GetAbove<VaelModalDialog>()!.name}");
        }

        Assert.That(there.Except(filled), Is.Empty);
    }

    [Test]
    public void EachStarBringsSomethingThatHasAName()
    {
        foreach (var name in Directory.EnumerateFiles(Path.Combine(ContentFolder.roots[^1], "Data/Define/Part")).Select(Path.GetFileNameWithoutExtension))
        {
            var part = Part.CreateSinglePartForData(new DataPart(PartDefine.GetItem(name!)!))!;
            Assert.That(MessageBoxPartStarUp.ShowWindow(part, null).textStarUpAddAttributeInfo.text,
                Is.Not.Empty.And.Not.Contain("Core-").And.Not.Contain("["), name);
        }
    }

    [Test]
    public void AStarForAHangarCountsWhatItsCraftHaveLearned()
    {
        WorldData.units.Get("Swift")!.level = 15;
        var hangar = ZT2GenericSourceList.own!.GetCustomUnit(3)!.allParts.First(part => part.name == "MC_SwiftBay");
        var card = PartInfoPopupWindow.Show(hangar.dataPart, Vector2.Zero);
        card.Show(hangar.dataPart, null, null);
        var hull = card.panelUnitAttributeList!.GetAllBelow<PartAttributeItem>().First(static row => row.text.text == "Hull").textValue!.text;
        Assert.That(MessageBoxPartStarUp.ShowWindow(hangar, null).textStarUpAddAttributeInfo.text, Does.Contain($"Hull {hull} →"));
    }

    [TestCase(4, false)]
    [TestCase(9, true)]
    public void TellsBeforeWhichSkillAStarWakes(int star, bool wakes)
    {
        var record = Spare("WH_BeamLance", quality: 1, traits: "");
        record.star = star;
        var told = MessageBoxPartStarUp.ShowWindow(Part.CreateSinglePartForData(record)!, null).textStarUpAddAttributeInfo.text;
        Assert.That(told.Contains("Conduction"), Is.EqualTo(wakes), told);
        record.star++;
        Assert.That(Part.CreateSinglePartForData(record)!.skillInfoList.skillInfos.Exists(s => s.name == "Conduction"), Is.EqualTo(wakes));
    }

    [TestCase(16, 60)]
    [TestCase(17, 0)]
    public void AStarPromisesNoLevelThatNobodyReaches(int star, int highest)
    {
        var record = Spare("WL_Needler", quality: 5, traits: "");
        record.star = star;
        var told = MessageBoxPartStarUp.ShowWindow(Part.CreateSinglePartForData(record)!, null).textStarUpAddAttributeInfo.text;
        Assert.That(told.Split('\n').Count(line => line.StartsWith("Highest level")), Is.EqualTo(highest > 0 ? 1 : 0));
        Assert.That(told, Does.Contain(highest > 0 ? TextUtils.Highlight($"{highest}") : ""));
    }

    [Test]
    public void AStarTellsWhatACaptainBecomesBetterAt()
    {
        var captain = Part.CreateSinglePartForData(Spare("MH_Boxer", quality: 1, traits: ""))!;
        Assert.That(MessageBoxPartStarUp.ShowWindow(captain, null).textStarUpAddAttributeInfo.text, Does.Contain("Grit 5 → "));
    }

    /// <summary>Five, for a common one.</summary>
    [TestCase(4, 20, "It needs another star to grow further.")]
    [TestCase(5, 20, "This is as far as it goes.")]
    [TestCase(4, 5, "This is as far as it goes.", TestName = "{m}(nor for one that brings no level)")]
    public void NobodyIsSentForAStarThatAPartCannotHave(int star, int steps, string problem)
    {
        ZTWorldData.playerBase.level = 60;
        ConfigPartGrowth._.PartStarLevelLimit = ConfigPartGrowth._.PartStarLevelLimit[..steps];
        var part = Spare("WL_Needler", quality: 0, traits: "");
        part.star = star;
        part.level = part.starLevelLimit;
        var card = PartInfoPopupWindow.Show(part, Vector2.Zero);
        card.Show(part, null, [new PartInfoOperButtonInfoLevel(1)]);
        Assert.That(card.GetBelow<PartInfoOperButton>()!.errorMsg, Is.EqualTo(problem));
    }

    [Test]
    public void AfterTheLastStarTheBoxOffersNoOther()
    {
        ConfigMisc._.StarUpOpenLevelCondition.value = 1;
        ConfigPartGrowth._.PartMaxStar[0] = 2;
        var gun = ZTWorldData.parts.all.Values.First(part => part is { sub: PartSub.WeaponLight, quality: 0 });
        var box = MessageBoxPartStarUp.ShowWindow(Part.CreateSinglePartForData(gun)!, null);
        foreach (var staysOpen in (bool[])[true, false])
        {
            Run(seconds: 0.5f);
            box.buttonStarUp.OnClick();
            Run(seconds: 1.5f);
            AwaitRest();
            Assert.That(box.shown, Is.EqualTo(staysOpen), $"{gun.star}");
        }

        Assert.That(gun.star, Is.EqualTo(2));
    }

    [TestCase(100, 10, "+10 levels")]
    [TestCase(4, 3, "+3 levels", TestName = "No level above the player's own")]
    public void TellsWhatManyLevelsTake(int playerLevel, int levels, string words)
    {
        ZTWorldData.playerBase.level = playerLevel;
        var part = Spare("WL_Needler", quality: 0, traits: "");
        part.star = 5;
        var cost = Enumerable.Range(1, levels).Sum(part.GetLevelUpMoneyCost);
        var card = PartInfoPopupWindow.Show(part, Vector2.Zero);
        card.Show(part, null, [new PartInfoOperButtonInfoLevel(10)]);
        var button = card.GetBelow<PartInfoOperButton>()!;
        Assert.That((button.textTitle!.text, button.textTips!.text.Contains($"{cost:N0}")), Is.EqualTo((words, true)), button.textTips.text);
    }

    [TestCase(2, "LevelUp")]
    [TestCase(3, "LevelUp10 LevelUp")]
    public void ASingleLevelHasOneButton(int playerLevel, string buttons)
    {
        ZTWorldData.playerBase.level = playerLevel;
        var part = Spare("WL_Needler", quality: 0, traits: "");
        var card = PartInfoPopupWindow.Show(part, Vector2.Zero);
        card.Show(part, null, [new PartInfoOperButtonInfoLevel(10), new PartInfoOperButtonInfoLevel(1)]);
        Assert.That(string.Join(' ', card.sceneObject.GetAllBelow<PartInfoOperButton>().Select(button => button.name)), Is.EqualTo(buttons));

        // The last level of a card that stays open.
        part.level = 2;
        card.GetBelow<PartInfoOperButton>()!.RefreshWindowAndSource();
        Assert.That(card.GetBelow<PartInfoOperButton>()!.textTitle!.text, Is.EqualTo(playerLevel > 2 ? "+1 level" : "Level up"));
    }

    [Test]
    public void WhoSellsByQualitySeesWhatGoesAndFindsHisTicksAgain()
    {
        var price = Spare("WL_Flak", quality: 0, traits: "").GetSellMoney();
        var store = Resources.Load<SceneObject>("GUI/Prefab/PartStore")!.Copy().Get<PartWarehouseView>()!;
        store.Init();
        var box = MessageBoxPartSellSelect.ShowWindow(store);
        Assert.That(box.buttonSell.interactable, Is.False, "nothing is ticked");
        box.rowQ0.toggle.isOn = true;
        MessageBoxPartSellSelect.HideWindow();
        Run(seconds: 1);
        box = MessageBoxPartSellSelect.ShowWindow(store);
        Assert.That((box.rowQ0.toggle.isOn, box.rowQ1.toggle.isOn, box.buttonSell.textTitle!.text), Is.EqualTo((true, false, $"Sell 1 for {price}")));
    }

    [Test]
    public void CaptainsAreNeitherTakenApartNorSold()
    {
        var captain = Spare("MH_Boxer", quality: 1, traits: "");
        var card = PartInfoPopupWindow.Show(captain, Vector2.Zero);
        card.Show(captain, null, [new PartInfoOperButtonInfoResolve(), new PartInfoOperButtonInfoResolveOld(), new PartInfoOperButtonInfoSell()]);
        Assert.That(card.sceneObject.GetAllBelow<PartInfoOperButton>().Select(button => button.textTitle!.text), Is.EquivalentTo(new[] { "Let go", "Let go", "Transfer" }));

        ZTOption.partSellQ1.Set(true);
        var quarters = ((PartWarehouseMsgBox)VaelModalDialogManager.ShowWindow("MessageBoxCaptainWarehouse")!).Init(PartSub.ModuleHero);
        Assert.That(MessageBoxPartSellSelect.ShowWindow(quarters.partView).buttonSell.textTitle!.text, Does.StartWith("Transfer 1 for"));

        captain.level = 2;
        ZTWorldData.states.Get("MissionPass")!.valueInt = ConfigMisc._.ShopOpenMissionCondition;
        card.sceneObject.GetAllBelow<PartInfoOperButton>()[0].OnClick();
        Assert.That(SceneObject.FindOne<VaelMessageBox>()!.GetAllBelow<Text>().Select(text => text.text), Has.Some.Contain("paid for this captain's levels"));
    }

    [TestCase("MessageBoxPartWarehouse")]
    [TestCase("MessageBoxPartWarehouseSelect")]
    public void ABoxShowsAllQualitiesAndLeavesTheStoreBelowItAsItIs(string window)
    {
        Spare("WL_Flak", quality: 0, traits: "");
        var store = Resources.Load<SceneObject>("GUI/Prefab/PartStore")!.Copy().Get<PartWarehouseView>()!;
        store.Init();
        store.Show(PartViewOperationPanel.Kept(PartSub._Error), PartSub._Error, PartGridButtonClickMode.None, SelectAdditionMsg.None, null);
        store.subFilterList!.quality = PartListViewQualityFilterType.Good1;
        for (var time = 0; time < 2; time++)
        {
            var box = VaelModalDialogManager.ShowWindow(window)!;
            (box as PartWarehouseMsgBox)?.Init(PartSub._Error);
            (box as PartWarehouseSelectMsgBox)?.ShowSelect(PartViewOperationPanel.Kept(PartSub._Error));
            var view = box.sceneObject.GetAllBelow<PartWarehouseView>()[0];
            Assert.That(Shown(view), Is.EqualTo(("All qualities", 1)));
            view.subFilterList!.quality = PartListViewQualityFilterType.Epic2;
            Assert.That(Shown(store), Is.EqualTo(("Good", 0)));
            box.ExitForce(ModalDialogExitCode.Cancel);
            Run(seconds: 1);
        }

        static (string, int) Shown(PartWarehouseView view) => (view.subFilterList!.textQualityFilterShow!.text, view.totalCount);
    }

    /// <summary>Its window is used again.</summary>
    [Test]
    public void TheStoreIsRedOnlyWhileItHoldsTooMuch()
    {
        Spare("WL_Flak", quality: 0, traits: "");
        var usual = Bar(capacity: 100);
        Assert.That(Bar(capacity: 0), Is.Not.EqualTo(usual));
        Assert.That(Bar(capacity: 100), Is.EqualTo(usual));

        static Color Bar(int capacity)
        {
            ConfigMisc._.PartCapacityBase = capacity;
            var box = (PartWarehouseMsgBox)VaelModalDialogManager.ShowWindow("MessageBoxPartWarehouse")!;
            var color = box.Init().partView.barCapacity!.color;
            box.ExitForce(ModalDialogExitCode.Close);
            Run(seconds: 1);
            return color;
        }
    }

    [Test]
    public void ACellLosesTheLightOfItsPartWithIt()
    {
        var cell = Resources.Load<SceneObject>("GUI/Prefab/PartGridCell")!.Copy().Get<PartGridButton>()!;
        cell.imageGlow = new SceneObject("Glow", cell.transform).Add<Image>();
        cell.imageGlow.color = new Color(1, 1, 1, 0.4f);
        var unknown = Spare("FromTheFuture", quality: 2, traits: "");
        Show(unknown);
        Assert.That((cell.imagePartIcon!.sprite, cell.imageGlow.color),
            Is.EqualTo((IconCacheManager.GetIcon("GUI/CommonIcon", "None"), ConstCommon.partQualityColors[2].WithAlpha(0.4f))));
        cell.ShowEmpty();
        Assert.That(cell.imageGlow.color, Is.EqualTo(Color.clear));
        Show(unknown);
        Assert.That(cell.imageGlow.color.a, Is.EqualTo(0.4f));

        void Show(DataPart part) => cell.Show(part, PartGridButtonClickMode.None, null, null);
    }

    private static DataPart Spare(string name, int quality, string traits)
    {
        var part = new DataPart(new JsonNode
        {
            ["id"] = 5000 + ZTWorldData.parts.all.Count, ["n"] = name, ["q"] = quality, ["i"] = 20, ["l"] = 1, ["s"] = 0, ["a"] = traits, ["t"] = "", ["f"] = "000",
        });
        ZTWorldData.parts.AddInList(part);
        return part;
    }

    private static PartInfoPanel Show(DataPart part)
    {
        var card = PartInfoPopupWindow.Show(part, Vector2.Zero);
        card.Show(part, null, null);
        return card;
    }
}
