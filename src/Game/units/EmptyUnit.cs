/// <summary>Stands where a unit is asked for and there is none. It has no hull, so that nobody aims at it.</summary>
public class EmptyUnit : Unit
{
    public Part part;

    public override Model? model => null;
    public override int score => 0;
    public override int powerSupply { get => 0; set { } }
    public override int cardPointMax { get => 0; set { } }
    public override int cardPointInit { get => 0; set { } }
    public override bool isLightWeaponFire => false;
    public override bool hasMineWeapon => false;
    public override float fireDistance => 0;
    public override float fireAngle => 0;
    public override float mineDistance => 0;

    public void Init(PlayerData playerNone, string nameIn)
    {
        player = playerNone;
        unitClass = UnitClass.Empty;
        unitName = nameIn;
        sceneObject.name = nameIn;
        level = 1;
        star = 0;
        part = sceneObject.Need<Part>();
        part.InitEmpty();
        state = UnitState.Valid;
    }

    public override void Recalc() { }
}

/// <summary>Stands for one that could not be made.</summary>
public class ErrorUnit : EmptyUnit;
