using Engine.Values;

namespace Engine.Text;

/// <summary>A vertical gradient that multiplies the colour of each glyph.</summary>
/// <param name="Top">Down to <paramref name="Start"/>.</param>
/// <param name="Foot">At the baseline.</param>
/// <param name="Start">Where the change begins, as a share of the height of capitals from their top.</param>
public sealed record TextGradient(Tint Top, Tint Foot, float Start = 0.35f);
