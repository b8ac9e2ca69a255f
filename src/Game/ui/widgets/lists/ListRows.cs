/// <summary>Lists whose rows are made when they are shown.</summary>
public static class ListRows
{
    /// <summary>At once, so that the next rows are the only ones.</summary>
    public static void Clear(this Transform list)
    {
        for (var i = list.childCount - 1; i >= 0; i--)
            list.Child(i).sceneObject.DestroyImmediate();
    }

    /// <summary>The row is awake, also in a list that nobody sees yet: it knows how it looked before it is filled.</summary>
    public static T Add<T>(this Transform list, SceneObject template) where T : class
    {
        var row = template.Copy(list);
        row.WakeUp();
        return row.Get<T>()!;
    }
}
