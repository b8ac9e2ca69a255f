/// <summary>More defence for the hull. What it adds at its start it takes away at its end.</summary>
public class BuffDefenceAdd : Buff
{
    [Value(grows = true)] public int defenceAdd = 40;

    public override void OnStart() => unitOn.defenceBuffAdd += defenceAdd;
    public override void OnCancel(BuffCancelReason reason) => unitOn.defenceBuffAdd -= defenceAdd;
}

/// <summary>More defence for the shield.</summary>
public class BuffShieldDefenceAdd : Buff
{
    [Value(grows = true)] public int shieldDefenceAdd = 40;

    public override void OnStart() => Add(shieldDefenceAdd);
    public override void OnCancel(BuffCancelReason reason) => Add(-shieldDefenceAdd);

    private void Add(int defence)
    {
        if (unitOn.shield != null)
            unitOn.shield.defenceBuffAdd += defence;
    }
}

/// <summary>Heals do more for the ship.</summary>
public class BuffExtraMedicAddPercent : Buff
{
    [Value(grows = true)] public int extraMedicAddPercent = 40;

    public override void OnStart() => unitOn.extraMedicAddPercentBuffAdd += extraMedicAddPercent;
    public override void OnCancel(BuffCancelReason reason) => unitOn.extraMedicAddPercentBuffAdd -= extraMedicAddPercent;
}

/// <summary>Card points come faster.</summary>
public class BuffTgCardPointRpsAddPercent : Buff
{
    [Value(grows = true)] public float cardPointRspAddPercent = 10;

    private float _added;

    public override void OnInit(object? initData)
    {
        LastAsCast();
        _added = AttributeValueFmt.F2(unitOn.cardPointRps * cardPointRspAddPercent * 0.01f);
        varDisplayText = AttributeValueFmt.Percent(cardPointRspAddPercent);
    }

    public override void OnStart() => unitOn.cardPointRpsBuffAdd += _added;
    public override void OnCancel(BuffCancelReason reason) => unitOn.cardPointRpsBuffAdd -= _added;
}

/// <summary>And all large ships of the side get some at once.</summary>
public class BuffEnergyRongZhu : BuffTgCardPointRpsAddPercent
{
    [IsPlayed] private const string Gold = "LookPoints";

    [Value(grows = true)] public int cardPoint;

    public override void OnStart()
    {
        base.OnStart();
        foreach (var ship in UnitManager.GetLargeUnits(unitOn.playerId))
            if (ship != null && ship.isAlive)
            {
                ship.CardPointAdd(cardPoint);
                ship.model.Live()?.UseEffect(Gold);
            }
    }
}
