using System.Xml.Serialization;

/// <summary>When a scene of the story can begin.</summary>
public enum ZTDialogCondition
{
    WorldMapFirst, BattleTutorial, BattleTutorialWin, BattleTutorialLose, BattleTutorialItem, BattleTutorialItemStart,
    BattleTutorialChannel, BattleTutorialSkill, BattleTutorialBattle, BattleTutorialBossCome, BattleTutorialOver,
    BattleTutorialSkillUnit, BattleTutorialCustomUnit, BattleWin, BattleLose, MainMenuFirst, MissionPrepare, Battle, BattleBossIn,
    WorldMapMissionUnlock, WorldMapMissionPass, WorldMapMissionEnter, WorldMapPirateAppear, EndlessStart,
}

/// <summary>The story in the chosen language: what is said, by whom, and when.</summary>
[XmlRoot("ZTDialog")]
public class ZTDialog
{
    /// <summary>Null until it has been loaded.</summary>
    public static ZTDialog? instance;

    [XmlElement("Stage")] public ZTDialogStage[] stages = [];

    public static bool Load(VaelAssetBundleInfo ab) => Keep(VaelResourceManager.instance.abLoader?.LoadXmlData<ZTDialog>(ab, "Dialog"));

    public static bool Load(TextAsset? ta) =>
        Keep(ta == null ? null : VaelXmlSerialize.Deserialize<ZTDialog>("Dialog", ta.bytes, VaelFile.EncryptionMode.None));

    /// <summary>The scene for this moment. Null when there is none, or when the player has seen it.</summary>
    public static ZTDialogStage? Find(ZTDialogCondition condition, int param, IPlayerHoldings? player = null) =>
        FindNoCheck(condition, param) is { } stage && !(stage.oneTimeOnly && (player ?? SignedInPlayer.inst).userState.dialog.Contains(stage.name))
            ? stage
            : null;

    /// <summary>The scene for this moment, seen or not.</summary>
    public static ZTDialogStage? FindNoCheck(ZTDialogCondition condition, int param) =>
        Array.Find(instance?.stages ?? [], s => s.condition == condition && s.conditionParam == param);

    public static ZTDialogStage? Get(string stageName) =>
        Array.Find(instance?.stages ?? [], s => s.name == stageName) ?? Tables.Missed<ZTDialogStage>("Can not find stage,name is " + stageName);

    private static bool Keep(ZTDialog? dialogs)
    {
        if (dialogs is null)
        {
            VaelLog.Error("ZTDialog Init fail(null)");
            return false;
        }

        instance = dialogs;
        foreach (var stage in dialogs.stages.Where(s => s.dialogItems.Length == 0))
            VaelLog.Error($"ZTDialog Init:{stage.name} has no dialog");
        return true;
    }
}
