/// <summary>Finds objects below another one, inactive ones too: a child, all below it, then the next child.</summary>
public static class VaelTransformFind
{
    public static Transform? FindChild(Transform parent, string childName) => First(parent, t => t.name == childName);
    public static Transform? FindChildWithTag(Transform parent, string tagName) => First(parent, t => t.sceneObject.tag == tagName);

    /// <summary>
    /// Adds to the list without emptying it, so what the caller left in it stays in front.
    /// </summary>
    public static void FindChildren(Transform parent, string childName, List<Transform> list) => Collect(parent, t => t.name == childName, list);
    public static void FindChildrenWithTag(Transform parent, string tagName, List<Transform> list) => Collect(parent, t => t.sceneObject.tag == tagName, list);

    public static void FindChildrenExec(Transform parent, string childName, Action<Transform> callback) =>
        Tell(parent, t => t.name == childName, callback);

    public static void FindChildrenExecWithTag(Transform parent, string tagName, Action<Transform> callback) =>
        Tell(parent, t => t.sceneObject.tag == tagName, callback);

    /// <summary>
    /// Calls itself for each child in turn; the parent it starts from is not tested.
    /// </summary>
    private static Transform? First(Transform parent, Predicate<Transform> match)
    {
        for (var i = 0; i < parent.childCount; i++)
        {
            var child = parent.Child(i);
            if (match(child))
                return child;
            // The whole branch is searched before the next sibling: with children A and B, a match
            // deep under A wins over B itself.
            var below = First(child, match);
            if (below != null)
                return below;
        }

        return null;
    }

    private static void Collect(Transform parent, Predicate<Transform> match, List<Transform> found)
    {
        for (var i = 0; i < parent.childCount; i++)
        {
            var child = parent.Child(i);
            // A match does not end the descent, so matches below it are found too, after it.
            if (match(child))
                found.Add(child);
            Collect(child, match, found);
        }
    }

    // First all, then the calls: a callback may move or remove what it is given.
    private static void Tell(Transform parent, Predicate<Transform> match, Action<Transform> callback)
    {
        var found = new List<Transform>();
        // The list is new for each call, so a callback may start another search without disturbing
        // this one.
        Collect(parent, match, found);
        found.ForEach(callback);
    }
}
