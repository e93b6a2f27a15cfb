using System.Numerics;
using Tilewind.Content;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.DevTools.Boards.States;

/// <summary>Notes with which pictures, colours and letters each piece on a board is drawn, and roughly where.</summary>
internal sealed class StatePictures(StateBoard board) : IPainter, IGlyphSheet
{
    // How far a piece may reach over its cells, in cells.
    private const float Overlap = 0.5f;

    // What idle clips move less than this does not count: a piece breathes, and its states must not differ by that.
    private const float StepsInCell = 4;

    private const float FaintestAlpha = 0.1f;
    private const int Shades = 8;
    private const float SameUv = 0.0001f;

    private static readonly PicturePage s_letters = new("letters", 1, 1, static () => Stream.Null);

    private readonly List<Mark>[] _seen = [.. board.Pieces.Select(static _ => new List<Mark>())];

    // Light and dark cells alternate below the pieces.
    private readonly Sprite?[] _floor = [BuiltInContent.Find<Sprite>("floor_a"), BuiltInContent.Find<Sprite>("floor_b")];

    private Matrix4x4 _worldToView = Matrix4x4.Identity;

    public IGlyphSheet Glyphs => this;

    int IGlyphSheet.Version => 0;

    /// <summary>Describes the picture of a piece. Pieces that look the same have the same description.</summary>
    public string Describe(int piece) =>
        string.Join('\n', _seen[piece].Select(static mark => $"{mark}").Order(StringComparer.Ordinal));

    /// <summary>
    /// Whether a piece has the same pictures as on another board, in nearly the same places: idle clips may be at another
    /// point, and letters are cut in other ways.
    /// </summary>
    public bool IsLike(int piece, StatePictures other) =>
        _seen[piece].TrueForAll(mark => other._seen[piece].Exists(mark.IsNear))
        && other._seen[piece].TrueForAll(mark => _seen[piece].Exists(mark.IsNear));

    public void Use(in Matrix4x4 worldToView) => _worldToView = worldToView;

    public PixelGrid GridOf(in Matrix4x4 place) => PixelGrid.Of(place, _worldToView, GameScreen.Size);

    public void Draw(DrawShape shape, in Matrix4x4 place, in DrawLook look)
    {
        Matrix4x4 toView = place * _worldToView;
        Vector2[] points = new Vector2[shape.Vertices.Length];
        for (int i = 0; i < points.Length; i++)
            points[i] = ScreenPoints.FromView(shape.Vertices[i].Position, toView, GameScreen.Size);

        if (points.Length == 0)
            return;

        Vector2 middle = (points.Aggregate(Vector2.Min) + points.Aggregate(Vector2.Max)) / 2;
        int piece = FindPiece(middle);
        if (piece < 0)
            return;

        uint tint = DrawVertex.Pack(look.Tint);
        foreach (ShapePart part in shape.Parts)
        {
            for (int i = part.FirstIndex; i < part.FirstIndex + part.IndexCount; i += 3)
                Note(piece, shape, part.Page, shape.Indices.Slice(i, 3), points, tint);
        }
    }

    public void PushMask(in DrawMask mask)
    {
    }

    public void PopMask()
    {
    }

    public void BeginGroup()
    {
    }

    public void CutGroup(DrawShape shape, in Matrix4x4 place, bool inverse = false)
    {
    }

    public void EndGroup(float alpha = 1)
    {
    }

    GlyphPicture IGlyphSheet.Find(FontFace face, int glyph, float pixelSize, float outlinePixels, int quarter) =>
        new(s_letters, new Rect(glyph, 0, 1, 1), new Rect(0, 0, pixelSize, pixelSize));

    private static bool IsOn(Sprite? sprite, PicturePage? page, Vector2 uv) =>
        sprite is not null && sprite.Page == page
        && uv.X >= sprite.Uv.X && uv.Y >= sprite.Uv.Y && uv.X <= sprite.Uv.XMax && uv.Y <= sprite.Uv.YMax;

    private int FindPiece(Vector2 point)
    {
        for (int i = 0; i < board.Pieces.Count; i++)
        {
            (PieceState piece, Coords place) = board.Pieces[i];
            Vector2 corner = place.ToEngineVector2() - new Vector2(0.5f + Overlap);
            Vector2 from = board.ToScreen(corner);
            Vector2 to = board.ToScreen(corner + new Vector2(piece.Width, piece.Height) + new Vector2(2 * Overlap));
            if (point.X > from.X && point.Y > from.Y && point.X < to.X && point.Y < to.Y)
                return i;
        }

        return -1;
    }

    /// <summary>Notes a triangle by its place on its page, its colour and its place on the board.</summary>
    private void Note(
        int piece, DrawShape shape, PicturePage? page, ReadOnlySpan<ushort> corners, Vector2[] points, uint tint)
    {
        DrawVertex first = shape.Vertices[corners[0]];
        uint color = DrawVertex.Multiply(first.Color, tint);
        if ((color >> 24) < FaintestAlpha * 255 || Array.Exists(_floor, floor => IsOn(floor, page, first.Uv)))
            return;

        Vector2 uv = first.Uv + shape.Vertices[corners[1]].Uv + shape.Vertices[corners[2]].Uv;
        IEnumerable<uint> shades = Enumerable.Range(0, 3).Select(channel => ((color >> (8 * channel)) & 0xff) * Shades / 256);
        Vector2 middle = (points[corners[0]] + points[corners[1]] + points[corners[2]]) / 3;
        Vector2 origin = board.ToScreen(board.Pieces[piece].Place.ToEngineVector2());
        Vector2 step = (board.ToScreen(Vector2.One) - board.ToScreen(Vector2.Zero)) / StepsInCell;
        Vector2 place = (middle - origin) / step;
        _seen[piece].Add(new Mark(
            page?.Name ?? "", uv, string.Join('.', shades), (int)MathF.Round(place.X), (int)MathF.Round(place.Y)));
    }

    /// <summary>A triangle of a picture. Letters have a page of their own, on which each takes one unit of width.</summary>
    private sealed record Mark(string Page, Vector2 Uv, string Shades, int X, int Y)
    {
        public bool IsNear(Mark other) => Page == other.Page
            && Math.Abs(X - other.X) <= 1
            && Math.Abs(Y - other.Y) <= 1
            && (Page == s_letters.Name
                ? (int)(Uv.X / 3) == (int)(other.Uv.X / 3)
                : Shades == other.Shades && Vector2.Distance(Uv, other.Uv) < SameUv);

        public override string ToString() => $"{Page} {Uv.X:0.0000} {Uv.Y:0.0000} {Shades} {X} {Y}";
    }
}
