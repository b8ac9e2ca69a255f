/// <summary>One preference: its value is read from here and written through to the store at once.</summary>
public abstract class VaelPerf<T>(string key)
{
    protected readonly string _key = key;
    /// <summary>
    /// Holds the type's default until Load runs. Create loads at once; after a bare constructor the
    /// caller must call Load, or it reads false, 0 or null whatever the store holds.
    /// </summary>
    protected T _value = default!;

    public T value
    {
        get => _value;
        set
        {
            // Must come before Save, which takes what it writes from this field.
            _value = value;
            Save();
        }
    }

    /// <summary>Whether the player has ever set it.</summary>
    public bool isChosen => Preferences.Has(_key);

    public T Get() => _value;
    /// <summary>
    /// Goes through the property, so it saves as well.
    /// </summary>
    public void Set(T v) => value = v;

    public abstract void Save();

    /// <summary>Reads the store again; an absent key gives the default and stays absent.</summary>
    public abstract void Load(T defaultValue);

    /// <summary>
    /// Lets a preference stand where its value is expected. It reads the copy in memory, not the
    /// store.
    /// </summary>
    public static implicit operator T(VaelPerf<T> preference) => preference._value;
    /// <summary>
    /// Tests the value, not the reference: a string preference compared with null asks whether its
    /// text is null, and a null preference throws.
    /// </summary>
    public static bool operator ==(VaelPerf<T> preference, T v) => EqualityComparer<T>.Default.Equals(preference._value, v);
    public static bool operator !=(VaelPerf<T> preference, T v) => !(preference == v);

    /// <summary>Compares with a value, never with another preference.</summary>
    public override bool Equals(object? o) => o is T v && this == v;
    /// <summary>
    /// Follows the value, so the hash changes when the preference is set. Do not change one while
    /// it is a key in a dictionary or set.
    /// </summary>
    public override int GetHashCode() => _value!.GetHashCode();
    public override string ToString() => $"{_value}";

    protected static P Loaded<P>(P preference, T defaultValue) where P : VaelPerf<T>
    {
        // Load sets the field and not the property, so reading a default does not write it to the
        // store.
        preference.Load(defaultValue);
        return preference;
    }
}

public class VaelPerfBool(string key) : VaelPerf<bool>(key)
{
    public static VaelPerfBool Create(string name, bool defaultValue) => Loaded(new VaelPerfBool(name), defaultValue);
    public override void Save() => Preferences.SetInt(_key, _value ? 1 : 0);
    /// <summary>
    /// Only 1 reads as true; a stored 2 gives false.
    /// </summary>
    public override void Load(bool defaultValue) => _value = Preferences.GetInt(_key, defaultValue ? 1 : 0) == 1;
}

public class VaelPerfInt(string key) : VaelPerf<int>(key)
{
    public static VaelPerfInt Create(string name, int defaultValue) => Loaded(new VaelPerfInt(name), defaultValue);
    public override void Save() => Preferences.SetInt(_key, _value);
    public override void Load(int defaultValue) => _value = Preferences.GetInt(_key, defaultValue);
}

public class VaelPerfFloat(string key) : VaelPerf<float>(key)
{
    public static VaelPerfFloat Create(string name, float defaultValue) => Loaded(new VaelPerfFloat(name), defaultValue);
    public override void Save() => Preferences.SetFloat(_key, _value);
    public override void Load(float defaultValue) => _value = Preferences.GetFloat(_key, defaultValue);
}

public class VaelPerfString(string key) : VaelPerf<string>(key)
{
    public static VaelPerfString Create(string name, string defaultValue) => Loaded(new VaelPerfString(name), defaultValue);
    public override void Save() => Preferences.SetString(_key, _value);
    public override void Load(string defaultValue) => _value = Preferences.GetString(_key, defaultValue);
}

/// <summary>Kept as the member's number, also where no member has it any more.</summary>
public class VaelPerfEnum<T>(string key) : VaelPerf<T>(key) where T : struct, Enum
{
    public static VaelPerfEnum<T> Create(string name, T defaultValue) => Loaded(new VaelPerfEnum<T>(name), defaultValue);
    /// <summary>
    /// Throws for a member whose number does not fit an int, such as 3000000000 in an enum based on
    /// uint.
    /// </summary>
    public override void Save() => Preferences.SetInt(_key, Convert.ToInt32(_value));
    /// <summary>
    /// No check against the members: a stored 7 comes back as 7 even if the enum ends at 2, so a
    /// switch over it needs a default case. Renaming a member keeps saved choices, but renumbering
    /// changes what they mean.
    /// </summary>
    public override void Load(T defaultValue) => _value = (T)Enum.ToObject(typeof(T), Preferences.GetInt(_key, Convert.ToInt32(defaultValue)));
}
