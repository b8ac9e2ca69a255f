/// <summary>All who keep something for one battle. They begin before the first unit is made, and end when the battle is cleared away.</summary>
public static class BattleManagers
{
    /// <summary>
    /// In the order in which they end; they begin the other way round. Whoever gives things back ends before the one who takes them:
    /// friend cards, aiming, numbers on the field, units, objects, shots, buffs, effects, indicators, views, sounds.
    /// </summary>
    private static IBattleManager[] all =>
    [
        new Keeper(BattleFriendSkillPool.Init, BattleFriendSkillPool.Clear),
        new Keeper(UnitCreateHelper.BattleBegin, static () => { }),
        new Keeper(BattleUnitCreator.BattleBegin, static () => { }),
        new Keeper(TargetHelper.Clear, TargetHelper.Clear),
        new Keeper(BattleTextPopManager.Init, BattleTextPopManager.FreeAll),
        UnitManager.Create(),
        BattleAIMManager.Create(),
        BattleObjectManager.Create(),
        BulletManager.Create(),
        BuffManager.instance,
        EffectManager.Create(),
        new Keeper(static () => { }, SkillTargetIndicatorManager.Clear),
        new Keeper(BattleInGameViewMain.Init, BattleInGameViewMain.BattleQuit),
        new Keeper(static () => { }, static () => ZTAudioPlayer.instance.Live()?.ClearAll()),
    ];

    public static void Begin()
    {
        GameTime.BeginBattle();
        BattleTimer.Clear();
        Tell(all.Reverse(), m => m.BattleBegin());
    }

    public static void End()
    {
        BattleTimer.Clear();
        Tell(all, m => m.BattleEnd());
    }

    /// <summary>Each by itself: a fault in one must not leave the ships of another in the next battle.</summary>
    public static void Tell(IEnumerable<IBattleManager> managers, Action<IBattleManager> what)
    {
        foreach (var manager in managers)
            try
            {
                what(manager);
            }
            catch (Exception e)
            {
                EngineLog.Exception(e);
            }
    }

    /// <summary>For those of which there is no object.</summary>
    private sealed class Keeper(Action begin, Action end) : IBattleManager
    {
        public void BattleBegin() => begin();
        public void BattleEnd() => end();
    }
}
