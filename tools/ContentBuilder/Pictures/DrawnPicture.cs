/*
 * Turns SVG text into bitmaps that carry the name, source and size needed to place them. Draw
 * makes one bitmap per frame of a source, while DrawScene layers several files into one. Both load
 * through LoadPicture, which reports unreadable drawings as ContentException, and both round sizes
 * up to whole pixels. Describe later joins the bitmap's position on a page with the source's
 * metadata. Whoever receives a picture has to dispose its Pixels.
 */
using System.Numerics;
using System.Text;
using Engine.Content;
using SkiaSharp;
using Svg.Skia;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>The pixels of one picture, not yet on a page.</summary>
public sealed record DrawnPicture(string Name, PictureSource Source, Vector2 Size, SKBitmap Pixels)
{
    /// <summary>Draws a picture, or all pictures of a row of frames, so that its own size fills whole pixels.</summary>
    public static IEnumerable<DrawnPicture> Draw(PictureSource source, float scale)
    {
        using var svg = new SKSvg();
        using var xml = new MemoryStream(Encoding.UTF8.GetBytes(source.Xml));
        var picture = LoadPicture(source, svg, xml);

        float frameWidth = source.ViewBox.Width / source.FrameCount;
        var size = new Vector2(frameWidth, source.ViewBox.Height);
        for (int frame = 0; frame < source.FrameCount; frame++)
        {
            // Rounds up and then stretches to the rounded size, so no edge pixel is half covered:
            // a width of 10.5 at scale 1 gives 11 pixels and a canvas scale of 11 / 10.5.
            var pixels = NewPixels((int)MathF.Ceiling(size.X * scale), (int)MathF.Ceiling(size.Y * scale));
            using var canvas = new SKCanvas(pixels);
            canvas.Scale(pixels.Width / size.X, pixels.Height / size.Y);
            // Moves the wanted frame to the origin; the others fall outside the bitmap. With
            // frames 64 wide, frame 2 shifts the drawing left by 128.
            canvas.Translate(-picture.CullRect.Left - frame * frameWidth, -picture.CullRect.Top);
            canvas.DrawPicture(picture);
            yield return new DrawnPicture(source.FrameCount > 1 ? source.Name + frame : source.Name, source, size, pixels);
        }
    }

    /// <summary>Draws several pictures over each other, each at the place of its view box.</summary>
    public static DrawnPicture DrawScene(string name, SceneSettings scene, IReadOnlyList<string> files, float scale)
    {
        var size = new Vector2(scene.Width, scene.Height);
        var pixels = NewPixels((int)MathF.Ceiling(size.X * scale), (int)MathF.Ceiling(size.Y * scale));
        using var canvas = new SKCanvas(pixels);
        canvas.Scale(pixels.Width / size.X, pixels.Height / size.Y);
        canvas.Translate(-scene.Left, -scene.Top);
        using var filter = SKImageFilter.CreateBlur(scene.Blur, scene.Blur, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = scene.Blur > 0 ? filter : null };
        // All parts gather in one layer, so the blur acts on the finished scene and not on each
        // part, which would leave soft seams.
        canvas.SaveLayer(paint);
        foreach (string file in files)
        {
            // Only the first picture of a file is used: the plain one before its variants, or the
            // restored state of a restorable part.
            var part = PictureSource.Read(file).First();
            using var svg = new SKSvg();
            using var xml = new MemoryStream(Encoding.UTF8.GetBytes(part.Xml));
            var picture = LoadPicture(part, svg, xml);
            canvas.Save();
            canvas.Translate(part.ViewBox.X - picture.CullRect.Left, part.ViewBox.Y - picture.CullRect.Top);
            canvas.ClipRect(picture.CullRect);
            canvas.DrawPicture(picture);
            canvas.Restore();
        }

        // Closes the layer; only now do the blurred parts reach the bitmap.
        canvas.Restore();
        return new DrawnPicture(name, PictureSource.Empty(name, size.X, size.Y), size, pixels);
    }

    public static SKBitmap NewPixels(int width, int height)
    {
        // Four bytes per pixel, which the atlas packer relies on when it copies pixels as uint.
        var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        pixels.Erase(SKColors.Transparent);
        return pixels;
    }

    /// <summary>Returns the index entry of this picture for its position on a page.</summary>
    public PictureInfo Describe(int page, int x, int y)
    {
        var corner = new Vector2(Source.ViewBox.X, Source.ViewBox.Y);
        // As a share of the size, with the centre as default. For a view box of 0 0 100 200, the
        // pivot 25 50 gives 0.25 and 0.25; the index counts upwards, so Y becomes 0.75.
        var pivot = Source.Pivot is { } point ? (new Vector2(point.X, point.Y) - corner) / Size : new Vector2(0.5f);
        return new PictureInfo
        {
            Name = Name,
            Page = page,
            X = x,
            Y = y,
            Width = Pixels.Width,
            Height = Pixels.Height,
            Size = Size,
            Place = corner,
            Pivot = pivot with { Y = 1 - pivot.Y },
            Borders = Source.Borders,
            Pad = Source.Pad,
        };
    }

    internal static SKPicture LoadPicture(PictureSource source, SKSvg svg, Stream xml)
    {
        try
        {
            return svg.Load(xml) ?? throw new ContentException(source.File, "The picture is not an SVG drawing");
        }
        catch (System.Xml.XmlException mistake)
        {
            throw new ContentException(source.File, mistake.Message, mistake.LineNumber);
        }
    }
}
