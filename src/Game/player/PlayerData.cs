/// <summary>One side of a battle: all that its ships take from their player. Units never ask an account for anything else.</summary>
public class PlayerData
{
    public PlayerType playerType;
    public int playerId = BattlePlayerId.PlayerId_NoReg;
    public int faction;
    public DataPlayerIdInfo idInfo = new();
    public DataPartList parts = new(), prefabParts = new();
    public DataPrefabUnitList prefabUnits = new();

    /// <summary>Ships that the player built; none for a computer.</summary>
    public DataCustomUnitList? customUnits;

    // Techs, the player's own ships, permissions and the rest of an account join once their lists exist. Heavy shields and ships
    // put together by players need them.

    /// <summary>Bonuses for all ships of the side, gathered before the first one is built.</summary>
    public PlayerGlobalChars globalChars = new();

    public List<BattleReinforce> battleReinforces = [];
    public List<string> instructionSkills = ["InstructionBasicShieldOpen", "InstructionBasicHpRecover", "InstructionBasicCarrierTakeOff", "InstructionBasicWeaponLightFire"];

    // One of these fills it.
    public void InitMain() { }
    public void LoadDefaultComputer(int playerId, int faction) { }
    public void LoadPlayer(JsonNode? pvp) { }
    public void LoadNone() { }

    /// <summary>After everything about the player is loaded, and before any ship.</summary>
    public void CalcGlobal() { }

    public int GetSimMoraleBuffValue() => 0;
}
