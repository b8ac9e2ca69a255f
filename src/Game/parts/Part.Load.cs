/// <summary>What a part is, from its record; and where it sits.</summary>
public partial class Part
{
    public void Load(DataPart record)
    {
        dataPart = record;
        id = record.id;
        ilvl = record.ilvl;
        potential = record.potential;
        levelBase = record.level;
        star = record.star;
        quality = record.quality;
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
        slotPlug = slot;
        this.unit = unit;
        slot.partPlugin = this;
        transform.SetParent(slot.transform, keepWorld: false);
        transform.localPosition = default;
        _isOwnOutdated |= partSub == PartSub.ModuleHero;
        if (slot.slotEnable is PartSub.WeaponHeavy or PartSub.WeaponLight)
        {
            transform.localAngle = 0;
            if (model != null)
                transform.localScale = new Vector3(model.refScale);
        }
    }

    /// <summary>All but the hull.</summary>
    public void PlugOut()
    {
        if (unit != null && unit.rootPart == this)
            return;
        transform.SetParent(null);
        if (slotPlug != null)
            slotPlug.partPlugin = null;
        slotPlug = null;
        unit = null;
    }
}
