using System.Collections;

/// <summary>What the module that carries the skill launches.</summary>
public abstract class SkillModuleLaunch : Skill
{
    /// <summary>Which of the module's entries.</summary>
    [Value(grows = true)] public int unitCreateIndex;

    protected string unitName = "", positionType = "Forward";
    protected int unitCount = 1;
    protected float createDistance = 3;

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        if (part == null)
        {
            VaelLog.Error($"{GetType().Name} need a skill.part");
            return;
        }
        unitName = PartDefine.GetCreateUnitName(part.name, unitCreateIndex);
        unitCount = PartDefine.GetCreateUnitCount(part.name, unitCreateIndex);
        createDistance = PartDefine.GetCreateUnitPositionDisOffset(part.name, unitCreateIndex) + unit.shieldRadius;
        var place = PartDefine.GetCreateUnitPositionType(part.name, unitCreateIndex);
        if (IsKnown(place))
            positionType = place;
        else
            VaelLog.Error($"{GetType().Name} positionType error: positionType={place}");
    }

    protected virtual bool IsKnown(string positionType) => positionType is "Forward" or "Backward";
}

/// <summary>Fills a wing of small craft up again.</summary>
public class SkillModuleCarrier : SkillModuleLaunch
{
    // Degrees to the right of the way they leave, and seconds.
    private static readonly float[] _angles = [0, -30, 30, -15, 15, -45, 45, -60, 60, -75, 75, -90, 90];
    private static readonly float[] _delays = [0, 0, 0, 0.3f, 0.3f, 0.6f, 0.6f, 0, 0.3f, 0.3f, 0.6f, 0.6f, 0, 0];

    /// <summary>Degrees, less than half of what lies between two craft of one wing.</summary>
    private const float BetweenWings = 7;

    private readonly List<KeptUnit> _wing = [];

    /// <summary>The craft of one launch fly together.</summary>
    private Unit? _leader;

    public override void OnStartCast()
    {
        _wing.RemoveAll(static craft => craft.Live()?.isAlive != true);
        Launch(unitCount - _wing.Count, unit.up, joinsWing: true);
    }

    /// <summary>"ForceCreateAgain" launches a whole wing on top, which no later launch counts.</summary>
    public override void Call(string method, object? data = null)
    {
        if (method == "ForceCreateAgain")
            Launch(unitCount, new Vector3(unit.transform.up, 0), joinsWing: false);
    }

    private void Launch(int count, Vector3 ahead, bool joinsWing)
    {
        _leader = null;
        if (part == null)
            return;

        // Hangars of one kind launch at the same moment: their wings leave side by side, or each would hide the other for good.
        var aside = BetweenWings * ((unit as AssembleUnit).Live()?.allParts.TakeWhile(other => other != part).Count(other => other.name == part.name) ?? 0);
        for (var i = 0; i < count; i++)
        {
            var way = ahead.Flat().Turned(aside - _angles[i % _angles.Length] - (positionType == "Backward" ? 180 : 0));
            Battle.StartTask(Launching(_delays[i % _delays.Length], unit.transform.position + new Vector3(way * createDistance, 0), unit.faceAngle, joinsWing));
        }
    }

    private IEnumerator Launching(float delay, Vector3 place, float angle, bool joinsWing)
    {
        if (delay > 0)
            yield return new WaitForSecondsGameTime(delay);
        // The module goes with its ship.
        var craft = part == null ? null : BattleUnitCreator.CreateSimpleUnitByModuleCarrier(part, unitName, level, star, place, angle);
        if (craft == null)
            yield break;
        _leader = craft.SetUnitGroup(_leader);
        if (joinsWing)
            _wing.Add(new KeptUnit(craft));
    }
}
