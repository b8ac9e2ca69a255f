using System.Collections;

/// <summary>The files in the player's folder: unpacking, checking, tidying up.</summary>
public partial class VaelURFileUpdater
{
    /// <summary>Puts the files that came with the game in place of all that are there.</summary>
    private IEnumerator ExtractResource(VaelURFileUpdateWait wait)
    {
        wait.state = VaelURFileUpdateWait.State.Extract;
        var shipped = VaelURConfig.urShippedDataRuntimePath;
        var indexPath = $"{shipped}/{VaelURConfig.updatableResourceIndexFileName}";
        wait.messageImp = "Extract: " + indexPath;
        URIndex index = null!;
        var fault = Attempt(() => index = new URIndex(File.ReadAllText(indexPath))) ?? index.FindMistake() ?? Attempt(() =>
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
            Directory.CreateDirectory(folder);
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
                Directory.CreateDirectory(Path.GetDirectoryName(PathOf(entry.packedName))!);
                File.Copy($"{shipped}/{entry.remoteName}", PathOf(entry.packedName), overwrite: true);
            }) ?? PutInPlace(entry, wait);
            if (fault is null)
                continue;
            FailExtract(wait, $"{shipped}/{entry.remoteName}", fault);
            yield break;
        }

        // Last, so that an interrupted start begins anew.
        fault = Attempt(() => File.Copy(indexPath, VaelURConfig.updatableResourceIndexPath));
        if (fault is not null)
            FailExtract(wait, indexPath, fault);
        else
            wait.messageImp = "Extract Complete";
    }

    private void FailExtract(VaelURFileUpdateWait wait, string file, string reason)
    {
        wait.messageImp = $"ExtractResource fail: cannot copy {file}:{reason}";
        Fail(wait, VaelURFileUpdateWait.ErrorType_File, Path.GetFileName(file), reason);
    }

    /// <summary>Unpacks a file that has arrived. It is ready for use only if our key has signed it; otherwise it is gone, and this says why.</summary>
    private string? PutInPlace(URIndexEntry entry, VaelURFileUpdateWait wait)
    {
        var path = PathOf(entry.name);
        var fault = Attempt(() =>
        {
            if (entry.packedName != entry.name)
            {
                wait.messageImp = "Decompress " + entry.name;
                File.Delete(path);
                GZipTool.Decompress(PathOf(entry.packedName), path);
                File.Delete(PathOf(entry.packedName));
            }

            if (!IsGenuine(path, entry.sign))
                throw new InvalidDataException("it is not signed by us");

            if (VaelAssetBundleExt.IsAssetBundleDynamic(entry.ext))
            {
                wait.messageImp = "Load Bundle and create assetsList" + entry.name;
                var bundle = ResourceBundle.FromFile(path) ?? throw new InvalidDataException("it is no bundle");
                File.WriteAllLines(path + VaelURConfig.assetBundleAssetsListFilePostfix, bundle.assetNames);
                bundle.Close(withAssets: true);
            }

            // The mark of a file that is whole, so it comes last.
            wait.messageImp = "Save MD5 " + entry.name;
            File.WriteAllText(path + VaelURConfig.assetBundleMD5FilePostfix, $"{entry.hash}|{entry.sign}");
        });
        if (fault is not null)
            Attempt(() => Remove(entry));
        return fault;
    }

    /// <summary>Why a file here must be replaced; null when it is what the index says, and signed.</summary>
    private string? FaultOf(URIndexEntry entry)
    {
        string? fault = null;
        return Attempt(() => fault = Check(entry)) ?? fault;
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

        // Where the index does not ask for the new file, the older one stays.
        if (entry.enableUpdate && hash != entry.hash)
            return "idx:hash";
        if (entry.enableUpdate && sign != entry.sign)
            return "idx:sign";
        return IsGenuine(path, sign) ? null : "vfy:sign";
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

    /// <summary>Compares all files with their own index. Ends the run only if they are sound.</summary>
    private IEnumerator VerifyLocalFile(VaelURFileUpdateWait wait, URIndex index)
    {
        wait.messageImp = "NoUpdate-VerifyLocalFile Start...";
        (wait.total, wait.current) = (index.entries.Count, 0);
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

        var used = index.entries.Select(e => PathOf(e.name)).Append(VaelURConfig.updatableResourceIndexPath).Select(Path.GetFullPath).ToHashSet();
        var unused = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(file => !used.Contains(Path.GetFullPath(WithoutPostfix(file)))).ToArray();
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

    private static void Remove(URIndexEntry entry)
    {
        var path = PathOf(entry.name);
        foreach (var file in new[] { path, path + VaelURConfig.assetBundleMD5FilePostfix, path + VaelURConfig.assetBundleAssetsListFilePostfix, PathOf(entry.packedName) })
            File.Delete(file);
    }

    private static string PathOf(string name) => VaelPath.Inside(folder, name);

    /// <summary>What went wrong with the disk or the data; null when nothing did.</summary>
    private static string? Attempt(Action work)
    {
        try
        {
            work();
            return null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return e.Message;
        }
    }
}
