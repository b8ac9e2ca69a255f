/// <summary>By how many percent an attack hurts each <see cref="DefenceType"/> more or less.</summary>
public class AntiList
{
    public const int DamageTypeCount = 15;
    public const int DefenceTypeCount = 9;

    public float[] antiList = new float[DefenceTypeCount];

    public float this[DefenceType type]
    {
        get => antiList[(int)type];
        set => antiList[(int)type] = value;
    }

    public AntiList Copy() => new() { antiList = [.. antiList] };
}
