/// <summary>The cards that lie in the hand, and what is said about them.</summary>
public partial class BattleCardPlayPanel
{
    private const float WordsAside = 270;

    public static void ShowCardDesc(BattleCardPanel panel)
    {
        if (instance == null)
            return;
        instance._described = panel;
        instance.canvasCardDesc.sceneObject.isActive = true;
        instance._descTimer = float.MaxValue;
        instance.Describe(panel);
    }

    /// <summary>What it costs and needs goes into one row: the box must not hide the ship that plays the card.</summary>
    private static string Flat(string text) => text.LastIndexOf("\n\n", StringComparison.Ordinal) is > 0 and var at
        ? text[..at] + "\n" + text[(at + 2)..].Replace("\n", "     ", StringComparison.Ordinal)
        : text;

    /// <summary>At once, or after some seconds.</summary>
    public static void HideCardDesc(float time)
    {
        if (instance != null)
            instance._descTimer = time;
    }

    /// <summary>For whatever lies below the description: the touch was meant for that. False when there is none.</summary>
    internal static bool TouchCardDesc()
    {
        if (instance == null || instance._descTimer <= 0)
            return false;
        instance._descTimer = 0;
        return true;
    }

    /// <summary>The card that is described can be played now, or no longer.</summary>
    internal void Describe(BattleCardPanel panel)
    {
        if (_described != panel || _descTimer <= 0)
            return;
        var note = panel.missed != null ? OnlyFor(panel.card, panel.missed)
            : panel.card.isFriendCard ? VaelLocalization.FormatSceneType("BattleMsg", "CardOfFriend", BattleUnitIconPanel.NameOf(panel.card.skill.unit), BattleUnitIconPanel.NameOf(_unit!))
            : "";
        textCardDesc.text = (note == "" ? "" : $"<color=#ffd08a>{note}</color>\n") + Flat(panel.card.descText);
        Layout.Rebuild(canvasCardDesc.rect!);
    }

    /// <summary>For whoever means the ship below his finger.</summary>
    internal static string OnlyFor(BattleCard card, Unit missed) => VaelLocalization.FormatSceneType("BattleMsg", "CardOnlyFor",
        BattleUnitIconPanel.NameOf(card.onlyFor!), BattleUnitIconPanel.NameOf(missed));

    internal bool CanPay(BattleCard card) => _player != null && _player.IsPointEnough(card);

    /// <summary>The words of a card can be read.</summary>
    internal static bool isExplaining => instance != null && instance.canvasCardDesc.sceneObject.isActive;

    /// <summary>Where on the screen the description of a card ends, just above the card points.</summary>
    internal float noteBottom => VaelPopupWindowHelper.GetPopupScreenPoint(canvasCardDesc.rect!, new Vector2(0, -1)).Y;

    /// <summary>The player wants this card now. One that waits goes on if the points reach for both.</summary>
    internal void Prefer(BattleCard card)
    {
        foreach (var panel in _hand)
            if (panel.card == card || !_player!.IsPointEnough(card, next: panel.card))
                panel.StopWaiting();
    }

    /// <summary>Only one card waits.</summary>
    internal void StopWaiting()
    {
        foreach (var panel in _hand)
            panel.StopWaiting();
    }

    internal void Lift(BattleCardPanel panel)
    {
        dragged = panel;
        var isLeft = _hand.IndexOf(panel) * 2 < slots.Count;
        putBackWords.anchoredPosition = new Vector2(isLeft ? WordsAside : -WordsAside, 0);
        panel.transform.SetParent(rootDrag);
    }

    internal void PutDown(BattleCardPanel panel)
    {
        dragged = null;
        panel.transform.SetParent(rootCard);
    }

    private void ShowWaitCards()
    {
        if (_player == null || dragged != null)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        MsgBoxBattleCardShowPanel.ShowWindow(_player.table);
    }

    private void DrawCard(BattleCard card)
    {
        if (_hand.Exists(p => p.card == card))
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UICardDraw);
        var panel = _cardTemplate.Copy(rootCard).Get<BattleCardPanel>()!;
        panel.transform.position = transWait.position;
        panel.New(card, this, rest: MathF.Max(0, _restEnd - EngineTime.unscaledTime));
        _hand.Insert(_gap < 0 ? _hand.Count : _gap, panel);
        _gap = -1;
        RefillSlots();
    }

    private void CardPlay(BattleCard card)
    {
        var panel = Remove(card);
        if (panel == null)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UICardUse);
        _addDelay = DelayAfterPlay;
        _gap = -1;
        panel.transform.SetParent(rootDrag);
        panel.PlayEffect(_unit!);
    }

    private BattleCardPanel? Remove(BattleCard card)
    {
        var at = _hand.FindIndex(p => p.card == card);
        if (at < 0)
            return null;
        var panel = _hand[at];
        if (dragged == panel)
            panel.ForceStopDrag();
        _hand.RemoveAt(at);
        RefillSlots();
        return panel;
    }

    /// <summary>From the left. More than there are places wait outside.</summary>
    private void RefillSlots()
    {
        for (var i = 0; i < _hand.Count; i++)
            _hand[i].SetSlot(i < slots.Count ? slots[i] : transWait);
    }

    /// <summary>Seconds: there are others, but they would help against nothing now.</summary>
    private const int NoneOfUse = -1;

    // Stands there each frame and changes once a second.
    private int _nextIn;

    private void ShowNext()
    {
        var seconds = _hand.Count < slots.Count && _toAdd.Count == 0 ? SecondsToNext() : 0;
        if (seconds != 0)
            textNext.rect!.anchoredPosition = slots[_hand.Count].anchoredPosition;
        if (seconds == _nextIn)
            return;
        _nextIn = seconds;
        textNext.text = seconds switch
        {
            0 => "",
            NoneOfUse => VaelLocalization.GetUI("Battle", "NoNextCard"),
            _ => VaelLocalization.FormatUI("Battle", "NextCard", seconds),
        };
    }

    /// <summary>0 when one comes at once or still does its work, and when there is no other. Those that nobody would draw promise nothing.</summary>
    private int SecondsToNext()
    {
        var (least, isAnyUseless, isAnyAtWork) = (float.PositiveInfinity, false, false);
        foreach (var card in _player!.table.waitCards)
        {
            // The card that is being played holds up all others for a moment.
            if (card.isDue || (card.skill.IsStateReady() && !card.skill.CanCast()))
                return 0;
            if (!_player.table.IsWanted(card))
                isAnyUseless = true;
            else if (card.skill.StateGetCurState() != SkillState.Cooldown)
                isAnyAtWork = true;
            else if (card.skill.IsEnable())
                least = Math.Min(least, card.skill.StateGetLeftTime());
        }

        return float.IsFinite(least) ? (int)MathF.Ceiling(least) : isAnyUseless && !isAnyAtWork ? NoneOfUse : 0;
    }

    private void ClearHand()
    {
        if (dragged != null)
            dragged.ForceStopDrag();
        foreach (var panel in _hand)
            panel.sceneObject.Destroy();
        _hand.Clear();
        _toAdd.Clear();
        _gap = -1;
        HideCardDesc(0);
    }

    private void ShowTip()
    {
        var seconds = EngineTime.unscaledDeltaTime / FadeTime;
        canvasPutBackTip.alpha += dragged != null ? seconds : -seconds;
        canvasCardDesc.alpha += _descTimer > 0 ? seconds : -seconds;
        canvasCardDesc.sceneObject.isActive &= _descTimer > 0 || canvasCardDesc.alpha > 0;
        _descTimer -= EngineTime.unscaledDeltaTime;
    }
}
