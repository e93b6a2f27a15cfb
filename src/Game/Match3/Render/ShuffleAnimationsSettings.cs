namespace Tilewind.Match3.Render;

/// <summary>How tiles fly when the board is shuffled.</summary>
public sealed record ShuffleAnimationsSettings(float unitsPerSound, float perpOffset, Curve? animationCurve, float angle);
