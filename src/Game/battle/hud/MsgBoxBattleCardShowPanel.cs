/// <summary>
/// Lays out the cards that are not in the hand: those to come, those that were played and recover, and those that are used up.
/// A touch tells what one does.
/// </summary>
public class MsgBoxBattleCardShowPanel : EngineComponent
{
    private static readonly string[] _titles = ["WaitCards", "UsedCards", "DropCards"];

    /// <summary>Of each list, in the order of their titles.</summary>
    public List<Text> textTitles;

    /// <inheritdoc cref="textTitles"/>
    public List<RectTransform> roots;

    /// <summary>Holds all lists.</summary>
    public RectTransform all;

    public SceneObject card;

    /// <summary>The window: lower for a few cards, while many scroll in it.</summary>
    public RectTransform box;

    private Vector2 _largest;

    public override void Awake() => _largest = box.sizeDelta;

    public static VaelModalDialog ShowWindow(BattleCardTable table)
    {
        var dialog = VaelModalDialogManager.ShowWindow("MessageBoxBattleCardShowPanel")!;
        var panel = dialog.Get<MsgBoxBattleCardShowPanel>()!;
        panel.Fill(0, table.waitCards.FindAll(c => c.skill.IsStateReady()));
        panel.Fill(1, table.waitCards.FindAll(c => !c.skill.IsStateReady()));
        panel.Fill(2, table.disableCards);
        panel.Fit();
        return dialog;
    }

    private void Fill(int list, List<BattleCard> cards)
    {
        textTitles[list].text = VaelLocalization.GetUI("BattleCard", _titles[list]);
        textTitles[list].sceneObject.isActive = roots[list].sceneObject.isActive = cards.Count > 0;

        // The window is kept, with those of the last time.
        roots[list].Clear();
        foreach (var shown in cards)
            roots[list].Add<BattleCardPanel>(card).New(shown, null);
    }

    private void Fit()
    {
        box.sizeDelta = _largest;
        Layout.Rebuild(all);
        box.sizeDelta -= new Vector2(0, Math.Max(0, ((RectTransform)all.parent!).size.Y - all.size.Y));
    }
}
