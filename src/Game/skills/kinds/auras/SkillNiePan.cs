using System.Collections;

/// <summary>Lets its ship rise from the dead once, and then fire at everything.</summary>
public class SkillNiePan : Skill
{
    [Value("buff")] public string buffType = "";
    [Value] public string buffName = "";
    [Value, RefersTo(typeof(InfoBullet))] public string bullet1 = "", bullet2 = "";

    /// <summary>For both kinds of shots together, and for all battles of the ship.</summary>
    [Value(grows = true)] public int attackCount = 60;

    public override void OnNew()
    {
        mode = SkillCastMode.Passive;
        if (buffName == "")
            buffName = buffType;
        LoadAttackInfo(nameof(bullet1));
    }

    public override void OnStartCast() => Buff.CreateAndAdd(unit, this, buffType, buffName, BuffGetMode.Special);

    /// <summary>"StartAttack", from its buff.</summary>
    public override void Call(string method, object? data = null)
    {
        if (method != "StartAttack")
            return;
        Battle.StartTask(Fire(bullet1, unit.life));
        Battle.StartTask(Fire(bullet2, unit.life));
    }

    private IEnumerator Fire(string bullet, int life)
    {
        yield return new WaitForSecondsGameTime(VaelRandom.Range(0.1f, 0.3f));
        while (!Battle.isOver && unit != null && unit.isAlive && unit.life == life && attackCount >= 1)
        {
            attackCount--;
            var side = VaelRandom.Range(-90, 90);
            var way = unit.up.Flat().Turned(-side / 6);
            var muzzle = unit.position + new Vector3(way.Turned(-side) * (unit.boundRadius * 0.7f), 0);
            BulletManager.CreateBullet(bullet, new Vector3(way, 0), muzzle, unit, attackInfo!);
            yield return new WaitForSecondsGameTime(VaelRandom.Range(0.1f, 0.5f));
        }
    }
}
