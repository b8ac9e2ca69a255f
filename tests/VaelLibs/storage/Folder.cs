using System.Diagnostics;

/// <summary>An empty folder for one test, and the command-line tools that prove our formats in it.</summary>
public sealed class Folder : IDisposable
{
    public readonly string path = Directory.CreateTempSubdirectory("vael").FullName;

    public string this[string name] => Path.Combine(path, name);

    public string Write(string name, ReadOnlySpan<byte> bytes)
    {
        File.WriteAllBytes(this[name], bytes);
        return this[name];
    }

    /// <summary>Runs a tool in this folder and gives what it wrote.</summary>
    public string Run(string tool, string arguments)
    {
        using var process = Start(tool, arguments);
        var output = process.StandardOutput.ReadToEnd();
        var complaint = process.StandardError.ReadToEnd();
        process.WaitForExit();
        Assert.That(process.ExitCode, Is.Zero, $"{tool} {arguments}: {complaint}");
        return output;
    }

    public void Dispose() => Directory.Delete(path, true);

    private Process Start(string tool, string arguments)
    {
        try
        {
            return Process.Start(new ProcessStartInfo(tool, arguments)
            {
                WorkingDirectory = path, RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            Assert.Ignore($"{tool} is not installed");
            throw;
        }
    }
}
