/// <summary>The large ships of a fleet. Their captains differ in how they attack.</summary>
public abstract class SuperUnitAI : LargeMovableUnitAI
{
    protected void RegisterCommands<TFreeAttack>() where TFreeAttack : UnitAICmd, new()
    {
        RegisterCommon<TFreeAttack>();
        Register<UnitAICmd_Large_MoveUp>(UnitAICmdType.MoveUp);
        Register<UnitAICmd_Super_Mine>(UnitAICmdType.Mine);
    }
}

public class SuperUnitAI_Normal : SuperUnitAI
{
    protected override void OnNew()
    {
        base.OnNew();
        RegisterCommands<UnitAICmd_Large_FreeAttack>();
    }
}

/// <summary>Picks out what is quickest to sink.</summary>
public class SuperUnitAI_Calm : SuperUnitAI
{
    protected override void OnNew()
    {
        base.OnNew();
        RegisterCommands<UnitAICmd_Super_FreeAttack_ZhiNeng>();
    }
}

/// <summary>Fights from behind its friends, and flees to them.</summary>
public class SuperUnitAI_HouPai : SuperUnitAI
{
    /// <summary>How far it keeps off while a friend covers it.</summary>
    public float allowBackOffStayOutDistance { get; private set; }

    protected override void OnNew()
    {
        base.OnNew();
        RegisterCommands<UnitAICmd_Super_FreeAttack_HouPai>();
        avoidToBeAttacked = true;
        fireDistance = unit.fireDistance + 10;
        stayOutDistance = allowBackOffStayOutDistance = Math.Max(fireDistance - 20, DefaultStayOutDistance);
    }
}

/// <summary>Goes in nearer than any other large ship of its fleet.</summary>
public class SuperUnitAI_MangZhuang : SuperUnitAI
{
    protected override void OnNew()
    {
        base.OnNew();
        RegisterCommands<UnitAICmd_Large_FreeAttack>();
        stayOutDistance = 25;
    }

    public override void OnUnitPrepared()
    {
        base.OnUnitPrepared();
        GoAhead();
    }

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        GoAhead();
        RefreshVar(nameof(fireDistance));
    }

    private void GoAhead()
    {
        var nearest = float.MaxValue;
        foreach (var friend in UnitManager.GetLargeUnits(playerId))
            if (friend != null && friend.unitType == UnitType.Huge)
                nearest = Math.Min(nearest, friend.fireDistance);
        if (nearest < float.MaxValue)
            fireDistance = Math.Max(ConstBattle.LargeUnitMinFireDistance, nearest - 15);
    }
}

/// <summary>Attacks what a friend attacks.</summary>
public class SuperUnitAI_XieZuo : SuperUnitAI
{
    protected override void OnNew()
    {
        base.OnNew();
        RegisterCommands<UnitAICmd_Super_FreeAttack_XieZuo>();
        useOtherAttackTarget = true;
    }
}
