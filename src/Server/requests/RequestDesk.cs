using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using Microsoft.Data.Sqlite;

/// <summary>Answers requests strictly one after the other: each is decided, saved, and only then answered.</summary>
/// <param name="path">The file with the players' data.</param>
/// <param name="run">Makes a call on the thread that has the tables.</param>
internal sealed class RequestDesk(string host, string path, Action<Action> run, Func<DateTime> clock)
{
    private static readonly Dictionary<string, (AnswersAttribute mark, Action<Request> method)> _answers = (
        from type in typeof(RequestDesk).Assembly.GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public)
        from mark in method.GetCustomAttributes<AnswersAttribute>()
        select (mark, method.CreateDelegate<Action<Request>>())).ToDictionary(a => a.mark.request);

    // A file that is damaged later costs no more than this.
    private static readonly TimeSpan _copyInterval = TimeSpan.FromMinutes(10);

    private readonly SemaphoreSlim _turn = new(1);
    private readonly ConcurrentQueue<Action> _waiting = [];
    private DataFile? _file;
    private Task _copying = Task.CompletedTask;
    private long _copiedAt;

    public string host { get; } = host;

    /// <summary>Null while nobody can play; <see cref="closedBecause"/> tells why.</summary>
    public Records? records { get; private set; }

    /// <summary>Another game has the players' data, or they belong to a newer one.</summary>
    public int closedBecause { get; private set; }

    /// <summary>Set when the players' data were damaged: they are to hear of it.</summary>
    public Rescue? rescue { get; set; }

    public Sessions sessions { get; } = new();

    /// <summary>Reads the players' data before anybody asks.</summary>
    public void Open()
    {
        _turn.Wait();
        try
        {
            OpenFile();
        }
        catch (Exception e)
        {
            // The disk may be full or read-only. Each request tries again, and is refused meanwhile.
            Report("the players' data", e);
        }
        finally
        {
            _turn.Release();
        }
    }

    public void Close()
    {
        if (_file is null)
            return;
        _file.Dispose();
        _file = null;
        Copy();
        _copying.Wait();
    }

    /// <param name="line">Where news for the player go; null for a web call.</param>
    public async Task<JsonNode> Answer(string name, JsonNode body, GameLine? line)
    {
        await _turn.WaitAsync();
        try
        {
            var request = new Request(this, name, body, line, clock());
            if (!_answers.TryGetValue(name, out var answer) || name.Contains('/') != line is null)
                return Refuse(request, RspCodeBasic.ClientError);

            // Most web calls need nothing of the game, and to check a password takes longer than a frame.
            if (line is null && !answer.mark.needsGame)
                Decide(request, answer.mark, answer.method);
            else
                await OnTablesThread(() => Decide(request, answer.mark, answer.method));
            return Save(request);
        }
        finally
        {
            _turn.Release();
        }
    }

    /// <summary>Makes the calls that wait for the thread with the tables, which is the one that calls.</summary>
    public void RunWaiting()
    {
        while (_waiting.TryDequeue(out var call))
            call();
    }

    /// <summary>A fault of the server itself.</summary>
    public void Report(string where, Exception e) => run(() => VaelLog.Error($"The server failed at {where}: ", e));

    private Task OnTablesThread(Action call)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        _waiting.Enqueue(() =>
        {
            SessionLink.WorkApart(call);
            done.SetResult();
        });
        run(RunWaiting);
        return done.Task;
    }

    private void Decide(Request request, AnswersAttribute mark, Action<Request> method)
    {
        try
        {
            if (records is null)
                OpenFile();
            request.Check(mark);

            // A game that changed nothing after all may say so.
            if (mark.records.Count > 0 && !mark.fields.Any(request.body.Has))
                return;
            method(request);
            request.Finish(mark);
        }
        catch (Refusal refusal)
        {
            // No rule of the game: either the game or the server is wrong.
            if (refusal.rspCode == RspCodeBasic.ClientError)
                run(() => VaelLog.Info($"The server refused {request.name}: {refusal.why}"));
            Refuse(request, refusal.rspCode, refusal.rspCodeApp);
        }
        catch (Exception e)
        {
            Fail(request, e);
        }
    }

    private JsonNode Save(Request request)
    {
        if (records is null)
            return request.answer;
        try
        {
            if (!request.isRefused)
            {
                _file!.Write(records.Changes());
                records.Keep();
                request.TellNews();
                if (Stopwatch.GetElapsedTime(_copiedAt) > _copyInterval)
                    Copy();
            }
        }
        catch (Exception e)
        {
            Fail(request, e);
        }

        records.Forget();
        return request.answer;
    }

    /// <summary>After some of these a game signs in anew. Where that mends nothing it would do so for ever, and is told to stop.</summary>
    private JsonNode Refuse(Request request, int rspCode, int rspCodeApp = 0)
    {
        var signsInAnew = rspCode is RspCodeBasic.ClientError or RspCodeBasic.SystemError or RspCodeBasic.TokenError;
        return request.Fail(signsInAnew && sessions.IsHopeless(request.line, request.now) ? RspCode.GameError_DataModifyFail : rspCode, rspCodeApp);
    }

    private void Fail(Request request, Exception e)
    {
        Refuse(request, IsDiskFull(e) ? RspCode.DiskFull : RspCodeBasic.SystemError);
        Report(request.name, e);
    }

    private void OpenFile()
    {
        if (_file is not null)
            return;
        try
        {
            _file = DataFile.Open(path, out var stored, out var found);
            closedBecause = RspCode.ServerStop;
            if (_file is null)
                return;
            records = new Records(stored);
            rescue = found;
            Copy();
        }
        catch (NewerDataException)
        {
            closedBecause = RspCode.DataFromNewerGame;
        }

        if (rescue is not null)
            run(() => VaelLog.Warning($"The players' data could not be read. {(rescue.isAside ? $"They are kept beside {path}. " : "")}"
                + $"In use are those of {rescue.savedAt?.ToString("u") ?? "nobody"}."));
    }

    /// <summary>The next start falls back on it if the file cannot be read.</summary>
    private void Copy()
    {
        _copiedAt = Stopwatch.GetTimestamp();
        if (records!.saved is not { Count: > 0 } saved)
            return;
        _copying = _copying.ContinueWith(_ =>
        {
            try
            {
                DataFile.Copy(path, saved);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException)
            {
                run(() => VaelLog.Warning("There is no new copy of the players' data: ", e));
            }
        }, TaskScheduler.Default);
    }

    private static bool IsDiskFull(Exception e) => e is SqliteException { SqliteErrorCode: 13 } || SafeFile.IsDiskFull(e);
}
