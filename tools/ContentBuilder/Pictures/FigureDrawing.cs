/*
 * Assembles the parts of a rig into one still picture. Draw takes the frame from the first part
 * that has a picture, then walks the parts in rig order, works out each place from its parent's
 * and draws the visible ones, later parts over earlier ones. Places are kept in picture units with
 * Y upwards and the origin at the centre of the frame; DrawPart turns them into the canvas's
 * downward direction. A skin can replace pictures and add tints.
 */
using System.Numerics;
using System.Text;
using Engine.Clips;
using Engine.Values;
using SkiaSharp;
using Svg.Skia;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>Draws figures as single pictures, with their parts where the game puts them.</summary>
public sealed class FigureDrawing(Rig rig, string skin, IReadOnlyDictionary<string, PictureSource> pictures)
{
    private const float Side = 256;

    // Pictures count downwards, figures upwards.
    private static readonly Matrix3x2 s_upsideDown = Matrix3x2.CreateScale(1, -1);

    private readonly RigSkin? _skin = rig.FindSkin(skin);

    public DrawnPicture Draw(string name, float scale)
    {
        // First throws when no part of the rig has a picture.
        Vector2 frame = SizeOf(rig.Parts.Select(FindPicture).OfType<PictureSource>().First());
        // Brings the longer side to 256: a frame of 128 by 64 gets the factor 2 and the size 256
        // by 128.
        float fit = Side / MathF.Max(frame.X, frame.Y);
        Vector2 size = frame * fit;
        SKBitmap pixels = DrawnPicture.NewPixels((int)MathF.Ceiling(size.X * scale), (int)MathF.Ceiling(size.Y * scale));
        using var canvas = new SKCanvas(pixels);
        canvas.Translate(pixels.Width / 2f, pixels.Height / 2f);
        canvas.Scale(fit * scale);

        var places = new Dictionary<string, Matrix3x2>();
        foreach (RigPart part in rig.Parts)
        {
            PictureSource? picture = FindPicture(part);
            // A parent has to come before its children in the rig, or this lookup throws.
            Matrix3x2 parent = part.Of is null ? Matrix3x2.Identity : places[part.Of];
            // Hidden parts and parts without a picture get a place too, because children may hang
            // on them. The ratio turns rig units into picture units: a frame 128 high for a rig 2
            // high makes 64 per unit.
            places[part.Name] = PlaceOf(part, picture, frame.Y / rig.Size.Y) * parent;
            if (picture is not null && !part.Hidden)
                DrawPart(canvas, part, picture, places[part.Name]);
        }

        return new DrawnPicture(name, PictureSource.Empty(name, size.X, size.Y), size, pixels);
    }

    private static Vector2 SizeOf(PictureSource picture) => new(picture.ViewBox.Width, picture.ViewBox.Height);

    private static Matrix3x2 PlaceOf(RigPart part, PictureSource? picture, float unit)
    {
        Vector2 pivot = picture is null ? Vector2.Zero : PivotOf(part, picture);
        // The order matters: scaling and turning happen around the pivot, and only then does the
        // part move to its position.
        return Matrix3x2.CreateScale(part.Flipped ? -part.Scale : part.Scale, part.Scale, pivot)
            * Matrix3x2.CreateRotation(part.Angle * MathF.PI / 180, pivot)
            * Matrix3x2.CreateTranslation(part.At * unit);
    }

    /// <summary>Returns a part's pivot, relative to the centre of its picture.</summary>
    private static Vector2 PivotOf(RigPart part, PictureSource picture)
    {
        Vector2 size = SizeOf(picture);
        if (part.Pivot is { } share)
            return (share - new Vector2(0.5f)) * size;

        // Changes from downward to upward Y. In a view box of 0 0 40 80, the pivot 20 10 becomes 0
        // and 30, which is above the centre.
        return picture.Pivot is not { } point
            ? Vector2.Zero
            : new Vector2(point.X - picture.ViewBox.X - (size.X / 2), (size.Y / 2) - (point.Y - picture.ViewBox.Y));
    }

    private PictureSource? FindPicture(RigPart part)
    {
        // The skin's picture wins over the part's own. An empty name means that nothing is drawn,
        // while an unknown one is an error.
        string name = _skin?.Pictures.GetValueOrDefault(part.Name) ?? part.Picture;
        if (name.Length == 0)
            return null;

        return pictures.GetValueOrDefault(name) ?? throw new ContentException(rig.Name, $"There is no picture {name}");
    }

    private void DrawPart(SKCanvas canvas, RigPart part, PictureSource source, Matrix3x2 place)
    {
        using var svg = new SKSvg();
        using var xml = new MemoryStream(Encoding.UTF8.GetBytes(source.Xml));
        SKPicture picture = DrawnPicture.LoadPicture(source, svg, xml);
        Tint tint = _skin?.Tints.GetValueOrDefault(part.Name, Tint.White) ?? Tint.White;
        var color = (SKColor)new SKColorF(tint.R, tint.G, tint.B, tint.A);
        // Multiplies each colour by the tint, so white changes nothing.
        using var filter = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = filter };

        // Flipping before and after mirrors the movement but not the picture: a shift up by 10
        // becomes -10 on the canvas.
        Matrix3x2 down = s_upsideDown * place * s_upsideDown;
        canvas.Save();
        // Matrix3x2 multiplies row vectors and SKMatrix column vectors, so M21 and M12 trade
        // places.
        canvas.Concat(new SKMatrix(down.M11, down.M21, down.M31, down.M12, down.M22, down.M32, 0, 0, 1));
        canvas.Translate(-picture.CullRect.MidX, -picture.CullRect.MidY);
        canvas.ClipRect(picture.CullRect);
        canvas.DrawPicture(picture, paint);
        canvas.Restore();
    }
}
