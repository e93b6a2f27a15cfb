namespace Tilewind.Formats.Generators.Tables;

/// <summary>The static members of a view that write a table piece by piece.</summary>
internal static class BuilderEmitter
{
    public static void Emit(CodeText code, TableDefinition table)
    {
        string name = table.Name;
        code.Add($"public static void Start{name}(FlatBufferBuilder builder) => builder.StartTable({table.SlotCount});\n");
        foreach (FieldDefinition field in table.Fields)
            EmitField(code, field);

        EmitEnd(code, table);
        EmitCreate(code, table);
        if (table.Key != null)
            EmitKeyed(code, name);

        if (!table.IsRoot)
            return;

        code.Add($$"""
            public static void Finish{{name}}Buffer(FlatBufferBuilder builder, Offset<{{name}}> root) =>
                builder.Finish(root.Value);

            public static void FinishSizePrefixed{{name}}Buffer(FlatBufferBuilder builder, Offset<{{name}}> root) =>
                builder.FinishSizePrefixed(root.Value);

            """);
    }

    private static void EmitField(CodeText code, FieldDefinition field)
    {
        string write = !field.IsList && field.Scalar is { } scalar
            ? $"builder.Add{scalar.Accessor}({field.Slot}, value, default)"
            : $"builder.AddOffset({field.Slot}, value.Value, 0)";
        code.Add($"public static void Add{field.Name}(FlatBufferBuilder builder, {ArgumentType(field)} value) => {write};\n");
        if (!field.IsList)
            return;

        string name = field.Name;
        string element = ElementType(field);
        code.Add($$"""
            public static VectorOffset Create{{name}}Vector(FlatBufferBuilder builder, {{element}}[] data) =>
                builder.Vector(data);

            public static VectorOffset Create{{name}}VectorBlock(FlatBufferBuilder builder, {{element}}[] data) =>
                builder.Block<{{element}}>(data);

            public static VectorOffset Create{{name}}VectorBlock(FlatBufferBuilder builder, ArraySegment<{{element}}> data) =>
                builder.Block(data);

            public static void Start{{name}}Vector(FlatBufferBuilder builder, int count) => builder.StartVector(4, count, 4);

            """);
    }

    private static void EmitEnd(CodeText code, TableDefinition table)
    {
        code.Open($"public static Offset<{table.Name}> End{table.Name}(FlatBufferBuilder builder)");
        code.Add("int table = builder.EndTable();");
        if (table.Key is { } key)
            code.Add($"builder.RequireField(table, {key.Offset});");
        code.Add($"return new Offset<{table.Name}>(table);").Close().Add("");
    }

    private static void EmitCreate(CodeText code, TableDefinition table)
    {
        IEnumerable<string> arguments = table.Fields.Select(field => $"{ArgumentType(field)} {ArgumentName(field)} = default");
        code.Add($"public static Offset<{table.Name}> Create{table.Name}(");
        code.Open($"    {string.Join(",\n    ", arguments.Prepend("FlatBufferBuilder builder"))})");
        code.Add($"Start{table.Name}(builder);");

        // Wide fields first, so that no gaps are left between them.
        foreach (FieldDefinition field in table.Fields.OrderByDescending(Width).ThenByDescending(field => field.Slot))
            code.Add($"Add{field.Name}(builder, {ArgumentName(field)});");

        code.Add($"return End{table.Name}(builder);").Close().Add("");
    }

    private static void EmitKeyed(CodeText code, string name) => code.Add($$"""
        public static VectorOffset CreateSortedVectorOf{{name}}(FlatBufferBuilder builder, Offset<{{name}}>[] rows) =>
            builder.SortedVector(rows);

        public static {{name}}? __lookup_by_key(int vector, string? key, ByteBuffer buffer) =>
            KeyedRows.Find<{{name}}>(vector, key, buffer);

        """);

    private static int Width(FieldDefinition field) => field.IsList ? 4 : field.Scalar?.Size ?? 4;

    /// <summary>A reference to what was written before says so in its name.</summary>
    private static string ArgumentName(FieldDefinition field) =>
        field.IsList || field.Scalar == null ? $"{field.SchemaName}Offset" : $"@{field.SchemaName}";

    private static string ArgumentType(FieldDefinition field) => field.IsList ? "VectorOffset" : ElementType(field);

    private static string ElementType(FieldDefinition field)
    {
        if (field.Scalar != null)
            return field.Type;

        return field.IsText ? "StringOffset" : $"Offset<{field.Type}>";
    }
}
