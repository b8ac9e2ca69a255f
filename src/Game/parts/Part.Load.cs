/// <summary>What a part is, from its record; and where it sits.</summary>
public partial class Part
{
    public void Load(DataPart record)
    {
        dataPart = record;
        (id, ilvl, potential, levelBase, star, quality) = (record.id, record.ilvl, record.potential, record.level, record.star, record.quality);
        sceneObject.name = record.name;
        PartDefine.GetPartTypeInfo(record.name, out partType, out partSub);
        category = PartDefine.GetPositionCategory(record.name);
        powerCostBase = PartDefine.GetPowerCost(record.name);
        partSetName = quality == PartQuality.Set10 ? PartDefine.GetPartSetName(record.name) : "";
        partImp = partType switch
        {
            PartType.MainFrame => sceneObject.Need<MainFrame>(),
            PartType.Weapon => sceneObject.Add<Weapon>(),
            PartType.ShieldGen => sceneObject.Add<ShieldGen>(),
            PartType.Module => sceneObject.Add<Module>(),
            _ => null,
        };
        partImp.Live()?.NewPart();
        LoadOwn();
    }

    // After each of these the unit must Recalc.
    public void PlugIn(Slot slot, AssembleUnit unit)
    {
        (slotPlug, this.unit, slot.partPlugin) = (slot, unit, this);
        transform.SetParent(slot.transform, keepWorld: false);
        transform.localPosition = default;
        if (slot.slotEnable is PartSub.WeaponHeavy or PartSub.WeaponLight)
            (transform.localAngle, transform.localScale) = (0, Vector3.One);
    }

    /// <summary>All but the hull.</summary>
    public void PlugOut()
    {
        if (unit != null && unit.rootPart == this)
            return;
        transform.SetParent(null);
        if (slotPlug != null)
            slotPlug.partPlugin = null;
        (slotPlug, unit) = (null, null);
    }
}
