/// <summary>All that something costs, a cell for each.</summary>
public class ConsumeGridListPanel : EngineComponent
{
    public SceneObject gridTemplate;

    public List<ConsumeGridPanel> grids { get; } = [];

    public virtual void Show(List<IConsume>? consumes, Action<ConsumeGridPanel>? refreshCallback)
    {
        Clear();
        foreach (var cost in consumes ?? [])
            Add(cost, refreshCallback);
    }

    public virtual void Add(IConsume r, Action<ConsumeGridPanel>? refreshCallback)
    {
        var cell = transform.Add<ConsumeGridPanel>(gridTemplate);
        cell.Show(r, refreshCallback);
        grids.Add(cell);
    }

    public virtual void Clear()
    {
        grids.ForEach(cell => cell.sceneObject.DestroyImmediate());
        grids.Clear();
    }

    public virtual void Refresh(bool stateOnly)
    {
        foreach (var cell in grids)
            if (stateOnly)
                cell.RefreshState();
            else
                cell.Refresh();
    }
}

/// <summary>What something costs, where there is room for a few cells; a mark says that there are more.</summary>
public class ConsumeGridListLimitCountPanel : ConsumeGridListPanel
{
    public int maxCount = 3;
    public SceneObject? goOtherConsumeHidden;

    public override void Show(List<IConsume>? consumes, Action<ConsumeGridPanel>? refreshCallback)
    {
        base.Show(consumes is null ? null : [.. consumes.Take(maxCount)], refreshCallback);
        goOtherConsumeHidden.Live()?.isActive = consumes?.Count > maxCount;
    }
}
