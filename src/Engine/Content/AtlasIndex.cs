using System.Globalization;
using System.Numerics;
using Engine.Drawing;

namespace Engine.Content;

/// <summary>The page sizes of an atlas and the position of each sprite on them.</summary>
/// <param name="PageSizes">The size of each page in pixels.</param>
/// <param name="Pictures">By name, in any letter case.</param>
/// <remarks>
/// Kept as text, so that one can look at it: a line of two numbers for each page, then a line for each picture.
/// It is not JSON, because the first use of a JSON reader costs 50 ms of the start.
/// </remarks>
public sealed record AtlasIndex(IReadOnlyList<Vector2> PageSizes, IReadOnlyDictionary<string, PictureInfo> Pictures)
{
    private const string OversizedLine = "oversized";
    private const int PageFields = 2;
    private const int PictureFields = 20;

    /// <summary>See <see cref="PicturePage.IsOversized"/>. A first line of one word says so.</summary>
    public bool IsOversized { get; init; }

    public static string Write(IEnumerable<Vector2> pageSizes, IEnumerable<PictureInfo> pictures, bool isOversized = false)
    {
        var pageLines = pageSizes.Select(size => string.Create(CultureInfo.InvariantCulture, $"{size.X} {size.Y}\n"));
        var pictureLines = pictures
            .OrderBy(picture => picture.Name, StringComparer.Ordinal)
            .Select(picture => string.Create(CultureInfo.InvariantCulture,
                $"{picture.Name} {picture.Page} {picture.X} {picture.Y} {picture.Width} {picture.Height} "
                + $"{picture.Size.X} {picture.Size.Y} {picture.Place.X} {picture.Place.Y} "
                + $"{picture.Pivot.X} {picture.Pivot.Y} {Write(picture.Borders)} {Write(picture.Pad)}\n"));
        return (isOversized ? OversizedLine + "\n" : "") + string.Concat(pageLines.Concat(pictureLines));
    }

    public static AtlasIndex Read(string text)
    {
        var pages = new List<Vector2>();
        var pictures = new Dictionary<string, PictureInfo>(StringComparer.OrdinalIgnoreCase);
        Span<Range> fields = stackalloc Range[PictureFields + 1];
        foreach (var line in text.AsSpan().EnumerateLines())
        {
            switch (line.Split(fields, ' '))
            {
                case PageFields:
                    pages.Add(new Vector2(Number(line[fields[0]]), Number(line[fields[1]])));
                    break;
                case PictureFields:
                    var picture = ReadPicture(line, fields);
                    pictures.Add(picture.Name, picture);
                    break;
                default:
                    if (!line.IsEmpty && line is not OversizedLine)
                        throw new InvalidDataException($"Not a line of an atlas index: {line}");
                    break;
            }
        }
        return new AtlasIndex(pages, pictures) { IsOversized = text.StartsWith(OversizedLine, StringComparison.Ordinal) };
    }

    private static PictureInfo ReadPicture(ReadOnlySpan<char> line, ReadOnlySpan<Range> fields)
    {
        Span<float> numbers = stackalloc float[PictureFields];
        for (int i = 1; i < PictureFields; i++)
            numbers[i] = Number(line[fields[i]]);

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

    private static float Number(ReadOnlySpan<char> text) => float.Parse(text, CultureInfo.InvariantCulture);

    private static string Write(Edges edges) => string.Create(CultureInfo.InvariantCulture,
        $"{edges.Left} {edges.Top} {edges.Right} {edges.Bottom}");
}
