/// <summary>What can be thanked for healing and card points.</summary>
public interface IMedicSource
{
    string name { get; }
    string category { get; }

    void OnUnitMedicOn(Unit target, int realMedicHp) { }
}
