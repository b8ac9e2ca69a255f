/// <summary>Whether a module serves in battle or in the fleet's work away from it.</summary>
public enum ModuleType
{
    Normal,
    Sim,
}
