/// <summary>
/// Writes small drawings into the test's content folder, runs the whole build over them and reads
/// the built pictures back. Draw and Built carry most tests: Draw wraps a body in an SVG and builds
/// at once, demanding silence, and Built fetches one picture by name. Tests of faults and of name
/// lists use Write and Build directly, because they look at the complaints. The last test builds
/// the game's real content instead.
/// </summary>
public class PictureBuildTest : ContentFixture
{
    const string Square = """<path d="M-10 -10 H10 V10 H-10Z"/>""";

    /// <summary>
    /// Places turn y upwards, so -4 becomes 4. A "burn" also comes out 9 lower: 5 gives -5 - 9 =
    /// -14. In the third case the quarter turn takes (0, -8) to (8, 0), and the angle is -90
    /// because y is flipped. Mirroring, in the fourth, moves the place and leaves angle and scale
    /// alone.
    /// </summary>
    [TestCase("""<use href="#mount-light" x="3" y="-4"/>""", "mount-light", 3, 4, 0, 1)]
    [TestCase("""<use href="#burn" x="3" y="5"/>""", "burn", 3, -14, 0, 1)]
    [TestCase("""<g transform="rotate(90)"><use href="#mount-heavy" transform="translate(0 -8) scale(.5)"/></g>""", "mount-heavy", 8, 0, -90, 0.5f)]
    [TestCase("""<use href="#burn" transform="scale(-1 1) translate(5 0)"/>""", "burn", -5, -9, 0, 1)]
    public void TellsWhereThingsStand(string text, string name, float x, float y, float angle, float scale)
    {
        Draw("hulls/a", Square + text);
        var place = Built("hulls/a").places.Single();
        Assert.That(place.name, Is.EqualTo(name));
        Assert.That(new[] { place.x, place.y, place.angle, place.scale }, Is.EqualTo(new[] { x, y, angle, scale }).Within(0.01f));
    }

    [Test]
    public void PlacesInMirroredCopiesCountInTheOrderOfDrawing()
    {
        // The mirrored copy is drawn last, so its mount follows the heavy one instead of standing
        // beside its twin.
        Draw("hulls/a", $"""{Square}<g id="side"><use href="#mount-light" x="7"/></g><use href="#mount-heavy"/><use href="#side" transform="scale(-1 1)"/>""");
        Assert.That(Built("hulls/a").places.Select(p => (p.name, p.x)), Is.EqualTo(new[] { ("mount-light", 7f), ("mount-heavy", 0f), ("mount-light", -7f) }));
    }

    [Test]
    public void LayersLandWhereTheyWereDrawn()
    {
        Write("art/ui/a.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="-20 -20 40 40" data-slice="1 2 3 4">
            <g id="body"><path d="M-5 -7 H9 V10 H-5Z" fill="#102030"/></g><g id="glow"><path d="M1 1 H2 V2 H1Z" fill="#fff"/></g></svg>
            """);
        Assert.That(Build(), Is.Empty);
        var picture = Built("ui/a");
        var body = picture.layers[0];
        // The shape is 14 by 17 units and takes 28 by 34 pixels, two to a unit. The corner keeps
        // the drawing's own y, which runs down, unlike the places.
        Assert.That((body.corner.X, body.corner.Y, body.pixels.Width, body.pixels.Height), Is.EqualTo((-5f, -7f, 28f, 34f)));
        Assert.That(picture.layers.Select(layer => layer.drawn), Is.EqualTo(new[] { "plain", "add" }));
        Assert.That(picture.slice, Is.EqualTo(new float[] { 1, 2, 3, 4 }));
        using var page = SkiaSharp.SKBitmap.FromImage(body.page);
        Assert.That(page.GetPixel((int)body.pixels.MidX, (int)body.pixels.MidY), Is.EqualTo(new SkiaSharp.SKColor(0xff102030)));
        // The pixel just left of the layer must be empty, which shows that its rectangle starts
        // right at the shape.
        Assert.That(page.GetPixel((int)body.pixels.Left - 1, (int)body.pixels.MidY).Alpha, Is.Zero);
    }

    [Test]
    public void OnlyChangedFilesAreDrawnAgain()
    {
        Draw("hulls/a", Square);
        Draw("hulls/b", Square);
        var before = DrawnAt("hulls/a");
        // Draw builds again, so the cached file of "a" would get a new time here if it were
        // redrawn.
        Draw("hulls/b", """<circle r="5"/>""");
        Assert.That(DrawnAt("hulls/a"), Is.EqualTo(before));
        // A circle of radius 5 is 10 units wide, at two pixels each.
        Assert.That(Built("hulls/b").layers[0].pixels.Width, Is.EqualTo(20));

        File.Delete(Path.Combine(content, "art/hulls/b.svg"));
        Build();
        Assert.That(BuiltPictures.Read(output).Select(p => p.name), Is.EqualTo(new[] { "hulls/a" }));
    }

    [TestCase("""<g id="body"><path d="M0 0H5V5Z"></g>""", "(2): ", "end tag")]
    [TestCase("""<g id="body"><path d="M0 0H5V5Z" fill="url(#gold)"/></g>""", "(2): ", "#gold")]
    [TestCase("""<g id="body"><path id="steel" d="M0 0H5V5Z"/></g>""", "(2): ", "steel", "kit")]
    [TestCase("""<g id="lights"><path d="M0 0H5V5Z"/></g>""", "(2): ", "lights")]
    [TestCase("""<g id="body"/>""", "(2): ", "nothing")]
    public void ABrokenFileIsNamedAndTheRestGoesOn(string text, params string[] told)
    {
        Draw("hulls/a", Square);
        // The text stands on the second line of the file, which is the "(2): " that the cases look
        // for.
        Write("art/hulls/bad.svg", $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="-20 -20 40 40">
            {text}
            </svg>
            """);

        // It stays broken, so it is told every time.
        for (var i = 0; i < 2; i++)
        {
            // The second round finds the file unchanged, yet the fault must be told again and not
            // be hidden by the cache.
            var complaint = Build();
            Assert.That(complaint.Trim().Split('\n'), Has.Length.EqualTo(1));
            Assert.That(told.Append("bad.svg").Where(word => !complaint.Contains(word)), Is.Empty, complaint);
        }

        // The broken picture keeps its entry, so its name can still be looked up.
        Assert.That(BuiltPictures.Read(output).Select(p => p.name), Is.EqualTo(new[] { "hulls/a", "hulls/bad" }));
    }

