namespace Tilewind.Formats.Generators.Tables;

/// <summary>All schema files together, with the rules that reach across them checked.</summary>
internal sealed class Schema
{
    private static readonly string[] s_listTypes = ["string", "int", "float"];

    private readonly Dictionary<string, TableDefinition> _tables = new(StringComparer.Ordinal);
    private readonly List<SchemaException> _errors = [];

    public Schema(IReadOnlyCollection<SchemaFile> files)
    {
        foreach (TableDefinition table in files.SelectMany(file => file.Tables))
        {
            AddTable(table);
            if (table.IsConfig)
                AddTable(table.CreateDictionary());
        }

        foreach (SchemaToken root in files.SelectMany(file => file.Roots))
            MarkRoot(root);

        foreach (TableDefinition table in _tables.Values)
            CheckFields(table);

        // Half a file lets fields elsewhere look wrong: then only the half file counts.
        List<SchemaException> unreadable = files.Select(file => file.Error).OfType<SchemaException>().ToList();
        Errors = unreadable.Count > 0 ? unreadable : _errors;
    }

    public IReadOnlyList<SchemaException> Errors { get; }

    public IEnumerable<TableDefinition> Tables => _tables.Values.OrderBy(table => table.Name, StringComparer.Ordinal);

    public TableDefinition TableOf(FieldDefinition field) => _tables[field.Type];

    private void AddTable(TableDefinition table)
    {
        if (_tables.ContainsKey(table.Name))
            _errors.Add(new SchemaException(table.Place, $"There are two tables '{table.Name}'"));
        else
            _tables.Add(table.Name, table);

        if (table.IsConfig && table.Key == null)
            _errors.Add(new SchemaException(table.Place, $"'{table.Name}' is a config and needs a key"));
    }

    private void MarkRoot(SchemaToken root)
    {
        if (_tables.TryGetValue(root.Text, out TableDefinition? table))
            table.IsRoot = true;
        else
            _errors.Add(new SchemaException(root.Place, $"There is no table '{root.Text}'"));
    }

    /// <summary>Drops the fields that make no sense, so that the compiler does not stumble over them again.</summary>
    private void CheckFields(TableDefinition table)
    {
        var names = new HashSet<string>(StringComparer.Ordinal);
        foreach (FieldDefinition field in table.Fields.ToList())
        {
            if (Complain(field, names) is not { } complaint)
                continue;

            table.Fields.Remove(field);
            _errors.Add(new SchemaException(field.Place, complaint));
        }
    }

    private string? Complain(FieldDefinition field, HashSet<string> namesAbove)
    {
        if (field.IsTable && !_tables.ContainsKey(field.Type))
            return $"There is no type '{field.Type}' for '{field.SchemaName}'";

        if (field.IsList && !field.IsTable && !s_listTypes.Contains(field.Type))
            return $"'{field.SchemaName}' cannot be a list of {field.Type}, only of tables, string, int or float";

        if (field.IsKey && (field.Slot != 0 || field.IsList || !field.IsText))
            return $"The key '{field.SchemaName}' has to be the first field and a string";

        if (field.RowOf is { } target && (!field.IsText || !_tables.ContainsKey(target)))
            return $"'{field.SchemaName}' cannot name a row of '{target}'";

        return namesAbove.Add(field.Name) ? null : $"There are two fields '{field.Name}'";
    }
}
