using System.Text;

/// <summary>A file of text or other data.</summary>
public sealed class TextAsset(byte[] bytes) : EngineObject
{
    public byte[] bytes { get; } = bytes;

    /// <summary>The bytes read as UTF-8, without the mark that some editors put in front.</summary>
    public string text => field ??= Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
}
