/// <summary>One button for each thing that can be done. What is rarely wanted lies behind a button "More", which stands first.</summary>
public class OperButtonList : EngineComponent
{
    /// <summary>Copied for each button, unless the list is given another one.</summary>
    public SceneObject? prefabOperButton;

    /// <summary>For what most players want.</summary>
    public SceneObject? prefabMainButton;

    /// <summary>For what lies behind "More".</summary>
    public SceneObject? prefabMoreButton;

    public string mainOperation = "LevelUp";

    /// <param name="parentWindow">Holds the buttons; after each operation it shows what is true now, and so does srcObject.</param>
    /// <param name="data1">Whatever the operations need to know, like the other two.</param>
    public void Show(SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[]? buttonInfos,
        object? data1 = null, object? data2 = null, object? data3 = null) =>
        Show(prefabOperButton!, parentWindow, srcObject, buttonInfos, data1, data2, data3);

    public void Show(SceneObject template, SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[]? buttonInfos,
        object? data1 = null, object? data2 = null, object? data3 = null)
    {
        transform.Clear();
        foreach (var info in buttonInfos ?? [])
            Add(info.name == mainOperation ? prefabMainButton.Live() ?? template : template, info).Show(parentWindow, srcObject, info, data1, data2, data3);
    }

    public void ShowAddMore(SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[]? buttonInfos, OperButtonInfo[]? buttonInfosMore,
        object? data1 = null, object? data2 = null, object? data3 = null)
    {
        Show(parentWindow, srcObject, buttonInfos, data1, data2, data3);
        var more = More(parentWindow, srcObject, buttonInfosMore ?? [], data1, data2, data3);
        var button = Add(prefabOperButton!, more);
        button.transform.siblingIndex = 0;
        button.Show(parentWindow, srcObject, more, data1, data2, data3);
    }

    protected virtual OperButtonInfo More(SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[] buttonInfos,
        object? data1, object? data2, object? data3) =>
        new OperButtonInfoMore(prefabMoreButton.Live() ?? prefabOperButton!, parentWindow, srcObject, buttonInfos, data1, data2, data3);

    private OperButton Add(SceneObject template, OperButtonInfo info)
    {
        var button = transform.Add<OperButton>(template);
        button.sceneObject.name = info.name;
        return button;
    }
}
