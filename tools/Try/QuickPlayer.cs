/// <summary>Plays the game as fast as it can pass, by what a player sees: objects are named by their path, or by the text that stands on them.</summary>
public static class QuickPlayer
{
    public static string lastTouched = "";

    private static bool isLoadingFiles => ZTFirstLoadingUIPanel.instance.Live()?.textDoNotQuitTips.sceneObject.isActive == true;

    public static void Step()
    {
        Drawing.isUnseen = true; // drawing takes most of the time
        GameLoop.Step(1 / 60f);
        Drawing.isUnseen = false;

        // Servers work in real time. The game must not give them up because its own time flies; files that come may fall silent for some
        // of its seconds, so that these are no shorter than real ones then.
        if (isLoadingFiles)
            Thread.Sleep(17);
        else if (SessionLink.isInRspWaiting() || !SessionLink.isLoginOK())
            Thread.Sleep(2);
    }

    public static void Pass(float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += 1 / 60f)
            Step();
    }

    public static void Show(string file)
    {
        GameLoop.Step(1 / 60f);
        GameLoop.Step(1 / 60f);
        PngFile.Write(Drawing.screen!.Read(), file);
    }

    public static SceneObject Await(string what)
    {
        Until(() => Find(what) != null, $"There is no {what}");
        Pass(0.4f);
        return Find(what) ?? throw new TimeoutException(what + " went away");
    }

    public static void Until(Func<bool> condition, string problem) => Until(condition, () => problem);

    private static void Until(Func<bool> condition, Func<string> problem)
    {
        for (var left = 300 * 60; !condition(); left--)
        {
            if (left == 0)
                throw new TimeoutException(problem());
            Step();
        }
    }

    /// <summary>One button after the other, each as soon as a finger can reach it.</summary>
    public static void Press(params string[] buttons)
    {
        foreach (var button in buttons)
            Press(Await(button));
    }

    private static void Press(SceneObject target)
    {
        Until(() => CoverOf(target) == null, () => $"{PathOf(CoverOf(target)!.transform)} covers {PathOf(target.transform)}");
        for (var left = 60; left > 0 && !CanvasGroup.AllowsUse(target); left--) // a window that has just opened takes no touches yet
            Step();
        var place = MiddleOf(target);
        InputQueue.PressMouse(0, true, place);
        Step();
        InputQueue.PressMouse(0, false, place);
        Pass(0.1f);
    }

    /// <summary>Presses it if it can be reached at this moment.</summary>
    public static bool TryPress(string what)
    {
        if (Find(what) is not { } target || CoverOf(target) != null)
            return false;
        Press(target);
        return true;
    }

    /// <summary>Drags one thing onto another.</summary>
    public static void Carry(string what, string where)
    {
        var (from, to) = (Await(what), Await(where));
        Lift(from, MiddleOf(to) - MiddleOf(from));
        Drop();
    }

    /// <summary>Touches and drags whatever can be seen. The same seed does the same again.</summary>
    /// <param name="spared">Windows that are closed at once.</param>
    public static void Fumble(int times, int seed, string[] spared)
    {
        var random = new Random(seed);
        for (var i = 0; i < times; i++)
        {
            var seen = Seen().Where(r => r.sceneObject.Get<Control>() is { isUsable: true }
                || r.sceneObject.Get<GenericUnitGridButton>() != null
                || r.sceneObject.Get<PartCell>() != null
                || r.sceneObject.Get<ZTFleetUseEditorItemDragButton>() != null).ToList();
            if (seen.Count == 0 || random.Next(8) == 0 || seen.Exists(r => spared.Any(PathOf(r).Contains)))
            {
                Type(Key.Escape);
                continue;
            }

            var target = seen[random.Next(seen.Count)].sceneObject;
            lastTouched = PathOf(target.transform);
            InputQueue.PressMouse(0, true, MiddleOf(target));
            Step();
            if (random.Next(5) == 0)
            {
                InputQueue.MoveMouse(new Vector2(random.Next((int)Screen.width), random.Next((int)Screen.height)));
                Pass(0.1f);
            }
            Drop();
            Pass(random.Next(3) == 0 ? 1 : 0);
        }
    }

    public static void Type(Key key)
    {
        InputQueue.Press(key, true);
        Step();
        InputQueue.Press(key, false);
        Pass(0.1f);
    }

    public static void Lift(SceneObject target, Vector2 way)
    {
        var from = MiddleOf(target);
        InputQueue.PressMouse(0, true, from);
        for (var i = 1; i <= 4; i++) // a quick hand has left the target at the first step
        {
            Step();
            InputQueue.MoveMouse(from + way * (i / 4f));
        }
        Pass(0.3f);
    }

    public static void Drop()
    {
        InputQueue.PressMouse(0, false, Input.mousePosition);
        Pass(0.1f);
    }

    public static SceneObject? Find(string what)
    {
        if (SceneObject.Find(what) is var named && named != null && named.isActiveInScene && named.rect != null)
            return named;
        var found = Seen().FirstOrDefault(r => PathOf(r).EndsWith("/" + what, StringComparison.Ordinal) || r.sceneObject.Get<Text>()?.text == what);
        return found == null ? null : found.sceneObject;
    }

    public static IEnumerable<RectTransform> Seen() =>
        Scenes.all.SelectMany(scene => scene.rootObjects).SelectMany(root => root.GetAllBelow<RectTransform>()).Where(r => r.sceneObject.isActiveInScene);

    /// <summary>What a finger would touch in place of the target. The guide's veil lets through what it shows.</summary>
    private static SceneObject? CoverOf(SceneObject target)
    {
        var first = PointerTargets.First(MiddleOf(target))?.sceneObject;
        return first == null || IsWithin(first, target) || IsWithin(target, first) || PathOf(first.transform).StartsWith("/UIGuide/", StringComparison.Ordinal)
            ? null
            : first;
    }

    private static bool IsWithin(SceneObject thing, SceneObject whole)
    {
        for (var i = thing.transform; i != null; i = i.parent)
            if (i == whole.transform)
                return true;
        return false;
    }

    private static Vector2 MiddleOf(SceneObject target) => Vector2.Transform(((RectTransform)target.transform).rectangle.center, target.transform.localToWorld);

    public static string PathOf(Transform? transform) => transform == null ? "" : PathOf(transform.parent) + "/" + transform.sceneObject.name;
}
