/// <summary>Sounds by name. Files "blast~80" and "blast~120" are two variants of the sound "blast", at 80 and 120 percent.</summary>
public class VaelAudioClipManager
{
    private readonly Dictionary<string, List<VaelAudioClip>> _clips = [];
    private readonly HashSet<string> _loaded = [];

    /// <summary>What came from each folder.</summary>
    private readonly Dictionary<string, List<AudioClip>> _loadedWithBundles = [];

    public static VaelAudioClipManager CreateManager() => new();

    /// <summary>Of all sounds, without their variants.</summary>
    public IEnumerable<string> names => _clips.Keys;

    /// <summary>Takes all sounds directly in a folder, once.</summary>
    public void LoadFromResource(string resPath)
    {
        if (_loaded.Add(resPath))
            Resources.LoadAll<AudioClip>(resPath).ForEach(Add);
    }

    /// <summary>Takes all sounds directly in a folder, once, from the bundles too.</summary>
    public void LoadFromResourceManager(string resPath)
    {
        if (_loadedWithBundles.ContainsKey(resPath))
            return;
        var clips = _loadedWithBundles[resPath] = [];
        VaelResourceManager.instance.LoadAll_AudioClip(resPath, clips.Add, exclusionSubdirAsset: true);
        clips.ForEach(Add);
    }

    /// <summary>Lets the sounds of such a folder go, as those of another language.</summary>
    public void Unload(string resPath)
    {
        if (!_loadedWithBundles.Remove(resPath, out var clips))
            return;
        foreach (var (name, variants) in _clips)
            if (variants.RemoveAll(variant => clips.Contains(variant.clip!)) > 0 && variants.Count == 0)
                _clips.Remove(name);
    }

    /// <summary>One of the variants by chance; none for an unknown sound.</summary>
    public VaelAudioClip GetClip(string name) =>
        _clips.TryGetValue(name, out var variants) ? ViewRandom.OneOf(variants) : VaelAudioClip.None;

    public VaelAudioClip GetClip(Enum name) => GetClip($"{name}");

    internal void Add(AudioClip clip)
    {
        var name = clip.name;
        if (name.LastIndexOf('.') is > 0 and var dot)
            name = name[..dot];

        var volume = 1f;
        if (name.LastIndexOf('~') is >= 0 and var sign)
        {
            if (TextValue.TryFloat(name.AsSpan(sign + 1), out var percent))
                volume = percent / 100;
            name = name[..sign];
        }

        if (!_clips.TryGetValue(name, out var variants))
            _clips[name] = variants = [];
        variants.Add(new VaelAudioClip(clip, volume));
    }
}
