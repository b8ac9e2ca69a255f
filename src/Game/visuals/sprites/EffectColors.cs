/// <summary>Particles in the colour of their side.</summary>
public class PSColor : EngineComponent, ISetColor
{
    public float whiteLerpWhenUseFactionColor;

    public void SetColor(Color color)
    {
        // Gradients say more than one colour could.
        if (Get<ParticleSystem>() is { startColor: { gradient: null } old } ps)
            ps.startColor = new ParticleColor(color.Over(old.color, whiteLerpWhenUseFactionColor), color.Over(old.otherColor, whiteLerpWhenUseFactionColor));
    }
}

/// <summary>A line in the colour of its side.</summary>
public class LineColor : EngineComponent, ISetColor
{
    public float whiteLerpWhenUseFactionColor = 0.3f;

    public void SetColor(Color color)
    {
        if (Get<LineRenderer>() is not { } line)
            return;
        line.enabled = true;
        (line.startColor, line.endColor) = (color.Over(line.startColor, whiteLerpWhenUseFactionColor), color.Over(line.endColor, whiteLerpWhenUseFactionColor));
    }

    public override void OnEnable() => Get<TrailRenderer>()?.Clear();
}

/// <summary>A trail in the colour of its side.</summary>
public class TrailColor : EngineComponent, ISetColor
{
    public float whiteLerpWhenUseFactionColor = 0.3f;

    public void SetColor(Color color)
    {
        if (Get<TrailRenderer>() is not { } trail)
            return;
        trail.enabled = true;
        trail.startColor = color.Over(trail.startColor, whiteLerpWhenUseFactionColor);
        trail.endColor = color.Over(trail.endColor, whiteLerpWhenUseFactionColor);
    }

    public override void OnEnable() => Get<TrailRenderer>()?.Clear();
}
