namespace Tilewind.Formats.Generators.Tables;

/// <summary>The class that holds a whole table in plain properties, and the ways between it and the view.</summary>
internal static class ObjectFormEmitter
{
    /// <summary>The rows of a configuration table, which are looked up by key. Other lists keep their order.</summary>
    private const string RowsField = "Values";

    public static void EmitClass(CodeText code, TableDefinition table)
    {
        string name = table.Name;
        code.AddSummary(table.Comment).Open($"public partial class {name}T");
        IEnumerable<string> properties = table.Fields.Select(
            field => $"{Attribute(field)}public {PropertyType(field)} {field.Name} {{ get; set; }}");
        code.Add(string.Join("\n\n", properties));

        if (table.IsRoot)
        {
            code.Add($$"""

                public byte[] SerializeToBinary()
                {
                    var builder = new FlatBufferBuilder(0x10000);
                    {{name}}.Finish{{name}}Buffer(builder, {{name}}.Pack(builder, this));
                    return builder.SizedByteArray();
                }

                public static {{name}}T DeserializeFromBinary(byte[] bytes) => TableFile.Open<{{name}}>(bytes).UnPack();
                """);
        }

        code.Close();
    }

    public static void EmitConversions(CodeText code, TableDefinition table)
    {
        string name = table.Name;
        code.Add($$"""
            public {{name}}T UnPack()
            {
                var form = new {{name}}T();
                UnPackTo(form);
                return form;
            }

            """);

        code.Open($"public void UnPackTo({name}T form)");
        foreach (FieldDefinition field in table.Fields)
            code.Add($"form.{field.Name} = {Read(field)};");
        code.Close().Add("");

        IEnumerable<string> arguments = table.Fields.Select(Write).Prepend("builder");
        code.Add($"public static Offset<{name}> Pack(FlatBufferBuilder builder, {name}T? form) => form == null");
        code.Add($"    ? default\n    : Create{name}(\n        {string.Join(",\n        ", arguments)});");
    }

    private static string Read(FieldDefinition field)
    {
        if (!field.IsList)
            return field.IsTable ? $"{field.Name}?.UnPack()" : field.Name;

        if (field.IsTable)
            return $"__p.UnPackAll<{field.Type}, {field.Type}T>({field.Offset})";

        return field.IsText ? $"__p.Texts({field.Offset})" : $"__p.Numbers<{field.Type}>({field.Offset})";
    }

    private static string Write(FieldDefinition field)
    {
        string value = "form." + field.Name;
        string pack = $"FBConfig.{field.Type}.Pack";
        if (field.IsTable)
        {
            string packList = field.Name == RowsField ? "PackSorted" : "PackAll";
            return field.IsList ? $"builder.{packList}({value}, {pack})" : $"{pack}(builder, {value})";
        }

        if (field.IsText)
            return field.IsList ? $"builder.Texts({value})" : $"builder.Text({value})";

        return field.IsList ? $"builder.Numbers({value})" : value;
    }

    private static string Attribute(FieldDefinition field) => field.RowOf == null ? "" : $"[RowOf(typeof({field.RowOf}))]\n";

    private static string PropertyType(FieldDefinition field)
    {
        string type = field.IsTable ? field.Type + "T" : field.Type;
        if (field.IsList)
            return $"List<{type}>?";

        return field.Scalar == null ? type + "?" : type;
    }
}
