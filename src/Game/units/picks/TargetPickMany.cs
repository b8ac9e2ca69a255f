/// <summary>Everything within a circle or along a beam. Each unit is hit once; one area hit takes at most one missile.</summary>
public class TargetPickMany
{
    public TargetPick[] picks = [];
    public int count { get; private set; }

    // These lists are for scripts. Own code attacks at once and makes no list.
    public static LinkedList<TargetPick> PickCircle(Vector3 position, float radius, int mask) => [];
    public static LinkedList<TargetPick> PickRay(Vector3 position, float radius, Vector3 dir, float distance, int mask) => [];
    public static LinkedList<TargetPick> PickRayAndAttack(Vector3 position, float radius, Vector3 dir, float distance, int mask, AttackInfo attackInfo, Unit? fromUnit) => [];

    public static void QuickPickCircleAndAttack(Vector3 position, float radius, int mask, AttackInfo attackInfo, Unit? fromUnit) { }
}
