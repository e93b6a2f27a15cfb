using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Tilewind.Formats.Generators.Tables;

/// <summary>A word in a schema file, to which an error can point.</summary>
internal readonly struct Place(string path, TextSpan span, LinePositionSpan lines)
{
    public Location ToLocation() => Location.Create(path, span, lines);
}
