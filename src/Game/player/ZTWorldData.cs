using System.Diagnostics.CodeAnalysis;

/// <summary>All that belongs to the signed-in player, as his game server last told or as it was changed since.</summary>
public partial class ZTWorldData
{
    public const int scoreSafeCheck = 0;

    public static DataUserAuth user;
    public static DataAccount account;
    public static DataGenericUnitList units;
    public static DataPlayerBase playerBase;
    public static DataPartList parts;
    public static PartCapacityExtend capacityExtend;
    public static DataCustomUnitList customUnits;
    public static DataTopUp topUp;
    public static DataPlayerItemList items;
    public static DataPlayerCollectionList collections;
    public static DataPlayerPermissionList permissions;
    public static DataPlayerRenownList renowns;
    public static DataInventoryList inventories;
    public static DataPlayerStateList states;
    public static DataPlayerVarList vars;
    public static DataTalentTechList talentTech;
    public static DataPlayerInfo playerInfo;
    public static DataPassStateBase passState;
    public static DataScPlayerItemList scItems;
    public static DataScPlayerStateList scStates;
    public static DataHeartUpdate heart;
    public static DataMailList mails;
    public static DataUserState userState;

    /// <summary>His side in battles.</summary>
    public static PlayerData player;

    /// <summary>Everything is loaded.</summary>
    public static bool isDataOK;

    static ZTWorldData()
    {
        Reset();
        GameLoop.onReset += () =>
        {
            Reset();
            ClearPullMessages();
        };
    }

    public static int totalPartCapacity =>
        ConfigMisc._.PartCapacityBase + playerInfo.partCapacity + PartCapacityExtend.totalExtendCapacity + ConfigPrivilege.partCapacityAdd;

    public static int totalHeroCapacity =>
        ConfigMisc._.HeroCapacityBase + playerInfo.heroCapacity + HeroCapacityExtend.totalExtendCapacity + ConfigPrivilege.heroCapacityAdd;

    public static int totalInventoryCapacity => ConfigMisc._.InventoryCapacityBase + playerInfo.inventoryCapacity + ConfigPrivilege.inventoryCapacityAdd;
    public static int totalCustomUnitCapacity => ConfigMisc._.CustomUnitCapacityBase + playerInfo.customUnitCapacity + ConfigPrivilege.customUnitCapacityAdd;
    public static int totalFuelCapacity => playerInfo.maxFuel;

    /// <summary>Begins with empty lists. Before the login, whose reply they take.</summary>
    public static void Init()
    {
        Free();
        player.ClearSourceList();
        Reset();
        player.InitMain();
        VaelLog.MInfo("ZTWorldData", "Init");
        VaelNetworkTime.onHeart += heart.OnHeart;
        if (VaelSocketIOClient.main.Live() is { } line && line.socketIO != null)
            line.RegisterEvent("mail.new", mails.OnMailAdd);
    }

    public static void Clear() => isDataOK = false;

    /// <summary>Hears no more of the server.</summary>
    public static void Free()
    {
        VaelNetworkTime.onHeart -= heart.OnHeart;
        VaelSocketIOClient.main.Live()?.UnregisterEvent("mail.new", mails.OnMailAdd);
    }

    /// <summary>Called twice a second in the lobby.</summary>
    public static void TimeRefresh()
    {
        if (SessionLink.isLoginOK())
            playerBase.CheckLevelUp();
    }

    // Nothing happens at these moments yet.
    public static void TimeRefreshPerMinute() { }
    public static void TimeRefreshOnMinute() { }
    public static void TimeRefresh20PerSecond(int counter) { }

    public static void LazyPushScore()
    {
        if (SessionLink.isLoginOK())
            customUnits.LazyPushScore();
    }

    public static void LazyPush()
    {
        if (SessionLink.isLoginOK())
            customUnits.LazyPush();
    }

    public static void InitPush(Action<IVaelRequest> reqCollecter) => customUnits.InitPush(reqCollecter);

    public static bool HasNewMail() => heart.newMailCount > 0;

    [MemberNotNull(nameof(user), nameof(account), nameof(units), nameof(playerBase), nameof(parts), nameof(capacityExtend), nameof(customUnits), nameof(topUp),
        nameof(items), nameof(collections), nameof(permissions), nameof(renowns), nameof(inventories), nameof(states), nameof(vars), nameof(talentTech),
        nameof(playerInfo), nameof(passState), nameof(scItems), nameof(scStates), nameof(heart), nameof(mails), nameof(userState), nameof(player))]
    private static void Reset()
    {
        user = new();
        account = new();
        units = new(PlayerType.MainUser);
        playerBase = new();
        parts = new();
        capacityExtend = new();
        customUnits = new(parts);
        topUp = new();
        items = new();
        collections = new();
        permissions = new();
        renowns = new();
        inventories = new();
        states = new();
        vars = new();
        talentTech = new();
        playerInfo = new();
        passState = new();
        scItems = new();
        scStates = new();
        heart = new();
        mails = new();
        userState = new();
        player = new();
        isDataOK = false;

        // Of an earlier player.
        PartCapacityExtend.Clear();
        HeroCapacityExtend.Clear();
    }
}
