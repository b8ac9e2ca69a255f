/// <summary>What a player pays with.</summary>
public enum AccountType
{
    Money,
    Bill,
    Crystal,
}
