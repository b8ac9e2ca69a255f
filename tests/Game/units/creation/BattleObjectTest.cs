/// <summary>
/// Checks that scenery given back after its scale was tripled is handed out again as the same
/// object, but with the size it had when first made.
/// </summary>
public class BattleObjectTest : BattleTest
{
    [Test]
    public void SceneryThatIsUsedAgainHasItsOwnSize()
    {
        var hulk = BattleObjectManager.CreateObjectDirectly("Hulk", 0, null, default, 0)!;
        var size = hulk.transform.localScale;
        hulk.transform.localScale = size * 3;
        BattleObjectManager.DestroyObjectDirectly(hulk);

        var next = BattleObjectManager.CreateObjectDirectly("Hulk", 0, null, default, 0)!;
        Assert.That((next == hulk, next.transform.localScale), Is.EqualTo((true, size)));
    }
}
