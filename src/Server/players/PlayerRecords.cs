using System.Text.Json.Serialization;

#pragma warning disable CS0649 // What the game is never given stays as it is read.

// What a player has. The fields have the short names by which the game reads them. Times are texts: milliseconds since 1970, or null.

/// <summary>Who somebody is on this server.</summary>
internal sealed class RoleRecord
{
    public string gid = "", nickName = "", avatar = "", created = "";
}

internal sealed class WalletRecord
{
    private const JsonNumberHandling AsText = JsonNumberHandling.WriteAsString | JsonNumberHandling.AllowReadingFromString;

    [JsonNumberHandling(AsText)] public int moneyStr, billStr, crystalStr;
}

internal sealed class BaseRecord
{
    public int level = 1, exp, talentTechPoint;
}

/// <summary>The tank, and room that was bought.</summary>
internal sealed class InfoRecord
{
    public int fuel, partCapacity, heroCapacity, customUnitCapacity, inventoryCapacity, fuelCapacity;
    public string fuelRefreshTS = "", dailyRefreshTS = "", weeklyRefreshTS = "";
}

internal sealed class ItemRecord
{
    public int id, a;
}

/// <summary>A number, a text and a time that are remembered. Only those that are no fixed set have a name.</summary>
internal sealed class StateRecord
{
    public int id, i;
    public string? n;
    public string s = "";
    public string? t;
}

internal sealed class PartRecord
{
    /// <summary>Quality, item level, level and stars.</summary>
    public int id, q, i, l = 1, s;

    public string n = "";

    /// <summary>Affixes, four characters each.</summary>
    public string a = "";

    public string? t, f;
}

/// <summary>A unit type: level 0 until its blueprints are complete.</summary>
internal sealed class UnitRecord
{
    public int id, l, s;
    public string n = "";

    /// <summary>Blueprints.</summary>
    public int b;

    /// <summary>Who sits in each slot, and how far the slot is built.</summary>
    public int[] i = [0, 0, 0], sl = [0, 0, 0];

    public List<DriverRecord> d = [];
}

internal sealed class DriverRecord
{
    public int id, q, l = 1, s;
    public string n = "";
}

internal sealed class ShipRecord
{
    public int id;

    /// <summary>The main frame.</summary>
    public int rootId;

    public string nickName = "";
    public string? skin;
    public List<SlotRecord> slots = [];
}

internal sealed class SlotRecord
{
    public string n = "";
    public int id;
}

internal sealed class PermissionRecord
{
    public int id, a;
    public string n = "";
}

internal sealed class RenownRecord
{
    public int id, a, l;

    /// <summary>The levels whose rewards were claimed.</summary>
    public List<bool>? c2;
}

internal sealed class CollectionRecord
{
    public int id, a;
    public string n = "";
    public string? r;
}

internal sealed class InventoryRecord
{
    public int id;
    public string n = "";
    public string? t, f;
}

/// <summary>What was bought for real money. Nothing is sold here, so it stays as it is but for the claims.</summary>
internal sealed class TopUpRecord
{
    public int vipLevel, topUpPoint, topUpCount;
    public bool contract1, contract2, cashContract1, cashContract2;
    public bool contract1CanSign = true, contract2CanSign = true, cashContract1CanSign = true, cashContract2CanSign = true;
    public int contract1Point, contract2Point;
    public string contract1EndTS = "", contract2EndTS = "", cashContract1ClaimTS = "", cashContract1EndTS = "", cashContract2ClaimTS = "", cashContract2EndTS = "";
    public bool advanceLevelFund, advanceMissionFund, advancePass, advanceEndlessPass;
    public List<bool> vipLevelRewardClaim = [];
}

internal sealed class PassRecord
{
    public int passPoint, passLevel, endlessPoint, endlessLevel;
}

/// <summary>Dialogs and lessons that the player has seen.</summary>
internal sealed class SeenRecord
{
    public List<string> dialog = [], tutorial = [];
}

/// <summary>A digit for each technology, in the order of their table.</summary>
internal sealed class TechRecord
{
    public string levels = "";
}
