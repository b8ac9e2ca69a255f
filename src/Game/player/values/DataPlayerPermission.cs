/// <summary>Something that the player may do or has unlocked. It holds from an amount of 1 on.</summary>
public class DataPlayerPermission
{
    public int id;
    public InfoPlayerPermission info = new();

    /// <inheritdoc cref="DataPlayerVar.reinforce"/>
    public BattleReinforce? reinforce;

    public string name { get; set; } = "";
    public int amount { get; set; }

    /// <inheritdoc cref="DataPlayerVar.localVirutal"/>
    public bool localVirutal => info.localVirtual;

    /// <summary>Stands for permissions that the server no longer means: their numbers are taken.</summary>
    internal static DataPlayerPermission NewEmpty() => new() { id = -1 };
}
