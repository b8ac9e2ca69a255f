/// <summary>Craft that guard their ship choose what to do next.</summary>
public class UnitAICmd_AntiAirLightCarrier_Idle : UnitAICmd
{
    public override int cmdType => UnitAICmdType.Idle;
    protected new AntiAirLightCarrierUnitAI ai => (AntiAirLightCarrierUnitAI)base.ai;

    public override bool OnUpdate(float deltaTime, float time)
    {
        ai.ClearCmd();
        if (ai.home == null)
            return Next(UnitAICmdType.CarrierFree);
        ai.attackTarget = NearestCraft(ai.home.position);
        return Next(ai.attackTarget == null ? UnitAICmdType.CarrierBack : UnitAICmdType.CarrierAttack);
    }

    protected Unit? NearestCraft(Vector3 place) => UnitManager.SearchNearestUnit(place, ai.oppoPlayerId, 0, UnitType.LvSmall);

    protected bool Next(int cmd)
    {
        ai.PushCmd(cmd);
        return false;
    }
}

/// <summary>Fires at one after the other, those nearest to its ship first.</summary>
public class UnitAICmd_AntiAirLightCarrier_CarrierAttack : UnitAICmd_AntiAirLightCarrier_Idle
{
    public override int cmdType => UnitAICmdType.CarrierAttack;

    public override bool OnUpdate(float deltaTime, float time)
    {
        if (ai.attackTarget != null && ai.attackTarget.isAlive)
            return true;
        if (ai.home == null)
            return Next(UnitAICmdType.CarrierFree);
        ai.attackTarget = NearestCraft(ai.home.position);
        return ai.attackTarget != null || Next(UnitAICmdType.CarrierBack);
    }
}

/// <summary>Circles its ship.</summary>
public class UnitAICmd_AntiAirLightCarrier_CarrierBack : UnitAICmd_AntiAirLightCarrier_Idle
{
    public override int cmdType => UnitAICmdType.CarrierBack;

    public override bool OnUpdate(float deltaTime, float time)
    {
        if (ai.home == null)
            return Next(UnitAICmdType.CarrierFree);
        if (NearestCraft(ai.home.position) != null)
            return Next(UnitAICmdType.CarrierAttack);
        ai.unit.Command(UnitCtrlCmd.Carrier_MoveTo_Circle, ai.home.position);
        return true;
    }
}

/// <summary>Its ship is lost: it hunts as long as there is prey.</summary>
public class UnitAICmd_AntiAirLightCarrier_CarrierFree : UnitAICmd_AntiAirLightCarrier_Idle
{
    private float _aroundRadius;

    public override int cmdType => UnitAICmdType.CarrierFree;

    public override void OnEnter() => _aroundRadius = ai.fireDistance * VaelRandom.Range(0.7f, 1);

    public override bool OnUpdate(float deltaTime, float time)
    {
        if (ai.home != null)
            return false;
        var unit = ai.unit;
        if (ai.attackTarget == null || !ai.attackTarget.isAlive)
            ai.attackTarget = NearestCraft(unit.position);
        if (ai.attackTarget == null)
            return Next(UnitAICmdType.Leave);
        if ((ai.attackTarget.position - unit.position).Length() >= _aroundRadius)
            unit.Command(UnitCtrlCmd.Carrier_MoveTo_Straigt, ai.attackTarget.position);
        else
            unit.Command(UnitCtrlCmd.MoveTo, unit.position + unit.up * ai.fireDistance, ConstBattle.InvalidVector);
        return true;
    }
}
