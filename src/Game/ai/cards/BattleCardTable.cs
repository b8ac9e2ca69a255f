/// <summary>Hand and stock of one ship's cards. It draws by itself.</summary>
public class BattleCardTable
{
    public const string MessageName_BattleCardDraw = "BattleCardTable.Draw";
    public const string MessageName_BattleCardRemove = "BattleCardTable.Remove";
    public const string MessageName_BattleCardPlay = "BattleCardTable.Play";
    public const string MessageName_BattleCardClearAll = "BattleCardTable.ClearAll";

    public readonly List<BattleCard> waitCards = [], handCards = [], disableCards = [];

    public record struct UnitCardChangeMessage(Unit unit, BattleCard? card, bool hideCardPlayShow);
}
