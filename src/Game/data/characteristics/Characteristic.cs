/// <summary>One bonus or flaw, such as hull +120 or attack +8 %, with where it comes from.</summary>
public class Characteristic(ICharProvider provider, CharType type, float value, CharScope scope, string remark, int quality, string target, int validMinutes)
{
    public ICharProvider provider = provider;
    public CharType type = type;
    public float value = value;

    /// <summary>For each star of the provider.</summary>
    public float valueStarUpAdd;

    public CharScope scope = scope;

    /// <summary>Key of the source, such as "Tech".</summary>
    public string remark = remark;

    /// <summary>-1 for none.</summary>
    public int quality = quality;

    /// <summary>The skill or the units that it is for; empty for all.</summary>
    public string target = target;

    /// <summary>-1 for a lasting one.</summary>
    public int validMinutes = validMinutes;

    public float valueFloat => value + valueStarUpAdd * provider.GetStar();
    public int valueInt => (int)valueFloat;

    public bool IsSameType(Characteristic other) => IsSameType(other.type, other.remark, other.scope);
    public bool IsSameType(CharType type, string remark, CharScope scope) => this.type == type && this.remark == remark && this.scope == scope;

    public Characteristic Copy() => (Characteristic)MemberwiseClone();

    /// <summary>A line for developers: what it does, where it comes from, and for whom it is.</summary>
    public string Debug() => $"{type}:{CharTypeValueHelper.GetText(this)},remark={remark}"
        + (target == "" ? "" : $",target={target}") + $",provider={provider.GetCharProviderNameText()}" + (scope == CharScope.Self ? "" : $",scope={scope}");
}
