using System.Numerics;
using Engine.Drawing;
using Engine.Text;
using Engine.Values;

namespace Tilewind.Benchmarks.Engine;

/// <summary>Takes whatever is drawn and drops it, so that only the game's own work is measured.</summary>
internal sealed class SilentPainter : IPainter, IGlyphSheet
{
    private static readonly PicturePage s_letters = new("letters", 1024, 1024, static () => Stream.Null);

    private Matrix4x4 _worldToView = Matrix4x4.Identity;

    public IGlyphSheet Glyphs => this;

    public int Version => 0;

    public int VertexCount { get; private set; }

    /// <summary>Collects the pages that are drawn, if it is set. A real painter loads just these.</summary>
    public HashSet<PicturePage>? Pages { get; init; }

    public void Use(in Matrix4x4 worldToView) => _worldToView = worldToView;

    public PixelGrid GridOf(in Matrix4x4 place) => PixelGrid.Of(place, _worldToView, GameScreen.Size);

    public void Draw(DrawShape shape, in Matrix4x4 place, in DrawLook look)
    {
        VertexCount += shape.Vertices.Length;
        for (int i = 0; Pages is not null && i < shape.Parts.Length; i++)
        {
            if (shape.Parts[i].Page is { } page)
                Pages.Add(page);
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

    public GlyphPicture Find(FontFace face, int glyph, float pixelSize, float outlinePixels, int quarter) =>
        new(s_letters, new Rect(0, 0, 1, 1), new Rect(0, 0, pixelSize, pixelSize));
}
