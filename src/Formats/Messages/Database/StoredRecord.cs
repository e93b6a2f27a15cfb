using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Database;

/// <summary>One top-level record of the local database.</summary>
[Message]
public partial class StoredRecord
{
    [Field(1)] public string? TypeName { get; set; }

    /// <summary>The primary key; null for a type that has none.</summary>
    [Field(2)] public string? Key { get; set; }

    /// <summary>A serialized <see cref="StoredValue"/>. It stays in bytes so that opening the file decodes no record.</summary>
    [Field(3)] public byte[]? Content { get; set; }
}
