using System.Numerics;

namespace Engine.Drawing;

/// <summary>The target that drawables draw into: a window, or a recording for tests.</summary>
public interface IPainter
{
    /// <summary>The glyph cache.</summary>
    IGlyphSheet Glyphs { get; }

    /// <summary>Sets the view matrix for what is drawn next: from world space to -1..1 on both axes, y up.</summary>
    void Use(in Matrix4x4 worldToView);

    /// <summary>Returns how a transform maps onto the screen's pixels.</summary>
    PixelGrid GridOf(in Matrix4x4 place);

    /// <summary>Draws triangles; the tint of the look multiplies the colours that they have of their own.</summary>
    void Draw(DrawShape shape, in Matrix4x4 place, in DrawLook look);

    void PushMask(in DrawMask mask);

    void PopMask();

    /// <summary>Collects what follows, so that it can fade or be cut as one picture.</summary>
    void BeginGroup();

    /// <summary>
    /// Keeps of the group so far only what lies under the shape's pixels, or with <paramref name="inverse"/> only the rest.
    /// </summary>
    void CutGroup(DrawShape shape, in Matrix4x4 place, bool inverse = false);

    void EndGroup(float alpha = 1);
}
