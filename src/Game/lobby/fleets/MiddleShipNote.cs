/// <summary>Advice for whoever puts a bold captain into the middle of the fleet, where most of the fire goes.</summary>
public class MiddleShipNote : EngineComponent
{
    private const int MiddlePlace = 1;

    public Text text;

    public override void OnEnable()
    {
        ZTFleetUseEditorUIEvent.onFleetChange += Refresh;
        Refresh();
    }

    public override void OnDisable() => ZTFleetUseEditorUIEvent.onFleetChange -= Refresh;

    private void Refresh()
    {
        var middle = ZTFleetUseEditorUIEvent.GetInUseSource(GenericType.CustomUnit, MiddlePlace)?.unit as AssembleUnit;
        text.enabled = ZTFleetUseEditorUIEvent.GetCustomUnits().Length > 1 && middle != null && middle.hasBoldCaptain;
        if (text.enabled)
            text.text = VaelLocalization.FormatUI("Lobby", "MiddleShip", PartDefine.GetNameText(middle!.heroCaptain!.name));
    }
}
