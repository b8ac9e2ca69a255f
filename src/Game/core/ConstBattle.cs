/// <summary>Distances in world units, times in seconds and angles in degrees that battles keep to.</summary>
public static class ConstBattle
{
    public const float FarAway = 9999;
    public const float DirMoveDistance = 1000;
    public const float LogicUnitTime = GameTime.LogicUnitTime;
    public const float NoLimitDistance = 99999;

    /// <summary>What a shot flies whose table gives a share of it: -0.5 for half.</summary>
    public const float BulletDefaultDistance = 100;

    public const float LargeUnitStandardFireDistance = 60;
    public const float LargeUnitMinFireDistance = 35;
    public const float LargeUnitStandardMineDistance = 40;
    public const float LargeUnitStandardFireAngle = 30;
    public const float MiddleUnitStandardFireDistance = 20;
    public const float SmallUnitStandardFireDistance = 12;
    public const float WeaponStandardFireDistance = 30;

    /// <summary>Whoever fires stands still until he is told to go on. Less than that: he need not stand still.</summary>
    public const int WeaponFireFreezeManual = 0;

    public const float BattleCameraMinSize = 60;
    public const float BattleCameraMaxSize = 120;
    public const float BattleArrayDistanceX = 16;

    public const int UnitTargetType_Mine = 0;
    public const int UnitTargetType_MedicFriend = 1;
    public const int UnitTargetType_HelpAttackFriend = 2;
    public const int UnitTargetType_HelpProtectFriend = 3;
    public const int UnitTargetType_HelpBuffFriend = 4;
    public const int UnitTargetType_MaxCount = 5;

    public static readonly Vector3 FarAwayPosition = new(FarAway, FarAway, 0);

    /// <summary>Stands for a place that is not known.</summary>
    public static readonly Vector3 InvalidVector = new(FarAway, FarAway, -FarAway);

    // The bounds differ: a depth between them counts as both.
    public static bool IsInvalidVector(Vector3 v) => v.Z <= -9998;
    public static bool IsVaildVector(Vector3 v) => v.Z > -9999;
}
