namespace Tilewind.Match3.Render;

/// <summary>How an effect differs from its kind: tint, variant and two sizes.</summary>
public readonly record struct FxOptionalParameters(Tint col, int skin, int x, int y);
