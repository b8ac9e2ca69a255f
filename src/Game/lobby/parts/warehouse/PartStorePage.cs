/// <summary>A page with one half of the store: parts, or captains.</summary>
public class PartStorePage : LobbyPagePanel
{
    public Button? buttonWorkshop;

    /// <summary>A part can be rebuilt there, or a new one built.</summary>
    public SceneObject? goWorkshopMark;

    public override void Awake() => buttonWorkshop.Live()?.onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIOpen);
        LobbyPageManager.instance!.Show("Workshop");
    };

    public override void RestoreSubWindow(string subWindow, object? data)
    {
        base.RestoreSubWindow(subWindow, data);
        VaelLuaClient.instance.Call("LobbyScreenController.ShowDefaulFrameworkUI");
        goWorkshopMark.Live()?.isActive = WorldData.parts.all.Values.Any(PartRecast.CanPayUp) || VaelLuaClient.instance.Invoke<bool>("Forge.HasNews");
    }
}

/// <summary>Leads to the other half of the store. The way back leads out of both.</summary>
public class PartStoreTab : EngineComponent
{
    private const float SwitchTime = 0.3f;

    private ToDoTipsPoint? _mark;

    public string page = "";
    public bool isCaptains;
    public SceneObject goOn;

    private bool isHere => GetAbove<PartStorePage>()!.name == page;

    public override void Awake() => Get<Button>()!.onClick += () =>
    {
        if (isHere)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        LobbyPageManager.instance!.Show(page, swicthTime: SwitchTime, disableHistory: 1);
    };

    public override void OnEnable()
    {
        goOn.isActive = isHere;
        if (_mark == null)
            _mark = ZTUIUtils.CreateToDoTipsPoint(rect!)!;
        var news = isHere ? 0 : VaelLuaClient.instance.Invoke<bool, int>("BasePage.CountNewParts", isCaptains);
        var isFull = !isHere && (isCaptains ? WorldData.parts.isHeroFull : WorldData.parts.count >= WorldData.totalPartCapacity);
        _mark.ShowCount(news);
        _mark.Show(() => isFull ? ToDoTipsType.Warn : news > 0 ? ToDoTipsType.New : ToDoTipsType.None);
    }
}
