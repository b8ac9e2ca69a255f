/// <summary>What raises a part and its skills: what it brings itself, and what sets, its side and its carrier give.</summary>
public partial class Part
{
    /// <summary>It has other stars now, or a hero another place.</summary>
    private bool _isOwnOutdated;

    private bool isCaptain => slotPlug != null && slotPlug.isCaptainHero;

    public void SetLevel(int level) => levelBase = level;
    public void LevelUp(int count = 1) => SetLevel(levelBase + count);
    public void SetStar(int star) => (this.star, _isOwnOutdated) = (star, true);
    public void StarUp(int count = 1) => SetStar(star + count);

    /// <summary>Before each recalculation of its ship.</summary>
    public void Reload()
    {
        if (_isOwnOutdated)
            LoadOwn();
    }

    /// <summary>Whether a bonus can do anything for this part.</summary>
    public bool CanUse(Characteristic gift) =>
        CharAppliable.ApplyCheck(partType, partSub, [.. skillInfoList.skillInfos.Select(s => s.infoSkill)], gift.type, gift.target,
            PartDefine.GetItem(name)?.damageType ?? DamageType.Normal);

    // From the recalculation of its ship, each for all parts before the next.
    public void CalcPartSetChar(PartSetCharList sets)
    {
        if (partSetName != "")
            sets.Add(partSetName, name, quality, star);
    }

    public void ApplyPartSetChar(PartSetCharList sets) => sets.Give(this);

    public void ApplyGlobalChar()
    {
        foreach (var gift in unit!.player.globalChars.commonChars)
            if (CanUse(gift))
                charList.ApplyFromOther(gift);
    }

    /// <summary>Levels, which everything that grows is worked out from.</summary>
    public void ApplyCommonChar()
    {
        levelAdd = Gain(CharType.CommonLevelAdd) + partSub switch
        {
            PartSub.ModuleHero => Gain(CharType.HeroLevelAdd),
            PartSub.ModuleCarrierLight => Gain(CharType.CarrierLightLevelAdd) + Gain(CharType.CarrierLevelAdd),
            PartSub.ModuleCarrierHeavy => Gain(CharType.CarrierHeavyLevelAdd) + Gain(CharType.CarrierLevelAdd),
            _ => 0,
        };

        int Gain(CharType type)
        {
            charList.GetCharGain(type, out int add);
            return add;
        }
    }

    // The one part of a simple ship, which takes its quality from the part that launched it.
    public void LoadSimpleUnit(string unitName, int level, int star, SimpleUnit simpleUnit, Part? partCreator)
    {
        levelBase = level;
        this.star = star;
        partType = PartType.SimpleUnit;
        LoadSimple(unitName, partCreator == null ? SimpleUnitDefine.GetDefaultQuality(unitName) : partCreator.quality);
    }

    /// <summary>In its next life.</summary>
    public void ReloadSimpleUnit(string unitName, int level, int star, SimpleUnit simpleUnit, Part? partCreator)
    {
        levelBase = level;
        this.star = star;
        var now = partCreator == null ? 0 : partCreator.quality;
        if (now != quality)
            LoadSimple(unitName, now);
    }

    public void ApplyGlobalCharSimpleUnit(SimpleUnit simpleUnit, Unit? creator, Part? partCreator, bool additionalUseCreatorDriver)
    {
        var side = simpleUnit.player.globalChars;
        Take(side.commonChars);
        if (simpleUnit.defenceType is DefenceType.Light or DefenceType.Middle or DefenceType.Heavy)
            Take(side.carrierChars);
        Take(side.GetDefenceTypeChars(simpleUnit.techClass));
        Take(side.FindNameMatchChars(simpleUnit.unitName));
        Take(side.FindUnitNameChars(simpleUnit.unitName));
        if (additionalUseCreatorDriver && creator != null)
        {
            Take(side.FindNameMatchChars(creator.unitName));
            Take(side.FindUnitNameChars(creator.unitName));
        }

        if (creator is AssembleUnit carrier && carrier != null)
            TakeFor(i => Take(carrier.c4uInfoCreates[i].charList));
        if (partCreator != null && partCreator.c4uInfoPartSelf is { } module)
            Take(module.charList);
        if (GameState.isInBattle)
            TakeFor(i =>
            {
                foreach (var gifts in side.c4uAlls[i])
                    Take(gifts);
            });

        // For all, and for those of its class.
        void TakeFor(Action<int> take)
        {
            take(0);
            if (simpleUnit.defenceType is DefenceType.Light or DefenceType.Middle or DefenceType.Heavy)
                take((int)simpleUnit.defenceType);
        }

        void Take(List<Characteristic> gifts)
        {
            foreach (var gift in gifts)
                if (gift.type == CharType.UnitDodge ? simpleUnit.isLvSmall : gift.type != CharType.UnitDodgeLarge || simpleUnit.isLvLarge)
                    charList.ApplyFromOther(gift);
        }
    }

    /// <summary>Of a unit that can do nothing.</summary>
    public void InitEmpty()
    {
        partType = PartType.Error;
        levelBase = 1;
        star = 0;
        charList = new CharacteristicsList(this);
    }

    private void LoadSimple(string unitName, int quality)
    {
        this.quality = quality;
        skillInfoList.Clear();
        charList = new CharacteristicsList(this);
        skillInfoList.LoadXml_Fix(SimpleUnitDefine.GetFixSkillListNode(unitName), this);
        charList.LoadXml_FixSimple(SimpleUnitDefine.GetFixCharListNode(unitName), this);
    }

    /// <summary>Skills first: some characteristics are for parts with certain skills.</summary>
    private void LoadOwn()
    {
        _isOwnOutdated = false;
        skillInfoList.Clear();
        charList = new CharacteristicsList(this);
        if (PartDefine.GetItem(name) is { } definition)
        {
            skillInfoList.Load(this, definition);
            charList.LoadXml_Fix(definition.nodeFixCharList, this);
            charList.LoadXml_Flaw(definition.nodeFlawCharList, this);
            if (quality > 0)
                charList.LoadXml_StarUpUnlock(definition.nodeStarUpUnlockCharList, this);
            charList.LoadXml_Captain(definition.nodeCaptainCharList, this, isCaptain);
            skillInfoList.LoadXml_Captain(definition.nodeCaptainSkillList, this, isCaptain);
            if (partType == PartType.MainFrame && unit != null && !definition.disableInstructionSkill)
                skillInfoList.Load_InstructionSkills(unit.player, this);
        }

        skillInfoList.Load_Affix(dataPart, this);
        charList.Load_Affix(dataPart, this);
    }
}
