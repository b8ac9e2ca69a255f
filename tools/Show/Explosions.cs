using static BattleShow;

/// <summary>Explosions of several particle systems each, as the templates of the game put them together.</summary>
public static class Explosions
{
    public static void Add(float x, float y, float size, float startDelay = 0, bool loops = true)
    {
        var home = new SceneObject("Explosion");
        home.transform.position = At(x, y);
        home.transform.localScale = new Vector3(size, size, 1);

        var fire = System(home, "effects/blast", startDelay, loops);
        fire.bursts = ParticleBursts.Parse("0 3; 0.08 2; 0.16 2", null);
        (fire.shape, fire.radius, fire.startSpeed) = (ParticleShape.Disc, 26, new ParticleValue(4, 30));
        (fire.startLife, fire.startSize, fire.startAngle, fire.spin) = (new ParticleValue(0.45f, 0.8f), new ParticleValue(0.3f, 0.75f), new ParticleValue(0, 360), new ParticleValue(-50, 50));
        fire.sizeOverLife = AnimationCurve.Parse("0,0.35,4;0.3,0.9;1,1.15");
        fire.colorOverLife = Gradient.Parse("0 #ffffffc0; 0.35 #ffd9a8a0; 1 #c0400000", null);

        var sparks = System(home, "effects/bolt", startDelay, loops);
        sparks.bursts = ParticleBursts.Parse("0 26", null);
        (sparks.startLife, sparks.startSpeed, sparks.startSize) = (new ParticleValue(0.3f, 1), new ParticleValue(60, 420), new ParticleValue(0.12f, 0.4f));
        (sparks.facesWay, sparks.stretch) = (true, 0.002f);
        sparks.startColor = new ParticleColor(Hex(0xffb060), Hex(0xff6a30));
        sparks.speedOverLife = AnimationCurve.Parse("0,1;1,0.1");
        sparks.colorOverLife = Gradient.Parse("0 #ffffff; 0.6 #ffffff; 1 #ffffff00", null);

        var ring = System(home, "effects/flare", startDelay, loops);
        ring.bursts = ParticleBursts.Parse("0 1", null);
        (ring.startLife, ring.startSpeed, ring.startSize, ring.startColor) = (0.25f, 0, 5, Hex(0xffc890));
        ring.sizeOverLife = AnimationCurve.Parse("0,0.3;0.2,1;1,0.6");
        ring.colorOverLife = Gradient.Parse("0 #ffffff; 1 #ffffff00", null);
    }

    private static ParticleSystem System(SceneObject home, string sprite, float startDelay, bool loops)
    {
        var system = new SceneObject(sprite, home.transform).Add<ParticleSystem>();
        (system.sprite, system.sortingLayerName, system.rate) = (Sprites.Find(sprite), "Effect", 0);
        (system.duration, system.loops, system.startDelay) = (1.6f, loops, startDelay);
        return system;
    }
}
