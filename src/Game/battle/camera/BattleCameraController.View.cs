/// <summary>What belongs into the picture.</summary>
public partial class BattleCameraController
{
    /// <summary>What is further away than so many views does not make the picture larger.</summary>
    private const float Reach = 1.25f;

    /// <summary>What the switches take of the pages' width and of the screen's height, and the width of the pages against that height.</summary>
    private const float SwitchesWidth = 0.12f, SwitchesHeight = 0.18f, ColumnShape = 0.5625f;

    private const float HighWeightShare = 0.33f, MinDrivingSpeed = 3;

    /// <summary>The view of what is shown for others, or else of the fight. None when there is nothing to see.</summary>
    private View? FindView(BattleCameraAnim? anim)
    {
        var rate = screenUseRate;
        var shape = rate / _camera.aspect;
        var box = anim == null ? FrameFight(shape, rate) : FrameNewcomers(anim, shape, rate);
        if (box.isEmpty)
            return null;
        var height = box.size.Y / rate;
        return PastSwitches(new View(box.center + new Vector2(0, (coveredAbove - coveredBelow) / 2 * height), height / 2));
    }

    /// <summary>Whoever fights wants to see newcomers, but not to lose sight of his fight for them.</summary>
    private ViewBox FrameNewcomers(BattleCameraAnim anim, float shape, float rate)
    {
        var (least, most) = (OrElse(anim.minSize, CameraFocusAnimMinSize) * rate, MaxSize * rate);
        var alone = anim.Find(shape, least, OrElse(anim.maxSize, CameraFocusAnimMaxSize) * rate);
        if (!anim.allowMergeToFocusIfNearby || MainFocus() is not { } main)
            return alone;

        var room = new Vector2(most / shape, most);
        var box = ViewBox.Around(main.place, new Vector2(2 * main.borderSize));
        var isFighting = !ConstBattle.IsInvalidVector(main.lookAt);
        if (isFighting)
            box.Cover(main.lookAt.Flat(), main.lookAtBorder);
        foreach (var target in anim.targets)
            if (target.isThere)
                box.Cover(target.place, target.borderSize);
        return box.size.X <= room.X && box.size.Y <= room.Y ? FindMostUrgent(room, box).Fitted(shape, least, most)
            : isFighting ? FrameFight(shape, rate)
            : alone;
    }

    /// <summary>Goes a little aside when a ship would hide under the switches in the upper right corner, as far as nobody leaves the picture for it.</summary>
    private View PastSwitches(View view)
    {
        var (half, column) = (view.size * _camera.aspect, view.size * Math.Min(_camera.aspect, ColumnShape));
        var (left, edge, lower) = (view.center.X - half, view.center.X + column, view.center.Y + view.size * (1 - 2 * SwitchesHeight));
        var inner = edge - 2 * column * SwitchesWidth;
        var (way, room) = (0f, half);
        foreach (var focus in _focusList)
        {
            if (!focus.isThere || !(focus.active || focus.isWelcome))
                continue;
            var (place, radius) = (focus.place, RadiusOf(focus.borderSize));
            if (place.X + radius < left || place.X - radius > view.center.X + half || Math.Abs(place.Y - view.center.Y) > view.size)
                continue;
            room = Math.Min(room, place.X - radius - left);
            if (place.Y + radius > lower && place.X - radius < edge)
                way = Math.Max(way, place.X + radius - inner);
        }

        return view with { center = view.center + new Vector2(Math.Max(0, Math.Min(way, room)), 0) };
    }

    private static float OrElse(float value, float otherwise) => value > 0 ? value : otherwise;

    private BattleCameraFocus? MainFocus()
    {
        foreach (var focus in _focusList)
            if (focus.isMain)
                return focus;
        return null;
    }

