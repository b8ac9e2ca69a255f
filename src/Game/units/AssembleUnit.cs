/// <summary>A ship put together from parts.</summary>
public abstract class AssembleUnit : Unit
{
    public Part? rootPart;
    public Part[] allParts = [];
    public List<Weapon> heavyWeapons = [], mineWeapons = [], lightWeapons = [];
    public List<Part> moduleCarriers = [];
    public List<Module> moduleHeros = [];
    public Module? heroCaptain;
    public List<Skill> frigateSkills = [], carrierSkills = [];
    public BattleFrigateUnitList battleFrigateUnitList = new();
    public bool partError;

    public List<Unit> frigateUnits => battleFrigateUnitList.units;
    public override int powerSupply { get; set; }
    public override int cardPointMax { get; set; }
    public override int cardPointInit { get; set; }
    public int curPowerUsed { get; set; }
    public int leftPower => powerSupply - curPowerUsed;
    public override bool hasMineWeapon => mineWeapons.Count > 0;
    public override Model? model => rootPart != null ? rootPart.model : null;
    public override float fireDistance => 0;
    public override float mineDistance => 0;
    public override float fireAngle => 0;
    public override bool isLightWeaponFire => lightWeaponFireTimer > 0;
    public float lightWeaponFireTimer { get; protected set; }
    public bool isError => rootPart == null;
    public DataAssembleUnit? dataAssembleUnit { get; protected set; }

    public override void Reinit() { }
    public override void Valid() { }

    /// <summary>Opens the window in which light weapons fire. A skill does.</summary>
    public void LightWeaponFire(float duration) { }

    public void LightWeaponFireStop() { }
    public override void Recalc() { }
    public override void SetMainTarget(Unit? mainTarget = null) { }
    public override void SetTarget(int typeId, Unit? target = null) { }
    public List<Skill> GetCarrierSkillList() => [];
    public List<Skill> GetFrigateSkillList() => [];

    /// <summary>What becomes its cards.</summary>
    public Skill[] GetPlayabSkills(bool includeSkillCaster) => [];
}
