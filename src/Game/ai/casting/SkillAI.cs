/// <summary>Decides when a unit casts its skills, and on whom.</summary>
[ScriptFamily("SkillAILua")]
public abstract class SkillAI
{
    [NotForScripts] public virtual void New(Unit unit) { }

    public virtual void Init() { }

    /// <summary>Each frame.</summary>
    public virtual void Update() { }

    /// <summary>The skill can be cast now. True when it was.</summary>
    public virtual bool OnSkillReady(Skill skill) => false;
}

/// <summary>With its unit at hand, and ticks for what need not be asked in every frame.</summary>
public abstract class SkillAIBase : SkillAI
{
    private const float TimeUpdateInterval = 1;

    protected Unit unit = null!;

    private float _toSecond, _toTick;

    public sealed override void New(Unit unit)
    {
        this.unit = unit;
        OnNew();
    }

    public sealed override void Init() => OnInit();

    public override void Update()
    {
        _toSecond -= GameTime.deltaTime;
        if (_toSecond <= 0)
        {
            _toSecond += TimeUpdateInterval;
            OnTimeUpdate(TimeUpdateInterval, GameTime.time);
        }

        _toTick -= GameTime.deltaTime;
        if (_toTick <= 0)
        {
            _toTick += GameTime.LogicUnitTime;
            OnLUTUpdate(GameTime.LogicUnitTime, GameTime.time);
        }

        OnUpdate(GameTime.deltaTime, GameTime.time);
    }

    protected virtual void OnNew() { }
    protected virtual void OnInit() { }

    /// <summary>Each frame.</summary>
    protected virtual void OnUpdate(float deltaTime, float time) { }

    /// <summary>Each second.</summary>
    protected virtual void OnTimeUpdate(float deltaTime, float time) { }

    /// <summary>Every 0.05 seconds.</summary>
    protected virtual void OnLUTUpdate(float deltaTime, float time) { }
}

/// <summary>Keeps its skills until somebody hurts it.</summary>
public class SkillAIUnderFire : SkillAIBase
{
    private int _hull;
    private bool _isUnderFire;

    public override bool OnSkillReady(Skill skill) => _isUnderFire && skill.defaultTargetFinder?.AutoFind("") == true && skill.Cast();

    protected override void OnInit() => _hull = unit.curHp;

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        _isUnderFire = unit.curHp < _hull;
        _hull = unit.curHp;
    }
}

/// <summary>Casts whatever it can, on whomever the skill finds by itself.</summary>
public class SkillAIAutoAlways : SkillAI
{
    public override bool OnSkillReady(Skill skill) => skill.defaultTargetFinder?.AutoFind("") == true && skill.Cast();
}

public partial class SkillAILuaBridge
{
    public SkillAILuaBridge(string className, Unit unit) => Create(className, unit);
}
