/// <summary>One ready-made ship.</summary>
[ParamNames(typeof(PrefabUnitDefine))]
public abstract class BattleEventPrefab : BattleEventSpawn, IBringsShip
{
    /// <summary>Who comes, for whoever plans the battle.</summary>
    public (string name, int level, int star) ship => (name, unitLevel, unitStar);

    protected override void Read()
    {
        name = Text(0, null);
        ReadPose(1);
        ReadMore(7);
    }

    protected abstract void ReadMore(int place);

    protected override IReadOnlyList<Unit>? Make()
    {
        BattleUnitCreator.CreatePrefabUnit(Side, name, unitLevel, unitStar, position, faceAngle, style);
        return null;
    }

    protected IReadOnlyList<Unit>? MakeAsleep() =>
        BattleUnitCreator.CreatePrefabUnitEx(false, true, Side, name, unitLevel, unitStar, position, faceAngle, style).Live() is { } made ? [made] : null;
}

/// <summary>It is there from the begin or when the player comes near; after other events it comes at once.</summary>
public class BattleEventPrefabUnit : BattleEventPrefab
{
    public override void OnBattleUpdate()
    {
        if (!hasPreCondition)
            base.OnBattleUpdate();
        else if (!isCreated && isPreConditionComplete)
            Create();
    }

    protected override void ReadMore(int place) => lazy = Yes(place, "lazy", true);
    protected override bool MayCreate() => isPreConditionComplete;

    protected override IReadOnlyList<Unit>? Make()
    {
        BattleUnitCreator.CreatePrefabUnitEx(true, false, Side, name, unitLevel, unitStar, position, faceAngle, style);
        return null;
    }
}

/// <summary>It comes when the player does.</summary>
public class BattleEventPrefabUnitCreateInDis : BattleEventPrefab
{
    private float _distance = 60;

    public override bool OnBattlePrecreate() => false;

    public override void OnBattleUpdate()
    {
        if (!isCreated && IsPlayerWithin(_distance, 0.1f))
            Create();
    }

    protected override void ReadMore(int place) => _distance = Number(place, "distance", _distance);
}

/// <summary>It comes after so many seconds.</summary>
public class BattleEventPrefabUnitCreateInTime : BattleEventPrefab
{
    private float _time = 3;

    public override bool OnBattlePrecreate() => false;

    public override void OnBattleUpdate()
    {
        if (!isCreated && isPreConditionComplete && (_time -= GameTime.deltaTime) <= 0)
            Create();
    }

    protected override void ReadMore(int place) => _time = Number(place, "time", _time);

    protected override IReadOnlyList<Unit>? Make()
    {
        BattleUnitCreator.View(BattleUnitCreator.CreatePrefabUnit(Side, name, unitLevel, unitStar, position, faceAngle, style));
        return null;
    }
}

/// <summary>It waits in its place until other events are over.</summary>
public class BattleEventPrefabUnitValid : BattleEventPrefab
{
    protected override string loggedAs => "BattleEventPrefabUnitLazyValid";
    protected override void ReadMore(int place) => lazy = Yes(place, "lazy", true);
    protected override IReadOnlyList<Unit>? Make() => MakeAsleep();
}

/// <summary>It waits in its place until the player comes.</summary>
public class BattleEventPrefabUnitValidInDis : BattleEventPrefab
{
    private const float Near = 70;

    public BattleEventPrefabUnitValidInDis() => wakeDistance = Near;

    protected override string loggedAs => "BattleEventPrefabUnitLazyValidInDis";
    protected override void ReadMore(int place) => (wakeDistance, lazy) = (Number(place, "distance", Near), Yes(place + 1, "lazy", true));
    protected override IReadOnlyList<Unit>? Make() => MakeAsleep();
}
