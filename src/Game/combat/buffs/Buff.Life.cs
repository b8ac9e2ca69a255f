/// <summary>How a buff comes, works and goes. Its unit's list and the pool call these.</summary>
public partial class Buff
{
    private static readonly Dictionary<(string name, string type, int side), string> _keys = [];

    private string _shown = "";

    /// <summary>What its ship shows meanwhile; empty for nothing.</summary>
    protected virtual string look => srcSkill?.infoSkill.castEffect.receiverAction ?? "";

    // The only ways to give one. Null when the unit refuses it: a better one is there, or it was just dispelled.
    public static Buff? CreateAndAdd(Unit unitOn, Skill? srcSkill, string buffTypeName, string buffName, BuffGetMode buffGetMode) =>
        CreateAndAddWithData2(unitOn, srcSkill, buffTypeName, buffName, buffGetMode, null, -1);

    public static Buff? CreateAndAdd2(Unit unitOn, Skill? srcSkill, string buffTypeName, string buffName, BuffGetMode buffGetMode,
        float intputDuration, string? inputNameTextKey = null, string? inputIconName = null) =>
        CreateAndAddWithData2(unitOn, srcSkill, buffTypeName, buffName, buffGetMode, null, intputDuration, inputNameTextKey, inputIconName);

    public static Buff? CreateAndAddWithData(Unit unitOn, Skill? srcSkill, string buffTypeName, string buffName, BuffGetMode buffGetMode, object? initData) =>
        CreateAndAddWithData2(unitOn, srcSkill, buffTypeName, buffName, buffGetMode, initData, -1);

    /// <param name="initData">
    /// Who gives it, when that is no skill, for its numbers: a weapon, another part, a shot, a beam, a <see cref="Param"/> or the table of a script.
    /// Some classes want something else.
    /// </param>
    /// <param name="inputDuartion">Seconds; 0 for as long as the unit lives, less than 0 for what the buff itself says.</param>
    public static Buff? CreateAndAddWithData2(Unit unitOn, Skill? srcSkill, string buffTypeName, string buffName,
        BuffGetMode buffGetMode, object? initData, float inputDuartion, string? inputNameTextKey = null, string? inputIconName = null)
    {
        if (unitOn == null)
            return null;
        if (string.IsNullOrEmpty(buffTypeName))
            buffTypeName = srcSkill?.name ?? "";
        if (string.IsNullOrEmpty(buffName))
        {
            VaelLog.Warning2("Buff.CreateAndAdd: buffName不允许为空。暂时将从技能名字取。");
            buffName = srcSkill?.name ?? "";
        }

        if (buffTypeName == "" || buffName == "")
        {
            VaelLog.Error($"Buff.CreateAndAdd: {(buffTypeName == "" ? "buffTypeName" : "buffName")} is empty");
            return null;
        }

        Buff? buff = null;
        try
        {
            var caster = srcSkill?.unit;
            var key = KeyOf(buffName, buffTypeName, caster == null ? -1 : caster.playerId);
            if (!unitOn.buffList.CanAddAndRefresh(key, srcSkill is null ? 1 : ConstCore.GetGenericLevel(srcSkill.level, srcSkill.star), inputDuartion))
                return null;

            buff = BuffManager.Get(buffTypeName, buffName, key, buffGetMode);
            if (unitOn.buffList.IsInDispelDisable(buff))
            {
                BuffManager.Free(buff);
                return null;
            }
            if (inputDuartion >= 0)
                buff.duration = inputDuartion;
            if (!string.IsNullOrEmpty(inputNameTextKey))
                buff.nameTextKey = inputNameTextKey;
            if (!string.IsNullOrEmpty(inputIconName))
                buff.iconName = inputIconName;
            buff.Init(unitOn, srcSkill, initData);
            unitOn.buffList.Add(buff);
            BattleRecordDispatcher.BuffAdd(unitOn, caster.Live(), buff, true, srcSkill);
            return buff;
        }
        catch (Exception e)
        {
            VaelLog.Error("Buff.CreateAndAdd: ", e);
            if (buff is not null)
                BuffManager.Drop(buff);
            return null;
        }
    }

