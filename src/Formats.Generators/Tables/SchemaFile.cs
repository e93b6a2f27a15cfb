using Microsoft.CodeAnalysis.Text;

namespace Tilewind.Formats.Generators.Tables;

/// <summary>What one schema file declares.</summary>
internal sealed class SchemaFile
{
    public List<TableDefinition> Tables { get; } = [];

    public List<SchemaToken> Roots { get; } = [];

    /// <summary>The first thing in the file that could not be understood. What stands above it counts.</summary>
    public SchemaException? Error { get; private set; }

    public static SchemaFile Parse(string path, SourceText source)
    {
        var file = new SchemaFile();
        try
        {
            new SchemaParser(SchemaLexer.Read(path, source), file).Read();
        }
        catch (SchemaException error)
        {
            file.Error = error;
        }

        return file;
    }
}
