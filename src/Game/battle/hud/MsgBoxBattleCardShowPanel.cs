/// <summary>Lays cards out: those that may still be drawn, or others. A touch tells what one does.</summary>
public class MsgBoxBattleCardShowPanel : EngineComponent
{
    private static readonly string[] _titles = ["WaitCards", "UsedCards", "DropCards"];

    public Text textTitle;
    public RectTransform root;
    public SceneObject card;

    /// <summary>The window: lower for a few cards, while many scroll in it.</summary>
    public RectTransform box;

    /// <param name="type">0: to come, 1: used up, 2: laid aside.</param>
    public static VaelModalDialog ShowWindow(IReadOnlyList<BattleCard> cards, int type)
    {
        var dialog = VaelModalDialogManager.ShowWindow("MessageBoxBattleCardShowPanel")!;
        dialog.Get<MsgBoxBattleCardShowPanel>()!.Init(cards, type);
        return dialog;
    }

    private void Init(IReadOnlyList<BattleCard> cards, int type)
    {
        textTitle.text = type >= 0 && type < _titles.Length ? VaelLocalization.GetUI("BattleCard", _titles[type]) : "";
        foreach (var shown in cards)
            card.Copy(root).Get<BattleCardPanel>()!.New(shown, null);
        Layout.Rebuild(root);
        box.sizeDelta -= new Vector2(0, Math.Max(0, ((RectTransform)root.parent!).size.Y - root.size.Y));
    }
}
