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

    [TestCase(false, "Time is up")]
    [TestCase(true, "No mining gun left")]
    public void TheTimeLeftCanBeReadAllTheTimeAndIsTrue(bool isDrillLost, string end)
    {
        var digger = Dig();
        Run(seconds: 0.5f);
        while (BattleFramework.BattleUpdate() == (int)BattleResult.NoResult)
        {
            Assert.That((isSeen, _panel.textMessage.text), Is.EqualTo((true, BattleFramework.GetTaskMessageText())), $"after {Battle.time} s");
            if (isDrillLost && Battle.time > 9.7f && digger.isAlive)
                digger.SelfDestory();
            RunFrames();
        }

        Assert.That(BattleFramework.GetTaskMessageText(), Is.EqualTo(end));
    }

    [Test]
    public void EachPauseTellsTheTimeThatIsLeftThen()
    {
        Dig();
        var pause = Resources.Load<SceneObject>("GUI/MessageBox/MessageBoxBattlePause")!.Copy(_panel.transform.root);
        var told = new List<string>();
        for (var i = 0; i < 2; i++)
        {
            pause.isActive = false;
            for (var frame = 0; frame < 120; frame++)
            {
                BattleFramework.BattleUpdate();
                RunFrames();
            }

            pause.isActive = true;
            told.Add(pause.GetBelow<BattlePauseWindow>()!.textLose.text);
            Assert.That(told[i], Is.EqualTo(BattleFramework.GetConditionTexts().Item2));
        }

        Assert.That(told[0], Is.Not.EqualTo(told[1]));
    }

    /// <summary>For 75 seconds.</summary>
    private Unit Dig()
    {
        GameLoader.LoadTexts("English");
        GivenShip("Digger", hull: 1000, """
            <Weapon class="WeaponUnitNormal" bullet="Shell" damageType="Mine"> <AttrBase attack="100" cooldown="1" /> </Weapon>
            """);
        var digger = Ship(0, 0, 0, "Digger");
        BattleFramework.CreateBattleResultCondition("MineDefeat", "75");
        BattleFramework.BattleStart();
        return digger;
    }
}
