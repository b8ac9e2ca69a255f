/// <summary>One thing that a battle brought. A touch explains it.</summary>
public class BattleRewardCell : EngineComponent
{
    private const float FadeTime = 0.15f, ShakeTime = 0.12f, ShakeAngle = 5;

    private static readonly Color _empty = VaelColor.HexStrToColor("5A6C89FF");

    public Image icon, frame, glow;
    public Text textAmount;

    /// <summary>What it is. Parts, and all else that comes without a number, have their name in its place.</summary>
    public Text textNote;

    public Button button;

    private CanvasGroup _group = null!;
    private string _chest = "";

    public void Show(IReward reward, float delay)
    {
        var amount = reward.clazz == RewardClazz.Part ? "" : GoodsBase.Separate(reward.amountStr);
        textAmount.text = amount != "" ? amount : reward.nameText;
        textNote.text = amount != "" ? reward.nameText : "";
        icon.sprite = reward.image;
        frame.color = reward.qualityIconColor;
        if (reward.quality > 1)
            glow.color = reward.qualityIconColor;
        if (reward is { clazz: RewardClazz.PlayerItem } && InfoPlayerItem.Get(reward.name)?.category == "Chest")
            ShowChest(reward.name);
        else
            button.onClick += () => VaelPopupHyperFixWidthWindow.ShowMsg(reward.longDesc, VaelPopupWindowHelper.GetPopupScreenPoint(rect!, new Vector2(0, 1)));

        _group = sceneObject.Need<CanvasGroup>();
        _group.alpha = 0;
        Tween.Fade(_group, 1, FadeTime).Delay(delay).OnBegin(() => ZTAudioPlayer.PlayOneShot(ZTAudio.UIGetItem)).Unscaled();
    }

    /// <summary>A chest that was opened here is dark.</summary>
    public override void Update()
    {
        if (_chest == "" || ZTWorldData.items.GetAmount(_chest) > 0)
            return;
        _chest = "";
        button.interactable = false;
        icon.color = frame.color = _empty;
        glow.color = Color.clear;
    }

    public void ShowAtOnce()
    {
        Tween.Stop(_group);
        _group.alpha = 1;
    }

    /// <summary>It shakes until the player opens it. He can do that later in the shop, too.</summary>
    private void ShowChest(string name)
    {
        var shaking = Tween.Turn(icon.transform, ShakeAngle, ShakeTime).From(-ShakeAngle).Loop(LoopMode.ThereAndBack).Unscaled();
        button.onClick += () =>
        {
            shaking.Stop();
            icon.transform.localAngle = 0;
            _chest = name;
            VaelLuaClient.instance.Call("ChestOpen.Show", name);
        };
    }
}
