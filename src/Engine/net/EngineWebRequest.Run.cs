/// <summary>The part that runs beside the game. It touches nothing that the game sees, but hands its results over at the end.</summary>
public sealed partial class EngineWebRequest
{
    private const int BlockSize = 200 * 1024;

    private static readonly HttpClient _client = new(new SocketsHttpHandler { PooledConnectionLifetime = TimeSpan.FromMinutes(5), Proxy = new OuterProxy() })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    private volatile string? _whyAborted;

    /// <summary>Where the answer is saved instead of kept in <see cref="bytes"/>. The file appears once it is whole.</summary>
    public string? savePath { get; set; }

    private async Task Run()
    {
        var status = 0;
        var error = "";
        var isBroken = false;
        var isUnwritten = false;
        byte[] kept = [];
        try
        {
            using var message = MakeMessage();
            using var answer = await _client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, _stop.Token);
            status = (int)answer.StatusCode;
            if (!answer.IsSuccessStatusCode)
                error = $"{status} {answer.ReasonPhrase}";
            kept = await Receive(answer);
        }
        catch (Exception e)
        {
            isBroken = true;
            isUnwritten = e is UnwrittenException;
            error = !_stop.IsCancellationRequested ? e.GetBaseException().Message : _whyAborted ?? $"No answer within {timeout} s";
        }

        MainThread.Post(() =>
        {
            this.status = status;
            this.error = error;
            bytes = kept;
            isNetworkError = isBroken;
            isFileError = isUnwritten;
            isHttpError = !isBroken && status is not (>= 200 and < 300);
            _operation!.progress = 1;
            _operation.isDone = true;
        });
    }

    private HttpRequestMessage MakeMessage()
    {
        var message = new HttpRequestMessage(new HttpMethod(method), url);
        if (body is not null)
            message.Content = new ByteArrayContent(body);
        foreach (var (name, value) in _headers)
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    /// <summary>Gives back the bytes, unless they went to a file or a receiver. The page of an error never does.</summary>
    private async Task<byte[]> Receive(HttpResponseMessage answer)
    {
        if (answer.Content.Headers.ContentLength > mostBytes)
            throw TooLong();
        await using var stream = await answer.Content.ReadAsStreamAsync(_stop.Token);
        if (answer.IsSuccessStatusCode && savePath is not null)
            await Save(stream, savePath);
        else if (answer.IsSuccessStatusCode && receiver is not null)
            await HandOver(stream, receiver, answer.Content.Headers.ContentLength ?? 0);
        else
        {
            using var memory = new MemoryStream();
            await Copy(stream, memory);
            return memory.ToArray();
        }

        return [];
    }

    private async Task Save(Stream stream, string path)
    {
        var beside = path + ".part";
        try
        {
            await using (var file = Write(() => File.Create(beside)))
                await Copy(stream, file);
            Write(() => File.Move(beside, path, overwrite: true));
        }
        finally
        {
            Write(() => File.Delete(beside));
        }
    }

    private async Task Copy(Stream from, Stream to)
    {
        var block = new byte[BlockSize];
        for (int length; (length = await Read(from, block)) > 0;)
            // At once: a file answers quickly, and a fault of the disk must not look like one of the network.
            Write(() => to.Write(block, 0, length));
    }

    private async Task<int> Read(Stream from, byte[] block)
    {
        var length = await from.ReadAsync(block, _stop.Token);
        return Interlocked.Add(ref _receivedBytes, length) <= mostBytes ? length : throw TooLong();
    }

    private InvalidDataException TooLong() => new($"The answer is longer than {mostBytes} bytes");

    private static T Write<T>(Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new UnwrittenException(e);
        }
    }

    private static void Write(Action work) => Write(() =>
    {
        work();
        return true;
    });

    private async Task HandOver(Stream stream, WebReceiver receiver, long announced)
    {
        await OnMainThread(() => receiver.ReceiveContentLength(announced));
        var block = new byte[BlockSize];
        for (int length; (length = await Read(stream, block)) > 0;)
        {
            var goesOn = false;
            await OnMainThread(() => goesOn = receiver.ReceiveData(block, length));
            if (!goesOn)
                throw new OperationCanceledException("The receiver wanted no more");
        }

        await OnMainThread(receiver.CompleteContent);
    }

    private Task OnMainThread(Action call)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        MainThread.Post(() =>
        {
            try
            {
                _stop.Token.ThrowIfCancellationRequested();
                Write(call);
                done.SetResult();
            }
            catch (Exception e)
            {
                done.SetException(e);
            }
        });
        return done.Task;
    }

    private sealed class UnwrittenException(Exception inner) : Exception(inner.Message, inner);
}
