/// <summary>A ship that is built of parts: which part sits in which slot.</summary>
public class DataAssembleUnit(DataPartList parts)
{
    /// <summary>The hull.</summary>
    public int rootId;

    public List<SSlot> slots = [];
    public DataPartList parts = parts;

    public record struct SSlot(string name, int id);
}

/// <summary>A ship that a player built.</summary>
public class DataCustomUnit(DataPartList parts) : DataAssembleUnit(parts)
{
    public int id;
    public string nickName = "";
}

/// <summary>A ship that comes ready-made, with its escorts.</summary>
public class DataPrefabUnit(DataPartList parts) : DataAssembleUnit(parts)
{
    public string prefabUnitName = "";
    public int level;
    public int star;
    public List<DataSubUnit> subUnits = [];
}
