/// <summary>
/// One reward: its picture on the colours of its quality, and how much of it.
/// A touch explains it. Cells without some of the fields leave that out.
/// </summary>
public class RewardGridPanel : EngineComponent
{
    private OperButtonInfo[] _ownPartOperations = [];

    public Image? imageIcon, imageGridBottom, imageFrame, imageQuality, imageGlow;
    public Text? textAmount, textDescShort, textDesc, textName, textUserOther, textStar;

    // Of parts only.
    public PartViewAffixBestImage? imageAffixBest;
    public PartViewCategoryImage? imageCategory;

    /// <summary>Names and descriptions take the colour of the reward's quality.</summary>
    public bool useQualityColorToText;

    public IReward? reward { get; protected set; }

    /// <summary>The part, or the hull of the ship. Null for other things, and for parts that only chance will choose.</summary>
    private DataPart? part => reward switch
    {
        RewardPart { mode: RewardPartMode.Random, dataPart: null } or { isValid: false } => null,
        RewardPart made => made.CreateData().dataPart,
        RewardCustomUnit ship => ship.CreateMainFrameData(),
        _ => null,
    };

    public override void Awake()
    {
        sceneObject.Need<Button>().onClick += OnClickShowButton;
        _ownPartOperations = [new PartInfoOperButtonInfoLock(null)];
    }

    public virtual void Show(IReward reward)
    {
        this.reward = reward;
        Refresh();
    }

    public virtual void Refresh()
    {
        if (reward is null)
            return;
        if (imageIcon.Live() is { } icon)
        {
            icon.sprite = reward.image;
            icon.enabled = icon.sprite != null;
            if (!icon.enabled)
                VaelLog.Error($"reward image is null: {reward.clazz}:{reward.name}");
        }

        var color = reward.qualityIconColor;
        Icons.Set(imageGlow, reward.glow, color.WithAlpha(imageGlow.Live()?.color.a ?? 0));
        Icons.Set(imageFrame, reward.frame, color);
        Icons.Set(imageGridBottom, reward.gridBottom, color);
        if (imageQuality.Live() is { } marks)
        {
            marks.sprite = Sprites.Find($"ui/quality-{Math.Clamp(reward.quality, 0, 5)}");
            marks.color = color;
        }

        RefreshState();
        Write(textName, reward.nameText);
        Write(textUserOther, reward.userOtherInfo ?? "");
        var star = (reward as RewardPart)?.star ?? 0;
        textStar.Live()?.text = star > 0 ? $"+{star}" : "";
        QualityEffectManager.Get(imageFrame == null ? rect! : imageFrame.rect!, reward.quality, star);

        var made = reward is RewardPart ? part : null;
        imageAffixBest.Live()?.sceneObject.isActive = made?.activeAffixes.Any() == true;
        imageCategory.Live()?.sceneObject.isActive = made is not null;
        if (made is null)
            return;
        imageAffixBest.Live()?.Show(made);
        imageCategory.Live()?.Show(made);
    }

    /// <summary>Only the texts that follow the amount.</summary>
    public virtual void RefreshState()
    {
        if (reward is null)
            return;
        textAmount.Live()?.text = GoodsBase.Separate(reward.showDouble ? reward.amountStrForDouble : reward.amountStr);
        Write(textDescShort, reward.showDouble ? reward.shortDescForDouble : reward.shortDesc);
        Write(textDesc, reward.nameWithAmount);
    }

    public virtual void OnClickShowButton()
    {
        if (reward is null)
            return;
        if (part is { } shown)
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
            if (shown.isInList)
                PartInfoPopupWindow.Show(shown, rect!).Show(shown, null, _ownPartOperations);
            else
                PartInfoOperButtonInfoBookMaxPreview.ShowCard(shown, rect!);
            return;
        }

        var words = reward.longDesc;
        if (RewardClazzHelper.IsAmountType(reward.clazz) && reward.clazz != RewardClazz.PlayerBaseExp)
            words += $"\n{reward.balanceTextStr}";
        Explain.ShowGoods(rect!, words);
    }

    private void Write(Text? place, string words)
    {
        if (place == null)
            return;
        place.text = words;
        if (useQualityColorToText)
            place.color = reward!.qualityColor;
    }
}
