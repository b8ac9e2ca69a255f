/// <summary>Casts the skills of units that have no cards.</summary>
public class UnitSkillCaster
{
    private const float Interval = 0.1f;

    private readonly Unit _unit;
    private readonly SkillAI _ai;
    private Skill[] _skills = [];
    private float _timer;

    /// <param name="unitSkillAIName">The class that decides; without it every skill is cast as soon as it can be.</param>
    public UnitSkillCaster(Unit unit, string unitSkillAIName)
    {
        SkillAI? made = null;
        if (!LuaUtils.SmartCreate<SkillAI>(unitSkillAIName, type => made = (SkillAI)Activator.CreateInstance(type)!,
            lua => made = new SkillAILuaBridge(lua, unit)))
            VaelLog.Warning("Create SkillAI fail : " + unitSkillAIName);
        _ai = made ?? new SkillAIAutoAlways();
        _ai.New(unit);
        _unit = unit;
        OnRecalc();
    }

    public void Init() => _ai.Init();
    internal void Release() => (_ai as IScripted)?.ReleaseLua();

    internal void OnRecalc() =>
        _skills = _unit is AssembleUnit ship ? ship.GetPlayabSkills(includeSkillCaster: true) : ((SimpleUnit)_unit).GetPlayabSkills(includeSkillCaster: true);

    public void Update()
    {
        _ai.Update();
        _timer -= GameTime.deltaTime;
        if (_timer > 0)
            return;
        _timer += Interval;
        foreach (var skill in _skills)
            if (skill.CanCast())
                _ai.OnSkillReady(skill);
    }
}
