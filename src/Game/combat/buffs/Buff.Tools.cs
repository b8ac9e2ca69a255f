/// <summary>What many classes of buffs need.</summary>
public abstract partial class Buff
{
    /// <summary>As long as the cast of its skill. From OnInit.</summary>
    protected void LastAsCast()
    {
        if (srcSkill is not null)
            duration = srcSkill.duration;
    }

    /// <summary>For what a ship does to others only while it is there. From OnUpdate.</summary>
    protected void LastAsGiver()
    {
        var giver = srcSkill?.unit;
        if (giver == null || !giver.isAlive)
            unitOn.CancelBuff(this);
    }

    /// <summary>Percent of a number, rounded up.</summary>
    protected static int ShareOf(int number, float percent) => (int)Math.Ceiling(number * (decimal)percent / 100);

    /// <summary>A number with so many percent more, or less; cut. Armour that has grown beyond 100 percent takes all of a hit, and not more.</summary>
    protected static int Scaled(int number, float percent) => (int)(number * (100 + (decimal)Math.Max(percent, -100)) / 100);

    /// <summary>Percent of what a weapon or skill had when it was loaded, whatever other buffs add.</summary>
    protected static void AddAttack(AttackInfo info, float percent) => info.attack += ShareOf((info.infoOrign ?? info).attack, percent);

    protected static bool IsHeavy(Part? part) => part != null && part.partSub == PartSub.WeaponHeavy;
}
