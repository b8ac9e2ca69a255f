/// <summary>The marks that show what ships have in mind.</summary>
public class IndicatorTest : SkillTest
{
    [Test]
    public void AMarkThatWasGivenBackIsNoLongerDrawnByTheOldOwner()
    {
        var marks = Ship(0, 0, 0).positionIndicatorCtrl;
        var drawn = new List<string>();
        var (move, attack) = (new PositionIndicatorBatch((_, label) => drawn.Add(label)), new PositionIndicatorBatch((_, label) => drawn.Add(label)));
        var arrow = marks.Get(PositionIndicatorCtrl.DefaultType_ArrowLine);
        move.Add(arrow, "move");
        move.HideAll(0);
        attack.Add(marks.Get(PositionIndicatorCtrl.DefaultType_ArrowLine), "attack");
        Assert.That((move.Update(), attack.Update()), Is.EqualTo((false, true)));
        Assert.That((drawn, arrow!.inShown), Is.EqualTo((new List<string> { "attack" }, true)));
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

    private sealed class NoMarks : SkillTargetIndicator
    {
        protected override void Draw(Unit ship) { }
    }
}
