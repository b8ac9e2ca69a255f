/// <summary>Puts new units on the field: made, placed, appearing. For events, skills and scripts.</summary>
public static class BattleUnitCreator
{
    // Null after an error in the log.
    public static Unit? CreateSimpleUnit(int playerId, string name, int level, int star, Vector3 position, float faceZ, string? style = null) => null;
    public static Unit? CreateSimpleUnitEx(bool makeValid, int playerId, string name, int level, int star, Vector3 position, float faceZ, string? style = null) => null;
    public static Unit? CreateSimpleUnitByCreator(Unit creator, string name, int level, int star, Vector3 position, float faceZ) => null;
    public static Unit? CreateSimpleUnitByCreatorEx(bool makeValid, Unit creator, string name, int level, int star, Vector3 position, float faceZ) => null;
    public static Unit? CreateSimpleUnitByModuleCarrier(Part carrierModule, string name, int level, int star, Vector3 position, float faceZ) => null;
    public static Unit? CreatePrefabUnit(int playerId, string name, int level, int star, Vector3 position, float faceZ, string? style = null) => null;
    public static Unit? CreatePrefabUnitEx(bool makeValid, bool appearEffect, int playerId, string name, int level, int star, Vector3 position, float faceZ, string? style = null) => null;
    public static Unit? CreatePrefabUnitByCreator(Unit creator, string name, int level, int star, Vector3 position, float faceZ, bool cameraFocusAnim = false) => null;
    public static BattleUnitContainer? CreateUnitContainer(bool makeValid, int playerId, string name, string configFilename, int level, int star, Vector3 position, float faceZ, string? style = null) => null;
    public static Unit? CreateMineUnit(string name, int level, int star, Vector3 position, float faceZ, string? style = null) => null;
    public static Unit? CreateMineUnitBeforeBattleStart(string name, int level, int star, Vector3 position, float faceZ, string? style = null) => null;
}
