/// <summary>What can be thanked for healing and card points.</summary>
public interface IMedicSource
{
    string name { get; }
    string category { get; }

    void OnUnitMedicOn(Unit target, int realMedicHp) { }

    /// <summary>Nobody calls it: heals of shields are told to buffs.</summary>
    void OnShieldMedicOn(Unit target, int realMedicHp) { }
}
