public class TaskMessageTest : BattleTest
{
    private BattleControlTaskMessagePanel _panel = null!;

    private bool isSeen => _panel.mainPanel.anchoredPosition.X == 0;

    [SetUp]
    public void ShowScreen()
    {
        new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>();
        _panel = Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform)
            .GetBelow<BattleControlTaskMessagePanel>()!;
    }

    [Test]
    public void TheTaskCanBeReadForFiveSecondsAfterItsLastChange()
    {
        BattleFramework.CreateBattleResultCondition("EnemyClear", "");
        BattleFramework.StartEnter();
        var seen = new List<bool>();
        foreach (var (isChange, seconds) in new[] { (true, 3), (true, 4), (false, 2) })
        {
            if (isChange)
                BattleMessage.SendTaskMessageChange();
            Run(seconds);
            seen.Add(isSeen);
        }

        Assert.That(seen, Is.EqualTo((bool[])[true, true, false]));
    }

    [Test]
    public void TheTimeLeftCanBeReadWhileItDecides()
    {
        GivenShip("Digger", hull: 1000, """
            <Weapon class="WeaponUnitNormal" bullet="Shell" damageType="Mine"> <AttrBase attack="100" cooldown="1" /> </Weapon>
            """);
        Ship(0, 0, 0, "Digger");
        BattleFramework.CreateBattleResultCondition("MineDefeat", "75");
        BattleFramework.BattleStart();
        var lastHidden = 0f;
        while (BattleFramework.BattleUpdate() == (int)BattleResult.NoResult)
        {
            RunFrames();
            if (!isSeen)
                lastHidden = 75 - Battle.time;
        }

        Assert.That(lastHidden, Is.EqualTo(59).Within(0.5), "it comes with the last minute, and stays");
    }
}
