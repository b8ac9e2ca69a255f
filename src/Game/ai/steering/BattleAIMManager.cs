/// <summary>The surroundings in which all steering tools see the other ships. <see cref="UnitManager"/> fills them.</summary>
public class BattleAIMManager : Manager<BattleAIMManager>, IBattleManager
{
    public SteeringPerceiver perceiver { get; private set; } = null!;

    public override void Awake()
    {
        base.Awake();
        foreach (var label in UnitManager.surroundingLabels)
            sceneObject.Add<SteeringEnvironment>().label = label;
        perceiver = sceneObject.Add<SteeringPerceiver>();
    }

    public void BattleBegin() => SteeringContext.Restart();
    public void BattleEnd() { }
}
