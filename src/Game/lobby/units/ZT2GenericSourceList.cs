/// <summary>The units of one player for screens: each ship once, built when it is first looked at.</summary>
public partial class ZT2GenericSourceList : IUnitSourceList
{
    private const string TemporaryPart = "Part-0";

    public List<ZT2GenericSource> customUnits = [], prefabUnits = [];

    /// <summary>Craft, by the part that makes them.</summary>
    public Dictionary<string, ZT2GenericSource> simpleUnits = [];

    private PlayerData? _player;

    /// <summary>The signed-in player's.</summary>
    public static ZT2GenericSourceMainPlayerList? own => WorldData.player.sourceList as ZT2GenericSourceMainPlayerList;

    public bool isLoad => _player is not null;

    /// <summary>The ships in the order in which all screens show them.</summary>
    public IEnumerable<ZT2GenericSource> strongestFirst => customUnits.OrderByDescending(static ship => ship.score);

    private IEnumerable<ZT2GenericSource> all => customUnits.Concat(prefabUnits).Concat(simpleUnits.Values);

    public virtual void Load(PlayerData data)
    {
        Clear();
        _player = data;
        customUnits.AddRange((data.customUnits?.unitIdList ?? []).Select(id => new ZT2GenericSource(data, id)));
        prefabUnits.AddRange((PrefabUnitDefine.GetAllPrefabUnitsName() ?? []).Select(name => new ZT2GenericSource(data, name)));
    }

    public virtual void Clear()
    {
        foreach (var source in all)
            source.Clear();
        customUnits.Clear();
        prefabUnits.Clear();
        simpleUnits.Clear();
        _player = null;
    }

    public virtual void Recalc()
    {
        foreach (var source in all)
            source.Recalc();
    }

    public virtual void CustomUnitCreate() => customUnits.ForEach(static source => _ = source.unit);
    public virtual void PrefabUnitCreate() => prefabUnits.ForEach(static source => _ = source.unit);

    /// <summary>A ready-made ship of this level. It is built anew if another of its kind has been looked at.</summary>
    public ZT2GenericSource? GetPrefabUnitSource(string name, int level, int star)
    {
        var place = prefabUnits.FindIndex(source => source.name == name);
        if (place < 0)
            return null;
        if (_player!.prefabUnits.Get(name) is { } known && (known.level, known.star) != (level, star))
        {
            _player.prefabUnits.dict.Remove(name);
            prefabUnits[place].Clear();
            prefabUnits[place] = new ZT2GenericSource(_player, name);
        }

        prefabUnits[place].prefabLevel = level;
        prefabUnits[place].prefabStar = star;
        return prefabUnits[place];
    }

    public virtual ZT2GenericSource? GetCustomUnitSource(int id) => customUnits.Find(source => source.id == id);
    public virtual ZT2GenericSource? GetPrefabUnitSource(string name) => prefabUnits.Find(source => source.name == name);

    /// <summary>None is known by the name of its kind.</summary>
    public virtual ZT2GenericSource? GetUnitSource(string unitName) => null;

    public virtual CustomUnit? GetCustomUnit(int id)
    {
        if (GetCustomUnitSource(id) is { } source)
            return source.unit as CustomUnit;
        VaelLog.Error($"ZT2GenericSourceList: try to get a invalid unit id:{id}");
        return null;
    }

    /// <summary>A part as it sits on its ship.</summary>
    public virtual Part? GetPart(DataPart partData) => GetCustomUnit(partData.installOn).Live()?.allParts.FirstOrDefault(part => part.id == partData.id);

    /// <summary>A kind of craft by itself, whoever launches it.</summary>
    public ZT2GenericSource GetCraft(string unitName)
    {
        if (!simpleUnits.TryGetValue(unitName, out var known))
            simpleUnits[unitName] = known = ZT2GenericSource.OfCraft(_player ?? WorldData.player, unitName);
        known.UpdateCraft();
        return known;
    }

    /// <summary>The craft that a part makes. One that belongs to nobody yet is made anew each time.</summary>
    public virtual ZT2GenericSource GetOrCreateSimpleUnitSource(string unitName, Part partCreator, SkillInfo skill)
    {
        var key = $"Part-{partCreator.id}";
        if (simpleUnits.TryGetValue(key, out var known))
        {
            if (partCreator.id > 0)
            {
                known.UpdateCraft(partCreator);
                return known;
            }

            known.Clear();
        }

        return simpleUnits[key] = new ZT2GenericSource(ZT2GenericSourceExhibitNode.nodeExhibit, _player ?? WorldData.player, unitName, partCreator, skill);
    }

    public virtual void ClearAllSimpleUnitSource()
    {
        foreach (var source in simpleUnits.Values)
            source.Clear();
        simpleUnits.Clear();
    }

    public virtual void ClearTempSimpleUnitSource()
    {
        if (simpleUnits.Remove(TemporaryPart, out var source))
            source.Clear();
    }

    /// <summary>The player has new ships.</summary>
    public virtual void ReloadCustomUnits()
    {
        if (_player?.customUnits is { } ships)
            customUnits.AddRange(ships.unitIdList.Where(id => GetCustomUnitSource(id) is null).Select(id => new ZT2GenericSource(_player, id)).ToList());
    }

    public virtual void RemoveCustomUnits(int id)
    {
        if (GetCustomUnitSource(id) is not { } source)
            return;
        source.Clear();
        customUnits.Remove(source);
    }
}
