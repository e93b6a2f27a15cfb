/*
 * Draws an overview image of the SVG files directly in one folder, for judging them by eye. Write
 * draws all pictures first, since their number decides the size of the sheet, then puts each on a
 * card of fixed size in a grid and saves the whole as PNG. A card has a label, two large squares
 * and a column of four small ones, all filled by DrawOnGround.
 */
using SkiaSharp;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>Shows the pictures of a folder on dark and light ground: large, at the size of a cell, and in grey.</summary>
public static class ContactSheet
{
    private const int FullSize = 256;
    private const int CellSize = 58;
    private const int Gap = 8;
    private const int LabelHeight = 22;
    /// <summary>
    /// Two large squares and one small column, each followed by a gap: 2 * 264 + 58 + 8 = 594.
    /// </summary>
    private const int CardWidth = 2 * (FullSize + Gap) + CellSize + Gap;
    /// <summary>
    /// Four small squares with three gaps, 4 * 58 + 3 * 8 = 256, are just as high as a large one. A
    /// change of CellSize or Gap has to keep them within the card.
    /// </summary>
    private const int CardHeight = FullSize + LabelHeight + 2 * Gap;

    private static readonly SKColor s_dark = SKColor.Parse("#2a2f72");
    private static readonly SKColor s_light = SKColor.Parse("#fff0d6");
    private static readonly SKSamplingOptions s_smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    // The share of each colour in the brightness that people see.
    private static readonly SKColorFilter s_grey = SKColorFilter.CreateColorMatrix(
    [
        0.21f, 0.72f, 0.07f, 0, 0,
        0.21f, 0.72f, 0.07f, 0, 0,
        0.21f, 0.72f, 0.07f, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>Writes the sheet as a PNG file and gives the number of pictures on it.</summary>
    public static int Write(string folder, string target)
    {
        var pictures = Directory.GetFiles(folder, "*.svg")
            .Order(StringComparer.Ordinal)
            .SelectMany(PictureSource.Read)
            .SelectMany(source => DrawnPicture.Draw(source, ScaleFor(source)))
            .ToList();
        if (pictures.Count == 0)
            throw new ContentException(folder, "There are no pictures in this folder");

        // Makes the sheet roughly square although cards are wider than high. For 12 pictures the
        // root of 12 * 294 / 594 is about 2.4, so there are 3 columns and 4 rows.
        int columns = (int)Math.Ceiling(Math.Sqrt(pictures.Count * (double)CardHeight / CardWidth));
        int rows = (pictures.Count + columns - 1) / columns;
        using var sheet = DrawnPicture.NewPixels(columns * CardWidth, rows * CardHeight);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.White);
        for (int i = 0; i < pictures.Count; i++)
        {
            DrawCard(canvas, pictures[i], i % columns * CardWidth, i / columns * CardHeight);
            pictures[i].Pixels.Dispose();
        }

        using var file = File.Create(target);
        sheet.Encode(file, SKEncodedImageFormat.Png, quality: 100);
        return pictures.Count;
    }

    /// <summary>
    /// Fits the longer side of one frame into the large square, but never enlarges. Two frames in a
    /// view box of 1024 by 512 are 512 by 512 each and get the scale 0.5.
    /// </summary>
    private static float ScaleFor(PictureSource source) =>
        Math.Min(1, FullSize / Math.Max(source.ViewBox.Width / source.FrameCount, source.ViewBox.Height));

    private static void DrawCard(SKCanvas canvas, DrawnPicture picture, float left, float top)
    {
        using var font = new SKFont(SKTypeface.Default, LabelHeight - 6);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        canvas.DrawText(picture.Name, left + Gap, top + LabelHeight - 6, SKTextAlign.Left, font, ink);

        top += LabelHeight;
        float small = left + 2 * (FullSize + Gap);
        DrawOnGround(canvas, picture, left, top, FullSize, s_dark, null);
        DrawOnGround(canvas, picture, left + FullSize + Gap, top, FullSize, s_light, null);
        DrawOnGround(canvas, picture, small, top, CellSize, s_dark, null);
        DrawOnGround(canvas, picture, small, top + CellSize + Gap, CellSize, s_light, null);
        DrawOnGround(canvas, picture, small, top + 2 * (CellSize + Gap), CellSize, s_dark, s_grey);
        DrawOnGround(canvas, picture, small, top + 3 * (CellSize + Gap), CellSize, s_light, s_grey);
    }

    private static void DrawOnGround(
        SKCanvas canvas, DrawnPicture picture, float left, float top, int size, SKColor ground, SKColorFilter? filter)
    {
        // The filter works on the ground as well as on the picture, so both turn grey and their
        // contrast can be compared.
        using var paint = new SKPaint { Color = ground, ColorFilter = filter };
        canvas.DrawRect(left, top, size, size, paint);

        // Relative to the large square, not to the picture, so small pictures stay small. One of
        // 128 by 256 pixels covers 29 by 58 of a cell and is centred.
        float scale = (float)size / FullSize;
        float width = picture.Pixels.Width * scale;
        float height = picture.Pixels.Height * scale;
        var place = SKRect.Create(left + (size - width) / 2, top + (size - height) / 2, width, height);
        using var image = SKImage.FromBitmap(picture.Pixels);
        // An image takes only its opacity from the paint's colour, so opaque black shows it in
        // full.
        paint.Color = SKColors.Black;
        canvas.DrawImage(image, place, s_smooth, paint);
    }
}
