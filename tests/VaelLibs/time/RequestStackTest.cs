public class RequestStackTest : EngineTest
{
    [TestCase(float.NaN)]
    [TestCase(float.PositiveInfinity)]
    public void ASpeedThatIsNoneIsRefusedAndLeavesNothingBehind(float speed)
    {
        Assert.That(() => VaelTimeScaleManager.Set(speed), Throws.ArgumentException);
        Assert.That(() => VaelTimeScaleManager.gameTimeScale = speed, Throws.ArgumentException);
        Assert.That(() => EngineTime.timeScale = speed, Throws.ArgumentException);
        VaelTimeScaleManager.Resume(VaelTimeScaleManager.Set(2));
        Assert.That(EngineTime.timeScale, Is.EqualTo(1));
    }

    [Test]
    public void TheLatestRequestThatHoldsDecides()
    {
        var slow = VaelTimeScaleManager.Set(0.5f);
        var fast = VaelTimeScaleManager.Set(2);
        Assert.That(VaelTimeScaleManager.Unset(slow), Is.False);
        Assert.That(EngineTime.timeScale, Is.EqualTo(2));

        VaelTimeScaleManager.gameTimeScale = 1.5f;
        Assert.That(EngineTime.timeScale, Is.EqualTo(2));
        Assert.That(VaelTimeScaleManager.Resume(fast), Is.True);
        Assert.That(EngineTime.timeScale, Is.EqualTo(1.5f));

        VaelTimeScaleManager.Set(slow);
        Assert.That((EngineTime.timeScale, slow.cancel, fast.cancel), Is.EqualTo((0.5f, false, true)));
    }

    [Test]
    public void ARequestBelowOthersWaitsWithItsNewValue()
    {
        var dialog = VaelTimeScaleManager.Set(0.5f);
        var guide = VaelTimeScaleManager.Pause();
        dialog.Modify(0.25f);
        Assert.That(EngineTime.timeScale, Is.Zero);
        VaelTimeScaleManager.Unset(guide);
        Assert.That(EngineTime.timeScale, Is.EqualTo(0.25f));

        VaelTimeScaleManager.Clear();
        dialog.Modify(3);
        Assert.That(EngineTime.timeScale, Is.EqualTo(1));
        Assert.That(VaelTimeScaleManager.Unset(dialog), Is.True);
    }

    [Test]
    public void PauseWorksAlike()
    {
        var pause = VaelPauseManager.Pause();
        Assert.That(VaelGlobal.pause, Is.True);
        VaelPauseManager.Resume(pause);
        Assert.That(VaelGlobal.pause, Is.False);
    }
}
