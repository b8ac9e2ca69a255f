using System.Collections.Concurrent;
using System.Diagnostics;

/// <summary>A script for Node.js in a process of its own, which tells what happens in lines. The first test that needs it installs its packages.</summary>
public sealed class NodeProgram
{
    private readonly BlockingCollection<string> _lines = [];

    /// <param name="folder">From the top of the repository.</param>
    public NodeProgram(string folder, params string[] scriptAndArguments)
    {
        folder = Find(folder);
        if (!IsInstalled(folder))
            Install(folder);

        // It ends by itself when this process does, for its input ends then.
        Run(folder, "node", scriptAndArguments);
    }

    /// <summary>Waits until the program tells of this, from now on, and gives the rest of the line.</summary>
    public string Expect(string what)
    {
        while (_lines.TryTake(out var line, TimeSpan.FromMinutes(2)))
            if (line.StartsWith(what, StringComparison.Ordinal))
                return line[what.Length..].Trim();
        throw new TimeoutException($"The program told nothing of \"{what}\".");
    }

    /// <summary>The next line, if there is one already.</summary>
    public string? TryRead() => _lines.TryTake(out var line) ? line : null;

    /// <summary>Forgets what the program told so far.</summary>
    public void Forget()
    {
        while (_lines.TryTake(out _))
        {
        }
    }

    private static bool IsInstalled(string folder)
    {
        var installed = new FileInfo(Path.Combine(folder, "node_modules", ".package-lock.json"));
        return installed.Exists && installed.LastWriteTimeUtc >= File.GetLastWriteTimeUtc(Path.Combine(folder, "package-lock.json"));
    }

    private static string Find(string folder)
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (Path.Combine(at.FullName, folder) is var found && Directory.Exists(found))
                return found;
        throw new DirectoryNotFoundException($"The tests were moved away from {folder}.");
    }

    private void Install(string folder)
    {
        var npm = Run(folder, OperatingSystem.IsWindows() ? "npm.cmd" : "npm", "ci", "--ignore-scripts", "--no-audit", "--no-fund");
        npm.WaitForExit();
        if (npm.ExitCode != 0)
            throw new InvalidOperationException("npm could not install the packages:\n" + string.Join('\n', _lines));
        Forget();
    }

    private Process Run(string folder, string tool, params string[] arguments)
    {
        var process = new Process
        {
            StartInfo = new ProcessStartInfo(tool, arguments)
            {
                WorkingDirectory = folder,
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            },
        };
        process.OutputDataReceived += Note;
        process.ErrorDataReceived += Note;
        process.Start();
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        return process;
    }

    private void Note(object sender, DataReceivedEventArgs line)
    {
        if (line.Data is { } text)
            _lines.Add(text);
    }
}
