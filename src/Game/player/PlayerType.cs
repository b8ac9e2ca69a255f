/// <summary>Who commands a side.</summary>
public enum PlayerType
{
    MainUser,
    Computer,
    RealPlayer,
    SimPlayer,
}
