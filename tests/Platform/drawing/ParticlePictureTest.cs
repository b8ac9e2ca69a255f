public class ParticlePictureTest : PictureTest
{
    [Test]
    public void SparksFlyOutwardsStretchAndFade()
    {
        var sparks = Add<ParticleSystem>();
        (sparks.sprite, sparks.rate, sparks.loops) = (Arrow(), 0, false);
        sparks.bursts = ParticleBursts.Parse("0 60", null);
        (sparks.startLife, sparks.startSpeed, sparks.startSize) = (1, new ParticleValue(20, 110), new ParticleValue(0.2f, 0.4f));
        (sparks.facesWay, sparks.stretch, sparks.isLight) = (true, 0.005f, true);
        sparks.startColor = new ParticleColor(new Color(1, 0.7f, 0.3f), new Color(1, 0.2f, 0.1f));
        sparks.colorOverLife = Gradient.Parse("0 #ffffff; 0.5 #ffffff; 1 #ffffff00", null);
        sparks.sizeOverLife = AnimationCurve.Parse("0,1;1,0.3");
        Run(seconds: 0.5f);
        ExpectPicture("sparks");
    }
}
