/// <summary>What a lesson says in a battle. It makes room for the words of a card that the player reads.</summary>
public class GuideHint : EngineComponent
{
    public CanvasGroup words;

    public override void Update() => words.alpha = BattleCardPlayPanel.isExplaining ? 0 : 1;
}
