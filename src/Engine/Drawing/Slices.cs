/*
 * Turns a sprite and a rectangle into textured triangles that are added to the caller's shape.
 * Sliced pictures become a grid of 16 corners, while tiles and straight fills go through AddCut,
 * which trims the picture and its texture alike. Round fills become a fan of triangles about the
 * centre. Positions count y upwards but texture coordinates count it downwards, so each path flips
 * the vertical share. Nothing is kept between calls except the white vertex colour and the grid's
 * indices.
 */
using System.Numerics;
using Engine.Ui;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>Builds the shapes of pictures that are stretched, repeated or shown in part.</summary>
internal static class Slices
{
    /// <summary>
    /// Above this estimate AddTiled draws one stretched picture, which bounds the vertices that a
    /// tiny piece in a large rectangle could cause.
    /// </summary>
    private const int MostTiles = 10_000;

    private static readonly uint s_white = DrawVertex.Pack(Tint.White);
    private static readonly ushort[] s_gridIndices = GridIndices();

    /// <summary>
    /// Nine pieces around the borders. The rectangle is the body: the margin that the picture keeps for its shadow lies outside.
    /// </summary>
    public static void AddSliced(DrawShape shape, Sprite sprite, Rect body, float scale)
    {
        Edges pad = sprite.Pad;
        Edges border = sprite.Border;
        // Borders are measured from this outer edge, shadow included, not from the body.
        Vector2 min = body.Min - (new Vector2(pad.Left, pad.Bottom) * scale);
        Vector2 max = body.Max + (new Vector2(pad.Right, pad.Top) * scale);
        Rect uv = sprite.Uv;

        Span<float> x = stackalloc float[4];
        Span<float> y = stackalloc float[4];
        // Texture units per sprite unit: a sprite 100 wide that covers 0.5 of its page has a share
        // of 0.005, so a left border of 10 ends 0.05 into the texture.
        Vector2 share = uv.Size / sprite.Size;
        Span<float> u = [uv.X, uv.X + (border.Left * share.X), uv.XMax - (border.Right * share.X), uv.XMax];
        // Row 0 is the bottom of the rectangle, so the list starts at the greatest v.
        Span<float> v = [uv.YMax, uv.YMax - (border.Bottom * share.Y), uv.Y + (border.Top * share.Y), uv.Y];
        Divide(x, min.X, max.X, border.Left * scale, border.Right * scale);
        Divide(y, min.Y, max.Y, border.Bottom * scale, border.Top * scale);

        Span<DrawVertex> vertices = stackalloc DrawVertex[16];
        for (int row = 0; row < 4; row++)
        {
            for (int column = 0; column < 4; column++)
            {
                var corner = new Vector3(x[column], y[row], 0);
                vertices[(row * 4) + column] = new DrawVertex(corner, s_white, new Vector2(u[column], v[row]));
            }
        }

        shape.AddTriangles(sprite.Page, vertices, s_gridIndices);
    }

    /// <summary>Repeats the picture from the lower left corner on. The start is a share of one piece.</summary>
    public static void AddTiled(DrawShape shape, Sprite sprite, Rect rect, Vector2 piece, Vector2 start)
    {
        // The sizes are tested first, since a piece of zero or less would never carry the loops
        // below to their end.
        if (piece.X <= 0 || piece.Y <= 0 || rect.Width / piece.X * (rect.Height / piece.Y) > MostTiles)
        {
            shape.AddSprite(sprite, rect);
            return;
        }

        // The first piece starts at or before the corner: with pieces 40 wide, a start of 0.25
        // begins 10 units to the left, and -0.25 begins 30 to the left. AddCut trims what sticks
        // out.
        Vector2 first = rect.Min - (piece * new Vector2(Fraction(start.X), Fraction(start.Y)));
        for (float y = first.Y; y < rect.YMax; y += piece.Y)
        {
            for (float x = first.X; x < rect.XMax; x += piece.X)
                AddCut(shape, sprite, new Rect(x, y, piece.X, piece.Y), rect);
        }
    }

    public static void AddFilled(DrawShape shape, Sprite sprite, Rect rect, ImageFill fill, float amount, float start)
    {
        // Straight fills need no clamping of the amount: at 0 or below AddCut finds nothing to
        // show, and above 1 it trims to the rectangle.
        if (fill is ImageFill.Clockwise or ImageFill.CounterClockwise)
            AddSector(shape, sprite, rect, amount, start, fill == ImageFill.Clockwise ? 1 : -1);
        else
            AddCut(shape, sprite, rect, Part(rect, fill, amount));
    }

    /// <summary>The part of a rectangle that a straight fill covers.</summary>
    public static Rect Part(Rect rect, ImageFill fill, float amount)
    {
        Vector2 size = rect.Size;
        // The picture is uncovered, not squeezed: right to left at 0.25 on a width of 200 gives
        // the last 50 units, starting at 150.
        return fill switch
        {
            ImageFill.LeftToRight => new Rect(rect.X, rect.Y, size.X * amount, size.Y),
            ImageFill.RightToLeft => new Rect(rect.X + (size.X * (1 - amount)), rect.Y, size.X * amount, size.Y),
            ImageFill.BottomToTop => new Rect(rect.X, rect.Y, size.X, size.Y * amount),
            ImageFill.TopToBottom => new Rect(rect.X, rect.Y + (size.Y * (1 - amount)), size.X, size.Y * amount),
            _ => rect,
        };
    }

