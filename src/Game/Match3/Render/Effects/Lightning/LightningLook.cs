namespace Tilewind.Match3.Render.Effects.Lightning;

/// <summary>How a bolt is drawn.</summary>
/// <param name="Width">A factor for the width of its pieces.</param>
public readonly record struct LightningLook(Tint Base, Tint Overlay, float Width);
