/// <summary>Thinks for one unit: its AI first, then its skill caster, then its cards. Off until the battle has prepared the unit.</summary>
[UpdateOrder(BattleOrder.AI)]
public class UnitAILogic : EngineComponent
{
    public Unit unit;
    public UnitAI? unitAI;
    public BattleCardPlayer? cardPlayer;
    public UnitSkillCaster? unitSkillCaster;

    public void Init() { }
    public void OnUnitPrepared() { }
    public void OnUnitLeave() { }
    public void OnUnitFree() { }
    public void ChangeCardPlayerToHuman(bool anim = false) { }
    public void ChangeCardPlayerToComputer() { }
    public bool IsInHumanControl() => false;
}
