namespace Tilewind.Formats.Generators.Tables;

internal static class Names
{
    public static string ToPascal(string schemaName) => string.Concat(
        schemaName.Split('_').Where(word => word.Length > 0).Select(word => char.ToUpperInvariant(word[0]) + word.Substring(1)));
}
