using System.Collections;
using System.IO.Compression;

/// <summary>The files in the player's folder: unpacking, checking, tidying up.</summary>
public partial class VaelURFileUpdater
{
    /// <summary>Behind the name of a file that is still on its way. The old one stays in use until the new one is whole and checked.</summary>
    private const string ArrivalPostfix = ".new";

    /// <summary>Bundles shrink to a tenth at best. What grows beyond this is a trap for the disk.</summary>
    private const int MostGrowth = 100, AlwaysAllowed = 1024 * 1024;

    /// <summary>Puts the files that came with the game in place of all that are there.</summary>
    private IEnumerator ExtractResource(VaelURFileUpdateWait wait)
    {
        wait.state = VaelURFileUpdateWait.State.Extract;
        var shipped = VaelURConfig.urShippedDataRuntimePath;
        var indexPath = $"{shipped}/{VaelURConfig.updatableResourceIndexFileName}";
        wait.messageImp = "Extract: " + indexPath;
        URIndex index = null!;
        var fault = Attempt(() =>
        {
            index = new URIndex(File.ReadAllText(indexPath));
            if (index.FindMistake() is { } mistake)
                throw new InvalidDataException(mistake);

            // Without the old index an interrupted start begins anew.
            Directory.CreateDirectory(folder);
            File.Delete(VaelURConfig.updatableResourceIndexPath);
        });
        if (fault is not null)
        {
            FailExtract(wait, indexPath, fault);
            yield break;
        }

        yield return null;
        wait.total = index.entries.Count;
        foreach (var entry in index.entries)
        {
            if (++wait.current % kFileProcessCountPerFrame == 0)
                yield return null;
            wait.messageImp = "Extract " + entry.remoteName;
            fault = Attempt(() =>
            {
                MakeRoom(entry);
                File.Copy($"{shipped}/{entry.remoteName}", ArrivalOf(entry), overwrite: true);
            }) ?? Unpack(entry, wait) ?? PutInPlace(entry, wait);
            if (fault is null)
                continue;
            FailExtract(wait, $"{shipped}/{entry.remoteName}", fault);
            yield break;
        }

        fault = Attempt(() => SafeFile.Write(VaelURConfig.updatableResourceIndexPath, File.ReadAllBytes(indexPath)));
        if (fault is not null)
        {
            FailExtract(wait, indexPath, fault);
            yield break;
        }

        foreach (var file in Unused(index))
            Attempt(() => File.Delete(file));
        Preferences.SetString(ReleaseSetting, $"{index.time}");
        Preferences.Save();
        wait.messageImp = "Extract Complete";
    }

    private void FailExtract(VaelURFileUpdateWait wait, string file, Exception fault)
    {
        wait.messageImp = $"ExtractResource fail: cannot copy {file}:{fault.Message}";
        wait.isGameDamaged = fault is InvalidDataException or FileNotFoundException or DirectoryNotFoundException;
        Fail(wait, VaelURFileUpdateWait.ErrorType_File, Path.GetFileName(file), fault.Message);
    }

    /// <summary>Unpacks a file that has arrived. It can be used if our key has signed it and it is the one that was asked for; else this says why not.</summary>
    private Exception? Unpack(URIndexEntry entry, VaelURFileUpdateWait wait) => Attempt(() =>
    {
        var (arrived, fresh) = (ArrivalOf(entry), FreshOf(entry));
        VaelLog.Debug2("ProcessFile:" + arrived);
        if (arrived != fresh)
        {
            wait.messageImp = "Decompress " + entry.name;
            File.Delete(fresh);
            GZipTool.Decompress(arrived, fresh, most: Math.Clamp(new FileInfo(arrived).Length * MostGrowth, AlwaysAllowed, URIndex.LargestFile));
            File.Delete(arrived);
        }

        if (!IsGenuine(fresh, entry.sign))
            throw new InvalidDataException("it is not signed by us");
        var own = LabelOf(fresh);
        if (own.name != entry.name || own.time != entry.time)
            throw new InvalidDataException($"it is {own.name} of {own.time}");
    });

    /// <summary>Puts an unpacked file in the old one's place; says what went wrong.</summary>
    private static Exception? PutInPlace(URIndexEntry entry, VaelURFileUpdateWait wait) => Attempt(() =>
    {
        var (path, fresh) = (PathOf(entry.name), FreshOf(entry));
        string[]? assets = null;
        if (VaelAssetBundleExt.IsAssetBundleDynamic(entry.ext))
        {
            wait.messageImp = "Load Bundle and create assetsList" + entry.name;
            var bundle = ResourceBundle.FromFile(fresh) ?? throw new InvalidDataException("it is no bundle");
            assets = [.. bundle.assetNames];
            bundle.Close(withAssets: true);
        }

        // The mark of a file that is whole goes first and comes last.
        wait.messageImp = "Save MD5 " + entry.name;
        File.Delete(path + VaelURConfig.assetBundleMD5FilePostfix);
        SafeFile.Replace(path, fresh);
        if (assets is not null)
            File.WriteAllLines(path + VaelURConfig.assetBundleAssetsListFilePostfix, assets);
        File.WriteAllText(path + VaelURConfig.assetBundleMD5FilePostfix, $"{entry.hash}|{entry.sign}");
    });

