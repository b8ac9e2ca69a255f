using System.Globalization;

/// <summary>Won with enough ore.</summary>
public class BattleResultConditionMineCollect : BattleResultCondition
{
    private int _wanted = 100;

    /// <summary>In tenths, so that the line on the screen changes only when it reads differently.</summary>
    private int _shown;

    public override void New(string param) => _wanted = int.Parse(FirstOf(param), CultureInfo.InvariantCulture);
    public override void OnStart() => Battle.statistics.mineCollectLimit = _wanted;

    public override void OnUpdate()
    {
        // A tenth is no round number in single precision: 0.4 would count as 0.3.
        var tenths = Math.Min((int)MathF.Floor(Battle.statistics.mineCollect * 10 + 0.001f), _wanted * 10);
        if (tenths <= _shown)
            return;
        _shown = tenths;
        BattleMessage.SendTaskMessageChange();
    }

    public override bool ReachResultWin() => _shown >= _wanted * 10;
    public override string GetTaskMessageText() => Tell("MineCollect");
    public override string GetWinConditionText() => Tell("MineCollect_Win");

    private string Tell(string text) => Text(text, (_shown / 10f).ToString("F1", CultureInfo.InvariantCulture), _wanted);
}
