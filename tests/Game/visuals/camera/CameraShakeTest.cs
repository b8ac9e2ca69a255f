/// <summary>
/// Checks that a great explosion moves the camera, that only the huge one tilts it noticeably, and
/// that it comes to rest again. The blast is set off once, then each frame's offset and angle are
/// measured and the largest kept.
/// </summary>
public class CameraShakeTest : EngineTest
{
    [TestCase("ExplosionLarge", false)]
    [TestCase("ExplosionHuge", true)]
    public void AGreatBlastShakesThePictureAndAFortressTiltsItToo(string blast, bool tilts)
    {
        // A fixed seed makes the shaking the same in every run.
        ViewRandom.Seed(3);
        var camera = Add<BattleCamera>();
        Resources.Load<SceneObject>("Model/Effect/" + blast)!.Copy().Get<EffectPSExplode>()!.Init(Color.white, null);
        var (farthest, steepest, peak) = (0f, 0f, 0f);
        for (var time = 0f; time < 2.5f; time += 1 / 60f)
        {
            RunFrames();
            var way = camera.transform.localPosition.Flat().Length();
            // Keeps the moment of the widest swing along with its size, for the check on timing.
            if (way > farthest)
                (farthest, peak) = (way, time);
            steepest = Math.Max(steepest, Math.Abs(EngineMath.DeltaAngle(0, camera.transform.localAngle)));
        }

        Assert.That((farthest > 0.05f, steepest > 0.5f), Is.EqualTo((true, tilts)));
        Assert.That(peak, Is.InRange(0.4f, 1.2f), "when its heart bursts, not before");
        Assert.That(camera.transform.localPosition.Flat().Length(), Is.LessThan(0.02f));
    }
}
