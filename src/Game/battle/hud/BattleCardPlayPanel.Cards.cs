/// <summary>The cards that lie in the hand, and what is said about them.</summary>
public partial class BattleCardPlayPanel
{
    private const float WordsAside = 270;

    private BattleCardPanel? _described;

    public static void ShowCardDesc(BattleCardPanel panel)
    {
        if (instance == null)
            return;
        instance.canvasCardDesc.sceneObject.isActive = true;
        instance._descTimer = float.MaxValue;
        instance._described = panel;
        instance.Describe(panel);
    }

    /// <summary>Its words tell why it can't be played, so they change with it.</summary>
    internal void Describe(BattleCardPanel panel)
    {
        if (panel != _described)
            return;
        Layout.Rebuild(canvasCardDesc.rect!);
        textCardDesc.text = Flat(panel.card.descText);
        Layout.Rebuild(canvasCardDesc.rect!);
    }

    /// <summary>What it costs and needs shares rows, as much as fits into each: the box must not hide the ship that plays the card.</summary>
    private string Flat(string text)
    {
        if (text.LastIndexOf("\n\n", StringComparison.Ordinal) is not (> 0 and var at))
            return text;
        var (above, row) = (text[..at], "");
        foreach (var value in text[(at + 2)..].Split('\n'))
        {
            var longer = row == "" ? value : $"{row}     {value}";
            textCardDesc.text = longer;
            if (row != "" && textCardDesc.preferredWidth > textCardDesc.rect!.size.X)
            {
                above += "\n" + row;
                longer = value;
            }

            row = longer;
        }

        return $"{above}\n{row}";
    }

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

    internal bool CanPay(BattleCard card) => _player != null && _player.IsPointEnough(card);

    /// <summary>The words of a card can be read.</summary>
    internal static bool isExplaining => instance != null && instance.canvasCardDesc.sceneObject.isActive;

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
        panel.New(card, this);
        _hand.Add(panel);
        RefillSlots();
    }

    private void CardPlay(BattleCard card)
    {
        var panel = Remove(card);
        if (panel == null)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UICardUse);
        _addDelay = DelayAfterPlay;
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

    private void ClearHand()
    {
        if (dragged != null)
            dragged.ForceStopDrag();
        foreach (var panel in _hand)
            panel.sceneObject.Destroy();
        _hand.Clear();
        _toAdd.Clear();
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
