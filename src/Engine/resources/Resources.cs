using System.Runtime.CompilerServices;

/// <summary>The assets that come with the game. Each is read once and shared.</summary>
public static class Resources
{
    private static readonly Dictionary<Type, AssetImporter> _importers = new()
    {
        [typeof(Sprite)] = new NameImporter(Sprites.Find, () => Sprites.names, new FileImporter(ReadPicture, ".png")),
        [typeof(Material)] = new NameImporter(Materials.Find, () => []),
        [typeof(AnimationPlan)] = new NameImporter(AnimationPlan.Find, () => []),
        [typeof(Texture)] = new NameImporter(Textures.Find, () => []),
        [typeof(Font)] = new NameImporter(Font.FindExisting, () => []),
        [typeof(TextAsset)] = new FileImporter(ReadText, ".xml", ".json", ".csv", ".txt", ".ini", ".lua", ".bytes"),
        [typeof(SceneObject)] = new TemplateImporter(),
        [typeof(AudioClip)] = new FileImporter(AudioClip.Read, ".wav", ".ogg"),
    };

    static Resources() => GameLoop.onReset += () => source = new FolderSource(ContentFolder.roots);

    /// <summary>Where the assets lie. Tests put a folder of their own here.</summary>
    public static AssetSource source { get; set; } = new FolderSource(ContentFolder.roots);

    /// <summary>Says how assets of a type are found. A type of the game does it in its static constructor.</summary>
    public static void Register(Type type, AssetImporter importer) => _importers[type] = importer;

    /// <inheritdoc cref="AssetSource.Load(string, Type)"/>
    public static T? Load<T>(string name) where T : EngineObject => source.Load<T>(name);

    /// <inheritdoc cref="AssetSource.Load(string, Type)"/>
    public static EngineObject? Load(string name, Type type) => source.Load(name, type);

    /// <inheritdoc cref="AssetSource.LoadWithParts"/>
    public static List<EngineObject> LoadWithParts(string name, Type type) => source.LoadWithParts(name, type);

    /// <inheritdoc cref="AssetSource.LoadAll{T}"/>
    public static List<T> LoadAll<T>(string folder) where T : EngineObject => source.LoadAll<T>(folder);

    /// <inheritdoc cref="AssetSource.LoadAll{T}"/>
    public static List<EngineObject> LoadAll(string folder, Type type) => source.LoadAll(folder, type);

    internal static IEnumerable<AssetImporter> ImportersOf(Type type)
    {
        if (!_importers.ContainsKey(type))
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        if (_importers.TryGetValue(type, out var importer))
            return [importer];
        return _importers.Where(i => i.Key.IsAssignableTo(type)).Select(i => i.Value);
    }

    private static TextAsset ReadText(Stream file) => new(ReadAll(file));

    private static Sprite ReadPicture(Stream file) => new(Texture.FromPng(ReadAll(file), TextureOptions.Mipmaps));

    /// <summary>The whole file, without a second copy where its length is known.</summary>
    internal static byte[] ReadAll(Stream file)
    {
        if (file.CanSeek)
        {
            var bytes = new byte[file.Length - file.Position];
            file.ReadExactly(bytes);
            return bytes;
        }

        using var copy = new MemoryStream();
        file.CopyTo(copy);
        return copy.ToArray();
    }
}
