/// <summary>The grades that all kinds of things share.</summary>
public class CommonQuality
{
    public const int Common0 = 0;
    public const int Good1 = 1;
    public const int Epic2 = 2;
    public const int Legendary3 = 3;
    public const int Gloden4 = 4;
    public const int Artifact5 = 5;
}
