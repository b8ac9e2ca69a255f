using System.Xml.Serialization;

/// <summary>What happens to a variable or a state of the player when something is done.</summary>
public class InfoVarSet
{
    /// <summary>No number given.</summary>
    public const int InvalidValue = -999999;

    [XmlAttribute, RefersTo(typeof(InfoBattleReinforce), prefix = "Reinforce.")] public string name = "";
    [XmlAttribute("int")] public int valueInt = InvalidValue;

    /// <summary>Counts only without a new number.</summary>
    [XmlAttribute("intAdd")] public int valueIntAdd = InvalidValue;

    [XmlAttribute] public string? str;

    /// <summary>Moves the time on, such as "1d2h": from the time that is there, or else from now.</summary>
    [XmlAttribute, HasForm("(?=.*[1-9])" + TimeUtils.DurationForm, "1d2h")] public string duration = "";

    /// <param name="player">Whose variable it is; the signed-in player's when it is left out.</param>
    public PlayerVarValueSet ToVarSet(float mulDuration = 1, float mulIntAdd = 1, IPlayerHoldings? player = null)
    {
        _ = InfoPlayerVar.Get(name); // tells of an unknown name, which can be set all the same
        return Fill(new PlayerVarValueSet(name), (player ?? SignedInPlayer.inst).vars.Get(name), mulDuration, mulIntAdd);
    }

    /// <summary>Null for a state that does not exist.</summary>
    /// <param name="player">Whose state it is; the signed-in player's when it is left out.</param>
    /// <param name="present">The server's time; the game's when it is left out.</param>
    public PlayerStateValueSet? ToStateSet(float mulDuration = 1, float mulIntAdd = 1, IPlayerHoldings? player = null, DateTime? present = null)
    {
        player ??= SignedInPlayer.inst;
        if (InfoPlayerState.Get(name) is { } info)
            return Fill(new PlayerStateValueSet(name), (info.isSc ? player.scStates : (PlayerStates)player.states).Get(name), mulDuration, mulIntAdd, present);
        VaelLog.Error("InfoForgeFormula.ToStateSet: get info fail:" + name);
        return null;
    }

    private T Fill<T>(T set, PlayerValue? now, float mulDuration, float mulIntAdd, DateTime? present = null) where T : PlayerValueSet
    {
        set.setInt = valueInt != InvalidValue || valueIntAdd != InvalidValue;
        if (set.setInt)
            set.valueInt = valueInt != InvalidValue ? valueInt : (now?.valueInt ?? 0) + (int)(valueIntAdd * mulIntAdd);

        set.setStr = str is not null;
        set.valueStr = str ?? "";

        var seconds = duration == "" ? 0 : TimeUtils.CalcDurationStr(duration);
        set.setTime = seconds > 0;
        if (set.setTime)
        {
            var begin = now is null || now.valueTime.IsNoInitTime() ? present ?? VaelNetworkTime.time : now.valueTime;

            // Clocks may be set in the meantime, and two hours are two hours all the same.
            set.valueTime = begin.ToUniversalTime().AddSeconds((int)(seconds * mulDuration)).ToLocalTime();
        }

        return set;
    }
}
