/// <summary>Shows beginners what would make their ships better, new parts and levels, and does it with one touch.</summary>
public class ZTMsgBoxFleetSuggest : VaelModalDialog
{
    private const string Dialog = "MessageBoxFleetSuggest", Texts = "FleetSuggest";

    /// <summary>Whoever was about to press something on the page behind it presses nothing here.</summary>
    private const float Surprise = 0.8f;

    /// <summary>Later players know their way.</summary>
    private const int LastLevel = 15;

    /// <summary>Parts that a player has been told to fit, or to take off. He need not take advice.</summary>
    private static readonly HashSet<(string player, int part, bool isIdle)> _told = [];

    /// <summary>Such parts a player has changed for others himself. Whoever asks for advice still finds them there, but nothing calls him for them.</summary>
    private static readonly HashSet<(string player, string name, int quality)> _refused = [];

    /// <summary>To which levels a player has been told that his fleet could grow, and at which of his own that a ship has a wish.</summary>
    private static readonly HashSet<(string player, int level, string what)> _offered = [];

    static ZTMsgBoxFleetSuggest() => GameLoop.onReset += () =>
    {
        _told.Clear();
        _refused.Clear();
        _offered.Clear();
    };

    private Vector2? _wholeSize;
    private bool _offersShip;
    private Action? _onTaken;

    public Text levelTips;
    public ZTFleetSuggestShipPanel panelShip;

    /// <summary>What ships of the fleet wish for.</summary>
    public Transform viewWishes;

    public ZTFleetSuggestFleetUpgradePanel panelFleetUpgrade;
    public Transform viewContent;

    /// <summary>The window: lower for a few parts, while many scroll in it.</summary>
    public RectTransform box;

    public SceneObject prefabPartChangeItemGrid, prefabWish;

    /// <summary>Opens when there is something to suggest.</summary>
    public static void CheckAndShow()
    {
        if (WorldData.playerBase.level > LastLevel || !GameClient.isLoginOK)
            return;
        var found = FindParts(useNewPartOnly: true);
        var upgrade = new CoreFleetSuggestUpgrade();
        var canGrow = upgrade.Do() && upgrade.isPressing && IsFirstOffer(upgrade.isForAll ? "Fleet" : "Ship", upgrade.level);
        var hasWish = ShipWish.All().Length > 0 && IsFirstOffer("Wish", WorldData.playerBase.level);
        var known = ZTWorldData.userState.dialog;
        var offer = CoreFleetSuggestShip.Find() is { ship.id: var better } && !CoreFleetSuggestShip.IsLeftAtHome(better) ? $"OfferedShip{better}" : "";
        var isNew = offer != "" && !known.Contains(offer);
        if (isNew)
            DataAPI.UserState_DialogAdd(offer);
        var untold = found.Count(place => place.isIdle ? LeaveAlone(place.curPart!) : _told.Add((DataUser.instance.id, place.suggest!.id, false)));
        if (untold > 0 || canGrow || hasWish || isNew)
            // Once it is open it shows everything, as on the fleet page, but for a ship that the player has taken out of the fleet himself.
            Open(FindParts(useNewPartOnly: false), offersShip: offer != "", isAsked: false);
    }

    /// <summary>The player knows that this part is idle where it sits. False if he knew before.</summary>
    internal static bool LeaveAlone(DataPart idle) => _told.Add((DataUser.instance.id, idle.id, true));

    /// <summary>He has given the place of this one to another.</summary>
    public static void Refuse(DataPart part) => _refused.Add((DataUser.instance.id, part.name, part.quality));

    private static bool IsFirstOffer(string what, int level) => _offered.Add((DataUser.instance.id, level, what));

    /// <summary>For a player who asks: all there is, whatever he was told before. Where there is nothing, the answer says why.</summary>
    /// <param name="onTaken">Told after each piece of advice that he takes.</param>
    public static string Ask(Action onTaken)
    {
        var (found, upgrade) = (FindParts(useNewPartOnly: false), new CoreFleetSuggestUpgrade());
        if (!upgrade.Do() && found.Count == 0 && CoreFleetSuggestShip.Find() is null && ShipWish.All().Length == 0)
        {
            var areDear = CoreCustomUnitPartAnalytic.Analyze(CoreFleetSuggestShip.staying, useNewPartOnly: false, credit: int.MaxValue).Count > 0;
            var parts = VaelLocalization.GetUI(Texts, areDear ? "PartChangeTitle_Dear" : "PartChangeTitle_Empty");
            return $"{upgrade.stateText}\n{parts}\n{ShipWish.savingText}".TrimEnd();
        }

        Open(found)._onTaken = onTaken;
        return "";
    }

    /// <summary>For a player who was sent here for it.</summary>
    public static void ShowAll() => Ask(static () => { });

