/// <summary>Parts, ships and missions of the tutorial.</summary>
public static class ConstTutorial
{
    public const int talentTechPointOpenLevel = 10;
    public const string tutorial1HeavyWeaponName = "WH_S_MExNR";
    public const string mission1Part = "SH_S_Rp";
    public const string mission2Part = "MS_S_SuK_Factory";
    public const string mission3Blueprint = "Human_Frigate";
    public const string mission4Part = "MS_S_DLMCB";
    public const string mission5Blueprint = "Human_Boss1";
    public const string mission15Part = "MS_U_MCircle";
    public const string replaceUnit = "Human_Cruiser";
    public const int skillUnitOpenMission = 5;
    public const int unitBlueprintOpenMission = 3;
    public const int specialDoubleRewardChestMissionId = 15;
    public const int vipMissionId = 12;
}
