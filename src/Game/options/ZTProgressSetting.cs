/// <summary>What the player has seen once and need not see again. It belongs to him, not to the device.</summary>
public class ZTProgressSetting
{
    private const string File = nameof(ZTProgressSetting);

    public static ZTProgressSetting instance = new();

    // The order is that of the file.
    public bool firstPlay = true;
    public bool getFirstReward;
    public bool driverGiveupMsgShown;
    public bool talentTechResetMsgShown;
    public bool customUnitSPResetMsgShown;
    public bool endlessDialogShown;

    /// <summary>Nobody asks any more before simple parts are taken apart.</summary>
    public bool partResolveConfirmNormalDisable;

    static ZTProgressSetting() => GameLoop.onReset += () => instance = new ZTProgressSetting();

    /// <summary>When the player's data is there.</summary>
    public static void Load() =>
        instance = (VaelXmlSavingFile.Exists(File) ? VaelXmlSavingFile.LoadData<ZTProgressSetting>(File) : null) ?? new ZTProgressSetting();

    public static void Save() => VaelXmlSavingFile.SaveData(instance, File);
}
