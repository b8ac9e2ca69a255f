/// <summary>From a stored design to a ship, and from its parts to its values.</summary>
public abstract partial class AssembleUnit
{
    // By DefenceType, up to heavy ones; the first is for all.
    public readonly C4UInfo[] c4uInfoCreates, c4uInfoAlls;

    public readonly SimMainInfo simInfo = new();
    public readonly PartSetCharList partSetCharList = new();
    private readonly List<Slot> _slots = [];

    protected AssembleUnit()
    {
        c4uInfoCreates = [.. Enumerable.Range(0, 4).Select(_ => new C4UInfo(C4UType.Create, this))];
        c4uInfoAlls = [.. Enumerable.Range(0, 4).Select(_ => new C4UInfo(C4UType.All, this))];
    }

    public override void Recalc()
    {
        if (rootPart == null)
            return;
        SortParts();
        var isNewShield = MatchShield();
        skillList.ClearOnRecalc();
        buffList.Clear();
        ApplyCharacteristics();
        AddUp();
        SumUp();
        LoadSkills();
        aiLogic.OnRecalc();
        level = rootPart.level;
        star = rootPart.star;
        if (isNewShield)
            shield.Live()?.Init(this);
        if (hideFlagBattleEnable)
            foreach (var skill in frigateSkills)
                skill.Cast();
    }

    /// <summary>Outside battles, whose manager leaves out the whole ship, a fault in one ship must not keep the player from all others.</summary>
    /// <param name="ownStyle">Of the hull. Parts have that of the faction.</param>
    protected void Assemble(DataAssembleUnit data, string ownStyle, UnitHideFlag unitHideFlag)
    {
        try
        {
            Build(data, ownStyle, unitHideFlag);
        }
        catch (Exception e) when (!hideFlagBattleEnable)
        {
            VaelLog.Error($"AssembleUnit._Init error: {this}:", e);
            partError = true;
            rootPart.Live()?.sceneObject.Destroy();
            rootPart = null;
            allParts = [];
        }
    }

    private void Build(DataAssembleUnit data, string ownStyle, UnitHideFlag unitHideFlag)
    {
        dataAssembleUnit = data;
        partError = false;
        unknownParts.Clear();
        this.unitHideFlag = unitHideFlag;
        if (data.parts.Get(data.rootId) is not { } hull)
        {
            partError = true;
            VaelLog.Error($"AssembleUnit._Init: there is no hull {data.rootId}");
            return;
        }

        if (PartDefine.GetInfo(hull.name) is { } info)
        {
            unitName = info.GetAttribute("unitName");
            shieldInfo.LoadMainFrameInfo(info);
            mainInfo.LoadInfo(info, this);
        }

        sceneObject.name = $"{unitName}.{playerId}";
        engineInfo.LoadInfo(PartDefine.GetInfoEngine(hull.name), unitType);
        LayerManager.Place(this);
        Init();

        var root = sceneObject.Need<Slot>();
        root.slotEnable = PartSub.MainFrame;
        rootPart = Part.CreatePart(data.rootId, root, this, faction, ownStyle);
        if (rootPart == null)
        {
            partError = true;
            return;
        }

        LayerManager.Place(this);
        mainFrame = rootPart.Get<MainFrame>()!;
        if (model.Live() is { } shown)
            flameCtrl.AddEffect(shown.transform, shown);
        FillSlots(data);

        shieldInfo.AdjustInfoFromMainFrameModel(this);
        Recalc();
        ForWeapons(static w => w.Init());
        if (unitHideFlag == UnitHideFlag.Hide)
            ShowLights(false);
        unitCtrls.OnInit();
        InitComplete();
    }

    /// <summary>Writes down which part sits where. Parts in slots that are locked wait there, and so do unknown ones.</summary>
    protected void SaveDesign(DataAssembleUnit data)
    {
        data.rootId = rootPart!.id;
        data.slots.RemoveAll(stored => _slots.Find(slot => slot.name == stored.name) is var slot
            && (slot == null || (IsOpen(slot) && (slot.partPlugin != null || !unknownParts.Contains(stored.id)))));
        var isAnyTwice = false;
        foreach (var slot in _slots)
            if (slot.partPlugin.Live() is { } part)
                if (data.slots.Exists(stored => stored.id == part.id))
                {
                    VaelLog.Error($"AssembleUnit.SaveSlots: save id part found, remove it. rootId={data.rootId},partId={part.id}");
                    part.PlugOut();
                    part.sceneObject.DestroyImmediate();
                    isAnyTwice = true;
                }
                else
                    data.slots.Add(new DataAssembleUnit.SSlot(slot.name, part.id));

        // The guns that are left must not remember one that is gone.
        if (isAnyTwice)
            Recalc();
    }

