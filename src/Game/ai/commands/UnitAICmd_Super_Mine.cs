/// <summary>Captains say what they do at the ore, and show whom they attack.</summary>
public class UnitAICmd_Super_Mine : UnitAICmd_Large_Mine
{
    private UnitAIActionIndicatorSet? marks => unit.viewCtrl.Live()?.indicatorSet;

    public override void OnExit()
    {
        base.OnExit();
        marks?.CloseAttackTargetIndicator(this);
        marks?.CloseAttackRangeIndicator(this);
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        marks?.SetAttackTargetIndicator(this, ai.attackTarget);
        return base.OnUpdate(deltaTime, time);
    }

    protected override void SpeakOf(string work) => moveStrategy.heroWordCategory = work;

    protected override Unit? DetectMine(Unit? curTarget) => Tell(base.DetectMine(curTarget), curTarget, "MineTarget");

    protected override Unit? DetectMiner(Unit? curTarget, bool onlyMineShip) =>
        Tell(base.DetectMiner(curTarget, onlyMineShip), curTarget, "HelpTarget-ProjectMine");

    protected override Unit? DetectAttackTarget(Unit? curTarget)
    {
        var found = Tell(base.DetectAttackTarget(curTarget), curTarget, "AttackTarget-Mine");
        if (found != null && found != curTarget)
        {
            marks?.OpenAttackTargetIndicator(this, found);
            marks?.OpenAttackRangeIndicator(this);
        }

        return found;
    }

    /// <summary>Only of a new one.</summary>
    private Unit? Tell(Unit? found, Unit? curTarget, string word)
    {
        if (found != null && found != curTarget)
            unit.viewCtrl.Live()?.HeroWord(word);
        return found;
    }
}