    public void New(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode)
    {
        this.buffTypeName = buffTypeName;
        this.buffName = buffName;
        this.buffKey = buffKey;
        this.buffGetMode = buffGetMode;
        givenMode = buffGetMode;
        OnNew();
    }

    public void Init(Unit unitOn, Skill? skill, object? initData)
    {
        this.unitOn = unitOn;
        InitSkill(skill);
        (star, level) = skill is null ? (0, 1) : (skill.star, skill.level);
        TakeNumbersOf(skill);
        TakeNumbersOf(initData);
        OnInit(initData);
        cancel = false;
        start = false;
        leftTime = duration;
    }

    /// <summary>Once its unit is on the field.</summary>
    public void Start()
    {
        if (start || unitOn.state != UnitState.Valid)
            return;
        OnStart();
        cancel = false;
        start = true;
        _shown = look;
        if (_shown != "")
            unitOn.EffectAction(_shown);
    }

    /// <summary>Its ship goes, dead or alive.</summary>
    public void Leave(bool isDie)
    {
        EndLook();
        OnLeave(isDie);
    }

    /// <summary>True when it is over.</summary>
    public bool Update()
    {
        if (!start)
            return false;
        if (cancel)
        {
            EndLook();
            return true;
        }
        if (duration > 0 && (leftTime -= GameTime.deltaTime) <= 0)
        {
            leftTime = 0;
            End(BuffCancelReason.TimeUp);
            return true;
        }
        OnUpdate();
        return false;
    }

    public void Refresh()
    {
        leftTime = duration;
        OnRefresh();
    }

    public void Cancel(BuffCancelReason reason)
    {
        if (isValidAndWork)
            End(reason);
    }

    public void Free(bool recycle)
    {
        if (recycle)
            BuffManager.Free(this);
        OnFree();
    }

    public void Delete() => OnDelete();

    /// <summary>The unit of its skill, while both are still there.</summary>
    public Unit? CheckSrcSkillUnit() => srcSkill?.CheckUnit();

    /// <summary>The Lua object of a buff written in Lua, else the buff.</summary>
    public object GetObj(ref bool isLua)
    {
        var half = (this as IScripted)?.lua;
        isLua = half is not null;
        return half ?? (object)this;
    }

    public string Debug() => $"{buffName}[{level},{star}][{buffTypeName},{buffGainType},{buffGetMode}]{(srcSkill is null ? "" : $"[{srcSkill.name}]")}";

    /// <summary>Those of different sides stand beside each other. Auras ask again and again, so each key is made once.</summary>
    private static string KeyOf(string name, string type, int side)
    {
        if (!_keys.TryGetValue((name, type, side), out var key))
            _keys[(name, type, side)] = key = $"{name}.{type}.{(side < 0 ? "*" : side)}";
        return key;
    }

    /// <summary>Whoever gives a buff says its numbers, in the words of the buff's class. Other data is for the class alone.</summary>
    private void TakeNumbersOf(object? giver)
    {
        switch (giver)
        {
            case Skill skill:
                Values.Fill(this, skill.attr.info);
                Values.Fill(this, skill.attr.attr);
                break;
            case Weapon { definition: { } definition } weapon:
                Values.Fill(this, definition, weapon.part);
                break;
            case Part part when PartDefine.GetInfo(part.name) is { } definition:
                Values.Fill(this, definition, part);
                break;
            case Bullet { info: { } shot }:
                Values.FillAll(this, shot.param);
                break;
            case VirtualBullet { info: { } beam }:
                Values.FillAll(this, beam.param);
                break;
            case Param numbers:
                Values.FillAll(this, numbers);
                break;
            case LuaTable table:
                Values.FillAll(this, table);
                break;
        }
    }

    private void EndLook()
    {
        if (_shown != "")
            unitOn.EffectActionStop(_shown);
        _shown = "";
    }

    private void End(BuffCancelReason reason)
    {
        cancel = true;
        EndLook();
        OnCancel(reason);
        srcSkill?.OnBuffCancel(reason);
    }
}
