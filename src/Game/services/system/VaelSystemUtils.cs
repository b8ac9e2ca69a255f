/// <summary>Small favours of the system that the game runs on.</summary>
public interface IVaelSystemUtils
{
    bool isInitOK { get; }
    void Init(VaelChlCfg cfg);
    void Free();

    /// <summary>A few words over everything else.</summary>
    void ShowMessage(string msg);

    void CallExitUI();
    string GetUniqueDeviceId();
    string GetMacAddress();
    bool IsAppInstalled(string id);
}

/// <summary>What every system can do. Words are shown by the game itself.</summary>
public class VaelSystemUtilsBase : IVaelSystemUtils
{
    public virtual bool isInitOK => true;
    public virtual void Init(VaelChlCfg cfg) { }
    public virtual void Free() { }

    public virtual void ShowMessage(string msg)
    {
        VaelLog.Info("VaelSystemUtilsBase.ShowMessage:" + msg);
        VaelMsgScrollManager.ShowMsg(msg);
    }

    public virtual void CallExitUI() { }
    public virtual string GetUniqueDeviceId() => "";
    public virtual string GetMacAddress() => "";
    public virtual bool IsAppInstalled(string id) => false;
}
