public delegate void ShareResultDelegate(string msg);

/// <summary>Hands a text, a link and a picture on to friends.</summary>
public interface IVaelShare
{
    bool isInitOK { get; }
    void Init(VaelChlCfg cfg, VaelShareInitParams p);
    void Free();
    void Open(string title, string content, string url, string imagePath);
}

public class VaelShareInitParams
{
    public ShareResultDelegate? onShareSucc, onShareFail;
}

/// <summary>Where nothing can be shared.</summary>
public class VaelShareBase : IVaelShare
{
    public virtual bool isInitOK => true;
    public virtual void Init(VaelChlCfg cfg, VaelShareInitParams p) { }
    public virtual void Free() { }
    public virtual void Open(string title, string content, string url, string imagePath) { }
}
