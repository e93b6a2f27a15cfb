/*
 * Reads a level's text once, in the constructor, into single values and named sections. A line at
 * the margin goes to AddEntry, which stores a value or opens a section, and indented lines join
 * the section opened last.
 */
namespace Tilewind.ContentBuilder.Levels;

/// <summary>A level's text taken apart: single values at its top, then sections of indented lines.</summary>
public sealed class LevelText
{
    private const char Comment = '#';

    private readonly Dictionary<string, TextLine> _values = new(StringComparer.Ordinal);
    private readonly Dictionary<string, List<TextLine>> _sections = new(StringComparer.Ordinal);

    public LevelText(string file)
    {
        File = file;
        List<TextLine>? section = null;
        int number = 0;
        foreach (var text in System.IO.File.ReadLines(file))
        {
            // The number is raised before blank lines and comments are skipped, so it matches the
            // line in the file.
            var line = new TextLine(file, ++number, text.Trim());
            if (line.Text.Length == 0 || line.Text[0] == Comment)
                continue;

            // Looks at the untrimmed text, as the trimmed line has lost its indentation.
            if (char.IsWhiteSpace(text[0]))
                (section ?? throw line.Mistake("An indented line belongs below the name of a section")).Add(line);
            else
                section = AddEntry(line);
        }
    }

    public string File { get; }

    public IReadOnlyDictionary<string, TextLine> Values => _values;

    public IReadOnlyCollection<string> SectionNames => _sections.Keys;

    /// <summary>The lines of a section; none when the text does not have it.</summary>
    public IReadOnlyList<TextLine> Section(string name) => _sections.GetValueOrDefault(name) ?? [];

    private List<TextLine>? AddEntry(TextLine line)
    {
        var (name, value) = line.Cut(':');
        if (_values.ContainsKey(name) || _sections.ContainsKey(name))
            throw line.Mistake($"'{name}' is there twice");

        if (value.Text.Length > 0)
        {
            _values.Add(name, value);
            // A value closes the section before it, so an indented line directly below a value is
            // refused.
            return null;
        }

        return _sections[name] = [];
    }
}
