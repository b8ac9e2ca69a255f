public class LoadingTipTest : TextTest
{
    /// <summary>A tip that flashes by only leaves the feeling of having missed something.</summary>
    [Test]
    public void WhoeverWaitsLongerReadsOneTipAfterTheOther()
    {
        LoadTexts();
        VaelLocalization.langIndexDicts[VaelLocalization.UI]["LoadingTip"] = new() { ["Tip1"] = "Fire first.", ["Tip2"] = "Aim first." };
        var place = Box("Tip", 0, 0, 800, 100);
        place.isActive = false;
        var tip = place.Add<LoadingTip>();
        tip.text = place.Add<Text>();
        tip.group = place.Add<CanvasGroup>();
        place.isActive = true;

        Run(seconds: 0.9f);
        Assert.That(tip.group.alpha, Is.Zero);
        Run(seconds: 1);
        var first = tip.text.text;
        Assert.That((tip.group.alpha, first != ""), Is.EqualTo((1f, true)));
        Run(seconds: 7);
        Assert.That(tip.text.text, Is.Not.EqualTo(first));
    }
}
