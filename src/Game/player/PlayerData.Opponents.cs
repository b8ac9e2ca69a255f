/// <summary>Sides of other players, as the game server sends them.</summary>
public partial class PlayerData
{
    private const int OpponentFaction = 4;

    /// <summary>One opponent with all that he has.</summary>
    public void LoadPlayer(JsonNode? pvp)
    {
        if (!BeginOpponent(pvp))
            return;
        idInfo = new();
        units = new(PlayerType.RealPlayer);
        units.FillData(pvp!);
        idInfo.FillData(pvp!);
        Fill(pvp!);
    }

    /// <summary>An opponent of the fleet arena: only ships that he built.</summary>
    public void LoadP5v5FleetPVP(JsonNode? pvp)
    {
        if (!BeginOpponent(pvp))
            return;
        units = null;
        Fill(pvp!);
    }

    // Computers have ready-made ships, which are made when they are needed.
    public void LoadComputer(string[] prefabUnits) { }

    private bool BeginOpponent(JsonNode? pvp)
    {
        if (pvp is null)
        {
            SessionLink.onDataError("pvp == null when create player");
            return false;
        }

        playerType = PlayerType.RealPlayer;
        playerId = BattlePlayerId.PlayerId_DefaultEnemy;
        faction = OpponentFaction;
        playerBase = new();
        talentTech = new();
        parts = new();
        permissions = new();
        vars = new();
        states = new();
        scStates = new();
        scItems = new();
        customUnits = new DataCustomUnitList(parts);
        ClearPrefab();
        return true;
    }

    private void Fill(JsonNode pvp)
    {
        playerBase!.FillData(pvp);
        parts.FillData(pvp, isWorldDataLoad: false);
        customUnits!.FillData(pvp);
        talentTech!.FillData(pvp);
        permissions!.FillDataPlayerShortString(pvp);
        vars!.FillDataPlayerShortString(pvp);
        scStates!.FillData(pvp);
        states!.FillData(pvp);
        scItems!.FillData(pvp);

        parts.Check(customUnits, saveData: false);
        talentTech.Check(playerBase);
    }
}
