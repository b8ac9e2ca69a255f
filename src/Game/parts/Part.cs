/// <summary>One part of a ship: hull, weapon, shield generator or module.</summary>
public partial class Part : EngineComponent, ICharProvider, IPartProperty, IGrowing
{
    public Slot? slotPlug;

    /// <summary>None for parts that are only shown.</summary>
    public AssembleUnit? unit;

    public int id;
    public PartType partType;
    public PartSub partSub;
    public int levelBase, levelAdd;
    public int quality, ilvl, potential, star;
    public int powerCost, powerCostBase;
    public DataPart? dataPart;
    public string partSetName = "";
    public CharacteristicsList charList;
    public SkillInfoList skillInfoList = new();

    /// <summary>Of a carrier module: what those have that it launches.</summary>
    public C4UInfo? c4uInfoPartSelf;

    /// <summary>What it does: a <see cref="Weapon"/>, a <see cref="Module"/>, …</summary>
    public PartImp? partImp;

    public Model? model;
    public string category = "";

    public Part() => charList = new CharacteristicsList(this);

    public int level => levelBase + levelAdd;
    public string partTypeStr => partType.ToString();
    public bool isPlugIn => slotPlug != null;
    public bool isAssembled => partType == PartType.MainFrame || isPlugIn;
    public bool isAssembledOnUnit => isAssembled && unit != null;
    public bool couldRemove => true;
    public Part part => this;

    /// <summary>The hull of a ship is called like the ship.</summary>
    public string nameText => partType == PartType.MainFrame && unit is CustomUnit ship ? ship.nameText : dataPart!.nameText;

    int IPartProperty.star => star;
    int IGrowing.star => star;
    int IGrowing.potential => potential;
    int IPartProperty.quality => quality;
    CharacteristicsList IPartProperty.charList => charList;

    public override void OnDestroy() => skillInfoList.Release();

    public int GetLevel() => level;
    public int GetStar() => star;
    public int GetPotential() => potential;
    public int GetQuality() => quality;
    public string GetCharProviderNameText() => VaelLocalization.GetCore(partTypeStr, name);

    /// <summary>Where it points, as long as it is large.</summary>
    public Vector3 GetDirVector() => new(transform.up * transform.worldScale.Y, 0);

    public static PartType ToType(string name) => Enum.Parse<PartType>(name);
    public static int CalcPowerCost(int costBase, int level, int star) => 0;
}
