public class ShieldShineTest : EngineTest
{
    [Test]
    public void AHitLightsOneSideForAMomentButNotInAPause()
    {
        var mesh = new SceneObject().Add<MeshRenderer>();
        var shine = mesh.sceneObject.Add<ShieldShineEffect>();
        shine.SetColor(new Color(0, 0, 1));
        shine.Play(60);
        Run(seconds: 0.4f);
        VaelGlobal.pause = true;
        Run(seconds: 5);
        Assert.That((shine.inPlay, mesh.enabled), Is.EqualTo((true, true)));
        Assert.That(mesh.mesh!.colors[0].a, Is.EqualTo(0.5f).Within(0.05f));
        VaelGlobal.pause = false;
        Run(seconds: 0.5f);
        Assert.That((shine.inPlay, mesh.enabled), Is.EqualTo((false, false)));
    }
}
