using Tilewind.Formats.Messages.Database;

namespace Tilewind.Player.Database;

/// <summary>One stored record and the objects that stand for it.</summary>
internal sealed class DatabaseEntry(string typeName, string? key, Lazy<StoredRecord> stored)
{
    /// <summary>
    /// Objects that represented the record before it was overwritten. They receive its updates as long as they are referenced.
    /// </summary>
    private readonly List<WeakReference<object>> _followers = [];

    public DatabaseEntry(StoredRecord stored)
        : this(stored.TypeName!, stored.Key, new Lazy<StoredRecord>(stored))
    {
    }

    public string TypeName { get; } = typeName;

    public string? Key { get; private set; } = key;

    /// <summary>The record as last committed, which may still have to be encoded. Any thread may ask for it.</summary>
    public Lazy<StoredRecord> Stored { get; private set; } = stored;

    /// <summary>The object that loads return; null until the record is first loaded.</summary>
    public object? Record { get; private set; }

    public bool IsRemoved { get; set; }

    /// <summary>Replaces the stored record. The object itself stays as it is, since a worker may be writing it.</summary>
    public void Commit(StoredRecord stored) => Commit(stored.Key, new Lazy<StoredRecord>(stored));

    public void Commit(string? key, Lazy<StoredRecord> stored)
    {
        FinishEncoding();
        (Key, Stored) = (key, stored);
    }

    /// <summary>Call it before an object that stands for the record changes.</summary>
    public void FinishEncoding() => _ = Stored.Value;

    public void Attach(object record)
    {
        if (Record is not null && !ReferenceEquals(Record, record))
            _followers.Add(new WeakReference<object>(Record));

        Record = record;
        UpdateFollowers();
    }

    public void UpdateFollowers()
    {
        _followers.RemoveAll(follower => !follower.TryGetTarget(out object? target) || ReferenceEquals(target, Record));
        foreach (WeakReference<object> follower in _followers)
        {
            if (follower.TryGetTarget(out object? target))
                RecordCodec.CopyFields(Record!, target);
        }
    }
}
