/*
 * Answers a painter's calls without making pixels: Draw turns each shape into a pixel rectangle
 * and adds it to a list with its pages, its look and the current mask and group depth. Call Use
 * first, since Draw projects with the matrix last set there. Glyph requests are answered by the
 * same object, from the font's measures alone.
 */
using System.Numerics;
using Engine.Text;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>Notes what is drawn instead of drawing it.</summary>
public sealed class RecordingPainter : IPainter, IGlyphSheet
{
    private static readonly PicturePage s_letters = new("letters", 1024, 1024, static () => Stream.Null);

    private readonly List<DrawCall> _calls = [];
    private Matrix4x4 _worldToView = Matrix4x4.Identity;
    private int _masks;
    private int _groups;

    /// <summary>The recorded draw calls, from back to front.</summary>
    public IReadOnlyList<DrawCall> Calls => _calls;

    public IGlyphSheet Glyphs => this;

    int IGlyphSheet.Version => 0;

    /// <summary>
    /// Empties only the list; the view matrix and both depths carry over.
    /// </summary>
    public void Clear() => _calls.Clear();

    public void Use(in Matrix4x4 worldToView) => _worldToView = worldToView;

    public PixelGrid GridOf(in Matrix4x4 place) => PixelGrid.Of(place, _worldToView, GameScreen.Size);

    public void Draw(DrawShape shape, in Matrix4x4 place, in DrawLook look)
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (DrawVertex vertex in shape.Vertices)
        {
            // Vectors are rows here, so the object's place is applied before the view.
            Vector2 point = ScreenPoints.FromView(vertex.Position, place * _worldToView, GameScreen.Size);
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }

        string[] pages = [.. shape.Parts.ToArray().Select(static part => part.Page?.Name ?? "")];
        _calls.Add(new DrawCall(pages, Rect.Between(min, max), look, _masks, _groups));
    }

    public void PushMask(in DrawMask mask) => _masks++;

    public void PopMask() => _masks--;

    public void BeginGroup() => _groups++;

    public void CutGroup(DrawShape shape, in Matrix4x4 place, bool inverse = false)
    {
    }

    public void EndGroup(float alpha = 1) => _groups--;

    GlyphPicture IGlyphSheet.Find(FontFace face, int glyph, float pixelSize, float outlinePixels, int quarter)
    {
        // With an advance of 0.5, a cap height of 0.7, 20 pixels and an outline of 1, the box runs
        // from (-1, -1) to (11, 15).
        var letter = new Vector2(face.AdvanceOf(glyph), face.CapHeight) * pixelSize;
        var outline = new Vector2(outlinePixels);
        Rect box = Rect.Between(-outline, letter + outline);
        return new GlyphPicture(s_letters, new Rect(0, 0, 1, 1), box);
    }
}
