/// <summary>Puts new units on the field: made, placed, appearing. For events, skills and scripts. Null after an error in the log.</summary>
public static class BattleUnitCreator
{
    private const string MineBuff = "BuffBuiltInMine";
    private const float SecondsBetweenViews = 10;

    private static float _lastView;

    static BattleUnitCreator() => GameLoop.onReset += BattleBegin;

    public static void BattleBegin() => _lastView = -99;

    public static Unit? CreateSimpleUnit(int playerId, string name, int level, int star, Vector3 position, float faceZ, string? style = null) =>
        CreateSimpleUnitEx(true, playerId, name, level, star, position, faceZ, style);

    public static Unit? CreateSimpleUnitEx(bool makeValid, int playerId, string name, int level, int star, Vector3 position,
        float faceZ, string? style = null) =>
        Place(Side(playerId) is { } side ? UnitManager.CreateSimpleUnit(side, name, level, star, style) : null, position, faceZ, makeValid);

    public static Unit? CreateSimpleUnitByCreator(Unit creator, string name, int level, int star, Vector3 position, float faceZ) =>
        CreateSimpleUnitByCreatorEx(true, creator, name, level, star, position, faceZ);

    public static Unit? CreateSimpleUnitByCreatorEx(bool makeValid, Unit creator, string name, int level, int star, Vector3 position, float faceZ) =>
        Place(UnitManager.CreateSimpleUnitByCreator(creator.player, name, level, star, creator), position, faceZ, makeValid);

    public static Unit? CreateSimpleUnitByModuleCarrier(Part carrierModule, string name, int level, int star, Vector3 position, float faceZ) =>
        Place(UnitManager.CreateSimpleUnitByCreator(carrierModule.unit!.player, name, level, star, carrierModule.unit, carrierModule), position, faceZ, true);

    public static Unit? CreatePrefabUnit(int playerId, string name, int level, int star, Vector3 position, float faceZ, string? style = null) =>
        CreatePrefabUnitEx(true, true, playerId, name, level, star, position, faceZ, style);

    /// <param name="appearEffect">Without it the ship only unfolds.</param>
    public static Unit? CreatePrefabUnitEx(bool makeValid, bool appearEffect, int playerId, string name, int level, int star,
        Vector3 position, float faceZ, string? style = null) =>
        Place(Side(playerId) is { } side ? UnitManager.CreatePrefabUnit(side, name, level, star, style) : null,
            position, faceZ, makeValid, appearEffect ? "" : "ZhanKai");

    public static Unit? CreatePrefabUnitByCreator(Unit creator, string name, int level, int star, Vector3 position, float faceZ, bool cameraFocusAnim = false)
    {
        var made = Place(UnitManager.CreatePrefabUnitByCreator(creator.player, name, level, star, creator), position, faceZ, true);
        if (cameraFocusAnim)
            View(made);
        return made;
    }

    /// <summary>The camera visits a newcomer, unless it has just been away for another one.</summary>
    public static void View(Unit? made)
    {
        if (made == null || GameTime.time - _lastView < SecondsBetweenViews)
            return;
        _lastView = GameTime.time;
        var view = new BattleCameraAnim(allowMergeToFocusIfNearby: true);
        view.AddTarget(new BattleCameraAnimTarget
        {
            target = made.sceneObject,
            borderSize = BattleCameraAnimTarget.CalcUnitBorder(made),
            expectDelaySeconds = BattleCameraAnimTarget.SecondsToAppear,
            expectValidSeconds = 2,
        });
        view.Play();
    }

    /// <summary>A fortress. The style is that of its ground; its units have their own.</summary>
    public static BattleUnitContainer? CreateUnitContainer(bool makeValid, int playerId, string name, string configFilename,
        int level, int star, Vector3 position, float faceZ, string? style = null)
    {
        if (Side(playerId) is not { } player)
            return null;
        var ground = BattleObjectManager.CreateObjectDirectly(name, player.faction, style, position, faceZ);
        if (ground == null)
            return null;
        var container = ground.Need<BattleUnitContainer>();
        container.Create(player, level, star, configFilename, null);
        if (makeValid)
            container.units.ForEach(static u => u.Valid());
        return container;
    }

    public static Unit? CreateMineUnit(string name, int level, int star, Vector3 position, float faceZ, string? style = null) =>
        Place(Mine(name, level, star, style), position, faceZ, true);

    /// <summary>There at once.</summary>
    public static Unit? CreateMineUnitBeforeBattleStart(string name, int level, int star, Vector3 position, float faceZ, string? style = null)
    {
        var made = Mine(name, level, star, style);
        if (made == null)
            return null;
        made.MoveCtrlResetPosition(position, faceZ);
        made.Valid();
        return made;
    }

    /// <summary>Most battles have three of them.</summary>
    private static PlayerData? Side(int playerId)
    {
        var side = Battle.players.ElementAtOrDefault(playerId);
        if (side is null)
            VaelLog.Error($"BattleUnitCreator: this battle has no side {playerId}");
        return side;
    }

    private static SimpleUnit? Mine(string name, int level, int star, string? style)
    {
        var made = Side(BattlePlayerId.PlayerId_EnvOther) is { } side ? UnitManager.CreateSimpleUnit(side, name, level, star, style) : null;
        if (made != null)
            Buff.CreateAndAddWithData2(made, null, MineBuff, MineBuff, BuffGetMode.Special, null, -1);
        return made;
    }

    private static Unit? Place(Unit? made, Vector3 position, float faceZ, bool makeValid, string playKeys = "")
    {
        if (made == null)
            return null;
        made.MoveCtrlResetPosition(position, faceZ);
        made.Appear(playKeys, makeValid);
        return made;
    }
}
