/// <summary>How great a hull is by its class, for what grows with it: fighters 0, the greatest ships 3. Whatever is no ship counts as 0.</summary>
public static class UnitTypeNumber
{
    public static int Get(DefenceType dt) => dt is >= DefenceType.Light and <= DefenceType.Super ? dt - DefenceType.Light : 0;
}