    private void FillSlots(DataAssembleUnit data)
    {
        _slots.Clear();
        VaelTransformFind.FindChildrenExecWithTag(rootPart!.transform, Const.Tag_Slot, place =>
        {
            if (place.Get<Slot>() is { } slot)
                _slots.Add(slot);
        });
        var style = InfoFaction.GetDefaultStyle(faction);
        foreach (var (name, id) in data.slots)
        {
            var slot = id > 0 ? _slots.Find(s => s.name == name) : null;
            if (slot != null && IsOpen(slot))
                Part.CreatePart(id, slot, this, faction, style);
        }
    }

    private bool IsOpen(Slot slot) => this is PrefabUnit || slot.IsUnlock(rootPart!.star, rootPart.level, player.permissions);

    private void SortParts()
    {
        model.Live()?.ClearChildModel();
        heavyWeapons.Clear();
        mineWeapons.Clear();
        lightWeapons.Clear();
        moduleCarriers.Clear();
        moduleHeros.Clear();
        heroCaptain = null;
        shieldGen = null;

        // Towers on the hull have parts of their own.
        allParts = [.. GetAllBelow<Part>().Where(part => part.unit == this)];
        foreach (var part in allParts)
            switch (part.partSub)
            {
                case PartSub.ShieldGen:
                    shieldGen = part.Get<ShieldGen>();
                    break;
                case PartSub.WeaponHeavy or PartSub.WeaponLight when part.Get<Weapon>() is { } weapon:
                    if (part.model != null)
                        model.Live()?.AddChildModel(part.model);
                    (part.partSub == PartSub.WeaponHeavy ? heavyWeapons : lightWeapons).Add(weapon);
                    if (part.partSub == PartSub.WeaponHeavy && weapon.isMine)
                        mineWeapons.Add(weapon);
                    break;
                case PartSub.ModuleHero when part.Get<Module>() is { } hero:
                    moduleHeros.Add(hero);
                    if (part.slotPlug.Live()?.isCaptainHero == true)
                        heroCaptain = hero;
                    break;
                case PartSub.ModuleCarrierLight:
                    moduleCarriers.Add(part);
                    break;
            }
    }

    /// <summary>Has a shield that fits its generator, or none. True for a new one.</summary>
    private bool MatchShield()
    {
        if (shieldGen == null)
        {
            shield.Live()?.sceneObject.Destroy();
            shield = null;
            return false;
        }

        PartDefine.GetModelRef(shieldGen.name, out var modelName, out _, out var color);
        if (shield != null && shield.modelName == Shield.NameOf(modelName))
            return false;
        shield.Live()?.sceneObject.Destroy();
        shield = Shield.CreateShield(modelName, color);
        return shield != null;
    }

    /// <summary>Each step for all parts before the next: what one part gives to others must be known first.</summary>
    private void ApplyCharacteristics()
    {
        ForParts(static p => p.charList.ClearOthers());
        ForParts(static p => p.Reload());
        partSetCharList.Clear();
        ForParts(p => p.CalcPartSetChar(partSetCharList));
        ForParts(p => p.ApplyPartSetChar(partSetCharList));
        foreach (var part in allParts)
            foreach (var gift in part.charList.charList.Where(c => c.scope == CharScope.Global && ReferenceEquals(c.provider, part)).ToArray())
                foreach (var other in allParts)
                    if (other != part && other.CanUse(gift))
                        other.charList.ApplyFromOther(gift);
        ForParts(static p =>
        {
            p.ApplyGlobalChar();
            p.skillInfoList.LoadChar(p);
            p.ApplyCommonChar();
        });
        GatherStatPoints();
        GatherForSimpleUnits();
    }

