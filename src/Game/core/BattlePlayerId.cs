/// <summary>The sides of a battle.</summary>
public static class BattlePlayerId
{
    public const int PlayerId_NoReg = -1;
    public const int PlayerId_MainPlayer = 0;
    public const int PlayerId_DefaultEnemy = 1;
    public const int PlayerId_Reverse1 = 2;
    public const int PlayerId_Reverse2 = 3;

    /// <summary>Owns the mines.</summary>
    public const int PlayerId_EnvOther = 4;

    public const int MaxPlayerMax = 5;

    /// <summary>Sides 0 and 1 face each other. All others, mines too, face side 0.</summary>
    public static int Opposite(int playerId) => playerId == PlayerId_MainPlayer ? PlayerId_DefaultEnemy : PlayerId_MainPlayer;
}