    /// <summary>
    /// Whether something in the store would make a ship of the fleet better that the player has not refused. An empty place can have that, too.
    /// </summary>
    public static bool HasParts() => FindParts(useNewPartOnly: false)
        .Exists(static place => place.curPart is null || place.isIdle || !IsRefused(place.suggest!));

    /// <summary>What other parts would take the place of.</summary>
    internal static IEnumerable<DataPart> leavingParts =>
        FindParts(useNewPartOnly: false).Where(static place => !IsRefused(place.suggest!)).Select(static place => place.curPart).OfType<DataPart>();

    internal static bool IsRefused(DataPart part) => _refused.Contains((DataUser.instance.id, part.name, part.quality));

    /// <summary>Whether the credits reach for levels that the fleet needs.</summary>
    public static bool CanGrow() => new CoreFleetSuggestUpgrade() is var upgrade && upgrade.Do() && upgrade.isPressing;

    /// <summary>Whether a ship of the dock would make the fleet stronger.</summary>
    public static bool HasShip() => CoreFleetSuggestShip.Find() is not null;

    /// <summary>The number of the ship that would make room for it; 0 for a free place.</summary>
    public static int WhomToReplace() => CoreFleetSuggestShip.Find()?.instead?.id ?? 0;

    /// <summary>Whether the hull or a part of a ship could have a star that it needs or likes.</summary>
    public static bool HasStar() => ShipWish.Star() is not null;

    /// <summary>Whether the hull of a ship could have its next star now.</summary>
    public static bool CanHaveStar() => ShipStars.Next() != null;

    /// <summary>Whether the crew of a ship of the fleet could learn something now.</summary>
    public static bool CanLearn() => ZTFleetUseEditorUIEvent.GetCustomUnits().Any(ShipLesson.IsPossible);

    public void Init(List<CoreCustomUnitPartAnalyticSlotInfo> found, bool offersShip)
    {
        _offersShip = offersShip;
        _onTaken = null;
        panelFleetUpgrade.Reset();
        ShowAdvice(found);
        box.anchoredPosition = Vector2.Zero;
    }

    private void ShowAdvice(List<CoreCustomUnitPartAnalyticSlotInfo> found)
    {
        levelTips.text = !isUnasked ? ""
            : WorldData.playerBase.level == LastLevel ? VaelLocalization.FormatUIType(Texts, "MaxShowLevelTips", LastLevel)
            : VaelLocalization.GetUI(Texts, "WhereAgain");
        panelShip.Init(ShowAnew);
        panelShip.sceneObject.isActive &= _offersShip;
        ShowWishes();
        panelFleetUpgrade.Init(OnFitted);
        viewContent.Clear();
        ShowParts(found);
        TakeHeight();
    }

    private void ShowParts(List<CoreCustomUnitPartAnalyticSlotInfo> found)
    {
        foreach (var place in found.OrderByDescending(static place => place.ScoreGain(place.levelsAtOnce)))
            viewContent.Add<ZTFleetSuggestPartChangeItemPanel>(prefabPartChangeItemGrid).Init(place, OnFitted);
    }

    private void ShowWishes()
    {
        var wishes = ShipWish.All();
        viewWishes.Clear();
        viewWishes.sceneObject.isActive = wishes.Length > 0;
        foreach (var wish in wishes)
            viewWishes.Add<ShipWishPanel>(prefabWish).Init(wish, OnGranted);
    }

    private void OnGranted(ShipWish wish)
    {
        if (wish.done != "")
            Tips.AboveWindow(box, wish.done);
        ShowAnew();
    }

    private static ZTMsgBoxFleetSuggest Open(List<CoreCustomUnitPartAnalyticSlotInfo> found, bool offersShip = true, bool isAsked = true)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIRobotHello);
        var window = (ZTMsgBoxFleetSuggest)VaelModalDialogManager.ShowWindow(Dialog)!;

        // The last one may have been closed before it took touches.
        Tween.Stop(window);
        var touch = window.box.sceneObject.Need<CanvasGroup>();
        touch.blocksPointer = isAsked;
        if (!isAsked)
        {
            window.StayOpen();
            Tween.After(Surprise, () => touch.blocksPointer = true).Unscaled().For(window);
        }

        window.Init(found, offersShip);
        return window;
    }

    private static List<CoreCustomUnitPartAnalyticSlotInfo> FindParts(bool useNewPartOnly) =>
        CoreCustomUnitPartAnalytic.Analyze(CoreFleetSuggestShip.staying, useNewPartOnly);

    /// <summary>As much as the suggestions need. The upper edge stays, so that the next button comes to where the last one was.</summary>
    private void TakeHeight()
    {
        var before = box.size.Y;
        _wholeSize ??= box.sizeDelta;
        box.sizeDelta = _wholeSize.Value;
        var all = (RectTransform)viewContent.parent!;
        Layout.Rebuild(all);
        var free = ((RectTransform)all.parent!).size.Y - all.size.Y;
        box.sizeDelta -= new Vector2(0, MathF.Max(0, free));
        box.anchoredPosition += new Vector2(0, (before - box.size.Y) / 2);
    }

    /// <summary>There is less money for the others now, and what they would take the place of may have grown beyond them. Grown crews can learn.</summary>
    private void OnFitted()
    {
        // The ship that would make room is stronger now.
        panelShip.Refresh();
        panelShip.sceneObject.isActive &= _offersShip;
        ShowWishes();
        panelFleetUpgrade.Refresh();
        foreach (var other in viewContent.GetAllBelow<ZTFleetSuggestPartChangeItemPanel>())
            other.Refresh();

        // What has made room may be good for another ship.
        if (viewContent.childCount == 0)
            ShowParts(FindParts(useNewPartOnly: false));
        Shrink();
    }

    /// <summary>All of it is about the ships that fly now, as they are now.</summary>
    private void ShowAnew()
    {
        ShowAdvice(FindParts(useNewPartOnly: false));
        Shrink();
    }

    /// <summary>Where nothing is left it says why, and stays: if it closed by itself, the hand on its way to do so would press what lies behind it.</summary>
    private void Shrink()
    {
        _onTaken?.Invoke();
        if (viewContent.childCount == 0 && !panelShip.sceneObject.isActive && viewWishes.childCount == 0)
            panelFleetUpgrade.ShowWhy();
        TakeHeight();
        StayAfterChange();
    }
}

