/// <summary>Whom each skill finds. The ship looks up; two enemies lie ahead, the farther one came first; one lies behind, one far to the side.</summary>
public class SkillTargetTest : SkillTest
{
    [TestCase("SkillTargetEnemyOnFrontRay", 90, "far", Description = "the first of its side, not the nearest")]
    [TestCase("SkillTargetEnemyOnFrontRay", 50, "near", Description = "whole hulls count")]
    [TestCase("SkillTargetEnemyNearest", 90, "behind")]
    [TestCase("SkillTargetEnemyNearest", 5, "")]
    [TestCase("SkillTargetEnemyMain", 90, "side")]
    [TestCase("SkillTargetEnemyMainInRay", 90, "", Description = "not ahead")]
    [TestCase("SkillTargetEnemyMainNoDisLimit", 10, "side")]
    [TestCase("SkillTargetSelf", 0, "self")]
    [TestCase("SkillTargetSelfInFight", 90, "self")]
    [TestCase("SkillTargetSelfHpRecover", 0, "")]
    public void Finds(string finder, float castDistance, string found)
    {
        // Came first of all, but nothing can hit it now.
        Ship(1, 0, 40).SetSpecialStateIgnore("Test", true);
        var ships = new Dictionary<string, Unit>
        {
            ["self"] = Ship(0, 0, 0), ["far"] = Ship(1, 0, 60), ["near"] = Ship(1, 0, 30), ["behind"] = Ship(1, 0, -20), ["side"] = Ship(1, 60, 0),
        };
        ships["self"].SetMainTarget(ships["side"]);
        var skill = Learn<NotingSkill>(ships["self"], $"""<Target finder="{finder}" castDistance="{castDistance}" />""");
        var isAny = skill.defaultTargetFinder!.ExistAnyTarget();
        Assert.That((skill.defaultTargetFinder.AutoFind(""), isAny, skill.Cast()), Is.EqualTo((found != "", found != "", found != "")));
        if (found != "")
            Assert.That(skill.defaultTargetFinder.GetUnit(), Is.SameAs(ships[found]));
    }

    /// <summary>Not only its near side, as for guns.</summary>
    [TestCase(-1, true)]
    [TestCase(1, false)]
    public void ReachesTheWholeHullOfWhomItFights(float further, bool found)
    {
        var ship = Ship(0, 0, 0);
        var skill = Learn<NotingSkill>(ship, """<Target finder="SkillTargetEnemyMain" castDistance="90" />""");
        ship.SetMainTarget(Ship(1, 0, 90 - ship.boundRadius2 + further));
        Assert.That(skill.defaultTargetFinder!.AutoFind(""), Is.EqualTo(found));
    }

    [TestCase("SkillTargetFriendEnemyMain", 40, true)]
    [TestCase("SkillTargetFriendEnemyMain", 200, false)]
    [TestCase("SkillTargetFriendEnemyMainInHisFireDistance", 40, true)]
    [TestCase("SkillTargetFriendEnemyMainInHisFireDistance", 200, false)]
    public void WhoeverHelpsAFriendTakesHisEnemyIfHeIsInReach(string finder, float distance, bool isFound)
    {
        var (ship, friend, own, his) = (Ship(0, 0, 0), Ship(0, distance, 0), Ship(1, 0, 30), Ship(1, distance, 20));
        ship.SetMainTarget(own);
        friend.SetMainTarget(his);
        var found = Learn<NotingSkill>(ship, $"""<Target finder="{finder}" castDistance="60" />""").CreateTargetFinder(friend)!;
        Assert.That((found.AutoFind(""), found.GetUnit()), Is.EqualTo((isFound, isFound ? his : null)));
    }

    [TestCase("SkillTargetEnemyNearest")]
    [TestCase("SkillTargetEnemyMain")]
    public void LetsGoOfAShipThatHasBecomeAnother(string finder)
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 40));
        ship.SetMainTarget(enemy);
        var found = Learn<NotingSkill>(ship, $"""<Target finder="{finder}" castDistance="90" />""").defaultTargetFinder!;
        Assert.That(found.AutoFind(""));
        enemy.Die();
        Run(seconds: 4);
        Assert.That(Ship(1, 0, 40), Is.SameAs(enemy));
        Assert.That((found.IsTargetFound(), found.CheckCurTarget(), found.GetUnit()), Is.EqualTo((false, false, (Unit?)null)));
    }

    [Test]
    public void AGreatBlowFallsAmongThoseWhoAreAwake()
    {
        var skill = Learn<NotingSkill>(Ship(0, 0, -40), """<Target finder="SkillTargetEnemyUnitsCenter" />""");
        var asleep = UnitManager.CreateSimpleUnit(Battle.players[1]!, "Target", 1, 0)!;
        asleep.MoveCtrlResetPosition(new Vector3(60, 0, 0), 180);
        asleep.Sleep();
        var finder = skill.defaultTargetFinder!;
        Assert.That((finder.ExistAnyTarget(), finder.AutoFind("")), Is.EqualTo((false, false)));
        Ship(1, 0, 0);
        Assert.That((finder.ExistAnyTarget(), finder.AutoFind(""), finder.GetPoint()), Is.EqualTo((true, true, Vector3.Zero)));
    }

    /// <summary>Also when that one is whole: then it depends on whoever mends.</summary>
    [TestCase(0, false)]
    [TestCase(1, true)]
    public void WhoeverMendsTwoTakesTheFriendWithTheLeastHull(int damage, bool isFound)
    {
        var (ship, small, hurt) = (Ship(0, 0, 0), Ship(0, 30, 0), Ship(0, -30, 0));
        small.hp = small.curHp = 100;
        (hurt.hp, hurt.curHp) = (5000, 3000);
        ship.curHp -= damage;
        var finder = Learn<NotingSkill>(ship, """<Target finder="SkillTargetSelfAndOurLowestHpRecover" castDistance="60" />""").defaultTargetFinder!;
        Assert.That((finder.ExistAnyTarget(), finder.AutoFind(""), finder.GetUnit()), Is.EqualTo((isFound, isFound, small)));
    }

    /// <summary>In reach is 90; the enemy lies behind, and the guns look ahead.</summary>
    [TestCase("SkillTargetEnemyMain", 0, "SkillTargetNoFound")]
    [TestCase("SkillTargetEnemyMain", -200, "SkillTargetFar")]
    [TestCase("SkillTargetSelfInFight", -200, "SkillTargetFar")]
    [TestCase("SkillTargetEnemyMainInRay", -60, "SkillTargetAside")]
    [TestCase("SkillTargetSelfHpRecover", 0, "SkillTargetUnhurt")]
    public void SaysWhyThereIsNobody(string finder, float enemyAt, string reason)
    {
        var ship = Ship(0, 0, 0);
        if (enemyAt != 0)
            ship.SetMainTarget(Ship(1, 0, enemyAt));
        var found = Learn<NotingSkill>(ship, $"""<Target finder="{finder}" castDistance="90" />""").defaultTargetFinder!;
        Assert.That((found.ExistAnyTarget(), found.WhyNobody()), Is.EqualTo((false, VaelLocalization.GetScene("BattleMsg", reason))));
    }
}
