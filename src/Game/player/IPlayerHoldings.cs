/// <summary>All that one player has, for whoever draws, prices or gives something: the signed-in player's, or on a game server anybody's.</summary>
public interface IPlayerHoldings
{
    DataPlayerBase playerBase { get; }
    DataPlayerPermissionList permissions { get; }
    DataPartList parts { get; }
    DataCustomUnitList customUnits { get; }
}

/// <summary>What the player at this computer has.</summary>
public sealed class SignedInPlayer : IPlayerHoldings
{
    public static readonly SignedInPlayer inst = new();

    private SignedInPlayer()
    {
    }

    public DataPlayerBase playerBase => ZTWorldData.playerBase;
    public DataPlayerPermissionList permissions => ZTWorldData.permissions;
    public DataPartList parts => ZTWorldData.parts;
    public DataCustomUnitList customUnits => ZTWorldData.customUnits;
}
