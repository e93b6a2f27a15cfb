/*
 * Turns the colour value of a rich-text mark into a Tint, either from the digits after a '#' or
 * from a table of names that ignores case.
 */
using Engine.Values;

namespace Engine.Text;

/// <summary>Colours that texts call by name.</summary>
internal static class NamedColors
{
    private static readonly Dictionary<string, Tint> s_all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = Tint.Black,
        ["white"] = Tint.White,
        ["red"] = Tint.Parse("#ff0000"),
        ["green"] = Tint.Parse("#008000"),
        ["lime"] = Tint.Parse("#00ff00"),
        ["blue"] = Tint.Parse("#0000ff"),
        ["lightblue"] = Tint.Parse("#add8e6"),
        ["yellow"] = Tint.Parse("#ffeb04"),
        ["orange"] = Tint.Parse("#ff8000"),
        ["purple"] = Tint.Parse("#a020f0"),
        ["olive"] = Tint.Parse("#808000"),
        ["cyan"] = Tint.Parse("#00ffff"),
        ["magenta"] = Tint.Parse("#ff00ff"),
        ["brown"] = Tint.Parse("#a52a2a"),
        ["grey"] = Tint.Parse("#808080"),
        ["gray"] = Tint.Parse("#808080"),
    };

    public static bool TryFind(ReadOnlySpan<char> name, out Tint color)
    {
        if (name.Length > 0 && name[0] == '#')
            return Tint.TryParse(name.ToString(), out color);

        // The alternate lookup searches by span, without making a string of the name; it needs a
        // comparer that supports this, as OrdinalIgnoreCase does.
        return s_all.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out color);
    }
}
