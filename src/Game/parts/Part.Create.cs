/// <summary>How parts are made: from a player's record, for a slot of a ship.</summary>
public partial class Part
{
    /// <summary>Holds those without a ship.</summary>
    private static SceneObject? _shelf;

    /// <summary>Of a design, plugged into its slot. Null after an error in the log, which the unit remembers.</summary>
    public static Part? CreatePart(int id, Slot slot, AssembleUnit unit, int faction, string style)
    {
        if (unit.dataAssembleUnit!.parts.Get(id) is not { } record)
            return Refuse(unit, $"Get part from data fail,id={id},unitName={unit.unitName}");
        var (type, sub) = (PartDefine.GetType(record.name), PartDefine.GetSub(record.name));
        if (type == PartType.Error)
            return RefuseUnknown(unit, id, $"partType is error, maybe client is out of date ,id={id}");
        if (sub != slot.slotEnable)
            return Refuse(unit, $"part sub is not match with slot enable ,id={id},unitName={unit.unitName},part={record.name}");

        var part = type is PartType.MainFrame or PartType.Weapon
            ? NewWithModel(record.name, type, unit, faction, style)
            : NewWithoutModel(record.name);
        if (part == null)
            return RefuseUnknown(unit, id, $"part has no model: {record.name}");

        // The slot first: what a part does may depend on it.
        part.PlugIn(slot, unit);
        part.Load(record);
        return part;
    }

    /// <summary>For screens: without a ship, out of sight.</summary>
    public static Part? CreateSinglePartForData(DataPart partData)
    {
        if (PartDefine.GetType(partData.name) != PartType.MainFrame)
            return ShowAlone(NewWithoutModel(partData.name), partData);
        // A hull brings its slots along.
        PartDefine.GetModelRef(partData.name, out var modelName, out _, out _);
        var hull = (InfoModel.GetIfHas(modelName) is { } look ? look.infoBasic.prefabType : InfoModel.LoadModelType(modelName)) as SceneObject;
        return hull == null ? null : ShowAlone(hull.Copy().Need<Part>(), partData);
    }

    /// <summary>To be dragged onto a ship: as large as it would be there, and in the colours of the ship.</summary>
    public static Part? CreateSinglePartForInstall(DataPart partData, AssembleUnit targetUnit)
    {
        if (PartDefine.GetType(partData.name) is not (PartType.MainFrame or PartType.Weapon))
            return ShowAlone(NewWithoutModel(partData.name), partData);
        if (targetUnit == null || targetUnit.model == null)
        {
            VaelLog.Error("CreateSinglePartForInstall: targetUnit == null || targetUnit.rootPart == null");
            return null;
        }

        var part = NewWithModel(partData.name, PartType.Weapon, targetUnit, targetUnit.faction, targetUnit.style);
        return part == null ? null : ShowAlone(part, partData);
    }

    /// <summary>Whether a ship may carry a part: the player has reached its level, and it is made for such a hull.</summary>
    public static bool InstallCheck(DataPart partData, CustomUnit unit, int powerCostUseAdd = 0, int level = -1, int star = -1) =>
        WorldData.playerBase.level >= partData.level && InstallCheck_WhenInit(partData, unit);

    public static bool InstallCheck_WhenInit(DataPart partData, CustomUnit unit) =>
        PartDefine.GetItem(partData.name)?.limitMainFrame is not { } hulls || unit.rootPart != null && hulls.Contains(unit.rootPart.name);

    /// <summary>After its level or star changed on a screen.</summary>
    public void RecalcSinglePartForShow()
    {
        Reload();
        ApplyCommonChar();
        partImp.Live()?.MC_CalAttributeAtPart();
        skillInfoList.LoadChar(this);
        skillInfoList.ApplySkillGenericAttr(null, this);
    }

    private static Part ShowAlone(Part part, DataPart record)
    {
        if (_shelf == null)
            _shelf = new SceneObject("Parts");
        part.Load(record);
        part.transform.SetParent(_shelf.transform);
        part.transform.position = new Vector3(10000, 10000, 0);
        part.RecalcSinglePartForShow();
        return part;
    }

    private static Part NewWithoutModel(string name) => new SceneObject(name) { tag = Const.Tag_Part }.Add<Part>();

    private static Part? RefuseUnknown(AssembleUnit unit, int id, string problem)
    {
        unit.unknownParts.Add(id);
        return Refuse(unit, problem);
    }

    private static Part? Refuse(AssembleUnit unit, string problem)
    {
        unit.partError = true;
        VaelLog.Error(problem);
        return null;
    }

    private static Part? NewWithModel(string name, PartType type, AssembleUnit unit, int faction, string style)
    {
        PartDefine.GetModelRef(name, out var modelName, out var scale, out var color);
        var hull = type == PartType.MainFrame ? null : unit.model;
        var order = hull == null ? UnitManager.GetUnitSortId(unit.id) * Const.SortingOrder_UnitRange : hull.sortingOrderOffset + Const.SortingOrder_Part;
        var model = Model.CreateModel(modelName, faction, style, color, scale, hull == null ? 0 : hull.sortingLayerID, order, null);
        if (model == null)
            return null;
        model.sceneObject.name = name;
        model.sceneObject.tag = Const.Tag_Part;
        if (model.mainCollider != null)
        {
            model.mainCollider.sceneObject.tag = Const.Tag_Part;
            model.mainCollider.enabled = type == PartType.MainFrame;
        }

        var part = model.sceneObject.Need<Part>();
        part.model = model;
        return part;
    }
}
