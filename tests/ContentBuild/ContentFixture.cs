/// <summary>A small content folder of its own for each test, with the kit of the game.</summary>
public abstract class ContentFixture
{
    protected readonly string content = Directory.CreateTempSubdirectory("content").FullName;
    protected string output => Path.Combine(content, "built");

    [SetUp]
    public void CopyKit()
    {
        // This makes missing parents as well, so the content folder comes back if Clean has
        // removed it after an earlier test on the same object.
        Directory.CreateDirectory(Path.Combine(content, "art"));
        File.Copy(ContentFolder.PathOf("art/kit.svg"), Path.Combine(content, "art", "kit.svg"));
        File.Copy(ContentFolder.PathOf("art/folders.txt"), Path.Combine(content, "art", "folders.txt"));
    }

    [TearDown]
    public void Clean() => Directory.Delete(content, true);

    protected void Write(string file, string text)
    {
        var path = Path.Combine(content, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>Builds, and gives what was complained about.</summary>
    protected string Build()
    {
        var complaints = new StringWriter();
        var screen = Console.Error;
        Console.SetError(complaints);

        try
        {
            var result = ContentBuild.Run(content, output);
            // The result and the complaints must agree: 0 with nothing written to the error
            // stream, 1 with anything.
            Assert.That(result, Is.EqualTo(complaints.ToString() == "" ? 0 : 1));
        }
        finally
        {
            // The error stream belongs to the whole process, so it is put back even when the build
            // throws or the assertion fails.
            Console.SetError(screen);
        }

        return complaints.ToString();
    }
}