/// <summary>One better part, and what it would take the place of.</summary>
public class ZTFleetSuggestPartChangeItemPanel : EngineComponent
{
    public PartGridButton partGrid, partGridOld;
    public Text textShip, textGenericScore;
    public VaelButton buttonFit, buttonRaise;

    private CoreCustomUnitPartAnalyticSlotInfo _place = null!;

    public void Init(CoreCustomUnitPartAnalyticSlotInfo place, Action onChanged)
    {
        _place = place;
        partGrid.Show(place.suggest!, PartGridButtonClickMode.CallbackFunc, null, ShowNew);
        partGridOld.sceneObject.isActive = place.curPart is not null;
        if (place.curPart is { } old)
            partGridOld.Show(old, PartGridButtonClickMode.CallbackFunc, null, PartCardOpener.ShowPlain);
        buttonFit.AddListener(_ => Fit(raises: false));
        buttonRaise.AddListener(_ => Fit(raises: true));
        ShowGain();

        void Fit(bool raises)
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.PartInstall);
            CoreFleetSuggestPartChange.Fit(place, raises);
            sceneObject.DestroyImmediate();
            onChanged();
        }
    }

    private void ShowNew(PartCell cell)
    {
        if (_place.levelsAtOnce is > 0 and var levels)
            PartCardOpener.ShowRaised(cell, levels);
        else
            PartCardOpener.ShowPlain(cell);
    }

    public void Refresh()
    {
        if (_place.isOutgrown)
        {
            sceneObject.DestroyImmediate();
            return;
        }

        if (_place.curPart is not null)
            partGridOld.Refresh();
        ShowGain();
    }

    /// <summary>The part itself is free, the levels that it can have at once are not.</summary>
    private void ShowGain()
    {
        var (part, levels, money, _) = CoreFleetSuggestPartChange.LevelUp(_place.unit, _place.suggest!);
        // Without levels it may be less than what sits there.
        buttonFit.sceneObject.isActive = levels == 0 || _place.ScoreGain(0) > 0;
        buttonRaise.sceneObject.isActive = levels > 0;
        var price = AmountChange.Create(AmountClazz.Account, "Money", money).ToString(VaelAmount.Format.ThousandSeparated);
        buttonRaise.textTips!.text = $"{VaelLocalization.FormatUI("Lobby", "ShortLevel", part.level + levels)}  {price}";
        var words = part.sub == PartSub.ModuleHero ? "Appoint" : "Change";
        buttonFit.textTitle!.text = VaelLocalization.GetUI("FleetSuggest", words);
        buttonRaise.textTitle!.text = VaelLocalization.GetUI("FleetSuggest", words + "AndRaise");
        OperButton.PlaceWords(buttonFit);
        OperButton.PlaceWords(buttonRaise);

        textShip.text = _place.giver is var giver && giver != null
            ? VaelLocalization.FormatUIType("FleetSuggest", "FromHome", _place.unit.nickName, giver.nickName)
            : $"{_place.unit.nickName}    {_place.qualityText}".TrimEnd();
        var (now, raised) = (_place.ScoreGain(0), _place.ScoreGain(levels));
        textGenericScore.text = raised <= 0 ? ""
            : now > 0 && raised > now ? VaelLocalization.FormatUIType("FleetSuggest", "ScoreGainRaised", Amount(now), part.level + levels, Amount(raised))
            : VaelLocalization.FormatUIType("FleetSuggest", "ScoreGain", Amount(raised));

        static string Amount(int score) => VaelAmount.FormatThousandSeparated(score);
    }
}
