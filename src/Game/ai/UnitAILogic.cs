/// <summary>Thinks for one unit: its AI first, then its skill caster, then its cards. Off until the battle has prepared the unit.</summary>
[UpdateOrder(BattleOrder.AI)]
public class UnitAILogic : EngineComponent
{
    [IsPlayed] private const string InControl = "InControl";

    public Unit unit;
    public UnitAI? unitAI;

    /// <summary>Ships with a captain have cards, all others a skill caster, or neither.</summary>
    public BattleCardPlayer? cardPlayer;

    public UnitSkillCaster? unitSkillCaster;

    private Effect? _light;

    public void Init()
    {
        unitAI?.Init();
        unitSkillCaster?.Init();
    }

    public void OnUnitPrepared() => unitAI?.OnUnitPrepared();
    public void OnUnitLeave() => unitAI?.OnUnitLeave();

    /// <summary>The unit was worked out anew, and its old skills are gone.</summary>
    internal void OnRecalc()
    {
        cardPlayer?.table.OnRecalc();
        unitSkillCaster?.OnRecalc();
    }

    /// <summary>Who comes back from the pool is another unit, and gets a mind of its own.</summary>
    public void OnUnitFree()
    {
        unitAI?.OnUnitFree();
        unitAI = null;
        unitSkillCaster?.Release();
        unitSkillCaster = null;
        cardPlayer?.Clear();
    }

    public override void OnDestroy()
    {
        (unitAI as IScripted)?.ReleaseLua();
        unitSkillCaster?.Release();
    }

    /// <summary>The AI itself decides what goes on outside a running battle.</summary>
    public override void Update()
    {
        unitAI?.Update();
        if (!Battle.isRunning)
            return;
        unitSkillCaster?.Update();
        cardPlayer?.Update();
    }

    public override void FixedUpdate() => unitAI?.FixedUpdate();

    public void ChangeCardPlayerToHuman(bool anim = false)
    {
        if (cardPlayer is null or { inHumanCtrl: true })
            return;
        cardPlayer.SetHumanCtrl(true);
        _light = unit.model.Live()?.UseEffect(InControl);
        unit.viewCtrl.Live()?.indicatorSet.OpenSelfMarkIndicator_HumanCtrl(this, autoHide: true);
    }

    public void ChangeCardPlayerToComputer()
    {
        if (!IsInHumanControl())
            return;
        cardPlayer!.SetHumanCtrl(false);

        // Else two ships would be marked as the player's.
        _light.Live()?.Stop();
        unit.viewCtrl.Live()?.indicatorSet.CloseSelfMarkIndicator(this);
    }

    public bool IsInHumanControl() => cardPlayer?.inHumanCtrl == true;
}
