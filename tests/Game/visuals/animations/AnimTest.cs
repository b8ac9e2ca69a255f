/// <summary>
/// Checks sprite animations by stepping the game loop by hand and noting which picture the renderer
/// shows after each update. One test follows a single Anim through its turns and pauses, the other
/// switches an AnimPlayer between named animations.
/// </summary>
public class AnimTest : EngineTest
{
    private readonly Sprite[] _frames = [.. "abcd".Select(c => new Sprite { name = $"{c}" })];

    /// <summary>
    /// Each letter stands for an eighth of a second. Four frames in one second get two letters
    /// each, and the pause of half a second takes four more, the first of which may still show the
    /// last frame.
    /// </summary>
    [TestCase(1, "aabbccdd-----")]
    [TestCase(2, "aabbccddd---aabbccdd----")]
    public void FramesFollowEachOtherWithAPauseBetweenTurns(int turns, string expected)
    {
        var anim = new Anim();
        anim.Init(_frames, 1, TransparentRamp.BecomeTransparentHalf);
        anim.Play(turns, false, 0.5f);
        // Comes while the first call is still playing and must change nothing, neither turns nor
        // pause.
        anim.Play(9, true, 0);
        var shown = Add<SpriteRenderer>();
        var seen = "";
        for (var i = 0; i < expected.Length; i++)
        {
            // Eighths of the length, seen in the middle of each.
            GameLoop.Step(i == 0 ? 1 / 16f : 1 / 8f);
            anim.OnUpdate(shown);
            seen += shown.sprite.Live()?.name ?? "-";
        }

        Assert.That(seen, Is.EqualTo(expected));
        // The last picture was drawn at 15/16 of the turn. Fading to half by the end takes away
        // half of that, 15/32.
        Assert.That((anim.isPlay, shown.color.a), Is.EqualTo((false, 1 - 15 / 32f)));
    }

    [Test]
    public void OneAnimationOfASetPlaysAtATime()
    {
        var (player, shown) = (new AnimPlayer(), Add<SpriteRenderer>());
        player.Add("fly", _frames[..1], 1, TransparentRamp.None);
        player.Add("burn", _frames[1..2], 1, TransparentRamp.None);
        Assert.That(Shown("fly"), Is.EqualTo(("a", true, false)));
        Assert.That(Shown("burn"), Is.EqualTo(("b", false, true)));
        // An unknown name stops what was playing and leaves no picture behind.
        Assert.That(Shown("unknown"), Is.EqualTo(("", false, false)));
        Assert.That(player.NothingPlaying());

        (string, bool, bool) Shown(string name)
        {
            player.Play(name, 0, false, 0);
            GameLoop.Step(0.1f);
            player.OnUpdate(shown);
            return (shown.sprite.Live()?.name ?? "", player.isPlaying("fly"), player.isPlaying("burn"));
        }
    }
}
