/// <summary>Whether a part for battle or for work away from it is made.</summary>
public enum SimMode
{
    Normal,
    Sim,
    Random,
}
