/// <summary>By how many percent an attack hurts each <see cref="DefenceType"/> more or less.</summary>
public class AntiList
{
    public const int DefenceTypeCount = 9;

    private const float Least = -99;

    /// <summary>By the bits of <see cref="DamageType"/>. Only the last ones work on more than one class.</summary>
    private static readonly float[][] _byDamage =
    [
        //None  Light Middle Heavy Super Building Shield Armor Mine
        [0, 0, 0, 0, 0, 0, 0, 0, 0],
        [100, 0, 0, 0, 0, 0, 0, 0, 0],
        [0, 100, 0, 0, 0, 0, 0, 0, 0],
        [0, 0, 100, 0, 0, 0, 0, 0, 0],
        [0, 0, 0, 100, 0, 0, 0, 0, 0],
        [0, 0, 0, 0, 100, 0, 0, 0, 0],
        [0, 0, 0, 0, 0, 100, 0, 0, 0],
        [0, 0, 0, 0, 0, 0, 100, 0, 0],
        [0, 0, 0, 0, 0, 0, 0, 100, 0],
        [-15, -15, -15, -15, -15, -15, 35, 0, -95], // kinetic
        [0, 0, 0, 0, 0, 0, -25, 0, -95], // energy
        [25, 25, 25, 25, 25, -75, -75, 0, -95], // explosive
        [0, 0, 0, 0, 0, 0, 0, 0, 0], // quantum
        [-90, -90, -90, -90, -90, -50, -90, -90, 200], // mining
    ];

    public float[] antiList = new float[DefenceTypeCount];

    public float this[DefenceType type]
    {
        get => antiList[(int)type];
        set => antiList[(int)type] = value;
    }

    /// <param name="chars">Of the part that attacks, if there is one.</param>
    /// <param name="first">The first of its characteristics against one class; the others follow, and the one against all hulls comes last.</param>
    public void Load(DamageType damageType, CharacteristicsList? chars, CharType first)
    {
        for (var i = 0; i < antiList.Length; i++)
        {
            antiList[i] = 0;
            for (var bit = 0; bit < _byDamage.Length; bit++)
                if (((int)damageType >> bit & 1) != 0)
                    antiList[i] += _byDamage[bit][i];
            if (chars is not null && i < (int)DefenceType.Mine)
                antiList[i] += Gain(chars, first + i) + (i <= (int)DefenceType.Super ? Gain(chars, first + (int)DefenceType.Mine) : 0);
            antiList[i] = Math.Max(Least, antiList[i]);
        }
    }

    public AntiList Copy() => new() { antiList = [.. antiList] };

    private static float Gain(CharacteristicsList chars, CharType type)
    {
        chars.GetCharGain(type, out float add);
        return add;
    }
}
