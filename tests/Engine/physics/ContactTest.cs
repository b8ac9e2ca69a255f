/// <summary>
/// Checks which contact and trigger messages a ContactReporter sends to the components beside it.
/// Disc places circles along the X axis, with or without a body, and Ears writes each message down
/// as a word and the other collider's name. The tests let time run and compare the whole list, so
/// order and missing messages count too.
/// </summary>
public class ContactTest : EngineTest
{
    private class Ears : EngineComponent
    {
        public readonly List<string> heard = [];
        public Contact2D? contact;

        /// <summary>
        /// Keeps the contact as well as the line, so that its normal and speed can be looked at
        /// after the run.
        /// </summary>
        public void OnContactBegin(Contact2D touched) => Note("hit", (contact = touched).other);
        public void OnContactStay(Contact2D touched) => Note("lean", touched.other);
        public void OnContactEnd(Contact2D touched) => Note("free", touched.other);
        public void OnTriggerBegin(Collider2D other) => Note("in", other);
        public void OnTriggerStay(Collider2D other) => Note("inside", other);
        public void OnTriggerEnd(Collider2D other) => Note("out", other);

        private void Note(string what, Collider2D other)
        {
            var line = $"{what} {other.name}";
            // Stay messages repeat for as long as the touch lasts; dropping equal neighbours makes
            // the list independent of the number of steps.
            if (heard.LastOrDefault() != line)
                heard.Add(line);
        }
    }

    private static SceneObject Disc(string name, float x, bool hasBody)
    {
        var disc = new SceneObject(name);
        disc.transform.position = new Vector3(x, 0, 0);
        disc.Add<CircleCollider>();
        if (hasBody)
            disc.Add<Body2D>();
        return disc;
    }

    [Test]
    public void AShipHearsWhatItHitsAndWhatItFliesThrough()
    {
        var ship = Disc("ship", 0, hasBody: true);
        ship.Add<ContactReporter>();
        var ears = ship.Add<Ears>();
        Disc("gate", 4, hasBody: false).Get<Collider2D>()!.isTrigger = true;
        Disc("wall", 8, hasBody: false);
        var body = ship.Get<Body2D>()!;
        // Full bounce sends the ship back at the speed it came with, so it crosses the gate a
        // second time.
        body.bounce = 1;
        body.velocity = new(5, 0);
        Run(3);
        Assert.That(ears.heard, Is.EqualTo(new[] { "in gate", "inside gate", "out gate", "hit wall", "free wall", "in gate", "inside gate", "out gate" }));
        // The normal points from the wall towards the ship.
        Assert.That(ears.contact!.normal.Near(new(-1, 0)), Is.True);
        // The ship flew at +5 against a wall at rest, so this is the speed of the other as seen
        // from the ship, taken before the bounce.
        Assert.That(ears.contact.relativeVelocity.X, Is.EqualTo(-5).Within(0.001f));
    }

    [Test]
    public void WhatVanishesIsLeft()
    {
        // Neither disc has a body: the reporter alone is enough to be told of triggers.
        var ship = Disc("ship", 0, hasBody: false);
        ship.Add<ContactReporter>();
        var ears = ship.Add<Ears>();
        var cloud = Disc("cloud", 0.5f, hasBody: false);
        cloud.Get<Collider2D>()!.isTrigger = true;
        Run(0.1f);
        // The end must still be told once the cloud is destroyed, and Ears reads the cloud's name
        // at that moment.
        cloud.Destroy();
        Run(0.1f);
        Assert.That(ears.heard, Is.EqualTo(new[] { "in cloud", "inside cloud", "out cloud" }));
    }
}
