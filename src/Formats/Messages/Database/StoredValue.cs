using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Database;

/// <summary>A record, a list or a plain value in the local database. <see cref="Kind"/> says which member holds it.</summary>
[Message]
public partial class StoredValue
{
    /// <summary>The property that holds the value; null for a list item and for a top-level record.</summary>
    [Field(1)] public string? Name { get; set; }

    [Field(2)] public StoredValueKind Kind { get; set; }

    [Field(3)] public string? Text { get; set; }

    [Field(4)] public long Integer { get; set; }

    [Field(5)] public double Number { get; set; }

    [Field(6)] public byte[]? Cipher { get; set; }

    /// <summary>The fields of a record or the items of a list.</summary>
    [Field(7)] public List<StoredValue>? Items { get; set; }
}
