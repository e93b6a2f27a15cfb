using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Tilewind.Formats.Generators.Messages;

/// <summary>What is wrong with a declaration, and where. Holds no symbol, so that the compiler can compare it.</summary>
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
