/// <summary>Where a characteristic comes from: a part, a technology, a pilot. Its stars make the characteristic stronger.</summary>
public interface ICharProvider
{
    int GetLevel();
    int GetStar();
    int GetPotential();
    string GetCharProviderNameText();
    int GetQuality();
}

/// <summary>The technologies of a player. There is one for all of them.</summary>
public class TalentTechCharProvider(IPlayerHoldings player) : ICharProvider
{
    public static readonly TalentTechCharProvider inst = new(SignedInPlayer.inst);

    public static string Remark() => "Tech";

    public int GetLevel() => player.playerBase.level;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public string GetCharProviderNameText() => VaelLocalization.Get("CharRemark", "TalentTech");
    public int GetQuality() => 0;
}

/// <summary>The pilots of the player. There is one for all of them.</summary>
public class DriverCharProvider : ICharProvider
{
    public static readonly DriverCharProvider inst = new();

    public static string Remark() => "Driver";

    public int GetLevel() => 1;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public string GetCharProviderNameText() => VaelLocalization.Get("CharRemark", "Driver");
    public int GetQuality() => 0;
}

/// <summary>Any other source, such as "Building" or "Food". There is one for each name.</summary>
public class GenericCharProvider(string name) : ICharProvider
{
    private static readonly Dictionary<string, GenericCharProvider> _known = [];

    public readonly string name = name;

    public static GenericCharProvider Get(string name) => _known.TryGetValue(name, out var known) ? known : _known[name] = new GenericCharProvider(name);

    public int GetLevel() => SignedInPlayer.inst.playerBase.level;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public string GetCharProviderNameText() => VaelLocalization.Get("CharRemark", name);
    public int GetQuality() => 0;
}
