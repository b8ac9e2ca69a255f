using System.Collections;

/// <summary>Ships in a ring around its target, one after the other. Their skills strike with what this one is worth.</summary>
public class SkillMechanicalBallCreate : Skill
{
    private const float SecondsBetween = 0.3f;

    // Degrees from the bow of the target. Each round begins a little further.
    private static readonly int[] _angles = [150, 210, 30, -30];
    private const int FurtherEachRound = 15;

    [Value, RefersTo(typeof(SimpleUnitDefine))] public string unitName = "";
    [Value(grows = true)] public int unitCount;
    [Value] public int createDistanceToTarget;

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        LoadAttackInfo();
    }

    public override void OnStartCast()
    {
        var target = curTargetFinder?.GetUnit();
        if (target != null)
            Battle.StartTask(Create(new KeptUnit(target), unit.playerId, unit.faceAngle));
    }

    private IEnumerator Create(KeptUnit kept, int side, float angle)
    {
        for (var i = 0; i < unitCount; i++)
        {
            if (i > 0)
                yield return new WaitForSecondsGameTime(SecondsBetween);
            if (kept.Live() is not { isFree: false } target)
                yield break;
            var way = target.up.Flat().Turned(_angles[i % _angles.Length] + FurtherEachRound * (i / _angles.Length));
            var distance = (createDistanceToTarget + target.boundRadius2) * VaelRandom.Range(0.9f, 1.1f);
            var ball = BattleUnitCreator.CreateSimpleUnitEx(true, side, unitName, level, star, target.position + new Vector3(way * distance, 0), angle);
            if (ball == null)
                continue;
            foreach (var skill in ball.skillList.skills)
                skill.Call("SetPrimarySkill", this);
        }
    }
}
