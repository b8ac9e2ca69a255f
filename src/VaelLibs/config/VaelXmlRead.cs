using System.Text;
using System.Xml;

/// <summary>Loads and saves XML as documents. What cannot be loaded is null, or an empty document where a root name is given.</summary>
public class VaelXmlRead
{
    private static readonly XmlReaderSettings _reading = new() { DtdProcessing = DtdProcessing.Ignore };
    private static readonly XmlWriterSettings _writing = new() { Encoding = new UTF8Encoding(false), Indent = true, NewLineChars = "\n" };

    public static XmlDocument? ReadFile(string fullFilePath, string? createRootName, VaelFile.EncryptionMode encMode) =>
        Read(() => File.ReadAllBytes(fullFilePath), createRootName, encMode, $"Load {fullFilePath} failed");

    public static XmlDocument? ReadBytes(byte[] data, string? createRootName, VaelFile.EncryptionMode encMode) =>
        Read(() => data, createRootName, encMode, "Load Xml from data-stream failed");

    /// <summary>For content, whose writers want to know of a file that is left out.</summary>
    internal static XmlDocument? ReadContent(string name, byte[] data, VaelFile.EncryptionMode encMode) =>
        Read(() => data, null, encMode, $"{name} is no valid XML", VaelLogLevel.Error);

    public static void WriteFile(XmlDocument doc, string fullFilePath, VaelFile.EncryptionMode encMode)
    {
        var bytes = new MemoryStream();
        using (var writer = XmlWriter.Create(bytes, _writing))
            doc.Save(writer);
        SafeFile.Write(fullFilePath, VaelFile.Encryption(bytes.ToArray(), encMode));
    }

    private static XmlDocument? Read(Func<byte[]> load, string? rootName, VaelFile.EncryptionMode mode, string complaint,
        VaelLogLevel level = VaelLogLevel.Debug2)
    {
        XmlDocument document = new XmlLines();
        try
        {
            using var reader = XmlReader.Create(new MemoryStream(VaelFile.Decryption(load(), mode)), _reading);
            document.Load(reader);
            return document;
        }
        catch (Exception e)
        {
            if (string.IsNullOrEmpty(rootName))
            {
                VaelLog.Log(level, $"{complaint}: {e.Message}");
                return null;
            }

            VaelLog.Debug2($"{complaint} and create empty one: {e.Message}");
            document = new XmlDocument();
            document.AppendChild(document.CreateElement(rootName));
            return document;
        }
    }
}
