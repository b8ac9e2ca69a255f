/// <summary>Simple lists: each call adds a row or a cell, and the list grows with it.</summary>
public static class UIUtils
{
    private const int MostStars = 5;
    private const float FrameAlpha = 0.8f;

    /// <summary>A row that is only a text.</summary>
    public static SceneObject CreateItemTextButton(Transform viewContent, string text)
    {
        var row = Create("ItemTextButton", viewContent);
        Find<Text>(row, "Text").text = text;
        return row;
    }

    /// <summary>A row with the part's name in the colour of its quality, and its stars.</summary>
    public static SceneObject CreatePartTextButton(Transform viewContent, DataPart part)
    {
        var row = Create("PartTextButton", viewContent);
        Find<Text>(row, "Text").text = part.level > 1 ? VaelLocalization.FormatUIType("Lobby", "KindAndLevel", part.nameText, part.level) : part.nameText;
        Find<Text>(row, "Text").color = ConstCommon.partQualityColors[part.quality];
        ShowMarks(row, part);
        return row;
    }

    /// <summary>A cell with the part's picture. Common parts have no frame.</summary>
    public static SceneObject CreatePartButton(Transform viewContent, DataPart part)
    {
        var cell = Create("PartButton", viewContent);
        Find<Image>(cell, "Quality").color = ConstCommon.partQualityColors[part.quality].WithAlpha(part.quality == 0 ? 0 : FrameAlpha);
        Find<Image>(cell, "Quality/Icon").sprite = Icons.OfPart(part);
        ShowMarks(cell, part);
        return cell;
    }

    private static SceneObject Create(string template, Transform viewContent) => Resources.Load<SceneObject>("GUI/Prefab/" + template)!.Copy(viewContent);

    private static void ShowMarks(SceneObject item, DataPart part)
    {
        item.transform.Find("New")!.sceneObject.isActive = part.isNew;
        for (var star = 1; star <= MostStars; star++)
            item.transform.Find($"LevelPanel/Star{star}")!.sceneObject.isActive = star <= part.star;
    }

    private static T Find<T>(SceneObject item, string path) where T : Component => item.transform.Find(path)!.Get<T>()!;
}

/// <summary>Parts that a question is about.</summary>
public class PartQuestionList : EngineComponent
{
    /// <summary>The good ones by name; how many others there are.</summary>
    public void Show(List<DataPart> parts)
    {
        transform.Clear();
        List<DataPart> dear = [.. parts.Where(part => part.quality > 0 || part.level > 1 || part.star > 0)];
        foreach (var part in dear)
            UIUtils.CreatePartTextButton(transform, part);
        if (parts.Count > dear.Count)
            UIUtils.CreateItemTextButton(transform, VaelLocalization.FormatUIType("PartViewOperation", "Others", parts.Count - dear.Count));
    }
}
