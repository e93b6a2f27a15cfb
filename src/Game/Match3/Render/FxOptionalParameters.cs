namespace Tilewind.Match3.Render;

/// <summary>Optional variations of an effect: tint, variant and two sizes.</summary>
public readonly record struct FxOptionalParameters(Tint col, int skin, int x, int y);
