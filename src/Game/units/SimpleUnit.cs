/// <summary>A ship made from one definition: fighters, frigates, towers, mines. The only kind that is pooled.</summary>
public class SimpleUnit : Unit
{
    /// <summary>Holds its level, star, characteristics and skills, as if it were one part.</summary>
    public Part part;

    public Weapon? weapon;

    public override Model? model => null;
    public override int score => 0;
    public override int powerSupply { get => 0; set { } }
    public override int cardPointMax { get => 0; set { } }
    public override int cardPointInit { get => 0; set { } }
    public override bool isLightWeaponFire => true;
    public override bool hasMineWeapon => false;
    public override float fireDistance => 0;
    public override float fireAngle => 45;
    public override float mineDistance => 0;

    public virtual void New(Model model) { }
    public void Init(PlayerData player, string unitName, int level, int star, UnitHideFlag unitHideFlag, Unit? creator, Part? partCreator, BattleUnitContainer? container) { }
    public override void Reinit() { }
    public override void Valid() { }

    /// <summary>On each reuse: other level, other launching part, all values anew.</summary>
    public void SetLevel(int level, int star, Part? partCreator = null) { }

    public override void Recalc() { }
    public override void SetMainTarget(Unit? mainTarget = null) { }

    /// <summary>From towers, which aim at missiles too.</summary>
    public void SetMainTarget2(BulletTarget bulletTarget) { }

    public override void SetTarget(int type, Unit? target = null) { }
    public Skill[] GetPlayabSkills(bool includeSkillCaster) => [];
}
