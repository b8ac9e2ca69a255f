/// <summary>A fortress of many units.</summary>
[ParamNames(typeof(UnitContainerDefine), 1)]
public class BattleEventUnitContainer : BattleEventSpawn
{
    private string _config = "";

    protected override void Read()
    {
        name = Text(0, null);
        _config = Text(1, "config");
        ReadPose(2);
        ReadMore(8);
    }

    protected virtual void ReadMore(int place) => lazy = Yes(place, "lazy", true);

    protected override IReadOnlyList<Unit>? Make()
    {
        Make(true);
        return null;
    }

    protected IReadOnlyList<Unit>? Make(bool makeValid) =>
        BattleUnitCreator.CreateUnitContainer(makeValid, Side, name, _config, unitLevel, unitStar, position, faceAngle, style).Live()?.units;
}

/// <summary>It sleeps until other events are over.</summary>
public class BattleEventUnitContainerValid : BattleEventUnitContainer
{
    protected override IReadOnlyList<Unit>? Make() => Make(false);
}

/// <summary>It sleeps until the player comes.</summary>
public class BattleEventUnitContainerValidInDis : BattleEventUnitContainerValid
{
    private const float Near = 60;

    public BattleEventUnitContainerValidInDis() => wakeDistance = Near;

    protected override void ReadMore(int place) => (wakeDistance, lazy) = (Number(place, "distance", Near), Yes(place + 1, "lazy", true));
}