    [Test]
    public void TheGameHasItsOwnNamesForPictures()
    {
        // A line gives the game's name, the picture it stands for and, if wanted, a colour for the
        // tint layer. Lines with # in front are skipped.
        Write("art/names.txt", "# signs\nGUI/Lock icons/a\nGUI/RedLock icons/a #ff0000\n");
        Write("art/icons/a.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="-8 -8 16 16"><g id="body"><path d="M-4 -4H0V4H-4Z" fill="#fff"/></g><g id="tint"><path d="M0 -4H4V4H0Z" fill="#fff"/></g></svg>
            """);
        Assert.That(Build(), Is.Empty);
        Assert.That(Built("GUI/Lock").layers.Select(l => (l.drawn, l.pixels)), Is.EqualTo(Built("icons/a").layers.Select(l => (l.drawn, l.pixels))));
        var red = Built("GUI/RedLock").layers.Single();
        using var page = SkiaSharp.SKBitmap.FromImage(red.page);
        // With a colour given, the tint is painted into the body, which leaves one plain layer. It
        // is 16 pixels wide, so 4 pixels in from the left lies in the white half and 4 in from the
        // right in the tinted one.
        Assert.That(red.drawn, Is.EqualTo("plain"));
        Assert.That(page.GetPixel((int)red.pixels.Left + 4, (int)red.pixels.MidY), Is.EqualTo(SkiaSharp.SKColors.White));
        Assert.That(page.GetPixel((int)red.pixels.Right - 4, (int)red.pixels.MidY), Is.EqualTo(SkiaSharp.SKColors.Red));

        Write("art/names.txt", "GUI/Lock icons/b");
        Assert.That(Build(), Does.Contain("names.txt(1): ").And.Contain("icons/b"));
    }

    [Test]
    public void SolidPiecesCoverTheMetalAndLeaveTheGapsOpen()
    {
        Write("art/hulls/ring.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="-60 -60 120 120"><g id="body">
            <path fill-rule="evenodd" d="M-50 -50 H50 V50 H-50Z M-30 -30 H30 V30 H-30Z"/></g></svg>
            """);
        Assert.That(Build(), Is.Empty);
        var pieces = Built("hulls/ring").solids;

        for (var x = -58; x < 60; x += 4)
        {
            for (var y = -58; y < 60; y += 4)
            {
                // The larger of the two distances tells which square ring a point is in: (42, 2)
                // gives 42 and is metal, (10, -2) gives 10 and is in the hole, (58, 2) gives 58
                // and is outside.
                var far = Math.Max(Math.Abs(x), Math.Abs(y));

                // Near an edge either answer is right.
                if (Math.Abs(far - 50) > 3 && Math.Abs(far - 30) > 3)
                    Assert.That(pieces.Exists(piece => IsInside(piece, new(x, y))), Is.EqualTo(far is > 30 and < 50), $"{x} {y}");
            }
        }
    }

    [Test]
    public void TheGamesOwnContentHasNoFaults()
    {
        // Two steps up from the art folder: first to the content folder, then to the root that
        // holds it.
        var root = Path.GetDirectoryName(Path.GetDirectoryName(ContentFolder.PathOf("art")))!;
        // This writes to the real build folder and not to the temporary one.
        Assert.That(ContentBuild.Run(Path.Combine(root, "content"), Path.Combine(root, "build", "content")), Is.Zero, "see the warnings of the build");
    }

    void Draw(string name, string body)
    {
        Write($"art/{name}.svg", $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="-20 -20 40 40"><g id="body">{body}</g></svg>""");
        Assert.That(Build(), Is.Empty);
    }

    /// <summary>
    /// Single fails both when the picture is missing and when it was built twice.
    /// </summary>
    BuiltPicture Built(string name) => BuiltPictures.Read(output).Single(p => p.name == name);

    DateTime DrawnAt(string name) => File.GetLastWriteTimeUtc(Path.Combine(output, "cache", name + ".txt"));

    /// <summary>Also false for a piece that isn't convex or turns the wrong way.</summary>
    static bool IsInside(Vector2[] piece, Vector2 point)
    {
        for (var i = 0; i < piece.Length; i++)
        {
            var (a, b) = (piece[i], piece[(i + 1) % piece.Length]);

            // A negative cross product puts the point to the right of the edge. For the edge (0,0)
            // to (1,0) and the point (0.5,-1) it is -1, so the point is outside. With y upwards,
            // corners must run anticlockwise; a point on an edge gives 0 and counts as inside.
            if ((b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X) < 0)
                return false;
        }

        return true;
    }
}
