using System.Collections;

/// <summary>Turns hits on a rock into ore: each percent of the rock that is shot away flies to whoever shot.</summary>
public class BuffMine : Buff
{
    private const string Particle = "BattleObject/MineCollectionParticle";
    private const float SecondsBetween = 0.03f;

    private int _loose;

    public override void OnNew() => attackByEffect = true;
    public override void OnInit(object? initData) => _loose = 0;

    public override void OnFinalDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource)
    {
        var onePercent = unitOn.hp / 100;
        // A rock has no more ore than it has left.
        _loose += Math.Min(realDamageFinal, unitOn.curHp);
        if (onePercent < 1 || _loose <= onePercent)
            return;
        var mined = _loose / onePercent;
        _loose -= mined * onePercent;
        Battle.statistics.mineCollect += mined * 0.01f;
        Battle.StartTask(LetFly(mined * VaelRandom.RangeInt(1, 3), target.point.WithDepth(0), unitOn.faction, unitOn.style, attacker));
    }

    private static IEnumerator LetFly(int count, Vector3 place, int faction, string style, Unit? collector)
    {
        for (var i = 0; i < count; i++)
        {
            if (i > 0)
                yield return new WaitForSecondsGameTime(SecondsBetween);
            var ore = BattleObjectManager.CreateObjectDirectly(Particle, faction, style, place, 0);
            if (ore != null)
                ore.Need<MineCollectionParticle>().Init(collector);
        }
    }
}

/// <summary>The name by which a battle asks for it.</summary>
public class BuffBuiltInMine : BuffMine;
