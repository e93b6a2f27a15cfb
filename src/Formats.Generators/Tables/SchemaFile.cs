using Microsoft.CodeAnalysis.Text;

namespace Tilewind.Formats.Generators.Tables;

/// <summary>The declarations of one schema file.</summary>
internal sealed class SchemaFile
{
    public List<TableDefinition> Tables { get; } = [];

    public List<SchemaToken> Roots { get; } = [];

    /// <summary>The first parse error, or null. Declarations before it are still valid.</summary>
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
