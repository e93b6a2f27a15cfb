namespace Tilewind.Formats.Generators.Tables;

/// <summary>One typed dictionary for each table that the game reads from the grouped file.</summary>
internal static class WrapperEmitter
{
    private const string GroupedTable = "FlatbufferConfig";

    public static string Emit(Schema schema, IEnumerable<TableDefinition> tables)
    {
        var code = new CodeText();
        code.Add("using System;\nusing System.Collections.Generic;\nusing FBConfig;\n\nnamespace Core.Configs;");

        IEnumerable<FieldDefinition> dictionaries = tables
            .Where(table => table.Name == GroupedTable)
            .SelectMany(table => table.Fields)
            .Where(field => field.IsTable && !field.IsApart);

        var rows = new List<string>();
        foreach (FieldDefinition field in dictionaries)
        {
            if (schema.TableOf(field).Row is not { Name: var row })
                continue;

            rows.Add(row);
            string name = row + "Wrapper";
            code.Add("").Open($"public sealed class {name} : ConfigWrapper<{row}, {row}T, {field.Type}>");
            code.Add($"public {name}({GroupedTable} collectionProvider) : base(collectionProvider, {field.Offset}) {{ }}\n");
            code.Add($"public {name}({field.Type}? collection) : base(collection) {{ }}").Close();
        }

        EmitList(code, rows);
        return code.ToString();
    }

    private static void EmitList(CodeText code, IEnumerable<string> rows)
    {
        code.Add("").AddSummary("The dictionaries of all tables of the grouped file.").Open("public static class GroupedTables");
        code.Add("/// <summary>New dictionaries over the file's only row, by the types of their rows.</summary>");
        code.Open($"public static Dictionary<Type, GroupedTable> Open({GroupedTable} file) => new()");
        foreach (string row in rows)
            code.Add($"[typeof({row})] = new {row}Wrapper(file),");

        code.Close("};");

        code.Add(
            "\n/// <summary>Shows a visitor the dictionaries with their types, so that the precompiler knows them.</summary>");
        code.Open(
            $"public static void Visit<TVisitor>({GroupedTable} file, TVisitor visitor) where TVisitor : struct, ITableVisitor");
        foreach (string row in rows)
            code.Add($"visitor.Visit(new {row}Wrapper(file));");

        code.Close().Close();
    }
}
