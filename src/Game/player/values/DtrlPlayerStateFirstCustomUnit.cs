/// <summary>Remembers which of the first ships the player chose.</summary>
public class DtrlPlayerStateFirstCustomUnit
{
    public const string stateName = "FirstCustomUnitId";

    // By number, from 1 on.
    private static readonly string[] _names = ["", "Human_Mini", "Human_Mini1"];

    public int firstId;
    public string customUnitName = "";

    public void AS_SetState(string name, JsonNode reqData) => ZTWorldData.states.AS_Set(Choose(name), reqData);

    public void Load()
    {
        if (ZTWorldData.customUnits.count > 0)
        {
            customUnitName = ZTWorldData.states.GetStr(stateName);
            firstId = ZTWorldData.states.GetInt(stateName);
        }
    }

    public void Set(int id)
    {
        if (id < 1 || id >= _names.Length)
            return;
        var set = Choose(_names[id]);
        SessionLink.change("playerStates.set", request => ZTWorldData.states.AS_Set(set, request));
    }

    private PlayerStateValueSet Choose(string name)
    {
        customUnitName = name;
        var set = new PlayerStateValueSet(stateName) { setStr = true, valueStr = name };
        if (Array.IndexOf(_names, name) is > 0 and var id)
        {
            set.setInt = true;
            set.valueInt = id;
            firstId = id;
        }

        return set;
    }
}
