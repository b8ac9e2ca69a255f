/// <summary>A ship made from one definition: fighters, frigates, towers, mines. The only kind that is pooled.</summary>
public class SimpleUnit : Unit
{
    /// <summary>Holds its level, star, characteristics and skills, as if it were one part.</summary>
    public Part part;

    public Weapon? weapon;

    /// <summary>What its side has for ships of its carrier's name counts for it, too.</summary>
    public bool additionalUseCreatorDriver;

    private readonly BulletTarget _aim = new();
    private Model? _model;

    /// <summary>The carrier whose gifts are in its values.</summary>
    private Unit? _giver;

    public override Model? model => _model;
    public override int score => player.units?.Get(unitName)?.GetScore() ?? DataGenericUnit.GetScore_(unitName, level, star);
    public override int powerSupply { get => 0; set { } }
    public override int cardPointMax { get => 0; set { } }
    public override int cardPointInit { get => 0; set { } }
    public override bool isLightWeaponFire => true;
    public override bool hasMineWeapon => weapon != null && weapon.isMine;
    public override float fireDistance => Known(mainInfo.fireDistance, 15, "fireDistance");
    public override float fireAngle => 45;
    public override float mineDistance => Known(mainInfo.mineDistance, 10, "mineDistance");

    /// <summary>As its technologies know it. To shots an escort is a heavy ship like any other.</summary>
    public DefenceType techClass => SimpleUnitDefine.GetDefenceType(unitName) == DefenceType.Middle ? DefenceType.Middle : defenceType;

    private bool hasLearnedShield => techClass == DefenceType.Heavy && player.talentTech?.GetTech(ZTTalentTechType.HeavyShield) > 0;

    public virtual void New(Model? model) => _model = model;

    public void Init(PlayerData player, string unitName, int level, int star, UnitHideFlag unitHideFlag, Unit? creator,
        Part? partCreator, BattleUnitContainer? container)
    {
        unitClass = UnitClass.Simple;
        this.unitName = unitName;
        this.player = player;
        this.unitHideFlag = unitHideFlag;
        this.creator = creator;
        this.partCreator = partCreator;
        unitContainer = container;
        sceneObject.name = $"{unitName}.{player.playerId}";
        if (SimpleUnitDefine.GetItem(unitName) is not { } definition)
        {
            VaelLog.Error($"SimpleUnit GetUnitDoc fail: {unitName}");
            return;
        }

        if (definition.nodeMainFrame is { } hull)
        {
            mainInfo.LoadInfo(hull, this);
            shieldInfo.LoadMainFrameInfo(hull);
        }

        engineInfo.LoadInfo(SimpleUnitDefine.GetEngineInfo(unitName), unitType);
        LayerManager.Place(this);
        part = sceneObject.Need<Part>();
        part.model = model;
        mainFrame = sceneObject.Need<MainFrame>();
        if (model.Live() is { } shown)
            flameCtrl.AddEffect(transform, shown);
        Init();

        if (definition.nodeWeapon is not null)
        {
            weapon = sceneObject.Add<Weapon>();
            weapon.NewSimpleUnit(unitName);
        }

        MatchShield();
        part.LoadSimpleUnit(unitName, level, star, this, partCreator);
        WorkOut();
        weapon.Live()?.Init();
        if (unitHideFlag == UnitHideFlag.Hide)
            Veil();
        unitCtrls.OnInit();
        InitComplete();
    }

    public override void Reinit()
    {
        base.Reinit();
        _aim.SetNone();
        weapon.Live()?.Init();
    }

    public override void Valid()
    {
        var comes = isBoring;
        base.Valid();
        // Skills raise all others, but nobody has one for this.
        if (comes && hasLearnedShield && shield != null && shield.hp > 0)
            shield.Open();
        WhenWeaponsMayFire(static u => ((SimpleUnit)u).weapon.Live()?.Valid());
    }

    public override void Leave() => weapon.Live()?.Leave();

    public override void Update()
    {
        if (GameTime.pause || !hideFlagBattleEnable)
            return;
        if (isValid && curHp < 1)
            Die();
        base.Update();
    }

    /// <summary>On each reuse: other level, other carrier or launching part, all values anew.</summary>
    public void SetLevel(int level, int star, Part? partCreator = null)
    {
        if (part == null)
            return;
        var (before, after) = (IdOf(this.partCreator), IdOf(partCreator));
        var isSame = before == after && ReferenceEquals(_giver, creator) && part.levelBase == level && part.star == star;
        this.partCreator = partCreator;
        if (before != after)
            part.ReloadSimpleUnit(unitName, level, star, this, partCreator);
        else
        {
            part.levelBase = level;
            part.star = star;
        }

        if (!isSame)
            Recalc();

        static int IdOf(Part? part) => part == null ? 0 : part.id;
    }

