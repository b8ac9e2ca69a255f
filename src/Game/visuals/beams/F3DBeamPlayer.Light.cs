/// <summary>The light where beams strike. Those that strike near each other share one: three would burn out to a blot.</summary>
public partial class F3DBeamPlayer
{
    private const float SharedWithin = 5;

    private static readonly List<F3DBeamPlayer> _striking = [];

    private bool _isLit;

    static F3DBeamPlayer() => GameLoop.onReset += _striking.Clear;

    private void BeginToStrike()
    {
        _isLit = true;
        if (rayImpactPS != null && !_striking.Contains(this))
            _striking.Add(this);
        ShareLight();
    }

    private void ShareLight()
    {
        if (rayImpactPS == null)
            return;
        var isFirst = true;
        foreach (var other in _striking)
        {
            if (other == this)
                break;
            isFirst &= Vector3.Distance(other.rayImpactPS!.transform.position, rayImpactPS.transform.position) > SharedWithin;
        }

        if (isFirst == _isLit)
            return;
        _isLit = isFirst;
        if (isFirst)
            rayImpactPS.Play();
        else
            rayImpactPS.Stop();
    }
}
