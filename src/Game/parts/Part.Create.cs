/// <summary>How parts are made: from a player's record, for a slot of a ship.</summary>
public partial class Part
{
    /// <summary>Of a design, plugged into its slot. Null after an error in the log, which the unit remembers.</summary>
    public static Part? CreatePart(int id, Slot slot, AssembleUnit unit, int faction, string style)
    {
        if (unit.dataAssembleUnit!.parts.Get(id) is not { } record)
            return Refuse(unit, $"Get part from data fail,id={id},unitName={unit.unitName}");
        var (type, sub) = (PartDefine.GetType(record.name), PartDefine.GetSub(record.name));
        if (type == PartType.Error)
            return Refuse(unit, $"partType is error, maybe client is out of date ,id={id}");
        if (sub != slot.slotEnable)
            return Refuse(unit, $"part sub is not match with slot enable ,id={id},unitName={unit.unitName},part={record.name}");

        var part = type is PartType.MainFrame or PartType.Weapon
            ? NewWithModel(record.name, type, unit, faction, style)
            : new SceneObject(record.name) { tag = Const.Tag_Part }.Add<Part>();
        if (part == null)
            return Refuse(unit, $"part has no model: {record.name}");

        // The slot first: what a part does may depend on it.
        part.PlugIn(slot, unit);
        part.Load(record);
        return part;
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
        (model.sceneObject.name, model.sceneObject.tag) = (name, Const.Tag_Part);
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
