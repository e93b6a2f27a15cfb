namespace Tilewind.Formats.Generators.Tables;

/// <summary>The types that configuration overrides can name.</summary>
internal static class RegistryEmitter
{
    /// <summary>A web token can be named as well, though no schema declares it.</summary>
    private const string WebToken = "JWT";

    public static string Emit(IEnumerable<TableDefinition> tables)
    {
        IEnumerable<string> names = tables
            .SelectMany(table => table.IsConfig || table.IsListed ? new[] { table.Name, table.Name + "T" } : [table.Name + "T"])
            .Append(WebToken)
            .OrderBy(name => name, StringComparer.OrdinalIgnoreCase);

        var code = new CodeText();
        code.Add("using System;\nusing System.Collections.Generic;\nusing Tilewind.Formats.Tables;\n\nnamespace FBConfig;\n");
        code.AddSummary("The types that configuration overrides can name.").Open("public static class ConfigTypeRegistry");
        code.Add("public static IReadOnlyDictionary<string, Type> All { get; } =");
        code.Open("    new Dictionary<string, Type>(StringComparer.Ordinal)");
        foreach (string name in names)
            code.Add($"[\"{name}\"] = typeof({name}),");

        return code.Close("};").Close().ToString();
    }
}
