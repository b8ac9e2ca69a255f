/// <summary>Fires over the bow. A volley that was ordered leaves the ship, even when it dies meanwhile.</summary>
public class SkillMissileLauncher : SkillVolley
{
    /// <summary>"AllSequence": one point after the other; "Sequence": all points side by side; "Together": at random. Nothing else fires.</summary>
    [Value] public string shootMode = "Sequence";

    public SkillMissileLauncher() => shootDuration = 0.2f;

    protected override bool isBackwards => false;

    public override void OnNew()
    {
        base.OnNew();
        if (shootDuration <= 0 && shootMode != "Together")
            shootDuration = 0.15f;
    }

    public override void OnStartCast()
    {
        bulletTarget.SetUnit(curTargetFinder?.GetUnit());
        switch (shootMode)
        {
            case "AllSequence":
                Cast_AllSequence();
                break;
            case "Sequence":
                Cast_Sequence();
                break;
            case "Together":
                Cast_Together();
                break;
        }
    }

    public void Cast_AllSequence() => FireInTurns();
    public void Cast_Sequence() => FireSideBySide(countOfPoint / 2, i => i * shootDuration / Math.Max(1, attackCount - 1));
    public void Cast_Together() => FireSideBySide(countOfPoint / 2, _ => shootDuration > 0 ? VaelRandom.Range(0, shootDuration) : 0);

    protected override bool MayLaunch() => true;
}

/// <summary>Gives its ship a buff as well.</summary>
public class SkillMissileLauncherAndBuff : SkillMissileLauncher
{
    [Value("buff")] public string buffType = "";
    [Value] public string buffName = "";

    public override void OnNew()
    {
        base.OnNew();
        forbidAvoid = true;
        if (buffName == "")
            buffName = buffType;
    }

    public override void OnStartCast()
    {
        base.OnStartCast();
        Buff.CreateAndAdd(unit, this, buffType, buffName, BuffGetMode.Special);
    }
}
