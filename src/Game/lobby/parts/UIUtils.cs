using System.Xml;

/// <summary>Simple lists: each call adds a row or a cell, and the list grows with it. An element stands for a part that bears its name.</summary>
public static class UIUtils
{
    private const int MostStars = 5;
    private const float FrameAlpha = 0.8f;

    private static readonly Color _plainColor = VaelColor.HexStrToColor("A9DDFDFF");

    /// <summary>A row that is only a text.</summary>
    public static SceneObject CreateItemTextButton(Transform viewContent, string text)
    {
        var row = Create("ItemTextButton", viewContent);
        Write(row, text, _plainColor);
        ResizeVerticalContent(viewContent, row);
        return row;
    }

    public static SceneObject CreateItemTextButton(Transform viewContent, XmlElement n) => CreateItemTextButton(viewContent, n.Name);
    public static SceneObject CreatePrefabUnitTextButtonFromUnitData(Transform viewContent, XmlElement n) => CreateItemTextButton(viewContent, n);

    /// <summary>A row with the part's name in the colour of its quality, and its stars.</summary>
    public static SceneObject CreatePartTextButton(Transform viewContent, DataPart part) =>
        PartRow(viewContent, part.level > 1 ? VaelLocalization.FormatUIType("Lobby", "KindAndLevel", part.nameText, part.level) : part.nameText,
            part.quality, part.isNew, part.star);

    public static SceneObject CreatePartTextButton(Transform viewContent, Part part) =>
        PartRow(viewContent, part.name, part.quality, isNew: false, part.star);

    public static SceneObject CreatePartTextButton(Transform viewContent, XmlElement n) =>
        PartRow(viewContent, n.Name, QualityOf(n), n.HasAttribute("new"), StarsOf(n));

    /// <summary>A row with the name alone, and all stars.</summary>
    public static SceneObject CreatePartTextButtonFromPartData(Transform viewContent, XmlElement n) =>
        PartRow(viewContent, n.Name, quality: null, isNew: false, MostStars);

    /// <summary>A cell with the part's picture. Common parts have no frame.</summary>
    public static SceneObject CreatePartButton(Transform viewContent, DataPart part) =>
        PartCell(viewContent, part.name, part.quality, part.isNew, part.star);

    public static SceneObject CreatePartButton(Transform viewContent, Part part) =>
        PartCell(viewContent, part.name, part.quality, isNew: false, part.star);

    public static SceneObject CreatePartButton(Transform viewContent, XmlElement n) =>
        PartCell(viewContent, n.Name, QualityOf(n), n.HasAttribute("new"), StarsOf(n));

    /// <summary>Makes a column as high as so many rows like this one.</summary>
    public static void ResizeVerticalContent(Transform viewContent, SceneObject button) =>
        SetHeight(viewContent, viewContent.childCount, button, viewContent.Get<VerticalLayout>()!.spacing);

    /// <summary>Makes a grid high enough for cells like this one. What is narrower than a cell shows the first one.</summary>
    public static void ResizeGridContent(Transform viewContent, SceneObject button)
    {
        var columns = (int)(((RectTransform)viewContent).size.X / button.Get<LayoutElement>()!.minWidth);
        var rows = columns > 0 ? (viewContent.childCount + columns - 1) / columns : Math.Min(1, viewContent.childCount);
        SetHeight(viewContent, rows, button, viewContent.Get<GridLayout>()!.spacing.Y);
    }

    private static void SetHeight(Transform viewContent, int rows, SceneObject button, float spacing)
    {
        var content = (RectTransform)viewContent;
        content.size = content.size with { Y = (button.Get<LayoutElement>()!.minHeight + spacing) * rows };
    }

    private static SceneObject PartRow(Transform viewContent, string words, int? quality, bool isNew, int stars)
    {
        var row = Create("PartTextButton", viewContent);
        Write(row, words, quality is { } known ? ConstCommon.partQualityColors[known] : _plainColor);
        ShowMarks(row, isNew, stars);
        ResizeVerticalContent(viewContent, row);
        return row;
    }

    private static SceneObject PartCell(Transform viewContent, string name, int quality, bool isNew, int stars)
    {
        var cell = Create("PartButton", viewContent);
        Find<Image>(cell, "Quality").color = ConstCommon.partQualityColors[quality].WithAlpha(quality == 0 ? 0 : FrameAlpha);
        Find<Image>(cell, "Quality/Icon").sprite = Icons.OfPart(name);
        ShowMarks(cell, isNew, stars);
        ResizeGridContent(viewContent, cell);
        return cell;
    }

    private static int QualityOf(XmlElement n) => VaelXmlUtils.ReadAttrInt(n, "quality");
    private static int StarsOf(XmlElement n) => VaelXmlUtils.ReadAttrInt(n, "star");

    private static SceneObject Create(string template, Transform viewContent) => Resources.Load<SceneObject>("GUI/Prefab/" + template)!.Copy(viewContent);

    private static void Write(SceneObject row, string words, Color color)
    {
        var text = Find<Text>(row, "Text");
        text.text = words;
        text.color = color;
    }

    private static void ShowMarks(SceneObject item, bool isNew, int stars)
    {
        item.transform.Find("New")!.sceneObject.isActive = isNew;
        for (var star = 1; star <= MostStars; star++)
            item.transform.Find($"LevelPanel/Star{star}")!.sceneObject.isActive = star <= stars;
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
            UIUtils.CreateItemTextButton(transform, VaelStringFormat.FormatOrPlain(PartBatch.Words("Others", parts[0].sub), parts.Count - dear.Count));
    }
}
