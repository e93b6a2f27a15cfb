using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using Engine.Drawing;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>An SVG file with what its comments say about its use.</summary>
/// <remarks>
/// Comments the build understands: "nine: left top right bottom pad: left top right bottom", "pivot x y",
/// "variants: name=degrees ..." for the same picture in other hues, "frames: n" for n pictures side by side, and
/// "restorable" for a scene part in both its states (see <see cref="ScenePartStates"/>).
/// </remarks>
public sealed partial class PictureSource
{
    private const string RestorableComment = "<!-- restorable -->";

    private PictureSource(string file, string name, string xml)
    {
        File = file;
        Name = name;
        Xml = xml;
        ViewBox = ReadViewBox();
        (Borders, Pad) = ReadNine();
        Pivot = ReadPivot();
        FrameCount = FramesComment().Match(xml) is { Success: true } frames ? (int)Number(frames.Groups[1]) : 1;
    }

    public string File { get; }

    public string Name { get; }

    public string Xml { get; }

    /// <summary>Place and size in the picture's own units.</summary>
    public (float X, float Y, float Width, float Height) ViewBox { get; }

    public Edges Borders { get; }

    public Edges Pad { get; }

    /// <summary>In the picture's own units, from the upper left; null when the file names none.</summary>
    public (float X, float Y)? Pivot { get; }

    public int FrameCount { get; }

    /// <summary>
    /// The picture of a file, followed by its variants; of a scene part, the restored and then the worn picture.
    /// </summary>
    public static IEnumerable<PictureSource> Read(string file)
    {
        string name = Path.GetFileNameWithoutExtension(file);
        string xml = System.IO.File.ReadAllText(file);
        if (xml.Contains(RestorableComment, StringComparison.Ordinal))
        {
            yield return new PictureSource(file, name + "-new", State(file, xml, ScenePartStates.Restored));
            yield return new PictureSource(file, name + "-old", State(file, xml, ScenePartStates.Worn));
            yield break;
        }

        yield return new PictureSource(file, name, xml);

        string variants = VariantsComment().Match(xml).Groups[1].Value;
        foreach (Match variant in Variant().Matches(variants))
        {
            float degrees = Number(variant.Groups[2]);
            string turned = Colour().Replace(xml, colour => HueTurn.Apply(colour.Value, degrees));
            yield return new PictureSource(file, $"{name}_{variant.Groups[1].Value}", turned);
        }
    }

    /// <summary>A picture from outside the content folder, under a name of the game's own.</summary>
    public static PictureSource Named(string name, string file) => new(file, name, System.IO.File.ReadAllText(file));

    /// <summary>Creates a source for a picture that has no file of its own.</summary>
    public static PictureSource Empty(string name, float width, float height) =>
        new("", name, string.Create(CultureInfo.InvariantCulture, $"<svg viewBox=\"0 0 {width} {height}\"/>"));

    private static string State(string file, string xml, Func<string, string> makeState)
    {
        try
        {
            return makeState(xml);
        }
        catch (Exception mistake) when (mistake is XmlException or FormatException)
        {
            throw new ContentException(file, mistake.Message);
        }
    }

    private (float X, float Y, float Width, float Height) ReadViewBox()
    {
        var match = ViewBoxAttribute().Match(Xml);
        if (!match.Success)
            throw new ContentException(File, "The picture has no viewBox of four numbers");

        var numbers = Numbers(match);
        if (numbers[2] <= 0 || numbers[3] <= 0)
            throw new ContentException(File, "The viewBox is empty", LineOf(match));
        return (numbers[0], numbers[1], numbers[2], numbers[3]);
    }

    private (Edges Borders, Edges Pad) ReadNine()
    {
        var match = NineComment().Match(Xml);
        if (!match.Success)
            return default;

        var numbers = Numbers(match);
        var borders = new Edges(numbers[0], numbers[1], numbers[2], numbers[3]);
        if (borders.Left + borders.Right > ViewBox.Width || borders.Top + borders.Bottom > ViewBox.Height)
            throw new ContentException(File, "The borders are wider than the picture", LineOf(match));
        return (borders, new Edges(numbers[4], numbers[5], numbers[6], numbers[7]));
    }

    private (float X, float Y)? ReadPivot()
    {
        var match = PivotComment().Match(Xml);
        return match.Success ? (Number(match.Groups[1]), Number(match.Groups[2])) : null;
    }

    private int LineOf(Match match) => Xml.AsSpan(0, match.Index).Count('\n') + 1;

    private static float[] Numbers(Match match) => match.Groups.Values.Skip(1).Select(Number).ToArray();

    private static float Number(Group text) => float.Parse(text.Value, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"viewBox=""(-?[\d.]+) (-?[\d.]+) ([\d.]+) ([\d.]+)""")]
    private static partial Regex ViewBoxAttribute();

    [GeneratedRegex(@"<!--[^>]*?\bnine: ([\d.]+) ([\d.]+) ([\d.]+) ([\d.]+) pad: ([\d.]+) ([\d.]+) ([\d.]+) ([\d.]+)")]
    private static partial Regex NineComment();

    [GeneratedRegex(@"<!--[^>]*?\bpivot (-?[\d.]*\d) (-?[\d.]*\d)")]
    private static partial Regex PivotComment();

    [GeneratedRegex(@"<!--[^>]*?\bframes: (\d+)")]
    private static partial Regex FramesComment();

    [GeneratedRegex(@"<!--[^>]*?\bvariants:([^>]*?)-->")]
    private static partial Regex VariantsComment();

    [GeneratedRegex(@"(\w+)=(-?\d+)")]
    private static partial Regex Variant();

    [GeneratedRegex("#(?:[0-9a-fA-F]{6}|[0-9a-fA-F]{3})\\b")]
    private static partial Regex Colour();
}
