/// <summary>A missile that waits for a word of its skill. Once it is gone, and perhaps flies for somebody else, nobody hears it.</summary>
public readonly struct HeldMissile(Bullet missile)
{
    private readonly int _launch = missile.launch;

    public void Release()
    {
        if (missile != null && missile.valid && missile.launch == _launch)
            ((BulletCtrl)missile.bulletCtrl).Call("OnStartCast", 0);
    }
}
