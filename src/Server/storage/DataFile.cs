using Microsoft.Data.Sqlite;

/// <summary>The file with all records. Each write is there as a whole or not at all, whatever ends the program.</summary>
internal sealed class DataFile : IDisposable
{
    private const int Version = 1, Busy = 5, Corrupt = 11, NotADatabase = 26;

    private readonly SqliteConnection _connection;
    private readonly SqliteCommand _begin, _commit, _rollback, _put, _remove;

    private DataFile(string path)
    {
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString());
        _connection.Open();
        try
        {
            // The file has one owner, who need not share the list of changes with anybody.
            Run("PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
            Run("BEGIN IMMEDIATE; CREATE TABLE IF NOT EXISTS record (owner TEXT, name TEXT, json TEXT, PRIMARY KEY (owner, name)) WITHOUT ROWID; COMMIT");
            using var version = Command("PRAGMA user_version");
            if (version.ExecuteScalar() is long and > Version)
                throw new SqliteException("It comes from a newer game.", NotADatabase);
            Run($"PRAGMA user_version = {Version}");
        }
        catch
        {
            _connection.Dispose();
            throw;
        }

        _begin = Command("BEGIN IMMEDIATE");
        _commit = Command("COMMIT");
        _rollback = Command("ROLLBACK");
        _put = Command("INSERT OR REPLACE INTO record VALUES ($owner, $name, $json)", "$owner", "$name", "$json");
        _remove = Command("DELETE FROM record WHERE owner = $owner AND name = $name", "$owner", "$name");
    }

    /// <summary>Opens the file and reads it. One that cannot be read is put aside, so that the game can be played.</summary>
    /// <param name="records">All that it holds.</param>
    /// <param name="asideAs">Where an unreadable one is now.</param>
    /// <returns>Null while another game has it.</returns>
    public static DataFile? Open(string path, out List<StoredRecord> records, out string? asideAs)
    {
        records = [];
        asideAs = null;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            return OpenAndRead(path, records);
        }
        catch (SqliteException e) when (e.SqliteErrorCode == Busy)
        {
            return null;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NotADatabase)
        {
            records.Clear();
            asideAs = $"{path}.{DateTime.UtcNow:yyyyMMdd-HHmmss}";
            File.Move(path, asideAs);
            if (File.Exists(path + "-wal"))
                File.Move(path + "-wal", asideAs + "-wal");
            return OpenAndRead(path, records);
        }
    }

    public void Write(IReadOnlyList<StoredRecord> changes)
    {
        if (changes.Count == 0)
            return;
        _begin.ExecuteNonQuery();
        try
        {
            foreach (var (owner, name, json) in changes)
            {
                var command = json is null ? _remove : _put;
                command.Parameters[0].Value = owner;
                command.Parameters[1].Value = name;
                if (json is not null)
                    command.Parameters[2].Value = json;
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

    private static DataFile OpenAndRead(string path, List<StoredRecord> records)
    {
        var file = new DataFile(path);
        try
        {
            using var all = file.Command("SELECT owner, name, json FROM record");
            using var rows = all.ExecuteReader();
            while (rows.Read())
                records.Add(new StoredRecord(rows.GetString(0), rows.GetString(1), rows.GetString(2)));
            return file;
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    private void Run(string sql)
    {
        using var command = Command(sql);
        command.ExecuteNonQuery();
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
