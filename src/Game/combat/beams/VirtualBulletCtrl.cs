/// <summary>What the owner of a beam does with it.</summary>
public interface IVirtualBulletCtrl
{
    /// <summary>It attacks or heals, or still fades.</summary>
    bool inDoing { get; }

    /// <summary>Seconds of one shot.</summary>
    float oneShotTime { get; }

    bool Attack(BulletTarget target, AttackInfo info);
    void EndAttack();
    bool Medic(Unit target, MedicInfo info);
    void EndMedic();
}

/// <summary>Strikes or heals along a beam.</summary>
[ScriptFamily("VirtualBulletCtrlLua", last = nameof(OnDelete))]
public class VirtualBulletCtrl : IVirtualBulletCtrl
{
    public virtual bool inDoing => false;
    public virtual float oneShotTime => 0;
    public virtual float growUpTime => 0;
    public virtual float playTime => 0;
    public virtual float growDownTime => 0;

    public virtual void OnNew(Model model, InfoBullet infoBullet, Unit unit) => Values.Fill(this, infoBullet.param);
    public virtual void OnDelete() { }
    public virtual void OnInit() { }
    public virtual void OnFree() { }
    public virtual void OnValid() { }
    public virtual bool Attack(BulletTarget target, AttackInfo info) => false;
    public virtual void EndAttack() { }
    public virtual bool Medic(Unit target, MedicInfo info) => false;
    public virtual void EndMedic() { }
    public virtual void OnUpdate() { }
    public virtual void Call(string method, object? data = null) { }
    public virtual object? Invoke(string method, object? data = null) => null;
}
