/// <summary>For a ship that has both guns of a pair.</summary>
public class SkillYingYongZanGe : Skill
{
    private static readonly string[] _pair = ["WL_10_F_YYRuiMing", "WL_10_F_YYZhenBao"];

    [Value("buff")] public string buffName = "";

    // What one stack of protection is worth, the strong one, and how long that lasts.
    [Value(grows = true)] public float percent, changePercent, changeTime;

    /// <summary>Seconds without a hit until all begins anew.</summary>
    [Value(grows = true)] public float keepTime;

    /// <summary>Hits for a stack, and how many stacks there are.</summary>
    [Value("count", grows = true)] public int weaponAttackCount;

    [Value("maxBuff", grows = true)] public int maxBuffCount;

    /// <summary>The next stack is the strong one.</summary>
    public bool canChange;

    public override void OnNew() => mode = SkillCastMode.Passive;

    public override void OnStartCast()
    {
        if (unit is AssembleUnit ship && _pair.All(gun => ship.lightWeapons.Exists(w => w.name == gun)))
            Buff.CreateAndAdd(unit, this, buffName, buffName, BuffGetMode.SkillPassive);
    }
}
