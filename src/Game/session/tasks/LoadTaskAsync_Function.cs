public delegate void LoadTaskAsyncStartFunc(LoginTaskAsyncResultWait wait, object? data);
public delegate void LoadTaskAsyncGiveUpFunc(object? data);
public delegate bool LoadTaskAsyncReadyCheckFunc(object? data);

/// <summary>Work that functions do over many frames, mostly those of scripts.</summary>
/// <param name="data">Handed to each of them.</param>
public class LoadTaskAsync_Function(string name, object? data, LoadTaskAsyncStartFunc funcStart,
    LoadTaskAsyncGiveUpFunc? funcGiveUp = null, LoadTaskAsyncReadyCheckFunc? funcReadyCheck = null) : AsyncTask(name)
{
    public override void GiveUp() => funcGiveUp?.Invoke(data);
    public override bool ReadyCheck() => funcReadyCheck?.Invoke(data) ?? true;
    protected override void Begin(LoginTaskAsyncResultWait wait) => funcStart(wait, data);
}
