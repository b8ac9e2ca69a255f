using System.Xml.Serialization;

/// <summary>A beam between a muzzle and what it strikes: nothing flies, so there is nothing to shoot down.</summary>
[UpdateOrder(BattleOrder.Shot)]
public class VirtualBullet : EngineComponent
{
    [XmlIgnore] public Model model;

    public IVirtualBulletCtrl bulletCtrl { get; private set; } = null!;

    public void New(Model model, InfoBullet infoBullet, Unit unit) { }
    public void Init() { }
    public void Valid() { }
    public void Free() { }
    public void Call(string method, object? data) { }
    public object? Invoke(string method, object? data) => null;
    public object? GetBulletCtrlObj(ref bool isLua) => null;
}
