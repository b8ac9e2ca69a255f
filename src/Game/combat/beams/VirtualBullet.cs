using System.Xml.Serialization;

/// <summary>An attack that does not fly: a beam, a link, a lasting field. There is nothing to shoot down.</summary>
/// <remarks>Whoever has it made owns it: <see cref="Init"/> when it is taken into use, then as many attacks as wanted, <see cref="Free"/> at the end.</remarks>
[UpdateOrder(BattleOrder.Shot)]
public class VirtualBullet : EngineComponent
{
    [XmlIgnore] public Model model;

    public InfoBullet? info { get; private set; }
    public IVirtualBulletCtrl bulletCtrl { get; private set; } = new VirtualBulletCtrl();

    private VirtualBulletCtrl ctrl => (VirtualBulletCtrl)bulletCtrl;

    public void New(Model model, InfoBullet infoBullet, Unit unit)
    {
        this.model = model;
        info = infoBullet;
        bulletCtrl = VirtualBulletCtrlFactory.Create(infoBullet.infoController.name, this);
        ctrl.OnNew(model, infoBullet, unit);
    }

    public void Init()
    {
        ctrl.OnInit();
        model.Init();
    }

    public void Valid() => ctrl.OnValid();

    public void Free()
    {
        ctrl.OnFree();
        model.Free(false);
    }

    public override void Update()
    {
        if (!GameTime.pause)
            ctrl.OnUpdate();
    }

    public override void OnDestroy()
    {
        model.Live()?.Free(false);
        ctrl.OnDelete();
    }

    public void Call(string method, object? data) => ctrl.Call(method, data);
    public object? Invoke(string method, object? data) => ctrl.Invoke(method, data);

    public object? GetBulletCtrlObj(ref bool isLua)
    {
        isLua = bulletCtrl is VirtualBulletCtrlLuaBridge;
        return bulletCtrl is VirtualBulletCtrlLuaBridge bridge ? bridge.lua : bulletCtrl;
    }
}
