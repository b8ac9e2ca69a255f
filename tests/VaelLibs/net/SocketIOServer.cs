using System.Collections.Concurrent;
using System.Diagnostics;

/// <summary>The official server in a process of its own on this machine. All tests share one.</summary>
public sealed class SocketIOServer
{
    private static readonly Lazy<SocketIOServer> _shared = new(() => new SocketIOServer());

    private readonly BlockingCollection<string> _lines = [];

    private SocketIOServer()
    {
        var folder = FindFolder();
        if (!IsInstalled(folder))
            Install(folder);

        // It ends by itself when this process does, for its input ends then.
        Run(folder, "node", "server.js");
        url = $"ws://127.0.0.1:{Expect("port")}/main/?EIO=4&transport=websocket";
    }

    public static SocketIOServer shared => _shared.Value;

    public string url { get; }

    /// <summary>Waits until the server tells of this, from now on, and gives the rest of the line.</summary>
    public string Expect(string what)
    {
        while (_lines.TryTake(out var line, TimeSpan.FromMinutes(2)))
            if (line.StartsWith(what, StringComparison.Ordinal))
                return line[what.Length..].Trim();
        throw new TimeoutException($"The server told nothing of \"{what}\".");
    }

    /// <summary>Forgets what the server told so far.</summary>
    public void Forget()
    {
        while (_lines.TryTake(out _))
        {
        }
    }

    private void Install(string folder)
    {
        var npm = Run(folder, "npm", "ci", "--ignore-scripts", "--no-audit", "--no-fund");
        npm.WaitForExit();
        if (npm.ExitCode != 0)
            throw new InvalidOperationException("npm could not install the server:\n" + string.Join('\n', _lines));
    }

    private static bool IsInstalled(string folder)
    {
        var installed = new FileInfo(Path.Combine(folder, "node_modules", ".package-lock.json"));
        return installed.Exists && installed.LastWriteTimeUtc >= File.GetLastWriteTimeUtc(Path.Combine(folder, "package-lock.json"));
    }

    private static string FindFolder()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (Path.Combine(at.FullName, "tests", "VaelLibs", "net", "server") is var folder && Directory.Exists(folder))
                return folder;
        throw new DirectoryNotFoundException("The tests were moved away from their server.");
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
        process.OutputDataReceived += (_, line) => _lines.Add(line.Data ?? "");
        process.ErrorDataReceived += (_, line) => _lines.Add(line.Data ?? "");
        process.Start();
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        return process;
    }
}
