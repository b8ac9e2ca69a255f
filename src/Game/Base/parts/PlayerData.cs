/// <summary>One side of a battle, with all that its player brings.</summary>
public class PlayerData
{
    public PlayerType playerType;
    public DataPlayerIdInfo idInfo = new();
}

/// <summary>By what other players know a player.</summary>
public class DataPlayerIdInfo
{
    public string userNickName = "";
}
