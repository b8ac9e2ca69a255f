using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

/// <summary>
/// The file with all records. Each write is there as a whole or not at all, whatever ends the program. A copy lies beside it:
/// when the file is damaged, it is put aside and the copy takes its place.
/// </summary>
internal sealed class DataFile : IDisposable
{
    private const int Version = 2;

    // What SQLite says of a file that is no longer what was written.
    private const int Malformed = 1, Corrupt = 11, NotADatabase = 26, ReadError = 266, ShortRead = 522;

    private const int Busy = 5;

    private readonly SqliteConnection _connection;
    private readonly SqliteCommand _begin, _commit, _rollback, _put, _remove;

    private DataFile(string path, bool isNew)
    {
        if (isNew)
            File.WriteAllBytes(path, []);
        SafeFile.KeepPrivate(path);
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString());
        _connection.Open();
        try
        {
            // The file has one owner, who need not share the list of changes with anybody.
            Run("PRAGMA locking_mode = EXCLUSIVE");
            var version = Number("PRAGMA user_version");
            if (version > Version)
                throw new NewerDataException();

            // What was answered is on the disk: a power cut takes nothing back.
            Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
            if (isNew)
                Run("CREATE TABLE record (owner TEXT, name TEXT, json TEXT, sum TEXT, PRIMARY KEY (owner, name)) WITHOUT ROWID");
            else if (Number("SELECT count(*) FROM pragma_table_info('record')") == 3)
                Run("ALTER TABLE record ADD COLUMN sum TEXT");
            if (version < Version)
                Run($"PRAGMA user_version = {Version}");
            _begin = Command("BEGIN IMMEDIATE");
            _commit = Command("COMMIT");
            _rollback = Command("ROLLBACK");
            _put = Command("INSERT OR REPLACE INTO record (owner, name, json, sum) VALUES ($owner, $name, $json, $sum)", "$owner", "$name", "$json", "$sum");
            _remove = Command("DELETE FROM record WHERE owner = $owner AND name = $name", "$owner", "$name");
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
    }

