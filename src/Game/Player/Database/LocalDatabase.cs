using System.Runtime.CompilerServices;
using Tilewind.Formats.Messages.Database;

namespace Tilewind.Player.Database;

/// <summary>
/// A small object database in one file. The game uses it through <see cref="DbManager"/>, on the main thread only.
/// </summary>
/// <remarks>
/// A record that was loaded or added is attached: it stands for the stored record and shows every later commit. It becomes
/// invalid when the stored record is removed. A change commits in memory at once and reaches the disk on a worker; one that
/// throws leaves nothing behind.
/// </remarks>
public sealed class LocalDatabase
{
    public const string FileName = "Records.db";
    public const string KeyFileName = "Records.key";

    private readonly ConditionalWeakTable<object, DatabaseEntry> _attached = [];
    private readonly List<DatabaseEntry> _entries;
    private readonly DatabaseFile _file;
    private readonly RecordCodec _codec;

    /// <summary>Opens the database in a folder and migrates a file of an older schema version.</summary>
    /// <exception cref="InvalidDataException">A newer version of the game wrote the file.</exception>
    /// <exception cref="IOException">The file cannot be read.</exception>
    public LocalDatabase(string folder)
    {
        _file = new DatabaseFile(Path.Combine(folder, FileName));
        _codec = new RecordCodec(new SecretCipher(Path.Combine(folder, KeyFileName)));
        StoredDatabase stored = _file.Read() ?? new StoredDatabase { SchemaVersion = DatabaseSchema.Version };
        if (stored.SchemaVersion > DatabaseSchema.Version)
            throw new InvalidDataException($"The database has version {stored.SchemaVersion}, above {DatabaseSchema.Version}");

        _entries = (stored.Records ?? []).ConvertAll(static record => new DatabaseEntry(record));
        if (stored.SchemaVersion == DatabaseSchema.Version)
            return;

        EventScoreMigration.Run(stored, this);
        WriteFile();
    }

    /// <summary>False only for an attached record whose stored record was removed.</summary>
    public bool IsValid(object record) => !_attached.TryGetValue(record, out DatabaseEntry? entry) || !entry.IsRemoved;

    /// <summary>Returns a detached copy, which later changes of the stored record do not reach.</summary>
    public T Snapshot<T>(T record)
        where T : class =>
        (T)_codec.Decode(record.GetType(), _codec.Encode(record));

    /// <summary>The records of a type in stored order.</summary>
    public IEnumerable<T> All<T>()
        where T : class =>
        EntriesOf(typeof(T)).Select(Load<T>);

    public T? Find<T>(string? key)
        where T : class =>
        FindEntry(typeof(T), key) is { } entry ? Load<T>(entry) : null;

    /// <summary>
    /// Adds all of the records or none. A record whose primary key is stored already overwrites the stored one.
    /// </summary>
    public void Add(IEnumerable<object> records)
    {
        // Only encoding can fail, so it comes before the first change.
        List<(object Record, StoredRecord Stored)> encoded = [.. records.Select(record => (record, Encode(record)))];
        foreach ((object record, StoredRecord stored) in encoded)
        {
            DatabaseEntry? entry = FindEntry(record.GetType(), stored.Key);
            if (entry is null)
                _entries.Add(entry = new DatabaseEntry(stored));

            entry.Commit(stored);
            Attach(entry, record);
        }

        WriteFile();
    }

    /// <summary>
    /// Adds one record as <see cref="Add"/> does, but leaves its encoding to the worker. It is for large records without secrets.
    /// </summary>
    public void AddLarge(object record)
    {
        Type type = record.GetType();
        string? key = DatabaseSchema.KeyOf(record);
        var stored = new Lazy<StoredRecord>(() => Encode(record));
        DatabaseEntry? entry = FindEntry(type, key);
        if (entry is null)
            _entries.Add(entry = new DatabaseEntry(DatabaseSchema.NameOf(type), key, stored));
        else
            entry.Commit(key, stored);

        Attach(entry, record);
        WriteFile();
    }

    /// <summary>Runs an action on an attached record and commits what it set. If it throws, the record is rolled back.</summary>
    public void Update<T>(T record, Action<T> action)
        where T : class
    {
        DatabaseEntry entry = EntryOf(record);
        entry.FinishEncoding();
        try
        {
            action(record);
            entry.Commit(Encode(record));
        }
        catch
        {
            RecordCodec.CopyFields(_codec.Decode(record.GetType(), entry.Stored.Value.Content!), record);
            throw;
        }
        finally
        {
            entry.Attach(record);
        }

        WriteFile();
    }

    /// <exception cref="InvalidOperationException">The record is not attached, or was removed before.</exception>
    public void Remove(object record) => RemoveEntries([EntryOf(record)]);

    public void RemoveAll<T>() => RemoveEntries([.. EntriesOf(typeof(T))]);

    public void RemoveAll() => RemoveEntries([.. _entries]);

    /// <summary>Returns when all commits are on disk.</summary>
    public void Flush() => _file.Flush();

    private IEnumerable<DatabaseEntry> EntriesOf(Type type)
    {
        string typeName = DatabaseSchema.NameOf(type);
        return _entries.Where(entry => entry.TypeName == typeName);
    }

    private DatabaseEntry? FindEntry(Type type, string? key) =>
        EntriesOf(type).FirstOrDefault(entry => key is not null && entry.Key == key);

    private DatabaseEntry EntryOf(object record) => _attached.TryGetValue(record, out DatabaseEntry? entry) && !entry.IsRemoved
        ? entry
        : throw new InvalidOperationException($"This {record.GetType().Name} is not stored in the database");

    private T Load<T>(DatabaseEntry entry)
    {
        if (entry.Record is null)
            Attach(entry, _codec.Decode(typeof(T), entry.Stored.Value.Content!));

        return (T)entry.Record!;
    }

    private void Attach(DatabaseEntry entry, object record)
    {
        entry.Attach(record);
        _attached.AddOrUpdate(record, entry);
    }

    private StoredRecord Encode(object record) => new()
    {
        TypeName = DatabaseSchema.NameOf(record.GetType()),
        Key = DatabaseSchema.KeyOf(record),
        Content = _codec.Encode(record),
    };

    private void RemoveEntries(List<DatabaseEntry> entries)
    {
        entries.ForEach(static entry => entry.IsRemoved = true);
        _entries.RemoveAll(static entry => entry.IsRemoved);
        _file.DeleteBackup();
        WriteFile();
    }

    private void WriteFile()
    {
        List<Lazy<StoredRecord>> records = _entries.ConvertAll(static entry => entry.Stored);
        _file.WriteInBackground(() => new StoredDatabase
        {
            SchemaVersion = DatabaseSchema.Version,
            Records = records.ConvertAll(static record => record.Value),
        });
    }
}
