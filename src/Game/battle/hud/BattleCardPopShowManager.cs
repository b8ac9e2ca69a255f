/// <summary>Shows beside a ship which card it has just played.</summary>
public class BattleCardPopShowManager : VaelView
{
    public static BattleCardPopShowManager? instance;

    private readonly Queue<BattleCardPopShowPanel> _panelPool = [];
    private SceneObject _template = null!;

    public override void Awake()
    {
        instance = this;
        _template = VaelResourceManager.instance.LoadAsset<SceneObject>("GUI/Prefab", "BattleCardPopShowPanel")!;
    }

    public override void OnEnable() => RegisterNsMessage(Const.VaelMessageNamepace_Battle_1, BattleCardTable.MessageName_BattleCardPlay);
    public override void OnDisable() => RemoveNsMessage(Const.VaelMessageNamepace_Battle_1, BattleCardTable.MessageName_BattleCardPlay);

    public override void OnMessage(IVaelMessage message)
    {
        if (message.body is BattleCardTable.UnitCardChangeMessage { hideCardPlayShow: false, card: { } card } play && GameState.isBattleVisible)
            ShowCardPlayEffect(play.unit, card);
    }

    public void ShowCardPlayEffect(Unit target, BattleCard card)
    {
        if (!Battle.isPlaying || !GameClient.isLoginOK)
            return;
        var panel = _panelPool.TryDequeue(out var idle) ? idle : _template.Copy(transform).Get<BattleCardPopShowPanel>()!;
        panel.Show(card, target, _panelPool.Enqueue);
    }

    public void Clear()
    {
        for (var i = transform.childCount - 1; i >= 0; i--)
            transform.Child(i).sceneObject.Destroy();
        _panelPool.Clear();
    }
}
