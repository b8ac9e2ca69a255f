/// <summary>Escorts the ship that made it.</summary>
public class FrigateFollowUnitAI : LargeMovableUnitAI
{
    /// <summary>Null when it has none, or lost it.</summary>
    public Unit? leader => unit.creator != null && unit.creator.isAlive ? unit.creator : null;

    protected override void OnNew()
    {
        base.OnNew();
        Register<UnitAICmd_FrigateFollow_Idle>(UnitAICmdType.Idle, setAsDefaultCmd: true);
        Register<UnitAICmd_FrigateFollow_FreeAttack>(UnitAICmdType.FreeAttack);
        Register<UnitAICmd_Large_Mine>(UnitAICmdType.Mine);
        Register<UnitAICmd_Common_Stop>(UnitAICmdType.Stop);
        Register<UnitAICmd_Common_Leave>(UnitAICmdType.Leave);
        Register<UnitAICmd_FrigateFollow_MoveUp>(UnitAICmdType.MoveUp);
    }

    /// <summary>Its place in the formation.</summary>
    public Vector3 GetFollowPosition() => unit.creator is not AssembleUnit ship || ship == null
        ? unit.position
        : ship.position + ship.battleFrigateUnitList.GetPositionOffset(unit).Flat().Turned(ship.faceAngle).WithDepth(0);

    /// <summary>Goes there and looks where its leader looks.</summary>
    public void TakePlace()
    {
        destPosition = GetFollowPosition();
        destMoveStrategy.StartMoveToPosition(destPosition, destPosition + unit.creator!.up * ConstBattle.DirMoveDistance);
    }
}
