public partial class VirtualBulletCtrlLuaBridge
{
    public VirtualBulletCtrlLuaBridge(string className, VirtualBullet bullet) => Create(className, bullet);
}
