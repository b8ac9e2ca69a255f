/// <summary>What becomes of the ships: the driver hears it first, and tells events, minds and all who listen.</summary>
public partial class BattleFramework
{
    private const string MoraleBuff = "BuffBuiltInMorale";

    private static void OnUnitCreate(Unit unit)
    {
        Tell(unit, static (e, unit) => e.OnUnitCreate(unit));
        Battle.Send(BattleMessage.UnitCreate, unit);
    }

    private static void OnUnitValid(Unit unit)
    {
        Tell(unit, static (e, unit) => e.OnUnitValid(unit));
        Battle.Send(BattleMessage.UnitValid, unit);
        if (Battle.isPlaying)
        {
            GiveMind(unit);
            OnUnitPrepared(unit);
        }

        if (unit.player.GetSimMoraleBuffValue() is not 0 and var morale)
            Buff.CreateAndAddWithData2(unit, null, MoraleBuff, MoraleBuff, BuffGetMode.Special, morale, -1);
    }

    private static void OnUnitLeave(Unit unit)
    {
        Guard(unit, static unit => unit.aiLogic.Live()?.OnUnitLeave(), nameof(OnUnitLeave));
        ViewOf(unit).Live()?.OnUnitLeave();
        BattleInGameViewMain.OnUnitLeave(unit);
        Tell(unit, static (e, unit) => e.OnUnitLeave(unit));
        Battle.Send(BattleMessage.UnitLeave, unit);
        if (unit is AssembleUnit)
            BattleFriendSkillPool.RefreshCards(unit.playerId);
        if (unit.isDie && unit.isMine)
            statistics.mineKill++;
    }

    private static void OnUnitWreckage(Unit unit)
    {
        Tell(unit, static (e, unit) => e.OnUnitWreckage(unit));
        Battle.Send(BattleMessage.UnitWreckage, unit);
    }

    private static void OnUnitFree(Unit unit)
    {
        if (unit.aiLogic != null)
        {
            Guard(unit, static unit => unit.aiLogic.OnUnitFree(), nameof(OnUnitFree));
            unit.aiLogic.enabled = false;
        }

        ViewOf(unit).Live()?.OnUnitFree();
        Tell(unit, static (e, unit) => e.OnUnitFree(unit));
        Battle.Send(BattleMessage.UnitFree, unit);
    }

    private static void GiveMind(Unit unit) => Guard(unit, static unit =>
    {
        unit.aiLogic.enabled = true;
        UnitAILogicFactory.CreateAI(unit);
        unit.aiLogic.Init();
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(unit);
        ViewOf(unit).Live()?.Init();
    });

    /// <summary>It is there and the battle runs: from now on it acts by itself.</summary>
    private static void OnUnitPrepared(Unit unit)
    {
        var isReady = Guard(unit, static unit =>
        {
            unit.aiLogic.OnUnitPrepared();
            ViewOf(unit).Live()?.OnUnitPrepared();
        });
        if (!isReady)
            return;
        Tell(unit, static (e, unit) => e.OnUnitPrepared(unit));
        Battle.Send(BattleMessage.UnitPrepared, unit);
        if (unit is AssembleUnit)
            BattleFriendSkillPool.RefreshCards(unit.playerId);
    }

    /// <summary>Small craft have none.</summary>
    private static BattleUnitInGameViewCtrl? ViewOf(Unit unit) => unit.viewCtrl.Live() as BattleUnitInGameViewCtrl;

    /// <summary>The battle is over.</summary>
    private static void Halt(Unit unit)
    {
        if (unit.aiLogic.Live()?.unitAI is not { } ai)
            return;
        ai.ClearCmd(clearCurrent: true, callExit: true);
        if (!unit.isMine)
            ai.PushCmd(UnitAICmdType.Stop);
    }

    /// <summary>One ship that cannot think must hold up nobody else: neither the begin of the battle, nor its end, nor who commands after a loss.</summary>
    private static bool Guard(Unit unit, Action<Unit> tell, string step = nameof(OnUnitPrepared))
    {
        try
        {
            tell(unit);
            return true;
        }
        catch (Exception e)
        {
            VaelLog.Error($"BattleFramework.{step} exception:  unit={unit.name}: ", e);
            return false;
        }
    }
}
