/// <summary>What the editors of fleets and units tell the rest of the lobby.</summary>
public static class CoreMessage
{
    public const string CoreMessage_CustomUnitModify = "CoreMessage_CustomUnitModify";
    public const string CoreMessage_FleetModify = "CoreMessage_FleetModify";

    /// <summary>A place in a fleet was filled or emptied.</summary>
    public class FleetModifyMessage(string fleetType, int fleetId, GenericType genericType, int slotId) : VaelMessage(CoreMessage_FleetModify)
    {
        public string fleetType = fleetType;
        public int fleetId = fleetId;
        public int slotId = slotId;
        public GenericType genericType = genericType;
    }

    /// <summary>A ship of the player's own making was changed.</summary>
    public class CustomUnitModifyMessage(int customUnitId) : VaelMessage(CoreMessage_CustomUnitModify)
    {
        public int customUnitId = customUnitId;
    }
}
