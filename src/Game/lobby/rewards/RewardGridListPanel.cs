using System.Collections;

/// <summary>A row of rewards.</summary>
public class RewardGridListPanel : EngineComponent
{
    public SceneObject gridTemplate;

    public List<RewardGridPanel> grids { get; } = [];

    /// <summary>Where the cells lie.</summary>
    protected virtual Transform node => transform;

    public void Show(IEnumerable<IReward>? rewards)
    {
        Clear();
        foreach (var reward in rewards ?? [])
            Add(reward);
    }

    public void Add(IReward r) => Add(r, gridTemplate);

    public void Clear()
    {
        foreach (var grid in grids)
            if (grid != null)
                grid.sceneObject.DestroyImmediate();
        grids.Clear();
    }

    public virtual void Refresh(bool stateOnly)
    {
        foreach (var grid in grids)
            if (stateOnly)
                grid.RefreshState();
            else
                grid.Refresh();
    }

    protected void Add(IReward r, SceneObject template)
    {
        var grid = node.Add<RewardGridPanel>(template);
        grid.transform.localScale = Vector3.One;
        grid.Show(r);
        grids.Add(grid);
    }
}

/// <summary>Shows what the player does not get in another way.</summary>
public class RewardGridListPanel_State : RewardGridListPanel
{
    public SceneObject gridTemplateStateOff;

    public void Show(IEnumerable<IReward> rewards, bool state)
    {
        Clear();
        foreach (var reward in rewards)
            Add(reward, state);
    }

    public void Add(IReward r, bool state) => Add(r, state ? gridTemplate : gridTemplateStateOff);
}

/// <summary>Rewards in a list that scrolls; they can appear one after the other.</summary>
public class RewardGridScrollListPanel : RewardGridListPanel
{
    private const float FirstPause = 0.05f, Pause = 0.1f;

    private StepTask? _showing;

    public Transform gridsNode;
    public ScrollView scrollRect;

    /// <summary>The window onto the rewards, which is as high as they need, up to this.</summary>
    public LayoutElement? room;

    public float mostHeight = 840;

    protected override Transform node => gridsNode;

    /// <summary>Shows them one by one from now on, in place of all others.</summary>
    public void Begin(IReadOnlyCollection<IReward> rewards)
    {
        if (room != null && gridsNode.Get<GridLayout>() is { } grid)
        {
            var rows = (rewards.Count + grid.columns - 1) / grid.columns;
            room.preferredHeight = Math.Min(mostHeight, rows * (grid.cellSize.Y + grid.spacing.Y) - grid.spacing.Y);

            // A short row stands in the middle, and each reward comes where it stays.
            grid.rect!.sizeDelta = grid.rect.sizeDelta with { X = Math.Min(rewards.Count, grid.columns) * (grid.cellSize.X + grid.spacing.X) - grid.spacing.X };
        }

        _showing?.Stop();
        _showing = StartTask(ShowOneByOne(rewards));
    }

    /// <summary>To be started as a task of this panel.</summary>
    public IEnumerator ShowOneByOne(IEnumerable<IReward> rewards)
    {
        Clear();
        yield return new WaitRealSeconds(FirstPause);
        foreach (var reward in rewards)
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIGetItem);
            Add(reward);
            scrollRect.position = Vector2.Zero;
            yield return new WaitRealSeconds(Pause);
        }

        scrollRect.position = Vector2.Zero;
    }
}
