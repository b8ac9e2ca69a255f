#pragma warning disable SA1649, SA1402 // small classes that the table of lessons names

/// <summary>The player looks around in the yard, and hears a few words about each kind of places. It ends when he leaves.</summary>
public class UIGuideFunction_UnitEditorFreeLook : VaelUIGuideFunction
{
    private const string Lesson = "FreeLook";
    private const float SpeakTime = 15;

    /// <summary>The words stand over the end of the ship, and hide nothing that can be touched.</summary>
    private const float AboveTabs = 406;

    private static readonly string[] _usable = ["GoBack", "PartOperButton.LevelUp10", "PartOperButton.LevelUp"];

    private SlotLayer _layer = SlotLayer.MainFrame;

    public override void Show(VaelUIGuideFocus[] focus)
    {
        base.Show(focus);
        GlobalTutorial.disableAllWindows = true;
        GlobalTutorial.enableWindowNames.UnionWith(_usable);
        GlobalTutorial.enableWindowNames.UnionWith(ZTUnitEditorPage.instance!.sceneObject.GetAllBelow<ZTUnitEditorSlotLayerButton>().Select(tab => tab.name));
    }

    public override void Hide()
    {
        base.Hide();
        GlobalTutorial.Reset();
    }

    public override bool LeaveCondition() => LobbyPageManager.CurPage != ZTUnitEditorPage.instance;

    public override void Update()
    {
        if (ZTUnitEditorPage.instance == null || ZTUnitEditorPage.instance.curSlotLayer is var layer && layer == _layer || WordsOf(layer) is not { } words)
            return;
        _layer = layer;
        if (!ZTWorldData.userState.HasTutorial(Lesson))
            DataAPI.UserState_TutorialAdd(Lesson);
        VaelUIGuide.instance!.ShowText($"UnitEditorFreeLook{words}Brief", VaelUIGuideInfoMask.TextPosition.Lower, AboveTabs, panelIdx: 1);
        Tween.Stop(this);
        Tween.After(SpeakTime, VaelUIGuide.instance.HideText).Unscaled().For(this);
    }

    public override void OnDisable() => Tween.Stop(this);

    private static string? WordsOf(SlotLayer layer) => layer switch
    {
        SlotLayer.Weapon => "Weapon",
        SlotLayer.ModuleHero => "Module",
        SlotLayer.ModuleCarrier => "ModuleSkill",
        SlotLayer.Defence => "Defence",
        SlotLayer.ModuleNormal => "ModuleNormal",
        SlotLayer.MainFrame => "None",
        _ => null,
    };
}

/// <summary>A weapon is dragged from the store onto the heavy mount that loses least by it. "part" may name another one.</summary>
public class UIGuideFunction_UnitEditorInstallWeaponDrag : VaelUIGuideFunction
{
    private string part => infoFunction.GetStr("part", ConstTutorial.tutorial1HeavyWeaponName);

    public override void OnFocusCheck(VaelUIGuideFocus[] focus)
    {
        var page = ZTUnitEditorPage.instance.Live();
        var slot = page?.sceneObject.GetAllBelow<ZTUnitEditorUnitSlot>()
            .Where(static place => place.slot.Live()?.slotEnable == PartSub.WeaponHeavy).MinBy(static place => place.Get()?.score ?? 0);
        var weapon = page?.partWarehouseView.Find(part);
        if (slot == null || weapon == null)
        {
            VaelLog.Error($"UIGuideFunction_UnitEditorInstallWeaponDrag: target find error: {(weapon == null ? part : nameof(PartSub.WeaponHeavy))}");
            focus[0].Invalid();
            return;
        }

        foreach (var (place, target) in focus.Zip([weapon, slot.sceneObject]))
        {
            place.SetTarget(target);
            place.UpdatePosition();
        }
    }

    /// <summary>Any place of any ship will do: the hand only shows the best one. Without a spare one there is nothing to drag.</summary>
    public override bool LeaveCondition() => ZTUnitEditorPage.instance.Live() is not { } page
        || page.sceneObject.GetAllBelow<ZTUnitEditorUnitSlot>().Exists(slot => slot.Get()?.name == part)
        || WorldData.parts.all.Values.All(owned => owned.name != part || owned.isInstalled);
}

/// <summary>
/// Shows the way to a star that the player can pay: that of the hull, or with "needed" one that a part can't grow without. Waits for a ship with such
/// a part, and ends when the star is offered, when the ship has none any more, or after "timeOut" seconds.
/// </summary>
public class UIGuideFunction_UnitEditorStarUp : VaelUIGuideFunction
{
    private float _beginTime;
    private VaelUIGuideFocus? _focus;

    /// <summary>What has to be touched; where it can't be seen, the tab that leads there.</summary>
    private SceneObject? target
    {
        get
        {
            if (ZTUnitEditorPage.instance is var page && page == null || PartsOf(page.curUnitId) is not [{ } first, ..] parts)
                return null;
            var isHull = first.type == PartType.MainFrame;
            IEnumerable<EngineComponent> places = isHull
                ? page.sceneObject.GetAllBelow<PartInfoOperButton>().Where(static button => button.name == "StarUp")
                : page.sceneObject.GetAllBelow<ZTUnitEditorUnitSlot>().Where(place => parts.Contains(place.Get()));
            var tabs = page.sceneObject.GetAllBelow<ZTUnitEditorSlotLayerButton>().Where(tab => tab.slotLayer == SlotLayerHelper.LayerOf(first.sub));
            return places.Concat(tabs).Select(static place => place.sceneObject).FirstOrDefault();
        }
    }

    private DataPart?[] PartsOf(int ship) => infoFunction.GetStr("needed") != "" ? [.. ShipStars.Needed(ship)]
        : ShipStars.IsPossible(ship) ? [WorldData.parts.Get(WorldData.customUnits.Get(ship)!.rootId)] : [];

    public override bool EnterCondition() => target != null;

    public override void OnFocusCheck(VaelUIGuideFocus[] focus)
    {
        _focus = focus[0];
        _beginTime = EngineTime.unscaledTime;
        LeaveCondition();
    }

    public override bool LeaveCondition()
    {
        var shown = target;
        if (shown != null && shown != _focus!.target)
            _focus.SetTarget(shown);
        return shown == null || VaelModalDialogManager.IsWindowInShown(nameof(MessageBoxPartStarUp))
            || EngineTime.unscaledTime - _beginTime > infoFunction.GetFloat("timeOut", 30);
    }
}

// Marks for lessons about ships and fleets. Those for drags last until the lesson is closed.
public class UIGuideFunction_BuildPointUnitTarget : UIGuideMark;
public class UIGuideFunction_LightUnitTarget : UIGuideMark;
public class UIGuideFunction_NameUnitTarget : UIGuideMark;
public class UIGuideFunction_FleetSkillUnitClick : UIGuideMark;
public class UIGuideFunction_FleetUnitLockClick : UIGuideMark;

public class UIGuideFunction_FleetCustomUnitDrag : UIGuideMark
{
    public override bool LeaveCondition() => false;
}

public class UIGuideFunction_FleetSkillUnitDrag : UIGuideFunction_FleetCustomUnitDrag;
public class UIGuideFunction_FleetUnitLockDrag : UIGuideFunction_FleetCustomUnitDrag;
