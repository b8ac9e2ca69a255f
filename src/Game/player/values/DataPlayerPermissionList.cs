/// <summary>What the player may find, build and use.</summary>
public partial class DataPlayerPermissionList() : LongPlayerList("playerPermissions")
{
    private static readonly string[] _free = ["", "Basic", "__Basic__"];

    private readonly NumberedList<DataPlayerPermission> _list = new();
    private readonly Dictionary<string, DataPlayerPermission> _byName = [];
    private readonly List<DataPlayerPermission> _localVirtual = [];
    private readonly DataPlayerPermission _empty = DataPlayerPermission.NewEmpty();

    public int this[string name] => GetAmount(name);

    /// <summary>All that the server knows, by number.</summary>
    private IEnumerable<DataPlayerPermission> shared => _list.slots.OfType<DataPlayerPermission>().Where(p => p != _empty);

    /// <summary>Another player's permissions, as his side of a battle brings them.</summary>
    public void FillDataPlayerShortString(JsonNode data) => FillUnnumbered(data, (id, element) => ReadFields(id, element));

    public DataPlayerPermission? Get(string name, bool debugWhenNull = true)
    {
        if (_byName.TryGetValue(name, out var found))
            return found;
        if (debugWhenNull)
            SessionLink.onDataError("DataPlayerPermission.Get: no data found, name=" + name);
        return null;
    }

    public int GetAmount(string name) => Get(name, debugWhenNull: false)?.amount ?? 0;

    /// <summary>Also called with null, for numbers that nothing has.</summary>
    public void Foreach(Action<DataPlayerPermission?> action)
    {
        foreach (var permission in _list.slots.ToArray())
            action(permission);
    }

    /// <summary>Adds up the numbers at the end of names: "BuildingCountAdd.Mine.2" and "BuildingCountAdd.Mine.3" are 5 for "BuildingCountAdd.Mine".</summary>
    public int GetTotalCountAdd(string name)
    {
        var total = 0;
        foreach (var other in _byName.Keys)
        {
            if (other.Length <= name.Length || other[name.Length] != '.' || !other.StartsWith(name, StringComparison.Ordinal))
                continue;
            if (other.Split('.') is not [_, _, var number, ..] || !int.TryParse(number, out var count))
            {
                VaelLog.Error("DataPlayerPermission.GetTotalCountAdd error,name is " + other);
                return 0;
            }

            total += count;
        }

        return total;
    }

    /// <summary>Sets a permission that only this device knows; others stay as they are.</summary>
    public void LocalVirtualCheck(string name, int amount)
    {
        if (InfoPlayerPermission.Get(name) is { localVirtual: true } info)
            (Get(name, debugWhenNull: false) ?? Make(name, info)).amount = amount;
    }

    public bool HasPartPackage(string package, string partName) => _free.Contains(package) || KeysOf(package, partName).Any(Has);
    public bool HasAffixPackage(InfoAffix affix) => _free.Contains(affix.package) || KeysOf(affix).Any(Has);

    /// <summary>Any of these permissions opens a part; everybody has what needs none.</summary>
    public static string[] KeysOf(string package, string partName) => package switch
    {
        _ when _free.Contains(package) => [],
        "Single" or "__Single__" => ["PartSingle." + partName],
        _ => ["PartPackage.Tech." + package],
    };

    /// <inheritdoc cref="KeysOf(string, string)"/>
    public static string[] KeysOf(InfoAffix affix) => affix.package switch
    {
        var package when _free.Contains(package) => [],
        "Single" or "__Single__" => ["AffixSingle." + affix.id, "AffixSingle." + affix.name],
        "NameKind" or "__NameKind__" => ["AffixNameKind." + affix.nameKind],
        _ => ["AffixPackage." + affix.package],
    };

    public bool IsCustomUnitPartOpen(string partTypeName) => Has("CustomUnitPartOpen." + partTypeName);
    public int GetCustomUnitSlotUnlockLevel(string partSubType) => GetAmount("CustomUnitSlotLevel." + partSubType);
    public bool HasCustomUnitSkinPackage(string mainFrameName, string skinName) => Has($"CustomUnitSkin.{mainFrameName}.{skinName}");

    /// <inheritdoc cref="DataPlayerVarList.FillBattleReinforces"/>
    public void FillBattleReinforces(List<BattleReinforce> output)
    {
        foreach (var permission in shared)
        {
            if (permission.amount <= 0 || !permission.info.isBattleReinforce)
                continue;
            if (permission.reinforce?.value != permission.amount)
                permission.reinforce = BattleReinforce.Create(permission.info.GetEffectKey(permission.name),
                    permission.info.GetRelationTargetGenericFullName(permission.name), permission.amount);
            if (permission.reinforce is not null)
                output.Add(permission.reinforce);
            else
                VaelLog.Error("DataPlayerPermission.GetBattleReinforces: infoReinforce is null, name=" + permission.name);
        }
    }

    public override void Clear()
    {
        _byName.Clear();
        _list.Clear();
        _localVirtual.Clear();
    }

    protected override IEnumerable<JsonNode> Write() => shared.Select(p => new JsonNode { ["id"] = p.id, ["a"] = p.amount, ["n"] = p.name });

    protected override void Read(JsonNode json)
    {
        var element = new DataElement(json);
        if (!ReadFields(element.Int("id"), element))
            KeepUnknown(json);
    }

    private bool Has(string permission) => GetAmount(permission) > 0;

    /// <summary>False for a permission that the tables do not know, or no longer want.</summary>
    private bool ReadFields(int id, DataElement element)
    {
        var permission = new DataPlayerPermission { id = id, name = element.Text("n"), amount = element.Int("a") };
        if (!InfoPlayerPermission.Has(permission.name))
        {
            VaelLog.Warning($"DataPlayerPermissionList.FillDataSegment: [{permission.name}] info not found, maybe a historical data or dev-data");
            _list.Put(id, _empty);
            return false;
        }

        permission.info = InfoPlayerPermission.Get(permission.name)!;
        _list.Put(id, permission.info.serverDelete ? _empty : permission);
        if (!permission.info.serverDelete)
            _byName.TryAdd(permission.name, permission);
        return !permission.info.serverDelete;
    }

    private DataPlayerPermission Make(string name, InfoPlayerPermission info)
    {
        var permission = new DataPlayerPermission { id = -1, name = name, info = info };
        if (info.localVirtual)
            _localVirtual.Add(permission);
        else
            permission.id = _list.AddLast(permission);
        _byName.Add(name, permission);
        return permission;
    }
}
