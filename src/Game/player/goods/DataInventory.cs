/// <summary>A single piece that the player owns and that has no levels, such as a key.</summary>
public class DataInventory : OwnedThing
{
    public const int UserFlag_New = 0;
    public const int UserFlag_Lock = 1;

    public string name = "";

    public DataInventory() { }

    public DataInventory(JsonNode data)
    {
        var element = new DataElement(data);
        id = element.Int("id");
        Read(element);
    }

    public DataInventory(int id, JsonNode data)
    {
        this.id = id;
        Read(new DataElement(data));
    }

    public DataInventory(string simpleString) : this((JsonNode)simpleString) { }
    public DataInventory(int id, string simpleString) : this(id, (JsonNode)simpleString) { }

    public string nameText => isValid ? VaelLocalization.GetCore("Inventory", name) : VaelLocalization.Get("UnknownInventoryName");

    public string descText =>
        isValid ? VaelLocalization.GetEmptyIfNull(VaelLocalization.Core, "InventoryDesc", name) : VaelLocalization.Get("UnknownInventoryName");

    public bool isNew => Mark(UserFlag_New) == '1';
    public bool isLock => Mark(UserFlag_Lock) == '1';

    public override JsonNode ToJsonObject() => new() { ["id"] = id, ["n"] = name, ["t"] = state, ["f"] = userFlag };

    public string ToSimpleString(bool containId) => $"{(containId ? $"{id}|" : "")}{name}|{state}|{userFlag}";

    public override string CalcUserFlag_New_Set() => CalcUserFlag(UserFlag_New, '1');
    public string CalcUserFlag_New_Unset() => CalcUserFlag(UserFlag_New, '0');
    public string CalcUserFlag_Lock_Set() => CalcUserFlag(UserFlag_Lock, '1');
    public string CalcUserFlag_Lock_Unset() => CalcUserFlag(UserFlag_Lock, '0');

    public DataInventory Clone() => new() { name = name };

    private void Read(DataElement element) => (name, state, userFlag) = (element.Text("n"), element.TextOr("t"), element.LastTextOr("f"));
}
