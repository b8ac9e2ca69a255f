using Microsoft.Data.Sqlite;

/// <summary>A signed-in player whose game makes its changes itself and then tells the server, as the real one does.</summary>
public abstract class GameTest : ServerTest
{
    private readonly Queue<(string ev, JsonNode body)> _queued = [];

    /// <summary>Signs in, takes over all that the server has, and builds the first ships.</summary>
    protected void Play()
    {
        LogIn();
        var data = Pull();
        ZTWorldData.Init();
        ZTWorldData.OnDataPulling(data);
        ZTWorldData.userState._RspFillData(data);
        ZTWorldData.OnDataFillStart();
        ZTWorldData.OnDataPullingSegment(data);
        ZTWorldData.OnDataFillEnd();
        ZTWorldData.passState.pointLevel = ServiceRecord.GetPointLevels();
        ZTWorldData.passState.FillData(data);

        SessionLink.isLoginOK = () => true;
        SessionLink.newRequest = NewBody;
        SessionLink.change = SessionLink.changeAlways = (ev, changes) =>
        {
            _queued.Enqueue((ev, Changed(changes)));
            return null;
        };
        ZTWorldData.parts.Check(ZTWorldData.customUnits, saveData: true);
        ZTWorldData.customUnits.Check(isMyData: true);
        SendQueued();
    }

    /// <summary>A player who has come far: the server's data are changed behind its back.</summary>
    protected void PlayAs(string changes)
    {
        Play();
        game.Free();
        server.Dispose();
        using (var file = new SqliteConnection($"Data Source={DataFolder.persistent}/players.db;Pooling=False"))
        {
            file.Open();
            foreach (var (name, change) in JsonNode.Parse(changes) is var all ? all.names.Zip(all.items) : [])
            {
                using var command = file.CreateCommand();
                command.CommandText = "UPDATE record SET json = $json, sum = NULL WHERE owner = $owner AND name = $name";
                command.Parameters.AddWithValue("$json", $"{change}");
                command.Parameters.AddWithValue("$owner", role);
                command.Parameters.AddWithValue("$name", name);
                Assert.That(command.ExecuteNonQuery(), Is.EqualTo(1), name);
            }
        }

        Restart();
        Play();
    }

    /// <summary>The request that the game makes of such changes. They hold here at once.</summary>
    protected JsonNode Changed(Func<JsonNode, bool> changes)
    {
        var body = NewBody();
        Assert.That(DataChange.All(body, () => changes(body)), "The game itself refused.");
        return body;
    }

    /// <summary>The request that begins a battle, with its price.</summary>
    protected JsonNode StartOf(string mission)
    {
        var morale = Math.Min(ZTWorldData.scItems.GetAmount("MoraleIndex"), 1000);
        var start = Changed(body => ZTWorldData.playerInfo.AS_FuelCost(ConfigMisc._.BattleFuelCost, body)
            && ZTWorldData.scItems.AS_Cost(new PlayerItemChange("MoraleIndex", morale), body));
        start["kind"] = "Mission";
        start["name"] = mission;
        return start;
    }

    /// <summary>Gives the number of requests that there were.</summary>
    protected int SendQueued()
    {
        var count = _queued.Count;
        while (_queued.TryDequeue(out var request))
            Assert.That(Code(Ask(request.ev, request.body)), Is.Zero, request.ev);
        return count;
    }

    protected static JsonNode With(JsonNode body, string field, JsonNode value)
    {
        var other = body.Copy();
        other[field] = value;
        return other;
    }

    protected static JsonNode Without(JsonNode body, string field)
    {
        var other = body.Copy();
        other.Remove(field);
        return other;
    }

    /// <summary>Game and server have the same.</summary>
    protected void AssertInStep()
    {
        var server = new PlayerRecords();
        server.Read(Pull());
        Assert.That(
            Text(server.account, server.playerBase, server.playerInfo, server.items, server.parts, server.units, server.customUnits, server.talentTech),
            Is.EqualTo(Text(ZTWorldData.account, ZTWorldData.playerBase, ZTWorldData.playerInfo, ZTWorldData.items,
                ZTWorldData.parts, ZTWorldData.units, ZTWorldData.customUnits, ZTWorldData.talentTech)));
    }

    private static string Text(
        DataAccount account, DataPlayerBase home, DataPlayerInfo info, DataPlayerItemList items, DataPartList parts,
        DataGenericUnitList units, DataCustomUnitList ships, DataTalentTechList techs)
    {
        var lines = new List<string>
        {
            $"money {account.money}, bills {account.bill}", $"base {home.ToMD5RawString()}", $"fuel {info.fuel}", $"technologies {techs}",
        };
        lines.AddRange(InfoPlayerItem.itemDictById.Values.Select(item => $"{item.name} {items[item.name]}"));
        lines.AddRange(parts.all.Values.OrderBy(part => part.id).Select(part => part.ToSimpleString(true)));
        lines.AddRange(from unit in units.allUnits.Values
                       let seats = string.Join(' ', unit.driverInstall.Concat(unit.slotLevel))
                       let pilots = string.Join(' ', unit.drivers.Values.OrderBy(d => d.id).Select(d => d.ToJsonObject()))
                       select $"{unit.name} {unit.level} {unit.blueprint} {seats} {pilots}");
        lines.AddRange(from ship in ships.all.Values
                       orderby ship.id
                       let slots = string.Join(' ', ship.slots.Where(slot => parts.all.ContainsKey(slot.id)))
                       select $"{ship.id} {ship.nickName} {ship.rootId} {slots}");
        return string.Join('\n', lines);
    }
}
