/*
 * Carries a piece of text together with its file and line number, so that each smaller piece cut
 * from it can still report where it came from. Split and Cut make the pieces, and ToName and
 * ToNumber turn them into values or throw a Mistake.
 */
using System.Globalization;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>A piece of a level's text, with its position for error messages.</summary>
public readonly record struct TextLine(string File, int Number, string Text)
{
    public ContentException Mistake(string message) => new(File, message, Number);

    /// <summary>The parts between separators, without the blanks around them.</summary>
    public IEnumerable<TextLine> Split(char separator)
    {
        // A lambda in a struct can't capture this, so it uses a copy.
        var line = this;
        return Text.Split(separator, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(part => line with { Text = part });
    }

    /// <summary>Splits the line at the first separator.</summary>
    public (string Name, TextLine Value) Cut(char separator)
    {
        int place = Text.IndexOf(separator);
        if (place < 0)
            throw Mistake($"'{Text}' lacks a '{separator}'");

        return (Text[..place].Trim(), this with { Text = Text[(place + 1)..].Trim() });
    }

    public T ToName<T>()
        where T : struct, Enum =>
        TryToName<T>() ?? throw Mistake($"'{Text}' is no {typeof(T).Name}: {string.Join(", ", Enum.GetNames<T>())}");

    /// <summary>
    /// Enum.TryParse also accepts digits, so text such as "3" is refused by its first character.
    /// </summary>
    public T? TryToName<T>()
        where T : struct, Enum =>
        Text.Length > 0 && char.IsLetter(Text[0]) && Enum.TryParse(Text, out T value) ? value : null;

    /// <summary>
    /// Blanks, separators and numbers too large for an int are refused as well.
    /// </summary>
    public int ToNumber() => int.TryParse(Text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number)
        ? number
        : throw Mistake($"'{Text}' is no whole number");
}
