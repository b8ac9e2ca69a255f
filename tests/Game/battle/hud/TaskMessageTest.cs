public class TaskMessageTest : BattleTest
{
    /// <summary>Who has to be quick or to come far must see how he stands; all others have read it after a while.</summary>
    [TestCase("MineDefeat", "300", true)]
    [TestCase("MoveUpArrive", "400", true)]
    [TestCase("MineCollect", "12", false)]
    public void TheTaskStaysWhereTimeOrTheWayCounts(string condition, string param, bool stays)
    {
        new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>();
        var screen = Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
        BattleFramework.CreateBattleResultCondition(condition, param);
        BattleFramework.StartEnter();
        BattleMessage.SendTaskMessageChange();
        Run(seconds: 1);
        var panel = screen.GetBelow<BattleControlTaskMessagePanel>()!;
        Assert.That(panel.mainPanel.anchoredPosition.X, Is.Zero, "shown");
        Run(seconds: 8);
        Assert.That(panel.mainPanel.anchoredPosition.X, stays ? Is.Zero : Is.Negative);
    }
}
