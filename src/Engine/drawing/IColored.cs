/// <summary>Something that is shown in a colour, and can be faded by its alpha.</summary>
public interface IColored
{
    Color color { get; set; }
}
