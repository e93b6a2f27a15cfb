/*
 * Frames country flags and packs them into the pages and the index of an atlas. Run draws the
 * plain flag first, then restores the package and draws a flag for each two-letter code that has a
 * file there. The codes left over get entries of their own in the index, all at the place of the
 * plain flag. Run owns the pixels of the framed flags and disposes them once everything is
 * written.
 */
using System.Numerics;
using Engine.Content;
using SkiaSharp;
using Tilewind.ContentBuilder.Building;
using Tilewind.ContentBuilder.Pictures;

namespace Tilewind.ContentBuilder.Flags;

/// <summary>Draws the flags of an npm package as the sprites "small_" + country code in a rounded frame.</summary>
/// <remarks>Every two-letter code has a sprite: a plain flag where the package has none or cannot be restored.</remarks>
public sealed class FlagStep(ContentFolders folders, IReadOnlyCollection<string> inputs) : BuildStep
{
    public const string Folder = "flags";

    private const string Prefix = "small_";
    private const string PlainFlag = Prefix + "plain";
    private const string FlagFiles = "flags/4x3";
    private const string Licence = "LICENSE";
    private const int Width = 96;
    private const int Height = 72;
    private const float Radius = 12;
    private const float OutlineWidth = 4;

    private static readonly SKColor s_outline = SKColor.Parse("073B4C");
    private static readonly SKColor s_plain = SKColor.Parse("1AA6AD");

    public override string Name => Folder;

    public override IReadOnlyCollection<string> Inputs => inputs;

    public override void Run(StepOutput output)
    {
        // Gives 26 * 26 = 676 codes from aa to zz, whether or not a country uses them.
        string[] codes = [.. from first in Letters() from second in Letters() select $"{first}{second}"];
        List<DrawnPicture> flags = [Frame(PlainFlag, null)];
        var package = new NpmPackages(Path.Combine(folders.Source, Folder), Path.Combine(folders.Output, Folder), "flag-icons");
        // A failed restore is only a warning: the atlas then holds one picture, to which all 676
        // codes point.
        if (package.Restore([FlagFiles, Licence]) is { } reason)
        {
            output.Warn($"All flags are plain, as their package cannot be restored: {reason}");
        }
        else
        {
            output.Write($"{ContentFolders.Program}{Folder}.licence.txt", File.ReadAllBytes(package.FullPath(Licence)));
            // The flags are drawn in parallel, but AsOrdered keeps them in the order of the codes,
            // so the packer does not get them in an order that depends on timing.
            flags.AddRange(codes.AsParallel().AsOrdered().SelectMany(code => Draw(code, package)));
        }

        var packer = new AtlasPacker();
        packer.Add(flags);
        var pages = packer.PackPages();
        for (int page = 0; page < pages.Count; page++)
            output.Write(ContentFolders.Assets + ContentPaths.AtlasPage(Folder, page), pages[page]);

        var places = packer.Places.ToDictionary(place => place.Name);
        // TryAdd leaves the places of drawn flags alone and fills in the missing names. The name
        // of the plain flag cannot clash with a code, as "plain" has more than two letters.
        foreach (string code in codes)
            places.TryAdd(Prefix + code, places[PlainFlag] with { Name = Prefix + code });

        output.Write(ContentFolders.Assets + ContentPaths.AtlasIndex(Folder), AtlasIndex.Write(packer.PageSizes, places.Values));
        flags.ForEach(flag => flag.Pixels.Dispose());
    }

    private static IEnumerable<char> Letters() => Enumerable.Range('a', 26).Select(letter => (char)letter);

    private static IEnumerable<DrawnPicture> Draw(string code, NpmPackages package)
    {
        string file = package.FullPath($"{FlagFiles}/{code}.svg");
        if (!File.Exists(file))
            return [];

        // The scale makes the view box 96 wide; a box 640 wide would give 0.15. Single throws
        // unless the drawing yields exactly one picture, and the unframed cloth is disposed when
        // the method returns.
        var source = PictureSource.Named(Prefix + code, file);
        using SKBitmap cloth = DrawnPicture.Draw(source, Width / source.ViewBox.Width).Single().Pixels;
        return [Frame(source.Name, cloth)];
    }

    private static DrawnPicture Frame(string name, SKBitmap? cloth)
    {
        SKBitmap pixels = DrawnPicture.NewPixels(Width, Height);
        using var canvas = new SKCanvas(pixels);
        using var shape = new SKRoundRect(SKRect.Create(Width, Height), Radius);
        // A stroke lies half on each side of its path, so the shape shrinks by 4 / 2 = 2 on every
        // side to keep the whole outline within the picture.
        shape.Deflate(OutlineWidth / 2, OutlineWidth / 2);

        // Save and Restore limit the clip to the cloth. If it still held for the outline, the
        // outer half of the stroke would be cut off.
        canvas.Save();
        canvas.ClipRoundRect(shape, antialias: true);
        // This colour is the whole plain flag, and it also shows wherever a cloth is transparent
        // or does not reach.
        canvas.DrawColor(s_plain);
        if (cloth is not null)
            canvas.DrawBitmap(cloth, SKPoint.Empty, SKSamplingOptions.Default);

        canvas.Restore();
        using var outline = new SKPaint { Color = s_outline, IsStroke = true, StrokeWidth = OutlineWidth, IsAntialias = true };
        canvas.DrawRoundRect(shape, outline);
        return new DrawnPicture(name, PictureSource.Empty(name, Width, Height), new Vector2(Width, Height), pixels);
    }
}
