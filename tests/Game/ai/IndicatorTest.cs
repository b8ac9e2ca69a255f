/// <summary>The marks that show what ships have in mind.</summary>
public class IndicatorTest : SkillTest
{
    [Test]
    public void AMarkThatWasGivenBackIsNoLongerDrawnByTheOldOwner()
    {
        var marks = Ship(0, 0, 0).positionIndicatorCtrl;
        var drawn = new List<string>();
        var (move, attack) = (Batch(), Batch());
        var arrow = marks.Get(PositionIndicatorCtrl.DefaultType_ArrowLine);
        move.AddIndicator(arrow, "move");
        move.HideAll(0);
        attack.AddIndicator(marks.Get(PositionIndicatorCtrl.DefaultType_ArrowLine), "attack");
        Assert.That((move.Update(), attack.Update()), Is.EqualTo((false, true)));
        Assert.That((drawn, arrow!.inShown), Is.EqualTo((new List<string> { "attack" }, true)));

        PositionIndicatorBatch Batch() => new((_, label) => drawn.Add(label), static () => true);
    }

    [Test]
    public void OnlyWhoOpenedAMarkClosesItUnlessByForce()
    {
        var (ship, target, other) = (Ship(0, 0, 0), Ship(1, 0, 40), new object());
        var mark = new UnitAIActionIndicator_Target(ship);
        mark.Open(this, Color.white, "", false, false, false, 0);
        mark.SetTarget(this, target);
        mark.Update();
        var arrow = SceneObject.FindOne<PositionIndicatorLine>()!;
        Assert.That((mark.IsInShown(this), mark.IsInShown(other), arrow.shown.enabled), Is.EqualTo((true, false, true)));
        mark.Close(other);
        target.curHp = 0;
        mark.Update();
        Assert.That((mark.inShown, arrow.shown.enabled), Is.EqualTo((true, false)), "it stays, but has nothing to point at");
        mark.ForceClose();
        Assert.That(mark.inShown, Is.False);
    }

    /// <summary>Neither arrow nor ring; and the marks do not wait for more room when their time is over.</summary>
    [Test]
    public void BetweenHullsThatTouchNothingIsDrawn()
    {
        var (ship, target) = (Ship(0, 0, 0), Ship(1, 0, 0));
        var (attack, move) = (new UnitAIActionIndicator_Target(ship), new UnitAIActionIndicator_Move(ship));
        target.MoveCtrlResetPosition(new Vector3(0, ship.boundRadius + target.boundRadius - 1, 0), 0);
        attack.Open(this, Color.white, "", false, true, true, 0);
        attack.SetTarget(this, target);
        move.Open(this, Color.white, "", false, 0);
        move.SetTarget(this, ship.position);
        Update();
        Assert.That(IsAnythingDrawn(), Is.False);
        Run(seconds: 6);
        target.MoveCtrlResetPosition(new Vector3(0, 60, 0), 0);
        Update();
        Assert.That((attack.inShown, move.inShown, IsAnythingDrawn()), Is.EqualTo((false, false, false)));

        void Update()
        {
            attack.Update();
            move.Update();
        }

        static bool IsAnythingDrawn() =>
            SceneObject.FindOne<PositionIndicatorLine>()?.shown.enabled == true || SceneObject.FindOne<PositionIndicatorTarget>()?.shown.enabled == true;
    }

