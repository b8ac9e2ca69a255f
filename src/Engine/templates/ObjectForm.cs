using System.Xml.Linq;

/// <summary>What the attributes of an object itself mean: name, place, switches.</summary>
internal static class ObjectForm
{
    private static readonly Dictionary<string, Func<SceneObject, string, string?>> _plain = new()
    {
        ["name"] = (o, t) => Ok(o.name = t),
        ["tag"] = (o, t) => Ok(o.tag = t),
        ["layer"] = SetLayer,
        ["active"] = (o, t) => Take<bool>(t, v => o.isActive = v),
        ["position"] = (o, t) => Take<Vector3>(t, v => o.transform.localPosition = v),
        ["angle"] = (o, t) => Take<float>(t, v => o.transform.localAngle = v),
        ["scale"] = SetScale,
    };

    private static readonly Dictionary<string, Func<RectTransform, string, string?>> _rect = new()
    {
        ["rect"] = (r, t) => RectForm.Apply(r, t) ? null : RectForm.Right,
        ["anchorMin"] = (r, t) => Take<Vector2>(t, v => r.anchorMin = v),
        ["anchorMax"] = (r, t) => Take<Vector2>(t, v => r.anchorMax = v),
        ["pivot"] = (r, t) => Take<Vector2>(t, v => MovePivot(r, v)),
        ["anchoredPosition"] = (r, t) => Take<Vector2>(t, v => r.anchoredPosition = v),
        ["sizeDelta"] = (r, t) => Take<Vector2>(t, v => r.sizeDelta = v),
    };

    public static IEnumerable<string> names => _plain.Keys.Concat(_rect.Keys);

    /// <summary>An object that says where its rectangle lies is one of the UI.</summary>
    public static bool IsRect(XElement element) => element.Attributes().Any(a => _rect.ContainsKey(a.Name.LocalName));

    public static bool Knows(string name) => _plain.ContainsKey(name) || _rect.ContainsKey(name);

    /// <summary>Sets one attribute; gives back what is wrong with it, or null.</summary>
    public static string? Set(SceneObject target, string name, string text)
    {
        if (_plain.TryGetValue(name, out var set))
            return set(target, text);
        return target.rect is { } rect
            ? _rect[name](rect, text)
            : $"needs a rectangle, but {target.name} is an object of the world: give the top of its own file a rect";
    }

    private static string? SetLayer(SceneObject target, string text)
    {
        if (!Templates.layers.TryGetValue(text, out var layer) && (!int.TryParse(text, out layer) || layer is < 0 or > 31))
            return $"is no layer{Suggestion.For(text, Templates.layers.Keys)}";
        target.layer = layer;
        return null;
    }

    private static string? SetScale(SceneObject target, string text) =>
        text.Contains(',')
            ? Take<Vector3>(text, v => target.transform.localScale = v with { Z = v.Z == 0 ? 1 : v.Z })
            : Take<float>(text, v => target.transform.localScale = new Vector3(v));

    /// <summary>Turns the rectangle around another point of it; it stays where it is.</summary>
    private static void MovePivot(RectTransform rect, Vector2 pivot)
    {
        var (min, max) = (rect.offsetMin, rect.offsetMax);
        rect.pivot = pivot;
        rect.offsetMin = min;
        rect.offsetMax = max;
    }

    private static string? Take<T>(string text, Action<T> set)
    {
        var form = TextForm.Of(typeof(T))!;
        if (form.Read(text) is not { } value)
            return form.Complain(text);
        set((T)value);
        return null;
    }

    private static string? Ok(string _) => null;
}
