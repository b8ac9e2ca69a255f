// Skills and characteristics ask a stored part as they ask one in battle. It has nothing built yet.
public partial class DataPart : IPartProperty
{
    public Part? part => null;
    public CharacteristicsList charList => null!;
}
