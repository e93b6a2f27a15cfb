using Tilewind.Formats.Messages.Database;

namespace Tilewind.Player.Database;

/// <summary>One stored record and the objects that stand for it.</summary>
internal sealed class DatabaseEntry(StoredRecord stored)
{
    /// <summary>
    /// Objects that represented the record before it was overwritten. They receive its updates as long as they are referenced.
    /// </summary>
    private readonly List<WeakReference<object>> _followers = [];

    /// <summary>The record as last committed. A commit replaces the object, since a worker may be writing it.</summary>
    public StoredRecord Stored { get; set; } = stored;

    /// <summary>The object that loads return; null until the record is first loaded.</summary>
    public object? Record { get; private set; }

    public bool IsRemoved { get; set; }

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