    [TestCase(-0.1f, true)]
    [TestCase(0.1f, false)]
    public void AnArrowShowsATargetWithinReachOfTheGuns(float beyond, bool isShown)
    {
        var (ship, target) = (UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Halberd", 1, 0)!, Ship(1, 0, 0));
        ship.Valid();
        UnitAILogicFactory.CreateAI(ship);
        target.MoveCtrlResetPosition(ship.position + Vector3.UnitY * (ship.fireDistance + target.boundRadius2 + beyond), 0);
        var marks = new UnitAIActionIndicatorSet(ship);
        marks.OpenAttackTargetIndicator(this, target);
        marks.Update();
        Assert.That(SceneObject.FindOne<PositionIndicatorLine>() != null, Is.EqualTo(isShown));
    }

    [Test]
    public void ACastHidesOnlyItsOwnMarks()
    {
        var (skill, marks) = (Learn<NotingSkill>(Ship(0, 0, 0)), new SceneObject("Marks").Add<NoMarks>());
        marks.Show(skill, null!);
        marks.Cast(1);
        marks.Hide();
        marks.Show(skill, null!);
        Run(seconds: 2);
        Assert.That(marks.sceneObject.isActive);
        marks.Cast(1);
        Run(seconds: 2);
        Assert.That(marks.sceneObject.isActive, Is.False);
    }

    /// <summary>One ring for each, as long as he lives.</summary>
    [TestCase("MissileVolley")]
    [TestCase("Sunfall")]
    [TestCase("RainOfFire")]
    public void TheMarksOfACardLieOnThoseWhomItIsFor(string card)
    {
        StartScripts();
        var ship = Cruiser(0, 0, 0);
        var enemies = new[] { Cruiser(1, -30, 40), Cruiser(1, 0, 40), Cruiser(1, 30, 40) };
        ship.SetMainTarget(enemies[0]);
        var skill = Teach(ship, ship.rootPart!, card);
        Assert.That(skill.defaultTargetFinder!.AutoFind(""));
        skill.ShowTargetIndicator(skill.defaultTargetFinder);
        Run(seconds: 0.5f);
        Assert.That(Rings(), Is.Not.Empty.And.Unique.And.SubsetOf(Living()));
        var angles = Angles();
        Run(seconds: 0.5f);
        Assert.That(Angles().Zip(angles, EngineMath.DeltaAngle), Is.All.InRange(5, 30), "they turn slowly, clockwise");

        foreach (var enemy in enemies.Skip(1))
            enemy.curHp = 0;
        Run(seconds: 0.5f);
        Assert.That(Rings(), Is.Unique.And.SubsetOf(Living()));
        skill.CancelTargetIndicator();
        Run(seconds: 0.5f);
        Assert.That(Rings(), Is.Empty);

        static AssembleUnit Cruiser(int side, float x, float y)
        {
            var cruiser = (AssembleUnit)UnitManager.CreatePrefabUnit(Battle.players[side]!, "Ember_Halberd", 1, 0)!;
            cruiser.MoveCtrlResetPosition(new Vector3(x, y, 0), side * 180);
            cruiser.Valid();
            return cruiser;
        }

        static IEnumerable<Vector3> Living() => UnitManager.allUnits.Where(unit => unit.isAlive).Select(unit => unit.position);
        static Transform[] Shown() => [.. SkillTargetIndicatorManager.instance!.GetAllBelow<SpriteRenderer>()
            .Where(ring => ring.sceneObject.isActiveInScene).Select(ring => ring.transform)];
        static Vector3[] Rings() => [.. Shown().Select(ring => ring.position)];
        static float[] Angles() => [.. Shown().Select(ring => ring.angle)];
    }

    [Test]
    public void AShipThatPlaysItsOwnCardLeavesTheMarksOfAnotherAlone()
    {
        var (first, second) = (Learn<NotingSkill>(Ship(0, 0, 0)), Learn<NotingSkill>(Ship(0, 20, 0)));
        SkillTargetIndicatorManager.Show("SkillTarget", first, new SkillTargetSelf(first, first.unit));
        SkillTargetIndicatorManager.Cast("SkillTarget", 1, first);
        Run(seconds: 2);
        SkillTargetIndicatorManager.Cast("SkillTarget", 1, first);
        SkillTargetIndicatorManager.Show("SkillTarget", second, new SkillTargetSelf(second, second.unit));
        Run(seconds: 2);
        Assert.That(SkillTargetIndicatorManager.instance!.GetBelow<SkillTargetIndicator>() != null);
    }

    [TestCase(false, 1)]
    [TestCase(true, -1)]
    public void TheWordOfACommandedShipStandsWhereItCanBeRead(bool isCoveredAbove, int side)
    {
        UnitAIActionIndicator_SelfMark.isCovered = (place, _) => isCoveredAbove && place.Y > 0;
        var mark = new UnitAIActionIndicator_SelfMark(Ship(0, 0, 0));
        mark.Open(this, Color.white, "You command", alphaAnim: false, autoHide: false);
        mark.Update();
        var word = SceneObject.FindOne<PositionIndicatorText>()!;
        Assert.That(MathF.Sign(word.transform.position.Y), Is.EqualTo(side));
    }

    [Test]
    public void ATemplateWithoutAMarkGivesNone()
    {
        Given("Model/TargetIndicator/Empty.xml", "<Object />");
        Assert.That(Ship(0, 0, 0).positionIndicatorCtrl.Get("Empty"), Is.Null);
        ExpectError("Empty needs one script, or an indicator of the game, and has 0 scripts");
    }

    private sealed class NoMarks : SkillTargetIndicator
    {
        protected override void Draw(Unit ship) { }
    }
}
