/// <summary>A ship put together from parts.</summary>
public abstract partial class AssembleUnit : Unit
{
    public Part? rootPart;
    public Part[] allParts = [];
    public List<Weapon> heavyWeapons = [], mineWeapons = [], lightWeapons = [];
    public List<Part> moduleCarriers = [];
    public List<Module> moduleHeros = [];
    public Module? heroCaptain;
    public List<Skill> frigateSkills = [], carrierSkills = [];
    public BattleFrigateUnitList battleFrigateUnitList = new();

    /// <summary>Some part of the design could not be made.</summary>
    public bool partError;

    /// <summary>Parts of the design that are not known here. They keep their places until others take these.</summary>
    internal readonly HashSet<int> unknownParts = [];

    public List<Unit> frigateUnits => battleFrigateUnitList.units;
    public override int powerSupply { get; set; }
    public override int cardPointMax { get; set; }
    public override int cardPointInit { get; set; }
    public int curPowerUsed { get; set; }
    public int leftPower => powerSupply - curPowerUsed;
    public override bool hasMineWeapon => mineWeapons.Count > 0;
    public override Model? model => rootPart != null ? rootPart.model : null;
    public override float fireDistance => Known(mainInfo.fireDistance, 15, "fireDistance");
    public override float mineDistance => Known(mainInfo.mineDistance, 10, "mineDistance");
    public override float fireAngle => Known(mainInfo.fireAngle, ConstBattle.LargeUnitStandardFireAngle, "fireAngle");
    public override bool isLightWeaponFire => lightWeaponFireTimer > 0;
    public float lightWeaponFireTimer { get; protected set; }
    public bool isError => rootPart == null;
    public DataAssembleUnit? dataAssembleUnit { get; protected set; }

    /// <summary>What its crew has learned beside the captains.</summary>
    protected virtual int[] crewPoints => [];

    /// <summary>Its own name, or that of its kind.</summary>
    public virtual string nameText => PartDefine.GetAssembleUnitNameText(rootPart!.name);

    public override void Reinit()
    {
        base.Reinit();
        lightWeaponFireTimer = 0;
        ForWeapons(static w => w.Init());
    }

    public override void Valid()
    {
        base.Valid();
        WhenWeaponsMayFire(static u => ((AssembleUnit)u).ForWeapons(static w => w.Valid()));
    }

    public override void Leave() => ForWeapons(static w => w.Leave());

    public override void Update()
    {
        if (GameTime.pause)
            return;
        var fights = isValid && GameState.isInBattle;
        if (fights)
        {
            lightWeaponFireTimer = Math.Max(0, lightWeaponFireTimer - GameTime.deltaTime);
            if (curHp < 1)
                Die();
        }

        base.Update();
        if (fights)
            GainCardPoints(GameTime.deltaTime);
    }

    /// <summary>Opens the window in which light weapons fire. A skill does.</summary>
    public void LightWeaponFire(float duration) => lightWeaponFireTimer += duration;

    public void LightWeaponFireStop() => lightWeaponFireTimer = 0;

    public override void SetMainTarget(Unit? mainTarget = null)
    {
        if (mainTarget == this.mainTarget)
            return;
        foreach (var weapon in heavyWeapons)
            weapon.SetMainTarget(mainTarget);
        base.SetMainTarget(mainTarget);
    }

    /// <summary>A large ship only cares for what it mines.</summary>
    public override void SetTarget(int typeId, Unit? target = null)
    {
        if (typeId != ConstBattle.UnitTargetType_Mine || typeTargets[typeId] == target)
            return;
        foreach (var weapon in mineWeapons)
            weapon.SetTarget(typeId, target);
        base.SetTarget(typeId, target);
    }

    public List<Skill> GetCarrierSkillList() => carrierSkills;
    public List<Skill> GetFrigateSkillList() => frigateSkills;

    /// <summary>What becomes its cards.</summary>
    public Skill[] GetPlayabSkills(bool includeSkillCaster) => GetCardSkills(includeSkillCaster);

    protected override void EndLife()
    {
        base.EndLife();
        ForWeapons(static w => w.Free());
    }

    private void ForWeapons(Action<Weapon> tell)
    {
        heavyWeapons.ForEach(tell);
        lightWeapons.ForEach(tell);
    }

    private void GainCardPoints(float seconds)
    {
        var most = cardPointMaxBuffed;
        if (cardPointRpsBuffed > 0 && cardPoint < most)
        {
            _cardTimer -= seconds;
            if (_cardTimer < 0)
            {
                _cardTimer += RecoverCycle;
                cardPoint += cardPointRpsBuffed * RecoverCycle;
            }
        }
        else
            _cardTimer = RecoverCycle;

        cardPoint = Math.Min(cardPoint, most);
    }
}
