/// <summary>An aura, power from each friend who dies under it, and invulnerability when its own ship is nearly lost.</summary>
public class SkillXueXingZhiLi : Skill
{
    private const float Cycle = 0.2f;

    [Value("buff")] public string buffName = "";
    [Value("holderBuff")] public string holderBuffName = "";
    [Value("wuDiBuff")] public string wuDiBuffName = "";
    [Value] public bool includeSelf;

    /// <summary>Of the hull.</summary>
    [Value(grows = true)] public float hpLowPercent = 20;

    // Seconds of invulnerability, and until the next one.
    [Value(grows = true)] public float wuDiTimer = 5, wuDiCoolDown = 100;

    /// <summary>On its own ship.</summary>
    public GivenBuff holder { get; private set; }

    private float _wait, _toStand;

    public override void OnNew() => mode = SkillCastMode.Passive;
    public override void OnInit() => (_wait, _toStand) = (0, 0);

    /// <summary>After a ban it is still there, with all that it has grown.</summary>
    public override void OnStartCast()
    {
        if (holder.now is null)
            holder = new GivenBuff(Buff.CreateAndAdd(unit, this, holderBuffName, holderBuffName, BuffGetMode.SkillPassive));
    }

    public override bool OnCasting()
    {
        _wait -= GameTime.deltaTime;
        _toStand -= GameTime.deltaTime;
        if (_wait > 0)
            return true;
        _wait = Cycle;
        if (_toStand <= 0 && unit.curHp < (int)(hpLowPercent * unit.hp * 0.01f))
        {
            Buff.CreateAndAdd(unit, this, wuDiBuffName, wuDiBuffName, BuffGetMode.SkillPassive);
            _toStand = wuDiCoolDown + wuDiTimer;
        }
        foreach (var friend in UnitManager.GetUnits(unit.playerId))
            if (friend != null && friend.isAlive && (includeSelf || friend != unit))
                Buff.CreateAndAdd(friend, this, buffName, buffName, BuffGetMode.Aura);
        return true;
    }
}
