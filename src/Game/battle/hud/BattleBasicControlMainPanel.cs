/// <summary>All by which the player steers: his ships, the hand of cards, and what works on the commanded ship.</summary>
public class BattleBasicControlMainPanel : EngineComponent
{
    public BattleCardPlayPanel cardPlayPanel;
    public BattleControlUnitSelectPanel unitSelectPanel;
    public UIBattleBuffIconMainPanel buffIconMainPanel;

    public void Show()
    {
        unitSelectPanel.Show();
        cardPlayPanel.Show();
        buffIconMainPanel.Show();
    }

    public void Hide()
    {
        unitSelectPanel.Hide();
        cardPlayPanel.Hide();
        buffIconMainPanel.Hide();
    }

    public void Clear() => cardPlayPanel.Clear();
}
