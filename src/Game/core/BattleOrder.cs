/// <summary>The order within each hook of a frame; equal ones run as they became active. Subclasses take it over.</summary>
public static class BattleOrder
{
    public const int Timers = -100;
    public const int Steering = -80;
    public const int UnitManager = -70;
    public const int Unit = -60;
    public const int Shield = -50;
    public const int AI = -40;
    public const int Weapon = -30;
    public const int Shot = -20;
    public const int BulletManager = -10;

    /// <summary>Before the bars that follow what it shows.</summary>
    public const int Camera = -5;

    // 0: all that is only seen or heard.
}
