/// <summary>Large units, moving or not.</summary>
public abstract class LargeUnitAI : UnitAIBase
{
    /// <summary>It attacks what its friends attack.</summary>
    public bool useOtherAttackTarget
    {
        get => GetBoolProperty(UnitAIPropertyIndex.Bool_UseOtherAttackTarget);
        set => SetBoolProperty(UnitAIPropertyIndex.Bool_UseOtherAttackTarget, value);
    }

    /// <summary>It keeps behind its friends.</summary>
    public bool avoidToBeAttacked
    {
        get => GetBoolProperty(UnitAIPropertyIndex.Bool_AvoidToBeAttacked);
        set => SetBoolProperty(UnitAIPropertyIndex.Bool_AvoidToBeAttacked, value);
    }
}

/// <summary>Large ships that go where they want.</summary>
public abstract class LargeMovableUnitAI : LargeUnitAI
{
    protected const float DefaultStayOutDistance = 30;

    public LargeUnitAIMTool aimTool = null!;
    public FocusTargetMoveStrategy moveStrategy = null!;
    public DestinationMoveStrategy destMoveStrategy = null!;

    protected override void OnNew()
    {
        stayOutDistance = DefaultStayOutDistance;
        aimTool = LargeUnitAIMTool.Create(unit);
        moveStrategy = new FocusTargetMoveStrategy(unit, aimTool);
        destMoveStrategy = new DestinationMoveStrategy(unit, aimTool);
    }
}
