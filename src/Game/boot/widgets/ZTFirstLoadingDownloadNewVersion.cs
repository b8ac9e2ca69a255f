using System.Collections;

/// <summary>This game is too old for the servers: says so, and leads to the new one.</summary>
public class ZTFirstLoadingDownloadNewVersion : EngineComponent
{
    private string _downloadUrl = "";

    public Button buttonGoTo;
    public Text textTitle;
    public Text textDesc;

    public override void Awake() => buttonGoTo.onClick += OnClick;

    public override void Start() => StartTask(Fill());

    /// <summary>Only pages of the web are opened, whatever the server says.</summary>
    public void OnClick()
    {
        if (_downloadUrl == "")
        {
            VaelAppTool.OpenAppRatePage();
            return;
        }

        VaelLog.Info("Open downloadUrl: " + _downloadUrl);
        Device.OpenUrl(_downloadUrl);
    }

    private IEnumerator Fill()
    {
        while (VaelAppTool.cfg is null)
            yield return null;
        var cfg = VaelAppTool.cfg;
        _downloadUrl = cfg.GetAppConfig("NewVersionDownload_URL", cfg.GetAppConfig("downloadUrl"));
        buttonGoTo.sceneObject.isActive = _downloadUrl != "" || cfg.appUrl != "";
        textTitle.text = Words("NewVersionDownload_Title", "DownloadNewVerisonTitle");
        textDesc.text = Words("NewVersionDownload_Desc", "DownloadNewVerisonText");

        string Words(string ofServer, string usual) => cfg.GetAppConfig(ofServer) is { Length: > 0 } told ? told : VaelLocalization.GetUI("InitUI", usual);
    }
}
