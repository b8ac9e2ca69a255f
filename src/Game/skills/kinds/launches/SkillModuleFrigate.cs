using System.Globalization;

/// <summary>Makes the escorts of a ship and gives each its place. Whoever asks for them puts them on the field.</summary>
public class SkillModuleFrigate : SkillModuleLaunch
{
    // Degrees to the right of the bow, by the number of the place.
    private static readonly (int first, float[] angles) _ahead = (1000, [-12.5f, 12.5f, -30, 30]);
    private static readonly (int first, float[] angles) _behind = (2000, [167.5f, 192.5f, 150, 210]);
    private static readonly (int first, float[] angles) _beside = (3000, [90, 270, 70, 110, 250, 290]);

    private readonly List<Unit> _escorts = [];

    public override void OnUpdate(bool isForbidden) => _escorts.RemoveAll(static e => e == null || !e.isAlive && !e.isBoring);

    /// <summary>"CreateUnits" makes those that are missing and tells how many there are; "GetUnit" gives one of them by its number.</summary>
    public override object? Invoke(string method, object? data = null)
    {
        switch (method)
        {
            case "CreateUnits":
                while (_escorts.Count < unitCount && MakeOne())
                {
                }
                return _escorts.Count;
            case "GetUnit":
                var index = Convert.ToInt32(data, CultureInfo.InvariantCulture);
                return index >= 0 && index < _escorts.Count ? _escorts[index] : null;
            default:
                return null;
        }
    }

    protected override bool IsKnown(string positionType) => positionType is "Side" || base.IsKnown(positionType);

    private bool MakeOne()
    {
        if (part == null || unit is not AssembleUnit ship)
            return false;
        var places = ship.battleFrigateUnitList;
        if (!FindPlace(positionType == "Forward" ? _ahead : _behind, out var place, out var angle) && !FindPlace(_beside, out place, out angle))
        {
            VaelLog.Error("SkillFrigate.CreateUnit 没有找到合适的position");
            return false;
        }
        var escort = UnitManager.CreateSimpleUnitByCreator(unit.player, unitName, level, star, unit, part);
        if (escort == null)
        {
            VaelLog.Error("SkillFrigate.CreateSimpleUnitByCreator: create unit fail, name=" + unitName);
            return false;
        }
        // As seen from the ship: escorts follow its turns.
        var way = Vector2.UnitY.Turned(-angle) * (createDistance + escort.boundRadius);
        _escorts.Add(escort);
        places.AddUnit(escort, place, new Vector3(way.X, way.Y * 1.25f, 0));
        return true;

        bool FindPlace((int first, float[] angles) row, out int place, out float angle)
        {
            for (var i = 0; i < row.angles.Length; i++)
                if (!places.IsIndexUsed(row.first + i))
                {
                    place = row.first + i;
                    angle = row.angles[i];
                    return true;
                }
            place = 0;
            angle = 0;
            return false;
        }
    }
}
