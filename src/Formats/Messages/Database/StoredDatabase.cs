using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Database;

/// <summary>The content of the local database file.</summary>
[Message]
public partial class StoredDatabase
{
    [Field(1)] public int SchemaVersion { get; set; }

    /// <summary>The top-level records of all types, in the order in which they were added.</summary>
    [Field(2)] public List<StoredRecord>? Records { get; set; }
}
