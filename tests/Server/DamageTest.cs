using Microsoft.Data.Sqlite;

/// <summary>What becomes of the players' file when a disk, another program or a power cut has spoilt it.</summary>
public class DamageTest : ServerTest
{
    private const int Version = 60; // where the file says which game wrote it

    private static string file => Path.Combine(DataFolder.persistent, "players.db");

    [TestCase(40)]
    public void WhicheverByteIsSpoiltThePlayerHasWhatHeHad(int bytes)
    {
        var last = TradeAndLeave();
        var sound = File.ReadAllBytes(file);
        for (var i = 0; i < bytes; i++)
        {
            var (place, spoilt) = (EngineRandom.Range(0, sound.Length), (byte[])sound.Clone());
            if (place is >= Version and < Version + 4)
                continue;
            spoilt[place] ^= (byte)(1 << EngineRandom.Range(0, 8));
            File.WriteAllBytes(file, spoilt);
            Restart();
            LogIn();
            Assert.That($"{Pull()}", Is.EqualTo(last), $"byte {place}");
            game.Free();
            server.Dispose();
        }
    }

    [Test]
    public void ThePlayerHearsFromWhenHisFleetIsAndTheOldFileStays()
    {
        var last = TradeAndLeave();
        Spoil("parts");
        var spoilt = File.ReadAllBytes(file);
        Restart();
        var told = Info()["rescue"]!["savedTS"]!.asString;
        Assert.That(VaelDateTime.TimestampToDateTime(told), Is.EqualTo(DateTime.Now).Within(TimeSpan.FromMinutes(5)));
        Assert.That(Directory.GetFiles(DataFolder.persistent, "players.db.2*").Select(File.ReadAllBytes), Has.Some.EqualTo(spoilt));
        LogIn();
        Assert.That($"{Pull()}", Is.EqualTo(last));
        Assert.That(Info().Has("rescue"), Is.False, "he has read it");
    }

    [Test]
    public void WithoutACopyAllThatCanBeReadStays()
    {
        TradeAndLeave();
        File.Delete(file + ".copy");
        Spoil("talentTech");
        Restart();
        Assert.That(Info()["rescue"]!["savedTS"]!.asString, Is.Empty);
        LogIn();
        Assert.That(Pull()["account"]!["moneyStr"]!.asString, Is.EqualTo("0"), "a newcomer would have more");
    }

    [Test]
    public void WhoeverComesAfterTheDamageGetsNobodyElsesFleet()
    {
        TradeAndLeave();
        var owner = (account, role);
        File.Delete(file + ".copy");
        Spoil("ids");
        Restart();
        LogIn("device-2");
        Assert.That(new[] { account, role }, Is.Unique.And.No.Member(owner.account).And.No.Member(owner.role));
        game.Free();
        LogIn();
        Assert.That((account, role), Is.EqualTo(owner));
    }

    [Test]
    public void DataOfAnOlderGameGoOn()
    {
        var last = TradeAndLeave();
        Run("ALTER TABLE record DROP COLUMN sum; PRAGMA user_version = 1");
        File.Delete(file + ".copy");
        Restart();
        Assert.That(Info().Has("rescue"), Is.False);
        LogIn();
        Assert.That($"{Pull()}", Is.EqualTo(last));
    }

    [Test]
    public void NobodyElseReadsThePlayersData()
    {
        LogIn();
        if (!OperatingSystem.IsWindows())
            Assert.That(Directory.GetFiles(DataFolder.persistent, "players.db*").Select(File.GetUnixFileMode),
                Is.All.EqualTo(UnixFileMode.UserRead | UnixFileMode.UserWrite));
    }

    [Test]
    public void DataOfANewerGameAreLeftAlone()
    {
        TradeAndLeave();
        Run("PRAGMA user_version = 99");
        var newer = File.ReadAllBytes(file);
        Restart();
        Assert.That(Code(Info()), Is.EqualTo(RspCode.DataFromNewerGame));
        Assert.That(Code(Call("user/newGuest", new JsonNode())), Is.EqualTo(RspCode.DataFromNewerGame));
        server.Dispose();
        Assert.That(File.ReadAllBytes(file), Is.EqualTo(newer));
    }

    /// <summary>Gives what the player then has.</summary>
    private string TradeAndLeave()
    {
        LogIn();
        var trade = NewBody();
        trade["accountCosts"] = JsonNode.Parse("""[{"type": "money", "amount": 10000}]""");
        trade["playerItemAdds"] = JsonNode.Parse("""[{"id": 2, "old": 0, "amount": 1}]""");
        Assert.That(Code(Ask("account.moneyToToken", trade)), Is.Zero);
        var all = $"{Pull()}";
        game.Free();
        server.Dispose();
        return all;
    }

    private JsonNode Info() => Call("entry/info", new JsonNode { ["v"] = ZTConst.version });

    private static void Spoil(string record) => Run($"UPDATE record SET json = replace(json, '\"', '''') || ' ' WHERE name = '{record}'");

    private static void Run(string sql)
    {
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