    /// <summary>Opens the file and reads it. Where that cannot be done, what was saved of it takes its place.</summary>
    /// <param name="records">All that it holds.</param>
    /// <param name="rescue">What happened to an unreadable one; null when all is well.</param>
    /// <returns>Null while another game has it.</returns>
    /// <exception cref="NewerDataException">It is left as it is.</exception>
    public static DataFile? Open(string path, out List<StoredRecord> records, out Rescue? rescue)
    {
        rescue = null;
        records = [];
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            var isThere = File.Exists(path);
            if (isThere && TryRead(path, records) is { } sound)
                return sound;

            var savedAt = TakeCopy(path, ref records);
            if (isThere || savedAt is not null)
                rescue = new Rescue(isThere, savedAt);

            // Made before the old one goes, for the disk may be full.
            var beside = path + ".new";
            Make(beside, records);
            PutAside(path);
            File.Move(beside, path);
            return new DataFile(path, isNew: false);
        }
        catch (SqliteException e) when (e.SqliteErrorCode == Busy)
        {
            return null;
        }
    }

    /// <summary>Saves all records once more, beside the file.</summary>
    public static void Copy(string path, IReadOnlyList<StoredRecord> records)
    {
        var beside = CopyOf(path) + ".new";
        Make(beside, records);
        SafeFile.Replace(CopyOf(path), beside);
    }

    public void Write(IReadOnlyList<StoredRecord> changes)
    {
        if (changes.Count == 0)
            return;
        _begin.ExecuteNonQuery();
        try
        {
            foreach (var record in changes)
            {
                var command = record.json is null ? _remove : _put;
                command.Parameters[0].Value = record.owner;
                command.Parameters[1].Value = record.name;
                if (record.json is not null)
                {
                    command.Parameters[2].Value = record.json;
                    command.Parameters[3].Value = SumOf(record);
                }

                command.ExecuteNonQuery();
            }

            _commit.ExecuteNonQuery();
        }
        catch
        {
            // When the disk is full, SQLite has taken everything back itself.
            if (SQLitePCL.raw.sqlite3_get_autocommit(_connection.Handle) == 0)
                _rollback.ExecuteNonQuery();
            throw;
        }
    }

    public void Dispose() => _connection.Dispose();

    private static string CopyOf(string path) => path + ".copy";

    private static void Make(string path, IReadOnlyList<StoredRecord> records)
    {
        File.Delete(path + "-wal");
        using var file = new DataFile(path, isNew: true);
        file.Write(records);
    }

    /// <summary>Gives the time of the copy. Null when there is none, or none that can be read.</summary>
    private static DateTime? TakeCopy(string path, ref List<StoredRecord> records)
    {
        var copy = CopyOf(path);
        if (!File.Exists(copy))
            return null;
        var savedAt = File.GetLastWriteTimeUtc(copy);
        var saved = new List<StoredRecord>();
        if (TryRead(copy, saved) is not { } readable)
        {
            PutAside(copy);
            return null;
        }

        readable.Dispose();
        records = saved;
        return savedAt;
    }

    /// <summary>Null when the file is damaged. What could be read of it is in the list all the same.</summary>
    private static DataFile? TryRead(string path, List<StoredRecord> records)
    {
        DataFile? file = null;
        try
        {
            file = new DataFile(path, isNew: false);
            if (file.Read(records))
                return file;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Malformed or Corrupt or NotADatabase || e.SqliteExtendedErrorCode is ReadError or ShortRead)
        {
        }
        catch
        {
            file?.Dispose();
            throw;
        }

        file?.Dispose();
        return null;
    }

    /// <summary>False when something in it is not what was written.</summary>
    private bool Read(List<StoredRecord> records)
    {
        var isSound = true;
        var unmarked = new List<StoredRecord>();
        using (var all = Command("SELECT owner, name, json, sum FROM record"))
        using (var rows = all.ExecuteReader())
        {
            while (rows.Read())
            {
                var record = new StoredRecord(Text(0), Text(1), Text(2));

                // Earlier games wrote no sum.
                var isOld = rows.IsDBNull(3);
                if (isOld ? !JsonNode.TryParse(record.json!, out _, out _) : Text(3) != SumOf(record))
                {
                    isSound = false;
                    continue;
                }

                records.Add(record);
                if (isOld)
                    unmarked.Add(record);
            }

            string Text(int column) => rows.GetValue(column) as string ?? "";
        }

        // Whole records may be missing, too.
        using var check = Command("PRAGMA integrity_check(1)");
        if (!isSound || check.ExecuteScalar() is not "ok")
            return false;
        Write(unmarked);
        return true;
    }

    /// <summary>Nothing is ever written over what could not be read.</summary>
    private static void PutAside(string path)
    {
        var aside = $"{path}.{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
        foreach (var end in (string[])["", "-wal"])
            if (File.Exists(path + end))
                File.Move(path + end, aside + end);
    }

    private static string SumOf(StoredRecord record) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{record.owner}\n{record.name}\n{record.json}")));

    private void Run(string sql)
    {
        using var command = Command(sql);
        command.ExecuteNonQuery();
    }

    private long Number(string sql)
    {
        using var command = Command(sql);
        return (long)command.ExecuteScalar()!;
    }

    private SqliteCommand Command(string sql, params string[] parameters)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        foreach (var parameter in parameters)
            command.Parameters.Add(parameter, SqliteType.Text);
        return command;
    }
}

/// <summary>One thing that is kept, such as the parts of one player. Without a text it is to be removed.</summary>
internal sealed record StoredRecord(string owner, string name, string? json);

/// <summary>What became of damaged data.</summary>
/// <param name="isAside">They lie beside the new ones. Otherwise there were none at all.</param>
/// <param name="savedAt">When the copy was made that stands in for them, in universal time; null when there was none.</param>
internal sealed record Rescue(bool isAside, DateTime? savedAt);

/// <summary>The players' data belong to a later version of the game, which may keep more in them.</summary>
internal sealed class NewerDataException() : Exception("They were written by a newer game.");
