namespace Tilewind.Formats.Generators.Tables;

/// <summary>The members of a view that read its fields or change them in place.</summary>
internal static class AccessorEmitter
{
    public static void Emit(CodeText code, Schema schema, TableDefinition table)
    {
        foreach (FieldDefinition field in table.Fields)
        {
            code.AddSummary(field.Comment);
            if (field.IsList)
                EmitList(code, schema, field);
            else
                EmitSingle(code, field);

            if (field.IsText && !field.IsList)
                EmitRaw(code, field, "byte");
            else if (field.IsList && field.Scalar != null)
                EmitRaw(code, field, field.Type);

            code.Add("");
        }
    }

    private static void EmitSingle(CodeText code, FieldDefinition field)
    {
        if (field.IsKey)
        {
            code.Add($"public string {field.Name} => __p.Text({field.Offset}) ?? \"\";");
        }
        else if (field.IsText)
        {
            code.Add($"public string? {field.Name} => __p.Text({field.Offset});");
        }
        else if (field.Scalar is { } scalar)
        {
            code.Add($"public {field.Type} {field.Name} => __p.{scalar.Accessor}({field.Offset});");
            code.Add($"public bool Mutate{field.Name}({field.Type} value) => __p.Replace({field.Offset}, value);");
        }
        else
        {
            code.Add($"public {field.Type}? {field.Name} => __p.View<{field.Type}>({field.Offset});");
        }
    }

    private static void EmitList(CodeText code, Schema schema, FieldDefinition field)
    {
        if (field.IsText)
        {
            code.Add($"public string? {field.Name}(int j) => __p.Text({field.Offset}, j);");
        }
        else if (field.Scalar is { } scalar)
        {
            code.Add($"public {field.Type} {field.Name}(int j) => __p.{scalar.Accessor}({field.Offset}, j);");
            code.Add($"public bool Mutate{field.Name}(int j, {field.Type} value) => __p.Replace({field.Offset}, j, value);");
        }
        else
        {
            code.Add($"public {field.Type}? {field.Name}(int j) => __p.View<{field.Type}>({field.Offset}, j);");
            if (schema.TableOf(field).Key != null)
                code.Add($"public {field.Type}? {field.Name}ByKey(string? key) => __p.Find<{field.Type}>({field.Offset}, key);");
        }

        code.Add($"public int {field.Name}Length => __p.Count({field.Offset});");
    }

    private static void EmitRaw(CodeText code, FieldDefinition field, string element)
    {
        code.Add($"public ArraySegment<byte>? Get{field.Name}Bytes() => __p.Bytes({field.Offset}, sizeof({element}));");
        code.Add($"public {element}[]? Get{field.Name}Array() => __p.Array<{element}>({field.Offset});");
    }
}