    /// <summary>Why a file here must be replaced; null when it is what the index says, and signed.</summary>
    private string? FaultOf(URIndexEntry entry)
    {
        string? fault = null;
        return Attempt(() => fault = Check(entry))?.Message ?? fault;
    }

    private string? Check(URIndexEntry entry)
    {
        var path = PathOf(entry.name);
        if (!File.Exists(path))
            return "fs:file";
        if (!File.Exists(path + VaelURConfig.assetBundleMD5FilePostfix))
            return "fs:md5";
        if (VaelAssetBundleExt.IsAssetBundleDynamic(entry.ext) && !File.Exists(path + VaelURConfig.assetBundleAssetsListFilePostfix))
            return "fs:asset";
        if (File.ReadAllText(path + VaelURConfig.assetBundleMD5FilePostfix).Split('|') is not [var hash, var sign, ..])
            return "inv:md5";

        // Where the index does not ask for the new file, the older one stays. None goes for one that is older still.
        var own = LabelOf(path);
        if (entry.enableUpdate && own.time <= entry.time)
        {
            if (hash != entry.hash)
                return "idx:hash";
            if (sign != entry.sign)
                return "idx:sign";
            if (own.time != entry.time)
                return "idx:time";
        }

        return IsGenuine(path, sign) ? null : "vfy:sign";
    }

    /// <summary>
    /// Name and time that the bundle itself holds, under our signature. The index is not signed: whoever answers in the server's place
    /// could pass off one bundle as another.
    /// </summary>
    private static URIndexEntry LabelOf(string path)
    {
        using var bundle = ZipFile.OpenRead(path);
        return new URIndexEntry(bundle.Comment);
    }

    private bool IsGenuine(string path, string sign)
    {
        try
        {
            return _key.VerifyFileSign(path, sign);
        }
        catch (FormatException)
        {
            return false;
        }
    }

    /// <summary>Compares all files with their own index. Ends the run if they are sound.</summary>
    private IEnumerator VerifyLocalFile(VaelURFileUpdateWait wait, URIndex index)
    {
        wait.messageImp = "NoUpdate-VerifyLocalFile Start...";
        wait.total = index.entries.Count;
        wait.current = 0;
        foreach (var entry in index.entries)
        {
            if (++wait.current % kFileProcessCountPerFrame == 0)
                yield return null;
            if (entry.name == VaelURConfig.updatableResourceDirName)
                continue;
            if (FaultOf(entry) is { } fault)
            {
                wait.messageImp = $"NoUpdate-VerifyLocalFile fail:{entry.name},{fault}";
                yield break;
            }

            wait.messageImp = $"NoUpdate-VerifyLocalFile ({wait.current}/{wait.total}): {entry.name}";
        }

        wait.messageImp = "NoUpdate-VerifyLocalFile Complete";
        End(wait);
    }

    private IEnumerator DeleteUnused(VaelURFileUpdateWait wait, URIndex index)
    {
        wait.state = VaelURFileUpdateWait.State.Collate;
        wait.total = 2;
        wait.messageImp = "Clear unused files";
        yield return null;

        var unused = Unused(index);
        wait.current = 1;
        yield return null;

        wait.messageImp = "Delete unused files";
        foreach (var file in unused)
            Attempt(() => File.Delete(file));
        wait.current = 2;
    }

    private static string WithoutPostfix(string file) =>
        Path.GetExtension(file) is VaelURConfig.assetBundleMD5FilePostfix or VaelURConfig.assetBundleAssetsListFilePostfix
            ? Path.ChangeExtension(file, null)
            : file;

    private static string[] Unused(URIndex index)
    {
        var used = index.entries.Select(e => PathOf(e.name)).Append(VaelURConfig.updatableResourceIndexPath).Select(Path.GetFullPath).ToHashSet();
        return [.. Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(file => !used.Contains(Path.GetFullPath(WithoutPostfix(file))))];
    }

    /// <summary>Clears away what a run left that was broken off.</summary>
    private static void DeleteArrivals()
    {
        if (!Directory.Exists(folder))
            return;
        string[] endings = [ArrivalPostfix, ArrivalPostfix + ".part", ArrivalPostfix + ".temp"];
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(file => endings.Any(file.EndsWith)))
            File.Delete(file);
    }

    private static void MakeRoom(URIndexEntry entry)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(entry.name))!);
        File.Delete(ArrivalOf(entry));
    }

    /// <summary>Where the file arrives, as it travels.</summary>
    private static string ArrivalOf(URIndexEntry entry) => PathOf(entry.packedName) + ArrivalPostfix;

    /// <summary>Where it waits unpacked.</summary>
    private static string FreshOf(URIndexEntry entry) => PathOf(entry.name) + ArrivalPostfix;

    private static string PathOf(string name) => VaelPath.Inside(folder, name);

    /// <summary>What went wrong: with the data an InvalidDataException, with the disk any other; null when nothing did.</summary>
    private static Exception? Attempt(Action work)
    {
        try
        {
            work();
            return null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return e;
        }
    }
}
