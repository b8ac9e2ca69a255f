/// <summary>Files in the folder of the current save slot: one for each server and player.</summary>
public class VaelSavingFile : VaelPersistentFile
{
    /// <summary>Empty while nobody is signed in.</summary>
    public static string saveSlotName = "";

    /// <summary>A folder that holds all slots; empty for none.</summary>
    public static string saveRootDirName = "";

    /// <summary>
    /// Takes the other flag's value once, when this class is first used. Later changes to
    /// saveClearTextWhenUseEncryption don't reach it, so save files need this flag set separately.
    /// </summary>
    public static bool saveSaveClearTextWhenUseEncryption = saveClearTextWhenUseEncryption;

    static VaelSavingFile() => GameLoop.onReset += () =>
    {
        saveSlotName = saveRootDirName = "";
        saveSaveClearTextWhenUseEncryption = false;
    };

    public static bool saveEncryption => encryption;
    /// <summary>
    /// Put together anew on each call, so a change of slot or root folder counts from the next file
    /// operation on.
    /// </summary>
    public static string savePath => VaelPath.Inside(allSlots, saveSlotName);
    private static string allSlots => VaelPath.Inside(dataPath, saveRootDirName);

    public static new void Init() => Directory.CreateDirectory(allSlots);

    public static void SetSaveSlot(string slotName)
    {
        var path = VaelPath.Inside(allSlots, slotName);
        saveSlotName = slotName;
        // Creates missing parent folders too, so a slot can be chosen before Init has run.
        Directory.CreateDirectory(path);
    }

    /// <summary>
    /// Hides the inherited method instead of overriding it: the class name written in the call
    /// decides whether the slot folder or the data folder is searched.
    /// </summary>
    public static new bool Exists(string fileName, string postfix) => File.Exists(PathOf(savePath, fileName, postfix));
    public static new bool ExistsDir(string dirName) => Directory.Exists(VaelPath.Inside(savePath, dirName));
    public static new void CheckDir(string dirName) => Directory.CreateDirectory(VaelPath.Inside(savePath, dirName));

    public static new void Delete(string fileName, string postfix) => Delete(savePath, fileName, postfix, saveSaveClearTextWhenUseEncryption);

    public static new void Save(string filePath, string postfix, string dataStr) => Save(filePath, postfix, dataStr, defaultMode);

    /// <summary>
    /// The "d" follows defaultMode, not the mode given here: while defaultMode is Normal, saving
    /// "a", "txt" with None writes plain text to a.txtd. The extra test on the mode keeps that text
    /// from being written a second time to a.txt.
    /// </summary>
    public static new void Save(string filePath, string postfix, string dataStr, EncryptionMode encryptionMode) =>
        Save(savePath, filePath, postfix, dataStr, encryptionMode, saveSaveClearTextWhenUseEncryption && encryptionMode != EncryptionMode.None);

    public static new string? Load(string filePath, string postfix) => Load(filePath, postfix, defaultMode);

    public static new string? Load(string filePath, string postfix, EncryptionMode encryptionMode) =>
        LoadTextFromFile(PathOf(savePath, filePath, postfix), encryptionMode);
}
