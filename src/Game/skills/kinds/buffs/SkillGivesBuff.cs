/// <summary>Gives its own ship a buff that looks after itself.</summary>
public abstract class SkillGivesBuff : Skill
{
    [Value("buff")] public string buffName = "";

    protected void Give(BuffGetMode mode) => Buff.CreateAndAdd(unit, this, buffName, buffName, mode);
}

/// <summary>The buff strikes with what this skill is worth, when its ship dies.</summary>
public class SkillChaoJiZiBao : SkillGivesBuff
{
    public override void OnNew()
    {
        mode = SkillCastMode.Passive;
        LoadAttackInfo();
    }

    public override void OnStartCast() => Give(BuffGetMode.SkillPassive);
}

public class SkillHeiDong : SkillGivesBuff
{
    public SkillHeiDong() => buffName = nameof(BuffHeiDong);

    public override void OnNew() => mode = SkillCastMode.Trigger;
    public override void OnStartCast() => Give(BuffGetMode.Special);
}

/// <summary>Each cast adds defence that stays to the end of the ship's life.</summary>
public class SkillJieGouHuaZhuangJia : SkillGivesBuff
{
    [Value(grows = true)] public int defence;

    public override void OnNew() => mode = SkillCastMode.Trigger;

    public override void OnStartCast()
    {
        unit.defenceBuffAdd += defence;
        Give(BuffGetMode.Normal);
    }
}

/// <summary>One craft for each great warship of the enemy. They come from behind the own lines and fly straight ahead.</summary>
public class SkillHuoLiFuGai : SkillGivesBuff
{
    private const float Behind = 40, Between = 5;

    [Value] public int unitCount;
    [Value, RefersTo(typeof(InfoBullet))] public string bullet = "";

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        LoadAttackInfo();
    }

    public override void OnStartCast()
    {
        var back = unit.playerId == BattlePlayerId.PlayerId_MainPlayer ? -1 : 1;
        var line = unit.position.Y;
        foreach (var friend in UnitManager.GetLargeUnits(unit.playerId))
            if (friend != null && friend.position.Y * back > line * back)
                line = friend.position.Y;

        var count = 0;
        foreach (var enemy in UnitManager.GetLargeUnits(BattlePlayerId.Opposite(unit.playerId)))
            if (count < unitCount && enemy is AssembleUnit && enemy != null && !enemy.isAsleep && !enemy.specialStateIgnore)
            {
                var place = new Vector3(enemy.position.X, line + back * (Behind + Between * count), 0);
                BulletManager.CreateBullet(bullet, new Vector3(0, -back, 0), place, unit, attackInfo!.Copy(), new BulletTarget(enemy));
                count++;
            }
        Give(BuffGetMode.Normal);
    }
}

/// <summary>All hangars launch a whole wing on top, and all small craft of the side fight better for a while.</summary>
public class SkillQunLangXiaoYing : SkillGivesBuff
{
    private const float Cycle = 0.5f;

    private readonly List<GivenBuff> _given = [];
    private float _wait;

    public SkillQunLangXiaoYing() => buffName = nameof(BuffCarrierAttackUp);

    public override void OnNew() => mode = SkillCastMode.Trigger;

    public override void OnStartCast()
    {
        if (unit is AssembleUnit ship)
            foreach (var launch in ship.GetCarrierSkillList())
                launch.Call("ForceCreateAgain", "");
        _wait = 0;
    }

    /// <summary>Those too that leave their hangar meanwhile.</summary>
    public override bool OnCasting()
    {
        _wait -= GameTime.deltaTime;
        if (_wait > 0)
            return true;
        _wait = Cycle;
        foreach (var craft in UnitManager.GetSmallUnits(unit.playerId))
            if (craft != null && craft.isAlive && !craft.HasBuff(buffName))
                _given.Add(new GivenBuff(Buff.CreateAndAdd(craft, this, buffName, buffName, BuffGetMode.Normal)));
        return true;
    }

    public override void OnEndCast()
    {
        foreach (var buff in _given)
            buff.TakeBack();
        _given.Clear();
    }
}
