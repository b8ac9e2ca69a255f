// How captains differ at their cards. Personalities name these classes.

public class BattleCardPlayerAI_Normal : BattleCardPlayerAI;

public class BattleCardPlayerAI_Calm : BattleCardPlayerAI
{
    protected override void SetupParams()
    {
        base.SetupParams();
        Prefer(1, 1, CardUsageTypeLua.Debuff, CardUsageTypeLua.BuffSelf);
    }
}

public class BattleCardPlayerAI_HouPai : BattleCardPlayerAI
{
    protected override void SetupParams()
    {
        base.SetupParams();
        Prefer(2, 2, CardUsageTypeLua.Damage);
    }
}

public class BattleCardPlayerAI_MangZhuang : BattleCardPlayerAI
{
    protected override void SetupParams()
    {
        base.SetupParams();
        Prefer(1, 1, CardUsageTypeLua.Shield, CardUsageTypeLua.AntiAir, CardUsageTypeLua.Defence, CardUsageTypeLua.DispelSelf);
    }
}

public class BattleCardPlayerAI_XieZuo : BattleCardPlayerAI
{
    protected override void SetupParams()
    {
        base.SetupParams();
        Prefer(1, 1, CardUsageTypeLua.Debuff, CardUsageTypeLua.BuffFriendly);
    }
}

/// <summary>It never plays, but still recommends.</summary>
public class BattleCardPlayerAI_Toturial : BattleCardPlayerAI
{
    public override void PlayByItself() { }
}
