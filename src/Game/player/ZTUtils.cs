/// <summary>Small questions that many screens ask: names, qualities, missions.</summary>
public class ZTUtils
{
    public const int nickNameMinLength = 2;

    private const int MissionsInChapter = 60;

    public static string QualityColor(string text, int quality) => TextUtils.TextColor(text, ConstCommon.partQualityColors[quality]);
    public static string QualityTextColor(int quality) => QualityColor(QualityName(quality), quality);

    public static string QualityFullTextColor(int quality) =>
        QualityColor(VaelLocalization.Format(VaelLocalization.Common, "Default", "QualityTextFormt", QualityName(quality)), quality);

    /// <summary>Where an object stands in its scene: "Fleet/Halberd[Ship]".</summary>
    public static string TraceName(Component component) => $"{TraceName(component.transform)}[{component.GetType().Name}]";
    public static string TraceName(Transform transform) => transform.parent is { } parent ? $"{TraceName(parent)}/{transform.name}" : transform.name;

    public static bool IsElite(string name) => name.Contains("Elite") || name.Contains("Human_Boss");
    public static bool IsElite(Unit unit) => unit.unitClass == UnitClass.Simple && IsElite(unit.unitName);

    public static string GetFontSizeStr(string str, int size) => TextUtils.TextSize(str, size);

    public static string GetP5v5FleetName(int fleetId, PlayerData player) =>
        player.playerType == PlayerType.MainUser ? ZTWorldData.user.nickName : player.idInfo.userNickName;

    /// <summary>One number for mission and difficulty.</summary>
    public static int GetBigMissionId(string mode, int diffcult, int missionId) => missionId + diffcult * 10000;

    // Modes have no names of their own yet.
    public static string GetMissionStr(string mode, int diffcult, int missionId) => "";
    public static string GetGameModeText(string mode, int diffcult, int missionId) => "";

    public static int GetChapterId(int missionId) => (missionId - 1) / MissionsInChapter + 1;
    public static string GetChapterName(int missionId) => $"Chapter{GetChapterId(missionId)}";

    /// <summary>Chapter and place in it: "2-5".</summary>
    public static string GetMissionIdStr(int missionId) => $"{GetChapterId(missionId)}-{(missionId - 1) % MissionsInChapter + 1}";
    public static string GetMissionIdDesc(int missionId, bool showStage = false) => GetMissionIdStr(missionId);

    /// <summary>Whether a player may have this name.</summary>
    /// <param name="msg">Why not, in the player's language.</param>
    /// <param name="needClean">It has a bad word in it.</param>
    public static bool NameInputCheck(string? name, out string msg, out bool needClean)
    {
        needClean = false;
        var problem = "";
        var most = name is not null && VaelStringTool.IsAlnum(name) ? ConfigMisc._.NameMaxLengthAlnum : ConfigMisc._.NameMaxLength;
        if (string.IsNullOrWhiteSpace(name))
            problem = "InputIsEmpty";
        else if (VaelStringTool.HasSpecChar(name)) // With a space in it a name would be too long as well, and shortening it would not help.
            problem = "NameContainsSpecChar";
        else if (name.Length > most)
            problem = "NameIsLong";
        else if (name.Length < nickNameMinLength)
            problem = "NameIsShort";
        else if (!VaelLocalization.badWordMask.Check(name))
        {
            needClean = true;
            problem = "NameContainsBadWord";
        }

        msg = problem == "" ? "" : VaelLocalization.FormatUI("TextInputErrorMsg", problem, most, nickNameMinLength);
        return problem == "";
    }

    private static string QualityName(int quality) => VaelLocalization.Get("Quality", $"i{quality}");
}
