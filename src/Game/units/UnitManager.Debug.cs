/// <summary>Texts for developers.</summary>
public partial class UnitManager
{
    public static string Debug() =>
        $"~~playerUnits0={Names(GetUnits(0))}~~playerUnits1={Names(GetUnits(1))}~~allUnits={Names(allUnits)}"
        + $"~~m_RecycleDelay={_freed.Count}\n{string.Concat(_freed.Where(f => f.unit != null).Select(f => $"{f.unit.id}:{f.unit.name}:time={f.time}, "))}\n"
        + "~~m_Recycle\n" + string.Concat(_pool.counts.Select(p => $"~~m_Recycle: [{p.key}]={p.count}\n"))
        + $"\n{new string('=', 34)}\n"
        + (instance == null ? "" : $"~~m_UnitNode={Below(instance._units)}~~m_DieNode={Below(instance._dying)}~~m_RecycleNode={Below(instance._spare)}");

    public static string DebugMsg(Unit? unit) => unit == null ? "[unit is null]" : FormattableString.Invariant(
        $"{unit.name}:pl={unit.playerId}:id={unit.id}:st={unit.state}:tp={Place(unit.transform.position)}:ps={Place(unit.position)}:hp={unit.curHp}")
        + FormattableString.Invariant($":tw=t={(Tween.IsPlaying(unit) ? "yes" : "no")}:fa={unit.faceAngle}")
        + FormattableString.Invariant($":up={Place(unit.up)}:sc={unit.transform.localScale.X}");

    private static string Place(Vector3 place) => FormattableString.Invariant($"({place.X:F1}, {place.Y:F1}, {place.Z:F1})");

    private static string Names(LinkedList<Unit> units) => $"{units.Count}\n{string.Concat(units.Where(u => u != null).Select(u => $"{u.id}:{u.name}, "))}\n";

    private static string Below(Transform place) =>
        $"{place.childCount}\n{string.Concat(place.GetChildren().Select(child => DebugMsg(child.Get<Unit>()) + "\n"))}";
}
