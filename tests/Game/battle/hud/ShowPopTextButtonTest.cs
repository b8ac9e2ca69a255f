public class ShowPopTextButtonTest : EngineTest
{
    /// <summary>Each touch takes the next way: none, important ones, all.</summary>
    [Test]
    public void TheNumbersOverShipsLookOffWhenTheyAre()
    {
        VaelFacade.Init(1);
        VaelResourceManager.Create_Resources();
        ZTOption.battleShowPopMode.Set(0);
        var row = Resources.Load<SceneObject>("GUI/MessageBox/MessageBoxOption")!.Copy().GetBelow<ZT2BattleShowPopTextButton>()!;
        var (light, seen) = (row.highlight.transform.Child(0).Get<Image>()!, new List<(bool, bool, Color)>());
        for (var touch = 0; touch < 3; touch++)
        {
            seen.Add((row.highlight.sceneObject.isActive, row.textTips!.color.r > 0.5f, light.color));
            row.Get<Button>()!.OnPointerClick(new PointerEvent());
        }

        Assert.That(seen.Select(look => (look.Item1, look.Item2)), Is.EqualTo(new[] { (false, false), (true, true), (true, true) }));
        Assert.That(seen[2].Item3, Is.EqualTo(new Color(1, 1, 0.3764706f, 0.5f)).And.Not.EqualTo(seen[1].Item3));
    }
}
