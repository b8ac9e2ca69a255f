using System.Collections;

public enum FillUnitType
{
    Far,
    Further,
}

/// <summary>Brings ships into a running battle, one each frame, behind the last of their side. The camera shows them.</summary>
public static class UnitCreateHelper
{
    private const float SecondsBetweenViews = 10, RoomBesideStation = 24;

    private static readonly float[] _places = [0, -ConstBattle.BattleArrayDistanceX, ConstBattle.BattleArrayDistanceX];
    private static int _place;
    private static float _lastView;

    static UnitCreateHelper() => GameLoop.onReset += BattleBegin;

    internal static void BattleBegin() => (_place, _lastView) = (0, -99);

    /// <summary>For <see cref="Battle.StartTask"/>: the first ship is there when that returns.</summary>
    public static IEnumerator FillPrefabUnits(int playerId, IReadOnlyList<DataPrefabUnit?> ships, FillUnitType type)
    {
        var view = BeginView();
        var showTime = ships.Count switch { 1 => 2, 2 => 1, _ => 0.75f };
        var isPlayer = playerId == BattlePlayerId.PlayerId_MainPlayer;
        var (line, row, shown) = (LineOf(playerId, type), RowOf(playerId), 0f);
        foreach (var ship in ships)
        {
            if (ship == null)
                continue;
            var step = VaelRandom.Range(0, 5);
            // Past stations they come on one side: there is no picture wide enough for both.
            var aside = row > 0 ? row + _place * ConstBattle.BattleArrayDistanceX : _places[_place];
            var place = new Vector3(aside, isPlayer ? line - step : line + step, 0);
            var made = BattleUnitCreator.CreatePrefabUnit(playerId, ship.prefabUnitName, ship.level, ship.star, place, isPlayer ? 0 : 180);
            _place = (_place + 1) % _places.Length;
            if (made != null && view != null)
            {
                view.AddTarget(new BattleCameraAnimTarget
                {
                    target = made.sceneObject,
                    borderSize = BattleCameraAnimTarget.CalcUnitBorder(made),
                    expectDelaySeconds = BattleCameraAnimTarget.SecondsToAppear + shown,
                    expectValidSeconds = showTime,
                });
                shown += showTime;
            }

            yield return null;
        }

        view?.Play();
    }

    private static BattleCameraAnim? BeginView()
    {
        if (GameTime.time - _lastView < SecondsBetweenViews)
            return null;
        _lastView = GameTime.time;
        var least = BattleCameraController.instance == null ? 0 : BattleCameraController.instance.CameraFocusAnimMinSize + 10;
        return new BattleCameraAnim(allowMergeToFocusIfNearby: true, minSize: least);
    }

    /// <summary>
    /// How far from the middle a ship gets past the stations of its side, or 0 when there are none. Right behind them it would be held.
    /// </summary>
    private static float RowOf(int playerId)
    {
        var end = 0f;
        foreach (var unit in UnitManager.GetLargeUnits(playerId))
            if (unit.isBuilding)
                end = Math.Max(end, Math.Abs(unit.position.X) + RoomBesideStation);
        return end;
    }

    /// <summary>Behind the last large ship of the side; for the first ones beyond the foremost enemy.</summary>
    private static float LineOf(int playerId, FillUnitType type)
    {
        var isPlayer = playerId == BattlePlayerId.PlayerId_MainPlayer;
        var own = Last(playerId);
        var distance = (type, own) switch { (FillUnitType.Far, not null) => 16, (FillUnitType.Far, null) => 42, (_, not null) => 32, _ => 64 };
        return (own ?? Last(BattlePlayerId.Opposite(playerId)) ?? 0) + (isPlayer ? -distance : distance);

        // Mines lie anywhere, also among the others.
        float? Last(int side)
        {
            float? last = null;
            foreach (var unit in UnitManager.GetLargeUnits(side))
                if (!unit.isMine)
                    last = isPlayer ? Math.Min(last ?? unit.position.Y, unit.position.Y) : Math.Max(last ?? unit.position.Y, unit.position.Y);
            return last;
        }
    }
}
