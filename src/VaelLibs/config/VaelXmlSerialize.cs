/// <summary>
/// Keeps records in XML files. A file that cannot be read gives null and an error that names its mistakes; where these lie in single records
/// of a table, only those are missing.
/// </summary>
public class VaelXmlSerialize
{
    public static void Serialize<T>(T data, string fullFileName, VaelFile.EncryptionMode encMode) where T : notnull =>
        Serialize(data, fullFileName, encMode, typeof(T));

    public static void Serialize(object data, string fullFileName, VaelFile.EncryptionMode encMode, Type type) =>
        SafeFile.Write(fullFileName, VaelFile.Encryption(XmlMapper.Write(data, type), encMode));

    public static T? Deserialize<T>(string fullFileName, VaelFile.EncryptionMode encMode) => (T?)Deserialize(fullFileName, encMode, typeof(T));

    public static object? Deserialize(string fullFileName, VaelFile.EncryptionMode encMode, Type type) =>
        Read(fullFileName, () => File.ReadAllBytes(fullFileName), encMode, type, "]Deserialize from file failed: ");

    public static T? Deserialize<T>(string debugName, byte[] memory, VaelFile.EncryptionMode encMode) =>
        (T?)Deserialize(debugName, memory, encMode, typeof(T));

    public static object? Deserialize(string debugName, byte[] memory, VaelFile.EncryptionMode encMode, Type type) =>
        Read(debugName, () => memory, encMode, type, "] Deserialize from data-stream failed: ");

    private static object? Read(string name, Func<byte[]> load, VaelFile.EncryptionMode mode, Type type, string complaint)
    {
        try
        {
            var leftOut = new List<Mistake>();
            var table = XmlMapper.ReadTable(type, VaelFile.Decryption(load(), mode), name, leftOut);
            if (leftOut.Count > 0)
                EngineLog.Error($"[{name}] Records are left out: {string.Join('\n', leftOut)}");
            return table;
        }
        catch (MistakesException e)
        {
            // For whoever wrote the file: its lines and the right values say more than our stack.
            EngineLog.Error($"[{name}{complaint}{e.Message}");
        }
        catch (Exception e)
        {
            EngineLog.Error($"[{name}{complaint}{e}");
        }

        return null;
    }
}
