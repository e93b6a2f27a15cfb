using System.Globalization;
using System.Numerics;

namespace Engine.Content;

/// <summary>The text form of an atlas index: one line for each picture, its fields divided by spaces.</summary>
/// <remarks>Text, so that one can look at it; no JSON, because the first use of a JSON reader costs 50 ms of the start.</remarks>
public static class AtlasIndex
{
    private const int FieldCount = 20;

    public static string Write(IEnumerable<PictureInfo> pictures)
    {
        var lines = pictures
            .OrderBy(picture => picture.Name, StringComparer.Ordinal)
            .Select(picture => string.Create(CultureInfo.InvariantCulture,
                $"{picture.Name} {picture.Page} {picture.X} {picture.Y} {picture.Width} {picture.Height} "
                + $"{picture.Size.X} {picture.Size.Y} {picture.Place.X} {picture.Place.Y} "
                + $"{picture.Pivot.X} {picture.Pivot.Y} {Write(picture.Borders)} {Write(picture.Pad)}\n"));
        return string.Concat(lines);
    }

    public static Dictionary<string, PictureInfo> Read(string text)
    {
        var pictures = new Dictionary<string, PictureInfo>(StringComparer.OrdinalIgnoreCase);
        foreach (var line in text.AsSpan().EnumerateLines())
        {
            if (line.IsEmpty)
                continue;
            var picture = ReadLine(line);
            pictures.Add(picture.Name, picture);
        }
        return pictures;
    }

    private static PictureInfo ReadLine(ReadOnlySpan<char> line)
    {
        Span<Range> fields = stackalloc Range[FieldCount + 1];
        if (line.Split(fields, ' ') != FieldCount)
            throw new InvalidDataException($"Not a line of an atlas index: {line}");

        Span<float> numbers = stackalloc float[FieldCount];
        for (int i = 1; i < FieldCount; i++)
            numbers[i] = float.Parse(line[fields[i]], CultureInfo.InvariantCulture);

        return new PictureInfo
        {
            Name = line[fields[0]].ToString(),
            Page = (int)numbers[1],
            X = (int)numbers[2],
            Y = (int)numbers[3],
            Width = (int)numbers[4],
            Height = (int)numbers[5],
            Size = new Vector2(numbers[6], numbers[7]),
            Place = new Vector2(numbers[8], numbers[9]),
            Pivot = new Vector2(numbers[10], numbers[11]),
            Borders = new Edges(numbers[12], numbers[13], numbers[14], numbers[15]),
            Pad = new Edges(numbers[16], numbers[17], numbers[18], numbers[19]),
        };
    }

    private static string Write(Edges edges) => string.Create(CultureInfo.InvariantCulture,
        $"{edges.Left} {edges.Top} {edges.Right} {edges.Bottom}");
}
