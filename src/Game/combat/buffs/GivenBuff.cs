/// <summary>A buff that somebody gave and may want back. Once it has ended, and perhaps gone to another unit, there is nothing left of it.</summary>
public readonly struct GivenBuff(Buff? buff)
{
    private readonly Buff? _buff = buff;
    private readonly int _use = buff?.use ?? 0;

    public Buff? now => _buff is { cancel: false } && _buff.use == _use ? _buff : null;

    public void TakeBack()
    {
        if (now is { } lasting && lasting.unitOn != null)
            lasting.unitOn.CancelBuff(lasting);
    }
}
