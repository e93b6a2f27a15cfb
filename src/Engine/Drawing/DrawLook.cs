using Engine.Values;

namespace Engine.Drawing;

/// <summary>The colouring that is applied to a shape when it is drawn.</summary>
/// <param name="Tint">Multiplies every colour.</param>
/// <param name="Style">How it meets what lies below.</param>
/// <param name="Effect">A named effect, or null.</param>
/// <param name="HidesBackFaces">Solid figures show only the triangles that face the camera.</param>
public readonly record struct DrawLook(
    Tint Tint,
    DrawStyle Style = DrawStyle.Normal,
    DrawEffect? Effect = null,
    bool HidesBackFaces = false);