    private static void AddCut(DrawShape shape, Sprite sprite, Rect whole, Rect visible)
    {
        Vector2 min = Vector2.Max(whole.Min, visible.Min);
        Vector2 max = Vector2.Min(whole.Max, visible.Max);
        // Leaving here on an empty overlap also keeps the divisions by the whole size below from
        // meeting a zero.
        if (max.X <= min.X || max.Y <= min.Y)
            return;

        Rect uv = sprite.Uv;
        Vector2 from = (min - whole.Min) / whole.Size;
        Vector2 to = (max - whole.Min) / whole.Size;
        Vector2 shown = uv.Size * (to - from);
        // The top of the visible part sets the texture's start, because v runs downwards. If only
        // the lower half shows, to.Y is 0.5 and the cut begins halfway down the picture.
        var cut = new Rect(uv.X + (uv.Width * from.X), uv.Y + (uv.Height * (1 - to.Y)), shown.X, shown.Y);
        shape.AddQuad(sprite.Page, Rect.Between(min, max), cut, s_white);
    }

    private static void AddSector(DrawShape shape, Sprite sprite, Rect rect, float amount, float start, int direction)
    {
        if (amount <= 0)
            return;

        // The rectangle's corners lie at these shares of the way round, counted from the top. Those on the way are needed too.
        Span<float> stops = [0.125f, 0.375f, 0.625f, 0.875f];
        // Each corner becomes its distance from the start in the direction of travel.
        // Counter-clockwise from the top, 0.125 turns into 0.875. The wrap breaks the order, hence
        // the sort that follows.
        foreach (ref float stop in stops)
            stop = Fraction((stop - start) * direction);

        stops.Sort();
        // Seven is the most there can be: the centre, the start, four corners and the end.
        Span<DrawVertex> vertices = stackalloc DrawVertex[7];
        vertices[0] = Corner(sprite, rect, new Vector2(0.5f, 0.5f));
        vertices[1] = Corner(sprite, rect, OnEdge(start));
        int count = 2;
        foreach (float stop in stops)
        {
            // A corner at exactly 0 is the start point, and one at the amount is the end point;
            // both are added separately.
            if (stop > 0 && stop < amount)
                vertices[count++] = Corner(sprite, rect, OnEdge(start + (stop * direction)));
        }

        vertices[count++] = Corner(sprite, rect, OnEdge(start + (amount * direction)));
        // Each triangle joins the centre to two neighbouring edge points. Half a turn from the top
        // passes two corners, which makes 5 vertices and 3 triangles.
        Span<ushort> indices = stackalloc ushort[(count - 2) * 3];
        for (int i = 0; i < count - 2; i++)
        {
            indices[i * 3] = 0;
            indices[(i * 3) + 1] = (ushort)(i + 1);
            indices[(i * 3) + 2] = (ushort)(i + 2);
        }

        shape.AddTriangles(sprite.Page, vertices[..count], indices);
    }

    /// <summary>
    /// Floor rounds down for negative values too, so the result is not negative: -0.25 gives 0.75.
    /// </summary>
    private static float Fraction(float value) => value - MathF.Floor(value);

    /// <summary>The point of the unit square's edge at a share of the way round from the top.</summary>
    private static Vector2 OnEdge(float share)
    {
        (float sin, float cos) = MathF.SinCos(share * MathF.Tau);
        // Stretches the direction until its longer component is 0.5. At 0.125 both are about
        // 0.707, which gives the corner (1, 1). The larger one is never near 0, so the division
        // holds.
        float reach = 0.5f / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new Vector2(0.5f + (sin * reach), 0.5f + (cos * reach));
    }

    private static DrawVertex Corner(Sprite sprite, Rect rect, Vector2 share)
    {
        Rect uv = sprite.Uv;
        Vector2 position = rect.Min + (rect.Size * share);
        var place = new Vector2(uv.X + (uv.Width * share.X), uv.YMax - (uv.Height * share.Y));
        return new DrawVertex(new Vector3(position, 0), s_white, place);
    }

    private static void Divide(Span<float> stops, float from, float to, float first, float last)
    {
        // Where there is no room for both borders they shrink together, and nothing is left between them.
        float share = first + last > to - from && first + last > 0 ? (to - from) / (first + last) : 1;
        // From 0 to 10 with borders of 15 and 5 the share is 0.5, and the stops are 0, 7.5, 7.5
        // and 10.
        stops[0] = from;
        stops[1] = from + (first * share);
        stops[2] = to - (last * share);
        stops[3] = to;
    }

    private static ushort[] GridIndices()
    {
        var indices = new List<ushort>();
        for (int cell = 0; cell < 9; cell++)
        {
            // The grid has four corners a row but three cells, so cell 4 starts at corner 5 and
            // yields 5, 9, 10 and 5, 10, 6.
            int corner = (cell / 3 * 4) + (cell % 3);
            foreach (int step in (ReadOnlySpan<int>)[0, 4, 5, 0, 5, 1])
                indices.Add((ushort)(corner + step));
        }

        return [.. indices];
    }
}
