public class OptionChoicesTest : EngineTest
{
    /// <summary>Fast battles follow the other ones until the player chooses for them, too.</summary>
    [Test]
    public void AWindowThatOpensAgainShowsWhatIsInForce()
    {
        VaelFacade.Init(1);
        VaelResourceManager.Create_Resources();
        var window = Resources.Load<SceneObject>("GUI/MessageBox/MessageBoxDisplayEffectOption")!.Copy();
        foreach (var level in new[] { DisplayEffectLevel.PowerSaving, DisplayEffectLevel.High, DisplayEffectLevel.Low, (DisplayEffectLevel)7 })
        {
            window.isActive = false;
            ZTOption.displayEffectLevel.Set(level);
            window.isActive = true;
            foreach (var row in window.GetAllBelow<ZTDisplayEffectLevelToggleGroup>())
                Assert.That(row.toggles.FindAll(toggle => toggle.isOn), Is.EqualTo(new[] { row.toggles[Math.Min((int)level, 2)] }), $"{level}");
        }
    }
}
