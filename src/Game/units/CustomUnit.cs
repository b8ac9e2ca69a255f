/// <summary>A ship that a player put together.</summary>
public class CustomUnit : AssembleUnit
{
    public int customUnitId { get; private set; }
    public string nickName { get; private set; } = "";
    public DataCustomUnit? dataCustomUnit { get; private set; }
    public override int score => 0;

    public void Init(PlayerData player, int id, UnitHideFlag unitHideFlag) { }

    /// <summary>Only after a complete assembly: parts that this client does not know must not get lost.</summary>
    public void SaveSlots() { }

    public void SaveSlots(DataAssembleUnit data) { }
    public void SetNickName(string name) { }
}