    private void GatherForSimpleUnits()
    {
        Load(c4uInfoCreates, CharType.C4UCreateHpAddPercent);
        Load(c4uInfoAlls, CharType.C4UAllHpAddPercent);
        c4uInfoCreates[0].AddStatPoints(statPoint!);
        for (var i = 0; i < c4uInfoAlls.Length; i++)
            player.globalChars.c4uAlls[i].Add(c4uInfoAlls[i].charList);
        foreach (var part in allParts)
            if (part.partSub is PartSub.ModuleCarrierLight or PartSub.ModuleCarrierHeavy)
                (part.c4uInfoPartSelf ??= new C4UInfo(C4UType.PartSelf, this)).Load([part],
                    part.partSub == PartSub.ModuleCarrierHeavy ? CharType.C4UPartSelfHeavyHpAddPercent : CharType.C4UPartSelfLightHpAddPercent,
                    CharType.UnitDodge, CharType.UnitDodgeLarge);

        // Twelve types for all, then twelve for light ones, then twelve for heavy ones.
        void Load(C4UInfo[] infos, CharType first)
        {
            infos[(int)DefenceType.None].Load(allParts, first, CharType.UnitDodge, CharType.UnitDodgeLarge);
            infos[(int)DefenceType.Light].Load(allParts, first + 12, CharType.UnitDodge);
            infos[(int)DefenceType.Heavy].Load(allParts, first + 24, CharType.UnitDodgeLarge);
        }
    }

    private void GatherStatPoints()
    {
        statPoint = new UnitStatPointInfo();
        moduleHeros.ForEach(static h => h.CalcStatPointAndApply());
        for (var stat = 0; stat < crewPoints.Length; stat++)
            statPoint.Add(stat, crewPoints[stat] * CrewPoints.Worth, heroLevel: 1);
    }

    private void AddUp()
    {
        shieldInfo.Clear();
        engineInfo.Clear();
        mainInfo.Clear();
        simInfo.Clear();
        foreach (var part in allParts)
            part.GetAll<PartImp>().ForEach(static share => share.MC_CalAttributeAtPart());
        simInfo.Apply(this);
        mainInfo.Apply(this);
        shieldInfo.Apply(shield, this);
        engineInfo.Apply(this);
        curHp = hp;
    }

    private void LoadSkills()
    {
        ForParts(p => p.skillInfoList.ApplySkillGenericAttr(this, p));
        if (unitHideFlag is UnitHideFlag.Hide or UnitHideFlag.ShowButNoBattle)
            return;
        ForParts(p => skillList.Add(this, p, p.skillInfoList));
        skillList.Init();
        frigateSkills = skillList.GetFrigateList();
        carrierSkills = skillList.GetCarrierList();
    }

    /// <summary>For screens that compare ships.</summary>
    private void SumUp()
    {
        Array.Clear(summaryAttr);
        SumUp(heavyWeapons, UnitSummaryAttrType.DpsHeavy, UnitSummaryAttrType.DphHeavy);
        SumUp(lightWeapons, UnitSummaryAttrType.DpsLight, UnitSummaryAttrType.DphLight);
        summaryAttr[(int)UnitSummaryAttrType.Hp] = hp;
        summaryAttr[(int)UnitSummaryAttrType.Defence] = defence;
        if (shield == null)
            return;
        summaryAttr[(int)UnitSummaryAttrType.ShieldHp] = shield.hp;
        summaryAttr[(int)UnitSummaryAttrType.ShieldRps] = shield.rps;
        summaryAttr[(int)UnitSummaryAttrType.ShieldDefence] = shield.defence;
    }

    /// <param name="dps">The sum; the greatest and the average follow it.</param>
    /// <param name="dph">The sum; the greatest follows it.</param>
    private void SumUp(List<Weapon> weapons, UnitSummaryAttrType dps, UnitSummaryAttrType dph)
    {
        foreach (var weapon in weapons)
        {
            summaryAttr[(int)UnitSummaryAttrType.Dps] += weapon.dps;
            summaryAttr[(int)UnitSummaryAttrType.Dph] += weapon.dph;
            summaryAttr[(int)dps] += weapon.dps;
            summaryAttr[(int)dph] += weapon.dph;
            summaryAttr[(int)dps + 1] = Math.Max(summaryAttr[(int)dps + 1], weapon.dps);
            summaryAttr[(int)dph + 1] = Math.Max(summaryAttr[(int)dph + 1], weapon.dph);
        }

        if (weapons.Count > 0)
            summaryAttr[(int)dps + 2] = summaryAttr[(int)dps] / weapons.Count;
    }

    private void ForParts(Action<Part> tell) => Array.ForEach(allParts, tell);
}
