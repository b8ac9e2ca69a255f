/// <summary>A speech bubble, asked for from anywhere.</summary>
public class BattleHeroWordMessage : IVaelMessage
{
    public const string MessageName = "BattleHeroWord";
    public const string Mode_Normal = "Normal";
    public const string Mode_Replace = "Replace";
    public const string Mode_Queue = "Queue";

    public string wordName = "";

    /// <summary>None for all.</summary>
    public Unit? unit;

    public Module? hero;

    public string name { get; set; } = MessageName;
    public string? type { get; set; }
    public object? body { get => this; set { } }

    public override string ToString() => $"{name}: {wordName}";

    public static void QuickSend(string wordName, Unit? unit, Module? hero = null)
    {
        var message = new BattleHeroWordMessage { wordName = wordName, unit = unit, hero = hero };
        Battle.Send(message);
    }
}

/// <summary>Moments at which captains speak. Cards add the name of what they are good for.</summary>
public static class BattleHeroWordName
{
    public const string BattleWin = "BattleWin";
    public const string BattleStart = "BattleStart";
    public const string BattleCardTypePrefix = "BattleCardType-";
}
