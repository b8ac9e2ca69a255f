using System.Text;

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
        if (Fight(name) is not { } duel)
            return;
        Assert.That(duel.looks, Is.GreaterThan(duel.isSmall ? 85 : 30), "it gets there in time");
        Assert.That(duel.inReach, Is.GreaterThan(duel.isSmall ? 0.4f : 0.95f), "and stays in reach");
        Assert.That(duel.facing, Is.GreaterThan(duel.isSmall ? -1 : 0.5f), "with its guns towards the enemy");
    }

    /// <summary>
    /// How near a ship keeps to its enemy, on which side, and which way round it flies: by that players know one kind from the other. It stands in duels.txt,
    /// which is written anew when it is no longer true.
    /// </summary>
    [Test]
    public void EachFliesAsItsKindDoes()
    {
        var text = new StringBuilder();
        foreach (var name in fighters.Order(StringComparer.Ordinal))
        {
            EndBattle();
            EndEngine();
            BeginEngine();
            BeginBattle();
            WakeAll();
            if (Fight(name) is { } duel)
                text.Append(name).Append(": ").Append(duel.way).Append('\n');
        }

        new StoredText("ai/duels.txt").Expect($"{text}");
    }

    /// <summary>Null for fortresses, which stay where they are.</summary>
    private static Duel? Fight(string name)
    {
        StartScripts();
        var (home, enemy) = (Ship(0, 0, -50), Minded(1, "Ember_Halberd", 0, 60));
        enemy.aiLogic.enabled = false;
        enemy.ForbidWeapon(null, default, 1000, showTextPop: false);
        var ship = Fighter(name, home);
        foreach (var unit in new[] { home, ship, enemy })
            unit.hp = unit.curHp = 10_000_000;
        if (ship.moveSpeed == 0)
            return null;

        var duel = new Duel { isSmall = ship.unitType == UnitType.Small };
        for (var time = 0f; time < Seconds; time += 0.5f)
        {
            for (var i = 0; i < 10; i++)
                GameLoop.Step(0.05f);
            duel.Look(ship, enemy);
        }

        return duel;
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

    /// <summary>What is seen of a ship from the moment on in which it has its enemy in reach.</summary>
    private sealed class Duel
    {
        public bool isSmall;
        public int looks;

        private int _inReach, _facing, _before, _behind;
        private float _distance, _turned;
        private Vector2 _last;

        public float inReach => (float)_inReach / looks;
        public float facing => (float)_facing / looks;

        /// <summary>What is seldom so is left out.</summary>
        public string way => $"~{(int)(_distance / looks)} away" + Share(_before, "before its bow") + Share(_behind, "behind it") + Share(_facing, "facing it")
            + (Math.Abs(_turned) < 5 * looks ? "" : $", ~{(int)(2 * Math.Abs(_turned) / looks)}° a second round it {(_turned < 0 ? "clockwise" : "counter-clockwise")}");

        public void Look(Unit ship, Unit enemy)
        {
            var isInReach = UnitAIUtils.CalcDistance(ship, enemy) <= ship.fireDistance;
            if (looks == 0 && !isInReach)
                return;
            var place = (ship.position - enemy.position).Flat();
            var aside = enemy.up.Flat().AngleTo(place);
            if (looks > 0)
                _turned += MathF.Atan2(Vector2.Cross(_last, place), Vector2.Dot(_last, place)) * (180 / MathF.PI);
            _last = place;
            looks++;
            _inReach += isInReach ? 1 : 0;
            _facing += ship.up.Flat().AngleTo(-place) < 30 ? 1 : 0;
            _before += aside < 45 ? 1 : 0;
            _behind += aside > 135 ? 1 : 0;
            _distance += place.Length();
        }

        private string Share(int times, string how) => 10 * times < looks ? "" : $", ~{100 * times / looks}% {how}";
    }
}
