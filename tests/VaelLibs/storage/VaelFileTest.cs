/*
 * Tests saving and loading through VaelPersistentFile and VaelSavingFile, and the VaelFile helpers
 * beneath them, which are called here by their bare names. The tests cover encryption modes, saves
 * that break off, clear copies, save slots, name patterns and names that lead out of the folder.
 * Mode, clear copy, root folder and slot are static settings that steer the calls after them, so
 * the order of setting and saving matters.
 */
using System.Text;
using static VaelFile;

public class VaelFileTest : EngineTest
{
    /// <summary>
    /// The two characters take 3 bytes each in UTF-8, and XOr keeps that length. Normal fills up to
    /// whole blocks of 16 and adds a full block when nothing is left to fill, so 0 bytes become 16
    /// and 16 become 32.
    /// </summary>
    [TestCase(EncryptionMode.None, "", 0)]
    [TestCase(EncryptionMode.None, "舰队", 6)]
    [TestCase(EncryptionMode.XOr, "舰队", 6)]
    [TestCase(EncryptionMode.Normal, "", 16)]
    [TestCase(EncryptionMode.Normal, "0123456789abcdef", 32)]
    public void EachModeOpensAgain(EncryptionMode mode, string text, int length)
    {
        VaelPersistentFile.Save("dir/a", "txt", text, mode);
        Assert.That(VaelPersistentFile.Load("dir/a", "txt", mode), Is.EqualTo(text));
        Assert.That(new FileInfo(Path.Combine(DataFolder.persistent, "dir", "a.txtd")).Length, Is.EqualTo(length));
    }

    [Test]
    public void OpensslOpensASave()
    {
        using var folder = new Folder();
        SaveTextToFile(folder["User"], "舰队", EncryptionMode.Normal);
        // The file must be bare AES-192-CBC output, without salt or header. The tool takes the key
        // in hex, and 32 hex digits make the 16 bytes of the IV.
        var text = folder.Run("openssl", $"enc -d -aes-192-cbc -K {VaelKeys.Get("LocalFile.Key")} -iv {new string('0', 32)} -in User");
        Assert.That(text, Is.EqualTo("舰队"));
    }

    [Test]
    public void ASaveOutlivesAFullDiskAndACrash()
    {
        VaelSavingFile.Save("fleet", "txt", "old");
        // A save first writes to this file beside its target. The name has to match the one
        // VaelFile builds from process and thread, or the obstacles below would not be in its way.
        var half = Path.Combine(VaelSavingFile.savePath, $"fleet.txtd.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}.new");

        if (File.Exists("/dev/full"))
        {
            // Writing to /dev/full fails as on a full disk, and the link sends the unfinished save
            // there. Where that device does not exist, this part is skipped.
            File.CreateSymbolicLink(half, "/dev/full");
            Assert.That(() => VaelSavingFile.Save("fleet", "txt", "new"), Throws.InstanceOf<IOException>());
            Assert.That(VaelSavingFile.Load("fleet", "txt"), Is.EqualTo("old"));
            // Without this the next write would follow the link to the full device.
            File.Delete(half);
        }

        // This is what a crash in mid-save leaves behind. Load ignores it, and the next save from
        // the same thread writes over it and moves it away.
        File.WriteAllText(half, "half a fl");
        Assert.That(VaelSavingFile.Load("fleet", "txt"), Is.EqualTo("old"));
        VaelSavingFile.Save("fleet", "txt", "new");
        Assert.That(VaelSavingFile.Load("fleet", "txt"), Is.EqualTo("new"));
        Assert.That(File.Exists(half), Is.False);
    }

    [Test]
    public void ThePatternRepeatsAndSparesItsInput()
    {
        var data = new byte[5];
        var mixed = Encryption(data, EncryptionMode.XOr);
        // The pattern is 4 bytes long, so the fifth byte is mixed with the first again. As the
        // input is all zero, the result shows the pattern itself.
        Assert.That(mixed[4], Is.EqualTo(mixed[0]));
        Assert.That(Convert.ToHexString(mixed[..4]), Is.EqualTo(VaelKeys.Get("LocalFile.Pattern")).IgnoreCase);
        Assert.That(data, Has.All.Zero);
    }

    [Test]
    public void WhatCannotBeReadIsNull()
    {
        Assert.That(VaelPersistentFile.Load("a", "txt"), Is.Null);
        // A missing file is an ordinary case and is not logged, unlike the unreadable one below.
        Assert.That(log, Is.Empty);
        VaelPersistentFile.Save("a", "txt", "plain", EncryptionMode.None);
        // The file was saved unencrypted but is read in the default mode.
        Assert.That(VaelPersistentFile.Load("a", "txt"), Is.Null);
        ExpectError("VaelFile: Load ");
    }