    private ViewBox FrameFight(float shape, float rate)
    {
        DropOld();
        var (minHeight, maxHeight) = (MinSize * rate, MaxSize * rate);
        var (box, middle, hasMain) = (new ViewBox(), Vector2.Zero, false);
        foreach (var focus in _focusList)
            if (focus.isMain)
            {
                box = FrameMain(focus, shape, minHeight, out var center);
                middle = center;
                hasMain = true;
            }

        var (count, last) = (0, Vector2.Zero);
        foreach (var focus in _focusList)
        {
            if (!focus.isThere || !focus.active)
                continue;
            count++;
            var way = Vector2.Abs(focus.place - middle) + new Vector2(focus.borderSize);
            if (hasMain && (way.X > Reach * maxHeight / shape || way.Y > Reach * maxHeight))
                continue;
            box.Cover(focus.place, focus.borderSize);
            last = focus.place;
        }

        if (!hasMain && count < 2)
            return count == 0 ? box : ViewBox.Around(last, new Vector2(minHeight / shape, minHeight));

        // The empty room around the ships is given up for others.
        var most = new Vector2(maxHeight / shape, maxHeight);
        foreach (var focus in _focusList)
            if (focus is { isThere: true, active: false, isWelcome: true })
                CoverIfRoom(ref box, focus.place, focus.borderSize, most);

        foreach (var focus in _focusList)
            if (focus is { isThere: true, active: true, highWeight: true })
                box.StretchTowards(focus.place, HighWeightShare);
        box = isChosen ? box.Fitted(shape, 2 * _chosenSize * rate, 2 * _chosenSize * rate) : box.Fitted(shape, minHeight, maxHeight);
        return FindMostUrgent(box.size, new ViewBox()) is { isEmpty: false } urgent ? box.MovedOver(urgent) : box;
    }

    /// <summary>Where there is no room for all: the commanded ship and its opponent, its friends, whoever else fights, and all others.</summary>
    private ViewBox FindMostUrgent(Vector2 room, ViewBox box)
    {
        for (var rank = 0; rank < 4; rank++)
            foreach (var focus in _focusList)
            {
                // Among strangers nobody comes first.
                if (!focus.isThere || RankOf(focus) != rank || (rank > 1 && box.isEmpty))
                    continue;
                CoverIfRoom(ref box, focus.place, focus.borderSize, room);
                if (rank == 0 && !ConstBattle.IsInvalidVector(focus.lookAt))
                    CoverIfRoom(ref box, focus.lookAt.Flat(), focus.lookAtBorder, room);
            }

        return box;

        static int RankOf(BattleCameraFocus focus) => focus switch
        {
            { isMain: true } => 0,
            { active: true, isOwn: true } => 1,
            { active: true } => 2,
            { isWelcome: true } => 3,
            _ => -1,
        };
    }

    /// <summary>With its bars, or at least the hull.</summary>
    private static void CoverIfRoom(ref ViewBox box, Vector2 place, float border, Vector2 room)
    {
        if (!box.CoverIfRoom(place, border, room))
            box.CoverIfRoom(place, RadiusOf(border), room);
    }

    private static float RadiusOf(float border) => Math.Max(0, border - DefaultUnitBorder);

    /// <summary>Between the ship and its opponent; without one, what lies ahead of a ship under way.</summary>
    private static ViewBox FrameMain(BattleCameraFocus focus, float shape, float height, out Vector2 middle)
    {
        middle = focus.place;
        if (!ConstBattle.IsInvalidVector(focus.lookAt))
            middle = (middle + focus.lookAt.Flat()) / 2;
        else if (focus.speed >= MinDrivingSpeed && focus.target != null)
        {
            var up = focus.target.transform.up;
            var ahead = up * (Vector2.Dot(up, focus.velocity.Flat()) < 0 ? -1 : 1) * (height - 2 * focus.borderSize);
            var tall = height + Math.Abs(ahead.Y);
            return ViewBox.Around(middle + new Vector2(0, ahead.Y / 2), new Vector2(tall / shape, tall));
        }

        return ViewBox.Around(middle, new Vector2(height / shape, height));
    }

    private void DropOld() => _focusList.RemoveIf(static focus =>
    {
        if (focus.type != BattleCameraFocus.FocusType.Temp || (focus.valid && focus.validTime >= GameTime.time))
            return false;
        focus.valid = false;
        return true;
    });
}
