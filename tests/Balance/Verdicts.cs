/// <summary>Who wins each mission, and how soon.</summary>
public sealed class Verdicts(HeldText text)
{
    private const string Even = "may win", Wins = "wins", Loses = "loses";
    private const int MostBattles = 5;

    /// <summary>One battle is enough where it ends as it is stored. Otherwise several tell whether that was chance.</summary>
    /// <param name="fight">The battle of that number: whether it was won, and its minutes.</param>
    public void Judge(string mission, string fleet, Func<int, (bool won, double minutes)> fight)
    {
        var who = $"{mission}: {fleet} ";
        var stored = text.Stored(who);
        var battles = new List<(bool won, double minutes)>();
        string line;
        do
        {
            battles.Add(fight(battles.Count + 1));
            line = $"{who}{Verdict(battles.Count(battle => battle.won), battles.Count, stored)} in "
                + $"{HeldText.Round(battles.Average(battle => battle.minutes))} minutes";
        }
        while (battles.Count < MostBattles && !(stored is not null && HeldText.AreSame(stored, line)));
        text.Add($"{line}");
    }

    /// <summary>Battles that end now so, now so contradict nothing, and nothing contradicts an even fight.</summary>
    private static string Verdict(int won, int battles, string? stored)
    {
        var isEven = won > 0 && won < battles;
        if (stored is null)
            return isEven ? Even : won > 0 ? Wins : Loses;
        var before = Array.Find([Even, Wins, Loses], verdict => stored.Contains($" {verdict} ", StringComparison.Ordinal)) ?? Even;
        return isEven || before == Even ? before : won > 0 ? Wins : Loses;
    }
}
