/// <summary>All controllers of a unit as one.</summary>
public class UnitCtrlList : UnitMainCtrl
{
    public UnitMainCtrl? mainCtrl;
    public List<UnitMainCtrl> all = [];

    public void Create(string[] clazz, Unit unit) { }
}
