/// <summary>
/// Lets one burst of sparks fly for half of its life and compares the frame with a stored picture.
/// </summary>
public class ParticlePictureTest : PictureTest
{
    [Test]
    public void SparksFlyOutwardsStretchAndFade()
    {
        var sparks = Add<ParticleSystem>();
        sparks.sprite = Arrow();
        // With no steady rate and no loop, the sparks come from the burst alone.
        sparks.rate = 0;
        sparks.loops = false;
        sparks.bursts = ParticleBursts.Parse("0 60", null);
        sparks.startLife = 1;
        sparks.startSpeed = new ParticleValue(20, 110);
        sparks.startSize = new ParticleValue(0.2f, 0.4f);
        sparks.facesWay = true;
        sparks.stretch = 0.005f;
        sparks.isLight = true;
        sparks.startColor = new ParticleColor(new Color(1, 0.7f, 0.3f), new Color(1, 0.2f, 0.1f));
        sparks.colorOverLife = Gradient.Parse("0 #ffffff; 0.5 #ffffff; 1 #ffffff00", null);
        sparks.sizeOverLife = AnimationCurve.Parse("0,1;1,0.3");
        // Half of startLife: opacity is about to fall, and the size is already between 1 and 0.3
        // of its start.
        Run(seconds: 0.5f);
        ExpectPicture("sparks");
    }
}