    /// <summary>
    /// With encryption a clear a.txt can stand beside the encrypted a.txtd. Without it the clear
    /// file is the only one.
    /// </summary>
    [TestCase(EncryptionMode.Normal, true, "a.txt a.txtd")]
    [TestCase(EncryptionMode.Normal, false, "a.txtd")]
    [TestCase(EncryptionMode.None, true, "a.txt")]
    public void ClearCopiesStandBeside(EncryptionMode mode, bool clearCopy, string files)
    {
        VaelPersistentFile.defaultMode = mode;
        VaelPersistentFile.saveClearTextWhenUseEncryption = VaelSavingFile.saveSaveClearTextWhenUseEncryption = clearCopy;
        VaelSavingFile.SetSaveSlot("1-77");
        VaelPersistentFile.Save("a", "txt", "x");
        VaelSavingFile.Save("a", "txt", "x");

        foreach (var folder in (string[])[VaelPersistentFile.dataPath, VaelSavingFile.savePath])
            Assert.That(string.Join(' ', GetFileNames(folder, "a.*").Order()), Is.EqualTo(files));
        // The name comes without its ending and only once, even where both copies exist.
        Assert.That(VaelPersistentFile.GetFileName("", "txt"), Is.EqualTo((string[])["a"]));

        VaelPersistentFile.Delete("a", "txt");
        VaelSavingFile.Delete("a", "txt");
        // Delete has to remove the clear copy as well as the encrypted one.
        Assert.That(Directory.GetFiles(DataFolder.persistent, "*", SearchOption.AllDirectories), Is.Empty);
    }

    /// <summary>
    /// The ? needs exactly one letter, so a.txt does not match a?.txt. The dot in *.* must be
    /// there, which leaves out plain, whereas Directory.GetFiles would include it.
    /// </summary>
    [TestCase("a?.txt", "ab.txt")]
    [TestCase("*.*", "a.txt ab.txt")]
    public void AQuestionMarkIsOneLetterAndADotADot(string pattern, string found)
    {
        foreach (var name in new[] { "a.txt", "ab.txt", "plain" })
            WriteAllText(Path.Combine(DataFolder.persistent, name), "");
        Assert.That(string.Join(' ', GetFileNames(DataFolder.persistent, pattern).Order()), Is.EqualTo(found));
    }

    [Test]
    public void EachSlotHasItsFolder()
    {
        VaelSavingFile.saveRootDirName = "Saves";
        VaelSavingFile.SetSaveSlot("1-77");
        VaelSavingFile.Save("fleet", "txt", "x");
        Assert.That(VaelSavingFile.Exists("fleet", "txt"), Is.True);
        VaelSavingFile.SetSaveSlot("1-78");
        Assert.That(VaelSavingFile.Exists("fleet", "txt"), Is.False);
        // An empty slot leads back to the root, where the folders of the slots lie.
        VaelSavingFile.SetSaveSlot("");
        Assert.That(VaelSavingFile.ExistsDir("1-77"), Is.True);
    }

    /// <summary>
    /// The second name starts inside the folder and climbs out only later, so a look at its
    /// beginning is not enough.
    /// </summary>
    [TestCase("../x")]
    [TestCase("a/../../x")]
    public void NamesStayInTheirFolder(string name)
    {
        Assert.That(() => VaelPersistentFile.Save(name, "txt", ""), Throws.ArgumentException);
        Assert.That(() => VaelSavingFile.SetSaveSlot(name), Throws.ArgumentException);
        Assert.That(() => VaelPersistentFile.SetRootDir(name), Throws.ArgumentException);
        // The refused slot and root must not have stuck: this save still lands directly in the
        // persistent folder.
        VaelSavingFile.Save("fleet", "txt", "");
        Assert.That(File.Exists(Path.Combine(DataFolder.persistent, "fleet.txtd")), "all others go on being saved");
    }

    [Test]
    public void LinesAreWrittenAndAppended()
    {
        var file = Path.Combine(DataFolder.persistent, "a.txt");
        WriteAllLines(file, ["a", "b"]);
        AppendText(file, "c");
        AppendText(file, "d", false);
        // WriteAllLines ends its last line, and AppendText ends its own unless told false, so only
        // d has no line end. The comparison of bytes also rules out a byte order mark.
        Assert.That(File.ReadAllBytes(file), Is.EqualTo(Encoding.UTF8.GetBytes("a\nb\nc\nd")));
    }
}
