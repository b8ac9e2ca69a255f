/// <summary>Stands in for a part that nobody has yet, so that screens can tell what a skill or a characteristic would do on one.</summary>
public class VirtualPartProperty : IPartProperty, ICharProvider
{
    public VirtualPartProperty(int level, int star, string name)
    {
        this.level = level;
        this.star = star;
        this.name = name;
        charList = new CharacteristicsList(this);
    }

    public int level { get; set; }
    public int star { get; set; }
    public int quality { get; set; }
    public string name { get; set; }
    public CharacteristicsList charList { get; set; }
    public Part? part => null;

    /// <summary>What a side gives to all units of this name.</summary>
    public void ApplyGlobalChar(PlayerData player, string name)
    {
        foreach (var gift in player.globalChars.FindUnitNameChars(name))
            charList.ApplyFromOther(gift);
    }

    public int GetLevel() => level;
    public int GetStar() => star;
    public int GetPotential() => 0;
    public string GetCharProviderNameText() => "";
    public int GetQuality() => 0;
}
