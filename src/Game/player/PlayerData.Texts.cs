using System.Globalization;

/// <summary>What players read of the bonuses of a side.</summary>
public partial class PlayerData
{
    private const string Morale = "MoraleIndex";

    public string GetGlobalCharsProviderNameText(string type) => GenericCharProvider.Get(type).GetCharProviderNameText();

    /// <param name="type">One source or several: "Food,Military".</param>
    /// <param name="showDetail">Each reinforcement with its name, in place of their sum.</param>
    public string GetReinforceDescText(string type, bool showDetail) => string.Join('\n', type.Split(',').SelectMany(source => showDetail
        ? battleReinforces.Where(r => r.provider == source).Select(r => r.GetProviderAndDescText(","))
        : [globalChars.GetAllTextDesc(GenericCharProvider.Get(source))]).Where(text => text != ""));

    /// <summary>Morale, and all that the player's base does for his fleet.</summary>
    public string GetDefaultReinforceDescText()
    {
        // Worked out apart: ships of a running battle count with the bonuses that they began with.
        var now = new PlayerData { permissions = WorldData.permissions, vars = WorldData.vars };
        now.CalcGlobal();
        var sections = new List<string>();
        if (GetSimDynimacIndexPoint(Morale) is > 0 and var points)
            sections.Add($"{TextUtils.Highlight(VaelLocalization.GetCommon("SimDynamicIndex", Morale))} {points}{MoraleText(points)}");
        ReadOnlySpan<(string, string, bool)> remarks = [("Tech", "Tech", false), ("Building", "Building", false), ("SimOther", "Food,Military", true)];
        foreach (var (title, sources, showDetail) in remarks)
            if (now.GetReinforceDescText(sources, showDetail) is { Length: > 0 } text)
                sections.Add($"{TextUtils.Highlight(VaelLocalization.Get("CharRemark", title))}\n{text}");
        return sections.Count > 0 ? string.Join("\n\n", sections) : VaelLocalization.GetUI("None");
    }

    /// <summary>What it does in the next battle, which takes its share before it begins.</summary>
    private static string MoraleText(int morale)
    {
        var buff = MoraleBuff(Math.Max(0, morale - ConfigMisc._.MoraleBattleCost));
        if (buff == 0)
            return "";
        const int pointsForOne = 50;
        var text = VaelLocalization.Format(VaelLocalization.Common, "SimDynamicIndexMisc", "MoraleIndexBuffDesc",
            buff.ToString("+0;-0", CultureInfo.InvariantCulture), ((float)buff / pointsForOne).ToString("+0.00;-0.00", CultureInfo.InvariantCulture));
        return "\n" + (buff < 0 ? TextUtils.ErrorText(text) : text);
    }
}
