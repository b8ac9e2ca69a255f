/// <summary>One side of a battle: all that its ships take from their player. Units never ask an account for anything else.</summary>
public partial class PlayerData
{
    private const int PlayerFaction = 1;

    public PlayerType playerType;
    public int playerId = BattlePlayerId.PlayerId_NoReg;
    public int faction;
    public DataPlayerIdInfo idInfo = new();
    public DataPartList parts = new(), prefabParts = new();
    public DataPrefabUnitList prefabUnits = new();

    // What an account brings. A computer's side has none of it.
    public DataTalentTechList? talentTech;
    public DataPlayerPermissionList? permissions;
    public DataPlayerVarList? vars;
    public DataPlayerStateList? states;
    public DataScPlayerStateList? scStates;
    public DataScPlayerItemList? scItems;
    public DataGenericUnitList? units;
    public DataPlayerBase? playerBase;
    public DataCustomUnitList? customUnits;

    /// <summary>Bonuses for all ships of the side, gathered before the first one is built.</summary>
    public PlayerGlobalChars globalChars = new();

    public List<BattleReinforce> battleReinforces = [];

    public List<string> instructionSkills =
    [
        "InstructionBasicShieldOpen", "InstructionBasicHpRecover", "InstructionBasicCarrierTakeOff", "InstructionBasicWeaponLightFire",
    ];

    /// <summary>The signed-in player. His ships and parts are those of the lobby, not copies.</summary>
    public void InitMain()
    {
        playerType = PlayerType.MainUser;
        playerId = BattlePlayerId.PlayerId_MainPlayer;
        faction = PlayerFaction;
        parts = ZTWorldData.parts;
        customUnits = ZTWorldData.customUnits;
        units = ZTWorldData.units;
        playerBase = ZTWorldData.playerBase;
        talentTech = ZTWorldData.talentTech;
        permissions = ZTWorldData.permissions;
        vars = ZTWorldData.vars;
        states = ZTWorldData.states;
        scStates = ZTWorldData.scStates;
        scItems = ZTWorldData.scItems;
        ClearPrefab();
        sourceList = newSourceList?.Invoke(this);
    }

    /// <summary>A side of ready-made ships.</summary>
    public void LoadDefaultComputer(int playerId, int faction)
    {
        playerType = PlayerType.Computer;
        this.playerId = playerId;
        this.faction = faction;
        customUnits = null;
        playerBase = null;
        permissions = null;
        vars = null;
        states = null;
        scStates = null;
        scItems = null;
        parts = new();
        units = new(PlayerType.Computer);
        talentTech = new();
        ClearPrefab();
    }

    public void LoadNone()
    {
        LoadDefaultComputer(BattlePlayerId.PlayerId_NoReg, 0);
        units = null;
        talentTech = null;
    }

    public void ClearPrefab() => (prefabParts, prefabUnits) = (new(), new());

    /// <summary>After everything about the player is loaded, and before any ship.</summary>
    public void CalcGlobal()
    {
        globalChars.Clear();
        battleReinforces.Clear();
        permissions?.FillBattleReinforces(battleReinforces);
        vars?.FillBattleReinforces(battleReinforces);
        battleReinforces.ForEach(globalChars.Add);
    }

    /// <summary>What a side has learned of a kind of craft counts for each that its ships launch.</summary>
    /// <param name="launching">The level of the part that does.</param>
    public int LevelOfCraft(string craft, int launching) => launching + Math.Max(0, (units?.Get(craft)?.level ?? 1) - 1);

    /// <summary>What the fleet away from battle brings along, such as its morale.</summary>
    public int GetSimDynimacIndexPoint(string indexName, string indexFixModifyTotalStateName = "")
    {
        if (scItems == null)
            return 0;
        var fix = states?.GetInt(indexFixModifyTotalStateName == "" ? indexName + "FixModifyTotal" : indexFixModifyTotalStateName, false) ?? 0;
        return Math.Max(0, Math.Max(0, scItems.GetAmount(indexName, false)) + fix) / 100;
    }

    /// <summary>How much better or worse its ships fight; 0 for no difference.</summary>
    public int GetSimMoraleBuffValue() => MoraleBuff(GetSimDynimacIndexPoint(Morale));

    private static int MoraleBuff(int morale)
    {
        var config = ConfigMisc._;
        if (morale == 0)
            return 0;
        int step = config.MoraleEffectRangeStep, normal = config.MoraleEffectRange1;
        var steps = morale / step - normal / step;
        return morale < normal
            ? Math.Max(config.MoraleValueMin, config.MoraleEffectRangeReduceValue * steps)
            : Math.Min(config.MoraleValueMax, config.MoraleEffectRangeIncreaseValue * steps);
    }
}
