/// <summary>Gives the pages of a grid as many rows as there is room for here: taller windows show more.</summary>
public class GridRows : EngineComponent
{
    public VaelPageGridView view;
    public int columns = 1;

    /// <summary>With the gap to the next one.</summary>
    public float rowHeight = 100;

    public override void Update()
    {
        var count = columns * Math.Max(1, (int)(rect!.size.Y / rowHeight));
        if (count != view.itemCountPerPage)
            view.Resize(count);
    }
}
