/// <summary>Whoever fights alone against one enemy, who only stands there.</summary>
public class DuelTest : MindTest
{
    private const float Seconds = 50;

    private static readonly string[] _captains = ["Normal", "Calm", "MangZhuang", "HouPai", "XieZuo"];

    // Mines wait, and the Lapwing minds craft only.
    private static IEnumerable<string> fighters =>
        [.. Having("Define/SimpleUnit", "<Weapon ").Except(["Burr", "Lapwing"]), .. Having("Define/PrefabUnit", "Weapon"), .. _captains.Select(character => "SuperUnitAI_" + character)];

    /// <summary>Large and middle ships with their bow towards it; small ones fly through and come again.</summary>
    [TestCaseSource(nameof(fighters))]
    public void EachGetsToItsEnemyAndKeepsItInReach(string name)
    {
        StartScripts();
        var (home, enemy) = (Ship(0, 0, -50), Minded(1, "Ember_Halberd", 0, 60));
        enemy.aiLogic.enabled = false;
        enemy.ForbidWeapon(null, default, 1000, showTextPop: false);
        var ship = Fighter(name, home);
        foreach (var unit in new[] { home, ship, enemy })
            unit.hp = unit.curHp = 10_000_000;

        // Fortresses stay where they are.
        if (ship.moveSpeed == 0)
            return;
        var (inReach, facing, all) = (0, 0, 0);
        for (var time = 0f; time < Seconds; time += 0.5f)
        {
            for (var i = 0; i < 10; i++)
                GameLoop.Step(0.05f);
            var isInReach = UnitAIUtils.CalcDistance(ship, enemy) <= ship.fireDistance;
            if (all == 0 && !isInReach)
                continue;
            all++;
            inReach += isInReach ? 1 : 0;
            facing += ship.up.Flat().AngleTo((enemy.position - ship.position).Flat()) < 30 ? 1 : 0;
        }

        var isSmall = ship.unitType == UnitType.Small;
        Assert.That(all, Is.GreaterThan(isSmall ? 85 : 30), "it gets there in time");
        Assert.That((float)inReach / all, Is.GreaterThan(isSmall ? 0.4f : 0.95f), "and stays in reach");
        Assert.That((float)facing / all, Is.GreaterThan(isSmall ? -1 : 0.5f), "with its guns towards the enemy");
    }

    private static Unit Fighter(string name, Unit home)
    {
        var isCraft = SimpleUnitDefine.GetUnitType(name) is UnitType.Small or UnitType.Middle && SimpleUnitDefine.GetItem(name) is not null;
        var isCaptain = name.StartsWith("SuperUnitAI", StringComparison.Ordinal);
        var ship = isCraft ? UnitManager.CreateSimpleUnitByCreator(home.player, name, 1, 0, home)! : Minded(0, isCaptain ? "Ember_Scout" : name, 0, 0);
        ship.MoveCtrlResetPosition(new Vector3(0, -30, 0), 90);
        if (isCraft)
            ship.Valid();
        if (isCaptain)
        {
            UnitAILogicFactory.Create(name, ship);
            Mind(ship).OnUnitPrepared();
        }

        return ship;
    }
}
