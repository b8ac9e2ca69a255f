/// <summary>One side of a battle, with all that its player brings.</summary>
public class PlayerData
{
    public PlayerType playerType;
    public DataPlayerIdInfo idInfo = new();

    /// <summary>Ships that came ready-made, and their parts.</summary>
    public DataPrefabUnitList prefabUnits = new();

    public DataPartList prefabParts = new();
}

/// <summary>By what other players know a player.</summary>
public class DataPlayerIdInfo
{
    public string userNickName = "";
}
