/// <summary>The part of the field that a camera should show. It grows around places, then takes the shape of the screen.</summary>
public struct ViewBox()
{
    public Vector2 min = new(float.MaxValue), max = new(float.MinValue);

    public readonly Vector2 center => (min + max) / 2;
    public readonly Vector2 size => max - min;
    public readonly bool isEmpty => min.X > max.X;

    public static ViewBox Around(Vector2 center, Vector2 size) => new() { min = center - size / 2, max = center + size / 2 };

    public void Cover(Vector2 place, float border)
    {
        min = Vector2.Min(min, place - new Vector2(border));
        max = Vector2.Max(max, place + new Vector2(border));
    }

    public bool CoverIfRoom(Vector2 place, float border, Vector2 most)
    {
        var larger = this;
        larger.Cover(place, border);
        if (larger.size.X > most.X || larger.size.Y > most.Y)
            return false;
        this = larger;
        return true;
    }

    /// <summary>Reaches further to the side on which the place lies.</summary>
    public void StretchTowards(Vector2 place, float share)
    {
        var (way, more) = (place - center, size * share);
        if (way.X > 0)
            max.X += more.X;
        else
            min.X -= more.X;
        if (way.Y > 0)
            max.Y += more.Y;
        else
            min.Y -= more.Y;
    }

    /// <param name="shape">Height against width.</param>
    public readonly ViewBox Fitted(float shape, float minHeight, float maxHeight)
    {
        // Whoever asks for more than the usual greatest height gets it.
        var height = Math.Max(minHeight, Math.Min(maxHeight, Math.Max(size.Y, size.X * shape)));
        return Around(center, new Vector2(height / shape, height));
    }

    /// <summary>Shows the whole of the other one, or as much as there is room for.</summary>
    public readonly ViewBox MovedOver(ViewBox other)
    {
        var (first, last) = (other.max - size / 2, other.min + size / 2);
        return Around(Vector2.Clamp(center, Vector2.Min(first, last), Vector2.Max(first, last)), size);
    }
}
