/*
 * Draws a flat map on which longitude and latitude grow evenly with x and y, and stores it as an
 * atlas of one sprite. Run starts with a bitmap of plain sea and restores the package; if that
 * works, Coastlines turns its land file into rings, Outline turns these into a path in pixels, and
 * Paint draws the path over the sea. The atlas is written in either case, so a failed restore
 * gives a warning and not a failed build.
 */
using System.Numerics;
using Engine.Content;
using SkiaSharp;
using Tilewind.ContentBuilder.Building;
using Tilewind.ContentBuilder.Pictures;

namespace Tilewind.ContentBuilder.World;

/// <summary>Paints the land of an npm package as the sprite "world-map", from 180° west to 180° east and pole to pole.</summary>
/// <remarks>The map is all sea if the package cannot be restored.</remarks>
public sealed class WorldStep(ContentFolders folders, IReadOnlyCollection<string> inputs) : BuildStep
{
    public const string Folder = "world";

    private const string Sprite = "world-map";
    private const string LandFile = "land-50m.json";
    private const string Licence = "LICENSE";

    /// <summary>The licence of the countries' names, which are among the texts.</summary>
    private const string CountriesLicence = "countries.licence.txt";

    private const int Width = 3072;
    private const int Height = Width / 2;
    /// <summary>
    /// About 8.53, and the same in both directions because the height is half the width: 180
    /// degrees of latitude fill the 1536 rows.
    /// </summary>
    private const float PixelsPerDegree = Width / 360f;

    private static readonly SKColor s_sea = SKColor.Parse("1AA6AD");
    private static readonly SKColor s_shallows = SKColor.Parse("43D6C9");
    private static readonly SKColor s_beach = SKColor.Parse("FFF0B4");
    private static readonly SKColor s_coast = SKColor.Parse("0E7A90");

    /// <summary>The colour of the land from the north pole to the south pole, by latitude.</summary>
    private static readonly (float Latitude, string Colour)[] s_climates =
    [
        (90, "FFFAF0"), (71, "FFFAF0"), (62, "9FD96A"), (48, "74D12C"), (36, "C3E45A"), (24, "FFD56E"), (14, "D6E25A"),
        (3, "4FBC2C"), (-10, "74D12C"), (-24, "EBD962"), (-36, "9BDA40"), (-55, "74D12C"), (-62, "FFFAF0"), (-90, "FFFAF0"),
    ];

    public override string Name => Folder;

    public override IReadOnlyCollection<string> Inputs => inputs;

    public override void Run(StepOutput output)
    {
        string source = Path.Combine(folders.Source, Folder);
        output.Write(ContentFolders.Program + CountriesLicence, File.ReadAllBytes(Path.Combine(source, CountriesLicence)));

        using SKBitmap pixels = DrawnPicture.NewPixels(Width, Height);
        pixels.Erase(s_sea);
        var package = new NpmPackages(source, Path.Combine(folders.Output, Folder), "world-atlas");
        // Restore returns the reason for a failure, or null when both files are there to be read.
        if (package.Restore([LandFile, Licence]) is { } reason)
        {
            output.Warn($"The globe is plain, as the package of its map cannot be restored: {reason}");
        }
        else
        {
            output.Write($"{ContentFolders.Program}{Folder}.licence.txt", File.ReadAllBytes(package.FullPath(Licence)));
            Paint(pixels, Coastlines.Read(File.ReadAllText(package.FullPath(LandFile))));
        }

        var packer = new AtlasPacker();
        packer.Add([new DrawnPicture(Sprite, PictureSource.Empty(Sprite, Width, Height), new Vector2(Width, Height), pixels)]);
        output.Write(ContentFolders.Assets + ContentPaths.AtlasPage(Folder, 0), packer.PackPages()[0]);
        output.Write(ContentFolders.Assets + ContentPaths.AtlasIndex(Folder), AtlasIndex.Write(packer.PageSizes, packer.Places));
    }

    private static void Paint(SKBitmap pixels, IEnumerable<Vector2[]> coastlines)
    {
        using SKPath land = Outline(coastlines);
        using var canvas = new SKCanvas(pixels);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma: 16);
        // The stops run from 0 at the north pole to 1 at the south pole, so the climates must stay
        // sorted from north to south. Latitude 48 lies at (90 - 48) / 180 = 0.233, or row 358,
        // which is where Outline puts it too.
        using var climate = SKShader.CreateLinearGradient(
            SKPoint.Empty,
            new SKPoint(0, Height),
            [.. s_climates.Select(static zone => SKColor.Parse(zone.Colour))],
            [.. s_climates.Select(static zone => (90 - zone.Latitude) / 180)],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, MaskFilter = blur };

        // Strokes are centred on the coastline, and each covers the middle of the wider one before
        // it, so they must go from wide to narrow. The land is filled last and hides their inner
        // halves: about 15 pixels of blurred shallows, 3.5 of coast and 1.75 of beach reach out
        // into the sea.
        Stroke(s_shallows, 30);
        paint.MaskFilter = null;
        Stroke(s_coast, 7);
        Stroke(s_beach, 3.5f);
        (paint.IsStroke, paint.Shader) = (false, climate);
        // The shader takes the place of the paint's colour, so it is set only after the strokes
        // that need their own colours.
        canvas.DrawPath(land, paint);

        void Stroke(SKColor colour, float width)
        {
            (paint.IsStroke, paint.Color, paint.StrokeWidth) = (true, colour, width);
            canvas.DrawPath(land, paint);
        }
    }

    /// <summary>Repeats the land beyond both edges, so that what crosses the date line comes in on the other side.</summary>
    private static SKPath Outline(IEnumerable<Vector2[]> coastlines)
    {
        using var builder = new SKPathBuilder();
        foreach (Vector2[] ring in coastlines)
        {
            // Coastlines.Unwrap lets longitudes pass 180. A point at 190 lands at x = 370 * 8.53 =
            // 3157, beyond the right edge at 3072, but its copy turned by -360 lands at x = 85,
            // where the map shows it.
            foreach (float turn in (float[])[-360, 0, 360])
            {
                SKPoint[] points = Array.ConvertAll(
                    ring, place => new SKPoint((place.X + 180 + turn) * PixelsPerDegree, (90 - place.Y) * PixelsPerDegree));
                builder.AddPoly(points, close: true);
            }
        }

        return builder.Detach();
    }
}
