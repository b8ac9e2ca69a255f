/// <summary>One place of a ship, and the spare part that would do better there.</summary>
public class CoreCustomUnitPartAnalyticSlotInfo(CustomUnit unit, Slot slot)
{
    public CustomUnit unit { get; } = unit;
    public Slot slot { get; } = slot;

    /// <summary>What sat there when the search began.</summary>
    public DataPart? cur { get; private set; } = slot.partPlugin.Live()?.dataPart;

    public DataPart? suggest { get; private set; }

    public bool hasSuggest => suggest is not null;
    public DataPart? curPart => slot.partPlugin.Live()?.dataPart;
    public bool isCurStarUp => curPart is { star: > 0 };
    public int genericScoreUp => suggest is null ? 0 : suggest.genericScore - (cur?.genericScore ?? 0);

    /// <summary>What the ship's score gains at once, with the levels that the money reaches for.</summary>
    public int gain => suggest is null ? 0 : CorePartOper.ScoreThen(unit, suggest) - (cur?.score ?? 0);

    public void Reset()
    {
        suggest = null;
        cur = curPart;
    }

    /// <summary>True when the place was free and takes the part.</summary>
    public bool CheckSuggest_Empty(DataPart newSuggest)
    {
        if (cur is not null || hasSuggest)
            return false;
        suggest = newSuggest;
        return true;
    }

    /// <summary>True when the part is better than what is or shall be there, and takes its place.</summary>
    public bool CheckSuggest_Better(DataPart newSuggest)
    {
        if (isCurStarUp || (suggest ?? cur) is { } present && !IsBetter(newSuggest, present))
            return false;
        suggest = newSuggest;
        return true;
    }

    /// <summary>
    /// Also at once: where the money doesn't reach for its levels, it would only make the ship weaker. Guns and drills can't be compared, but a drill
    /// that has nothing to dig makes room for any gun.
    /// </summary>
    private bool IsBetter(DataPart part, DataPart present) =>
        (part.isSim == present.isSim ? part.genericScore > present.genericScore : present.isSim && !Victories.IsOreWanted(ZTWorldData.states))
        && CorePartOper.ScoreThen(unit, part) >= present.score;
}
