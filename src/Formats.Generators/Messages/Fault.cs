using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Tilewind.Formats.Generators.Messages;

/// <summary>
/// An error in a declaration, with its location. It holds no symbol, so that the incremental generator can compare it.
/// </summary>
internal sealed record Fault(string Text, string Path, TextSpan Span, LinePositionSpan Lines)
{
    public Location Location => Location.Create(Path, Span, Lines);

    public static Fault At(ISymbol symbol, string text)
    {
        Location place = symbol.Locations.First();
        FileLinePositionSpan lines = place.GetLineSpan();
        return new Fault($"{symbol.ToDisplayString()}: {text}", lines.Path, place.SourceSpan, lines.Span);
    }
}
