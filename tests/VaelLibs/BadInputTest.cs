/// <summary>Whatever stands in a file or comes from a server: a reader gives its default or a format error, and soon.</summary>
public class BadInputTest : ILogHandler
{
    private static readonly Dictionary<string, Action<string>> _readers = new()
    {
        ["int"] = t => VaelStrReader.ReadInt(t),
        ["float"] = t => VaelStrReader.ReadFloat(t),
        ["bool"] = t => VaelStrReader.ReadBool(t),
        ["enum"] = t => VaelStrReader.ReadEnum<DayOfWeek>(t),
        ["flags"] = t => VaelStrReader.ReadEnumCombin<AttributeTargets>(t),
        ["date"] = t => VaelStrReader.ReadDateTime(t),
        ["timestamp"] = t => VaelDateTime.TimestampToDateTime(t),
        ["colour"] = t => VaelColor.HexStrToColor(t),
        ["parameters"] = t => new VaelParamDictionary().ReadStringParam(t.Replace("=", "")),
        ["version"] = t => VaelVersionNumber.Compare(t, "1.0.0"),
        ["settings"] = t => new VaelINIFile().LoadStr(t),
        ["document"] = t => VaelXmlRead.ReadBytes(Bytes(t), "", VaelFile.EncryptionMode.None),
        ["records"] = t => VaelXmlSerialize.Deserialize<VaelXmlDictionary_ContentInt>("t", Bytes(t), VaelFile.EncryptionMode.Normal),
        ["encrypted file"] = LoadEncrypted,
    };

    private static readonly string[] _texts =
    [
        "", " ", "\0", "<a", "<!DOCTYPE a [<!ENTITY b \"b\">]><a>&b;</a>", "<VaelXmlDictionary_Content><a>1</a>",
        "-", "+1e", "1e999", "NaN", "99999999999999999999", "2024-13-45", "Monday,", "|", "#", "..", "=,=",
        new string('9', 1_000_000), new string('a', 1_000_000), new string('.', 1_000_000),
        .. Enumerable.Range(0, 50).Select(RandomText),
    ];

    [SetUp]
    public void BeSilent() => EngineLog.handler = this;

    [TearDown]
    public void LogAgain() => GameLoop.Reset();

    [TestCaseSource(nameof(_readers)), CancelAfter(20_000)]
    public void GivesADefaultOrAFormatError(KeyValuePair<string, Action<string>> reader)
    {
        foreach (var text in _texts)
            try
            {
                reader.Value(text);
            }
            catch (FormatException)
            {
            }
    }

    void ILogHandler.Entry(LogEntryType type, string text, EngineObject? context)
    {
    }

    void ILogHandler.Exception(Exception exception, EngineObject? context) => throw exception;

    private static byte[] Bytes(string text) => System.Text.Encoding.Latin1.GetBytes(text);

    private static void LoadEncrypted(string text)
    {
        var file = Path.GetTempFileName();
        File.WriteAllBytes(file, Bytes(text));
        VaelFile.LoadTextFromFile(file, VaelFile.EncryptionMode.Normal);
        File.Delete(file);
    }

    private static string RandomText(int seed)
    {
        var bytes = new byte[seed * 7];
        new Random(seed).NextBytes(bytes);
        return System.Text.Encoding.Latin1.GetString(bytes);
    }
}
