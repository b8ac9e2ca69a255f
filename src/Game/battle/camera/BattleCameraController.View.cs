/// <summary>What belongs into the picture.</summary>
public partial class BattleCameraController
{
    /// <summary>What is further away than so many views does not make the picture larger.</summary>
    private const float Reach = 1.25f;

    private const float HighWeightShare = 0.33f, MinDrivingSpeed = 3;

    /// <summary>The view of what is shown for others, or else of the fight. None when there is nothing to see.</summary>
    private View? FindView(BattleCameraAnim? anim)
    {
        var rate = screenUseRate;
        var shape = rate / _camera.aspect;
        var box = anim == null ? FrameFight(shape, MinSize * rate, (_taskTimer > 0 ? Math.Max(MaxSize, InitSize) : MaxSize) * rate)
            : anim.Find(shape, OrElse(anim.minSize, CameraFocusAnimMinSize) * rate, OrElse(anim.maxSize, CameraFocusAnimMaxSize) * rate);
        if (box.isEmpty)
            return null;

        var height = box.size.Y / rate;
        return new View(box.center + new Vector2(0, (coveredAbove - coveredBelow) / 2 * height), height / 2);
    }

    private static float OrElse(float value, float otherwise) => value > 0 ? value : otherwise;

    private BattleCameraFocus? MainFocus()
    {
        foreach (var focus in _focusList)
            if (focus.isMain)
                return focus;
        return null;
    }

    private ViewBox FrameFight(float shape, float minHeight, float maxHeight)
    {
        DropOld();
        var (box, middle, hasMain) = (new ViewBox(), Vector2.Zero, false);
        foreach (var focus in _focusList)
            if (focus.isMain)
            {
                box = FrameMain(focus, shape, minHeight, out var center);
                middle = center;
                hasMain = true;
            }

        var (count, last, own) = (0, Vector2.Zero, new ViewBox());
        foreach (var focus in _focusList)
        {
            if (!focus.valid || !focus.active)
                continue;
            count++;
            var way = Vector2.Abs(focus.place - middle) + new Vector2(focus.borderSize);
            if (hasMain && (way.X > Reach * maxHeight / shape || way.Y > Reach * maxHeight))
                continue;
            box.Cover(focus.place, focus.borderSize);
            if (focus.isOwn)
                own.Cover(focus.place, focus.borderSize);
            last = focus.place;
        }

        if (!hasMain && count < 2)
            return count == 0 ? box : ViewBox.Around(last, new Vector2(minHeight / shape, minHeight));

        // The empty room around the ships is given up for others.
        var most = new Vector2(maxHeight / shape, maxHeight) + new Vector2(2 * DefaultUnitBorder);
        foreach (var focus in _focusList)
            if (focus is { valid: true, active: false, isWelcome: true })
                box.CoverIfRoom(focus.place, focus.borderSize, most);

        foreach (var focus in _focusList)
            if (focus is { valid: true, active: true, highWeight: true })
                box.StretchTowards(focus.place, HighWeightShare);
        box = box.Fitted(shape, minHeight, maxHeight);
        return own.isEmpty ? box : box.MovedOver(own);
    }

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
