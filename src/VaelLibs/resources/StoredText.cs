using System.Text;
using System.Xml;

/// <summary>A text asset and how it is encrypted, which nothing in the text itself tells. It is read once; its source need not keep it.</summary>
internal readonly record struct StoredText(TextAsset asset, VaelFile.EncryptionMode mode, AssetSource source)
{
    public string name => asset.name;

    /// <summary>The bytes as they are stored.</summary>
    public byte[] Take()
    {
        source.Unload(asset);
        return asset.bytes;
    }

    /// <summary>Null when it cannot be decrypted.</summary>
    public string? Read()
    {
        var bytes = Take();
        if (mode == VaelFile.EncryptionMode.None)
            return asset.text;
        try
        {
            return Encoding.UTF8.GetString(VaelFile.Decryption(bytes, mode));
        }
        catch (Exception e)
        {
            VaelLog.Error($"The text {name} cannot be decrypted: {e.Message}");
            return null;
        }
    }

    public XmlDocument? ReadDocument() => VaelXmlRead.ReadBytes(Take(), "", mode);

    /// <summary>One that cannot be read is told as an error.</summary>
    public XmlDocument? ReadDocument(string debugName) => VaelXmlRead.ReadContent(debugName, Take(), mode);

    /// <param name="debugName">Named when the text has mistakes.</param>
    public object? ReadRecord(string debugName, Type type) => VaelXmlSerialize.Deserialize(debugName, Take(), mode, type);
}
