using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.FileProviders;
using Microsoft.Extensions.Logging;

/// <summary>A web server on this machine that hands out the files of a folder.</summary>
public sealed class FolderServer : IDisposable
{
    private readonly WebApplication _app;
    private readonly List<string> _requests = [];
    private int _running;

    public FolderServer(string folder)
    {
        Directory.CreateDirectory(folder);
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        _app = builder.Build();
        _app.Use(async (context, next) =>
        {
            // Services are asked in another way than files.
            context.Request.Method = "GET";
            var path = context.Request.Path.Value!;
            int earlier;
            lock (_requests)
            {
                earlier = _requests.Count(r => r == path);
                _requests.Add(path);
                mostAtOnce = Math.Max(mostAtOnce, ++_running);
            }

            context.Response.OnCompleted(() => Task.FromResult(Interlocked.Decrement(ref _running)));

            switch (answer?.Invoke(path, earlier) ?? 200)
            {
                case 200:
                    await next();
                    break;
                case 0:
                    await Task.Delay(Timeout.Infinite, context.RequestAborted).ContinueWith(_ => { });
                    break;
                case 1:
                    while (!context.RequestAborted.IsCancellationRequested)
                    {
                        await context.Response.WriteAsync("x");
                        await context.Response.Body.FlushAsync();
                        await Task.Delay(5);
                    }

                    break;
                case var status:
                    context.Response.StatusCode = status;
                    break;
            }
        });
        _app.UseStaticFiles(new StaticFileOptions { FileProvider = new PhysicalFileProvider(folder), ServeUnknownFileTypes = true });
        _app.StartAsync().Wait();
    }

    /// <summary>
    /// Gives the status for a path that was asked for so many times before:
    /// 200 for the file, 0 for no answer at all, 1 for a letter now and then without end.
    /// </summary>
    public Func<string, int, int>? answer;

    /// <summary>The most requests that ever ran side by side.</summary>
    public int mostAtOnce { get; private set; }

    /// <summary>Whether it has sent all that it was asked for. A file that changes on its way spoils the line.</summary>
    public bool isAtRest => Volatile.Read(ref _running) == 0;

    public string url => _app.Urls.First();

    public string[] requests
    {
        get
        {
            lock (_requests)
                return [.. _requests];
        }
    }

    public void Dispose() => _app.DisposeAsync().AsTask().Wait();
}
