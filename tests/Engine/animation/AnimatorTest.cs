/// <summary>
/// Drives an animator through the plan in Hatch and reads the result off a child sprite. Make
/// builds the pair, the tests set flags, numbers and triggers or play a state by name, and Run
/// moves time on. The expected values follow from the track keys, lengths, blend and speed written
/// in the plan.
/// </summary>
public class AnimatorTest : EngineTest
{
    /// <summary>
    /// A track without a path moves the animator's own object. The When without a "from" can leave
    /// whichever state is playing.
    /// </summary>
    const string Hatch = """
        <Animation>
          <State name="Closed" />
          <State name="Opening" next="Open"> <Track path="Left" angle="0,0,90;1,90,90" /> <Track x="0,0,10;1,10,10" /> </State>
          <State name="Open"> <Track path="Left" angle="0,90" /> </State>
          <State name="Closing" length="0.5" next="Closed" blend="0.5"> <Track path="Left" angle="0,0" /> </State>
          <State name="Alarm" loops="true" speed="Hurry"> <Track path="Left" alpha="0,0,1;1,1,1" /> </State>
          <When is="Ready" from="Closed" to="Opening" />
          <When isNot="Ready" from="Open" to="Closing" />
          <When trigger="Alarm" to="Alarm" />
        </Animation>
        """;

    [Test]
    public void FlagsLeadFromStateToState()
    {
        var (animator, left) = Make();
        Run(seconds: 0.5f);
        Assert.That(animator.state!.name, Is.EqualTo("Closed"));

        animator.SetFlag("Ready", true);
        Run(seconds: 0.5f);
        // Opening takes one second, up to its last key, so halfway the angle is 45 of 90 and x is
        // 5 of 10.
        Assert.That(left.transform.localAngle, Is.EqualTo(45).Within(0.1));
        Assert.That(animator.transform.localPosition.X, Is.EqualTo(5).Within(0.1));
        Run(seconds: 0.6f);
        Assert.That(animator.state!.name, Is.EqualTo("Open"));

        animator.SetFlag("Ready", false);
        Run(seconds: 0.25f);
        // Closing has a single key at 0 and blends for half a second, so after a quarter the angle
        // is halfway down from 90.
        Assert.That(left.transform.localAngle, Is.EqualTo(45).Within(0.1), "glides back from where it was");
        Run(seconds: 0.3f);
        Assert.That(animator.state!.name, Is.EqualTo("Closed"));
    }

    [Test]
    public void TriggersCountOnceAndNumbersSetThePace()
    {
        var (animator, left) = Make();
        animator.SetNumber("Hurry", 2);
        animator.SetTrigger("Alarm");
        Run(seconds: 0.25f);
        // At speed 2, a quarter of a second reaches 0.5 in the track. Another half second brings
        // it to 1.5, which is 0.5 in the second round.
        Assert.That(left.color.a, Is.EqualTo(0.5).Within(0.01));
        Run(seconds: 0.5f);
        Assert.That(left.color.a, Is.EqualTo(0.5).Within(0.01), "in the second round");
    }

    [Test]
    public void StatesArePlayedByName()
    {
        var (animator, left) = Make();
        Assert.That(animator.Play("Nope"), Is.False);
        Assert.That(animator.Play("Open"), Is.True);
        // No frame has run since Play, so the state's pose must be set by the call itself.
        Assert.That(left.transform.localAngle, Is.EqualTo(90), "at once");
        Assert.That(Add<Animator>().Play("Open"), Is.False, "without a plan");
    }

    [Test]
    public void MistakesNameTheirLine()
    {
        AnimationPlan.Read("<Animation>\n  <State name=\"Open\" />\n  <When is=\"Ready\" to=\"Opem\" />\n</Animation>", "Animation/Hatch.xml");
        ExpectError("Animation/Hatch.xml(3): there is no state \"Opem\"; did you mean \"Open\"?");
    }

    static (Animator animator, SpriteRenderer left) Make()
    {
        var animator = Add<Animator>();
        // The name and the parent matter: the tracks find this object by the path "Left".
        var left = new SceneObject("Left", animator.transform).Add<SpriteRenderer>();
        animator.plan = AnimationPlan.Read(Hatch, "Hatch.xml");
        return (animator, left);
    }
}
