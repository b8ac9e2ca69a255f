/// <summary>Shows a part to other players, where a script brings it to them.</summary>
public class PartInfoOperButtonInfoAddShare : PartOperation
{
    private const string Message = "InformationShareManager.AddPart";

    public PartInfoOperButtonInfoAddShare() : base("AddShare", ZTAudio.UISucc) => onClick = button =>
    {
        var pressed = (PartInfoOperButton)button;
        if (IsHeldBack(pressed))
            return;
        VaelFacade.instance.SendMessageCommand(Message, new DataPartUser().CopyMine(pressed.panelPartInfo.partData!));
        Tell(pressed, "InformationShareAdded");
    };

    /// <summary>Without such a script nobody would see anything.</summary>
    public override bool IsOffered(DataPart part) => VaelFacade.instance.HasCommand(Message);
}

/// <summary>Takes the part to the workshop.</summary>
public class PartInfoOperButtonInfoAffixRecast() : PartOperation("AffixRecast", ZTAudio.UIOpen, static button =>
{
    var part = button.panelPartInfo.partData!;
    VaelModalDialogManager.ExitAllWindow();
    LobbyPageManager.instance.Live()?.Show("Workshop", "", part.id);
}, static button =>
{
    button.textTips.Live()?.text = PartRecast.CanPayUp(button.panelPartInfo.partData!)
        ? TextUtils.Highlight(VaelLocalization.GetUI("Workshop", "Possible"))
        : "";
    return true;
});

/// <summary>Shows a part as it would be at its best, and back.</summary>
public class PartInfoOperButtonInfoBookMaxPreview : PartOperation
{
    public bool isPreview { get; private set; }

    public PartInfoOperButtonInfoBookMaxPreview(Action<VaelButton>? onClick) : base("BookMaxPreview", ZTAudio.UIButtonClick)
    {
        this.onClick = _ => isPreview = !isPreview;
        this.onClick += onClick;
        onCheck = button =>
        {
            var key = isPreview ? "BookMaxPreviewCancel" : "BookMaxPreview";
            button.textTitle.Live()?.text = VaelLocalization.GetUI("PartOperButton", key);
            ((PartInfoOperButton)button).ShowIcon(key);
            return true;
        };
    }

    /// <summary>Opens the card of a part that the player may get.</summary>
    public static void ShowCard(DataPart part, RectTransform touched)
    {
        var shown = part.Clone();
        var card = PartInfoPopupWindow.Show(shown, touched);
        PartInfoOperButtonInfoBookMaxPreview preview = null!;
        preview = new(_ =>
        {
            shown.star = preview.isPreview ? Math.Max(part.star, part.mostStars) : part.star;
            shown.level = preview.isPreview ? shown.starLevelLimit : part.level;
            card.RefreshWithWindowChange(reload: true);
        });
        card.Show(shown, null, [preview]);
    }
}

/// <summary>The card of a ship's hull, with what can be done with it.</summary>
public class PartInfoOperButtonInfoMainFrameInfoShow : PartOperation
{
    public PartInfoOperButtonInfoMainFrameInfoShow(Action<VaelButton>? onNewPanelOperButtonClickPost, Action<VaelButton>? OnPartResolve) : this(
        [
            new PartInfoOperButtonInfoResolve(OnPartResolve), new PartInfoOperButtonInfoStarUp(onNewPanelOperButtonClickPost),
            new PartInfoOperButtonInfoLevel(10, onNewPanelOperButtonClickPost), new PartInfoOperButtonInfoLevel(1, onNewPanelOperButtonClickPost),
        ],
        [new PartInfoOperButtonInfoAddShare()])
    {
    }

    protected PartInfoOperButtonInfoMainFrameInfoShow(OperButtonInfo[] basic, OperButtonInfo[] more) : base("MainFrameInfoShow", ZTAudio.UIButtonClick) =>
        onClick = button =>
        {
            var from = ((PartInfoOperButton)button).panelPartInfo;
            ShowCard(from, PartInfoPopupWindow.Show(from.partData!, button.rect!), basic, more);
        };

    /// <summary>Opens the hull's card where no card of the ship's parts is open.</summary>
    public static void ShowHull(DataPart hull, RectTransform touched, Action<VaelButton> onChanged) => PartInfoPopupWindow.Show(hull, touched).Show(hull, null,
        [new PartInfoOperButtonInfoStarUp(onChanged), new PartInfoOperButtonInfoLevel(10, onChanged), new PartInfoOperButtonInfoLevel(1, onChanged)],
        [new PartInfoOperButtonInfoAddShare()]);

    protected virtual void ShowCard(PartInfoPanel from, PartInfoPanel card, OperButtonInfo[] basic, OperButtonInfo[] more) =>
        card.Show(from.partData!, null, basic, more);
}

/// <summary>Shows the card of the hull of another player's ship, with nothing to do on it.</summary>
public class PartInfoOperButtonInfoMainFrameInfoShowPVP() : PartInfoOperButtonInfoMainFrameInfoShow([], [])
{
    protected override void ShowCard(PartInfoPanel from, PartInfoPanel card, OperButtonInfo[] basic, OperButtonInfo[] more) =>
        card.ShowPVPView(from.player!, from.partData!, null, []);
}