    public override void Recalc()
    {
        if (part == null)
            return;
        MatchShield();
        skillList.ClearOnRecalc();
        buffList.Clear();
        shieldInfo.Clear();
        engineInfo.Clear();
        mainInfo.Clear();
        WorkOut();
        aiLogic.OnRecalc();
    }

    public override void SetMainTarget(Unit? mainTarget = null)
    {
        if (mainTarget == this.mainTarget && _aim.isNone)
            return;
        _aim.SetNone();
        weapon.Live()?.SetMainTarget(mainTarget);
        base.SetMainTarget(mainTarget);
    }

    /// <summary>From towers, which aim at missiles too.</summary>
    public void SetMainTarget2(BulletTarget bulletTarget)
    {
        if (_aim.IsSame(bulletTarget) || _aim.isNone && bulletTarget.isNone && mainTarget == null)
            return;
        _aim.CopyFrom(bulletTarget);
        weapon.Live()?.SetMainTarget2(_aim);
        base.SetMainTarget(_aim.isTargetUnit ? _aim.unit : null);
    }

    public override void SetTarget(int type, Unit? target = null)
    {
        if (type < 0 || type >= typeTargets.Length || typeTargets[type] == target)
            return;
        if (hasMineWeapon)
            weapon!.SetTarget(type, target);
        base.SetTarget(type, target);
    }

    /// <param name="camera">Not needed: every camera sees it.</param>
    public void UnitHideFlag_Show(Camera? camera)
    {
        if (!BeginToShow())
            return;
        SetLayer(mainFrame.sceneObject, 0);
        ShowLights(true);
        flameCtrl.Idle(FlameCtrl.MAIN);
    }

    public void UnitHideFlag_Hide()
    {
        if (BeginToHide())
            Veil();
    }

    /// <summary>What it may play as cards.</summary>
    public Skill[] GetPlayabSkills(bool includeSkillCaster) => GetCardSkills(includeSkillCaster);

    protected override void EndLife()
    {
        base.EndLife();
        weapon.Live()?.Free();
    }

    private void Veil()
    {
        SetLayer(mainFrame.sceneObject, LayerManager.HiddenLayer);
        ShowLights(false);
    }

    /// <summary>Some bring a shield, others have one while their side knows how.</summary>
    private void MatchShield()
    {
        if (SimpleUnitDefine.GetHasShield(unitName) || hasLearnedShield)
            shieldGen = sceneObject.Need<ShieldGen>();
        else if (shieldGen != null)
        {
            shieldGen.Destroy();
            shieldGen = null;
            shield.Live()?.sceneObject.Destroy();
            shield = null;
        }
    }

    private void WorkOut()
    {
        ApplyCharacteristics();
        foreach (var share in GetAll<PartImp>())
            share.MC_CalAttributeAtUnit();
        mainInfo.Apply(this);
        engineInfo.Apply(this);
        var isNewShield = shieldInfo.shieldEnable && shield == null && hideFlagBattleEnable;
        if (isNewShield)
            shield = Shield.CreateShield();
        shieldInfo.AdjustInfoFromMainFrameModel(this);
        shieldInfo.Apply(shield, this);
        curHp = hp;
        SumUp();

        if (isNewShield)
            shield.Live()?.Init(this);
        part.skillInfoList.ApplySkillGenericAttr(this, part);
        if (!hideFlagBattleEnable)
            return;
        skillList.Add(this, part, part.skillInfoList);
        skillList.Init();
    }

    private void ApplyCharacteristics()
    {
        _giver = creator;
        part.charList.ClearOthers();
        part.ApplyGlobalCharSimpleUnit(this, creator, partCreator, additionalUseCreatorDriver);
        part.skillInfoList.LoadChar(part);
        part.ApplyCommonChar();
        level = part.level;
        star = part.star;
    }

    /// <summary>For screens that compare ships.</summary>
    private void SumUp()
    {
        Array.Clear(summaryAttr);
        Put(UnitSummaryAttrType.Hp, hp);
        Put(UnitSummaryAttrType.Defence, defence);
        if (weapon != null)
        {
            Put(UnitSummaryAttrType.Dps, weapon.dps);
            Put(UnitSummaryAttrType.Dph, weapon.dph);
        }

        Put(UnitSummaryAttrType.ShieldHp, shieldInfo.hp);
        Put(UnitSummaryAttrType.ShieldRps, shieldInfo.rps);
        Put(UnitSummaryAttrType.ShieldDefence, shieldInfo.defence);

        void Put(UnitSummaryAttrType type, int value) => summaryAttr[(int)type] = value;
    }
}
