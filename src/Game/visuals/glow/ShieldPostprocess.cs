/// <summary>Beside a camera: lets the light of all shields spread over what is around them.</summary>
public class ShieldPostprocess : EngineComponent, IImageFilter
{
    /// <summary>Strength of the light that is added.</summary>
    public float postprocessPower = 3.2f;

    private readonly BloomSettings _bloom = new() { threshold = 0, steps = 3 };
    private readonly CommandBuffer _draws = new() { name = "Shields" };

    protected virtual IReadOnlyList<ShieldGlow> shields => ShieldGlow.all;

    public void OnRenderImage(RenderTexture source, RenderTexture? destination)
    {
        Drawing.Copy(source, destination);
        _draws.Clear();
        foreach (var shield in shields)
            if (shield != null && shield.isActiveAndEnabled && shield.isSeen)
                _draws.Draw(shield);
        _bloom.intensity = postprocessPower * 0.1f;
        Bloom.Add(_draws, source.size, destination, _bloom);
    }
}

/// <summary>For a few chosen shields: a camera that takes the portrait of one ship must not show its neighbours' light.</summary>
public sealed class ShieldPostprocessTargeted : ShieldPostprocess
{
    private readonly List<ShieldGlow> _shields = [];

    protected override IReadOnlyList<ShieldGlow> shields => _shields;

    public void AddShield(ShieldGlow shield)
    {
        if (!_shields.Contains(shield))
            _shields.Add(shield);
    }

    public void RemoveShield(ShieldGlow shield) => _shields.Remove(shield);

    public void ClearAllShield() => _shields.Clear();
}
