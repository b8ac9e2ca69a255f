/// <summary>What characteristics and skills ask of the part that carries them. A stored part answers as well as a built one.</summary>
public interface IPartProperty
{
    int star { get; }
    int level { get; }
    int quality { get; }
    Part? part { get; }
    string name { get; }
    CharacteristicsList charList { get; }
}
