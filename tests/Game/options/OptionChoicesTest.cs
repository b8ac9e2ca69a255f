public class OptionChoicesTest : EngineTest
{
    private static SceneObject OpenWindow()
    {
        VaelFacade.Init(1);
        VaelResourceManager.Create_Resources();
        return Resources.Load<SceneObject>("GUI/MessageBox/MessageBoxDisplayEffectOption")!.Copy();
    }

    [Test]
    public void AWindowThatOpensAgainShowsWhatIsInForce()
    {
        var window = OpenWindow();
        foreach (var level in new[] { DisplayEffectLevel.PowerSaving, DisplayEffectLevel.High, DisplayEffectLevel.Low, (DisplayEffectLevel)7 })
        {
            window.isActive = false;
            ZTOption.displayEffectLevel.Set(level);
            window.isActive = true;
            foreach (var row in window.GetAllBelow<ZTDisplayEffectLevelToggleGroup>())
                Assert.That(row.toggles.FindAll(toggle => toggle.isOn), Is.EqualTo(new[] { row.toggles[Math.Min((int)level, 2)] }), $"{level}");
        }
    }

    [Test]
    public void FastBattlesFollowUntilThePlayerChoosesForThemToo()
    {
        SystemOptionHelper.Init();
        var rows = OpenWindow().GetAllBelow<ZTDisplayEffectLevelToggleGroup>().ToArray();
        Choose(rows[0], 2);
        Assert.That(On(rows[1]), Is.EqualTo(2));
        Choose(rows[1], 1);
        Choose(rows[0], 0);
        Assert.That(On(rows[1]), Is.EqualTo(1));

        static void Choose(ZTDisplayEffectLevelToggleGroup row, int place) => row.toggles[place].OnPointerClick(new PointerEvent());
        static int On(ZTDisplayEffectLevelToggleGroup row) => row.toggles.FindIndex(toggle => toggle.isOn);
    }
}
