namespace Tilewind.Formats.Generators.Tables;

/// <summary>One table as the schema declares it, or the dictionary of a table that has one.</summary>
internal sealed class TableDefinition(string name, Place place)
{
    public string Name { get; } = name;

    public Place Place { get; } = place;

    public string Comment { get; set; } = "";

    /// <summary>True for a table of rows, which a dictionary holds.</summary>
    public bool IsConfig { get; set; }

    /// <summary>True for a part of a row that overrides can name as well.</summary>
    public bool IsListed { get; set; }

    /// <summary>True when a file can consist of this table.</summary>
    public bool IsRoot { get; set; }

    /// <summary>The table whose rows this dictionary holds.</summary>
    public TableDefinition? Row { get; private set; }

    /// <summary>The number of slots, those of removed fields included.</summary>
    public int SlotCount { get; set; }

    public List<FieldDefinition> Fields { get; } = [];

    public FieldDefinition? Key => Fields.FirstOrDefault(candidate => candidate.IsKey);

    public TableDefinition CreateDictionary() => new(Name + "Dict", Place)
    {
        Comment = $"All rows of {Name}.",
        IsRoot = true,
        Row = this,
        SlotCount = 2,
        Fields =
        {
            new FieldDefinition("values", 0, Name, isList: true, Place) { Comment = "In ordinal order of their key." },
            new FieldDefinition("hash", 1, "string", isList: false, Place) { Comment = "Changes with the content." },
        },
    };
}
