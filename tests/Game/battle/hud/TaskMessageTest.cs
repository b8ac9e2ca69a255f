public class TaskMessageTest : BattleTest
{
    [Test]
    public void TheTaskCanBeReadForFiveSecondsAfterItsLastChange()
    {
        new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>();
        var screen = Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
        BattleFramework.CreateBattleResultCondition("EnemyClear", "");
        BattleFramework.StartEnter();
        var panel = screen.GetBelow<BattleControlTaskMessagePanel>()!;
        var seen = new List<bool>();
        foreach (var (isChange, seconds) in new[] { (true, 3), (true, 4), (false, 2) })
        {
            if (isChange)
                BattleMessage.SendTaskMessageChange();
            Run(seconds);
            seen.Add(panel.mainPanel.anchoredPosition.X == 0);
        }

        Assert.That(seen, Is.EqualTo((bool[])[true, true, false]));
    }
}
