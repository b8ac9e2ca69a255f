/// <summary>The pilots of a type of craft, side by side. Free seats take no room.</summary>
public class ZT2GenericInfo_DriverListPanel : EngineComponent
{
    public SceneObject prefabDriverIcon;

    /// <summary>Tells of all seats.</summary>
    public Button? buttonAll;

    /// <summary>Shown when nobody flies them.</summary>
    public SceneObject? panelEmpty;

    private ZT2GenericSource? _source;

    public override void Awake() => buttonAll.Live()?.onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        GenericUnitInfoPopupWindowHelper.ShowPilots(_source!, buttonAll!.rect!);
    };

    public void MC_Show(ZT2GenericSource? source)
    {
        _source = source;
        transform.Clear();

        // Some kinds are built as they are, and have no seats.
        var craft = source?.genericUnitData;
        buttonAll.Live()?.sceneObject.isActive = craft is not null;
        for (var seat = 0; seat < craft?.driverInstall.Count; seat++)
            if (craft.GetDriverSlotInstall(seat) is { } pilot)
                transform.Add<ZT2GenericInfoDriverIcon>(prefabDriverIcon).Init(pilot, seat);
        panelEmpty.Live()?.isActive = craft is not null && transform.childCount == 0;
    }
}

/// <summary>One pilot. A touch tells what he is good for.</summary>
public class ZT2GenericInfoDriverIcon : EngineComponent
{
    public Image imageIcon, iconQuality;
    public Text textName;

    private string _words = "";

    public override void Awake() => Get<Button>()?.onClick += () => Explain.Show(rect!, _words);

    public void Init(DataDriver dataDriver, int slotId)
    {
        var color = ConstCommon.driverQualityColors[dataDriver.quality];
        imageIcon.sprite = Icons.Get("GUI/DriverIcon", dataDriver.info.icon);
        textName.text = $"{VaelLocalization.GetCore("Driver", dataDriver.name)}\n{VaelLocalization.FormatUI("Lobby", "Level", dataDriver.level)}";
        textName.color = iconQuality.color = color;
        _words = TextUtils.TextColor($"{NameOf(dataDriver)}\n{dataDriver.desc}", color);
    }

    internal static string NameOf(DataDriver pilot) => VaelLocalization.FormatUI("Craft", "Pilot", VaelLocalization.GetCore("Driver", pilot.name), pilot.level);
}

/// <summary>All seats of a type of craft, one below the other, with who sits there and what he brings.</summary>
public class GenericUnitDriverListView : EngineComponent
{
    public Transform drvierGridPanel;

    public void Init(ZT2GenericSource source)
    {
        if (source.genericUnitData is not { } craft)
            return;
        for (var seat = 0; seat < drvierGridPanel.childCount; seat++)
        {
            var row = drvierGridPanel.Child(seat).Get<GenericUnitDriverListViewGrid>()!;
            row.sceneObject.isActive = seat < craft.driverInstall.Count && (seat < craft.offeredSeats || craft.GetDriverSlotInstall(seat) is not null);
            if (row.sceneObject.isActive)
                row.Init(craft, seat);
        }
    }
}

/// <summary>One of these seats.</summary>
public class GenericUnitDriverListViewGrid : EngineComponent
{
    public Image imageIcon, iconQuality;
    public Text textName, textDesc;

    public void Init(DataGenericUnitEx unit, int slotId)
    {
        var pilot = unit.GetDriverSlotInstall(slotId);
        textName.color = textDesc.color = iconQuality.color = ConstCommon.driverQualityColors[pilot?.quality ?? 0];
        if (pilot is null)
        {
            ShowFree(slotId);
            return;
        }

        imageIcon.sprite = Icons.Get("GUI/DriverIcon", pilot.info.icon, "None");
        textName.text = TextUtils.Labelled(SeatName(slotId), ZT2GenericInfoDriverIcon.NameOf(pilot));
        textDesc.text = pilot.desc;
    }

    private static string SeatName(int seat) => VaelLocalization.FormatUI("Craft", "Seat", seat + 1);

    private void ShowFree(int seat)
    {
        var opensAt = ConfigDriver.OpensAt(seat);
        var isOpen = ZTWorldData.playerBase.level >= opensAt;
        imageIcon.sprite = isOpen ? Icons.Get("GUI/OperIcon", "DriverView") : Icons.Common("Lock");
        textName.text = SeatName(seat);
        textDesc.text = isOpen ? VaelLocalization.GetUI("Craft", "NoPilot") : VaelLocalization.FormatUI("Craft", "OpensAt", opensAt);
    }
}
