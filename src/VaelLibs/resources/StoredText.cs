using System.Text;
using System.Xml;

/// <summary>A text asset and how it is encrypted, which nothing in the text itself tells.</summary>
internal readonly record struct StoredText(TextAsset asset, VaelFile.EncryptionMode mode)
{
    /// <summary>The name without its folder.</summary>
    public string name => asset.name;

    /// <summary>Null when it cannot be decrypted.</summary>
    public string? Read()
    {
        if (mode == VaelFile.EncryptionMode.None)
            return asset.text;
        try
        {
            return Encoding.UTF8.GetString(VaelFile.Decryption(asset.bytes, mode));
        }
        catch (Exception e)
        {
            VaelLog.Error($"The text {name} cannot be decrypted: {e.Message}");
            return null;
        }
    }

    public XmlDocument? ReadDocument() => VaelXmlRead.ReadBytes(asset.bytes, "", mode);

    /// <param name="debugName">Named when the text has mistakes.</param>
    public object? ReadRecord(string debugName, Type type) => VaelXmlSerialize.Deserialize(debugName, asset.bytes, mode, type);
}
