/// <summary>The marks that show what ships have in mind.</summary>
public class IndicatorTest : BattleTest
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
}
