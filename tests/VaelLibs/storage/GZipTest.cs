/// <summary>
/// Checks the gzip code from both sides: the gzip tool unpacks what GZipTool writes, and GZipTool
/// unpacks what the tool writes. Other tests cut archives short, hand over streams or pass wrong
/// arguments, then look at what is left on disk and what is still open. They work in a temporary
/// folder that RemoveFolder deletes.
/// </summary>
public class GZipTest
{
    private readonly Folder _folder = new();

    [TearDown]
    public void RemoveFolder() => _folder.Dispose();

    [TestCase(0)]
    [TestCase(100_000)]
    public void GzipReadsOurFiles(int length)
    {
        var plain = new byte[length];
        // The first half stays zero and packs well, the second is random and hardly packs. The
        // fixed seed gives the same bytes in each run.
        new Random(1).NextBytes(plain.AsSpan(length / 2));
        var file = _folder.Write("a", plain);
        GZipTool.Compress(file, _folder["a.gz"], level: 9);
        GZipTool.Compress(file, _folder["b.gz"], level: 9);
        var packed = File.ReadAllBytes(_folder["a.gz"]);

        // Equal input must give equal archives, so the header below carries no file name and a
        // time of zero.
        Assert.That(packed, Is.EqualTo(File.ReadAllBytes(_folder["b.gz"])));
        Assert.That(packed[..10], Is.EqualTo((byte[])[0x1F, 0x8B, 8, 0, 0, 0, 0, 0, 0, 0xFF]));
        _folder.Run("gzip", "-d b.gz");
        Assert.That(File.ReadAllBytes(_folder["b"]), Is.EqualTo(plain));
    }

    [Test]
    public void WeReadGzipsFiles()
    {
        var plain = new byte[100_000];
        _folder.Write("name.txt", plain);
        // The tool stores the name name.txt in the header, which the reader has to skip to find
        // the data.
        _folder.Run("gzip", "-k name.txt");
        GZipTool.Decompress(_folder["name.txt.gz"], _folder["b"]);
        Assert.That(File.ReadAllBytes(_folder["b"]), Is.EqualTo(plain));

        _folder.Write("b", "old"u8);
        // A file that already exists is not replaced: the call throws and its content stays.
        Assert.That(() => GZipTool.Decompress(_folder["name.txt.gz"], _folder["b"]), Throws.InstanceOf<IOException>());
        Assert.That(File.ReadAllText(_folder["b"]), Is.EqualTo("old"));
    }

    /// <summary>
    /// The cuts leave nothing, little more than the 10-byte header, an archive without its 8-byte
    /// trailer and last data byte, and one that lacks only the last byte of the trailer.
    /// </summary>
    [TestCase(0)]
    [TestCase(20)]
    [TestCase(-9)]
    [TestCase(-1)]
    public void HalfAFileLeavesNone(int length)
    {
        var plain = new byte[10_000];
        new Random(1).NextBytes(plain);
        GZipTool.Compress(_folder.Write("a", plain), _folder["a.gz"]);
        var packed = File.ReadAllBytes(_folder["a.gz"]);
        // A negative length counts from the end, so -9 keeps all but nine bytes.
        _folder.Write("a.gz", packed.AsSpan(0, length < 0 ? packed.Length + length : length));

        Assert.That(() => GZipTool.Decompress(_folder["a.gz"], _folder["b"]), Throws.InstanceOf<InvalidDataException>());
        Assert.That(File.Exists(_folder["b"]), Is.False);
    }

    [Test]
    public void StreamsStayOpenUnlessGivenAway()
    {
        var packed = new MemoryStream();
        GZipTool.Compress(new MemoryStream([1, 2, 3]), packed, false);
        // Setting the position would throw if Compress had closed the stream.
        packed.Position = 0;
        var plain = new MemoryStream();
        GZipTool.Decompress(packed, plain, false);
        Assert.That(plain.ToArray(), Is.EqualTo((byte[])[1, 2, 3]));

        packed.Position = 0;
        GZipTool.Decompress(packed, plain, true);
        // With true both streams are closed; either one left open would make this true.
        Assert.That(packed.CanRead || plain.CanWrite, Is.False);
    }

    [Test]
    public void WrongUseIsRefusedBeforeAnythingIsWritten()
    {
        var target = new MemoryStream();
        Assert.That(() => GZipTool.Compress(new MemoryStream(), target, true, 511), Throws.InstanceOf<ArgumentOutOfRangeException>());
        Assert.That(() => GZipTool.Compress(new MemoryStream(), target, true, level: 10), Throws.InstanceOf<ArgumentOutOfRangeException>());
        Assert.That(() => GZipTool.Compress(_folder.Write("a", []), _folder["b"], level: 10), Throws.InstanceOf<ArgumentOutOfRangeException>());
        // Length throws on a closed MemoryStream, so the refused calls also left target open,
        // although they were passed true.
        Assert.That((target.Length, File.Exists(_folder["b"])), Is.EqualTo((0, false)));

        var writer = new GZipOutputStream2(target);
        writer.Finish();
        // A second Finish is allowed, but a write after it is not.
        writer.Finish();
        Assert.That(() => writer.Write([1]), Throws.InvalidOperationException);
    }
}
