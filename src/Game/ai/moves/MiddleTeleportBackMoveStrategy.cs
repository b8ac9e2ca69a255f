/// <summary>Gets behind its target, at one leap when it can.</summary>
public class MiddleTeleportBackMoveStrategy(Unit unit, MiddleUnitAIMTool aimTool) : MiddleMoveStrategy(unit, aimTool)
{
    private const float RearAngle = 60, WingSpread = 90, ShortestLeap = 15, DefaultLeap = 60;

    private Skill? _skill;
    private float _longestLeap, _wait;
    private bool _isLeaping;

    protected override float stayTime => 5;

    protected override bool isInPlace =>
        CalcDistance(target!.position) < aroundDistance && VaelDir2D.CalAngle(unit.position - target.position, -target.up) < RearAngle;

    /// <summary>Without one it flies all the way.</summary>
    public void SetParam_Skill(Skill? skill) =>
        (_skill, _longestLeap) = (skill, skill?.attr.info.GetFloat(nameof(InfoSkill.Hints.teleportDistance), DefaultLeap) ?? DefaultLeap);

    protected override void OnSetOff() => (_isLeaping, _wait) = (false, VaelRandom.Range(0.5f, 1));

    protected override Vector3 NextOffset()
    {
        var turn = unit.IsInUnitGroup() ? PlaceInWing() : VaelRandom.Range(-RearAngle, RearAngle);
        return (-target!.up).Flat().Turned(turn).WithDepth(0) * (keepDistance + 1);
    }

    /// <summary>A wing spreads behind its target, each craft in a place of its own: two in one place would push each other for ever.</summary>
    private float PlaceInWing()
    {
        var (own, count) = (0, 0);
        foreach (var mate in unit.unitGroup!.units)
            if (mate == unit)
                own = count++;
            else if (mate != null && mate.isAlive)
                count++;
        return count < 2 ? 0 : WingSpread * (own / (count - 1f) - 0.5f);
    }

    protected override bool Leap(Vector3 offset, float seconds)
    {
        if (_isLeaping)
            return !unit.inTeleport;
        _wait -= seconds;
        var (place, isWorthIt) = (target!.position + offset, false);
        if (_wait <= 0 && _skill is not null && !unit.isForbidMove)
            isWorthIt = CalcDistance(place) is > ShortestLeap and var distance && distance < _longestLeap && !isInPlace;
        if (!isWorthIt || !_skill!.CanCast() || !_skill.Cast())
            return false;
        _isLeaping = true;
        ZTAudioPlayer.PlayBattle("Blink");
        unit.Teleport(place, VaelDir2D.DirToAngle(-offset), 0);
        return false;
    }
}
