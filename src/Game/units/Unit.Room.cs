/// <summary>No large ship lies over another one: who comes finds a place beside those who are there, and stations are always in the way.</summary>
public partial class Unit
{
    private const float Gap = 0.5f, FarthestRoom = 150;

    /// <summary>The form of a station while nothing can hit it: shots pass over, ships don't.</summary>
    private PolygonCollider? _ground;

    private bool _isComing;

    private bool takesRoom => isLvLarge && (isValid || isAsleep || _isComing) && model.Live()?.mainCollider != null;

    /// <summary>To the nearest free place beside or behind the one that was meant. The wings of a fleet go outwards.</summary>
    private void FindRoom()
    {
        _isComing = true;
        if (!takesRoom || isMine || rigid == null || IsFree(position))
            return;
        var (meant, outward) = (position, new Vector3(position.X < 0 ? -1 : 1, 0, 0));
        for (var distance = 1; distance < FarthestRoom; distance++)
            foreach (var way in (ReadOnlySpan<Vector3>)[outward, -outward, -up])
                if (IsFree(meant + way * distance))
                    return;
        MoveCtrlResetPosition(meant, rotateZ);
    }

    /// <summary>Tries it: the ship is there afterwards.</summary>
    private bool IsFree(Vector3 place)
    {
        MoveCtrlResetPosition(place, rotateZ);
        var hull = model!.mainCollider!;
        foreach (var other in UnitManager.allUnits)
            if (other != this && other._carrier != this && other.takesRoom && hull.IsNear(other.model!.mainCollider!, Gap))
                return false;
        return true;
    }

    private void StandInTheWay(bool yes)
    {
        if (yes && _ground == null && isLvLarge && !isMine && rigid == null && model.Live()?.mainCollider is PolygonCollider hull)
        {
            _ground = new SceneObject("Ground", hull.transform).Add<PolygonCollider>();
            _ground.sceneObject.layer = LayerManager.GroundLayer;
            _ground.sprite = hull.sprite;
            _ground.pieces = hull.pieces;
        }

        if (_ground != null)
            _ground.enabled = yes;
    }
}
