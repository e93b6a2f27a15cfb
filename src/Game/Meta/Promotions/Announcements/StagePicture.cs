using System.Numerics;

namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>A picture beside the main one of an announcement.</summary>
/// <param name="At">The distance from the middle of the stage.</param>
/// <param name="Angle">Degrees against the clock.</param>
internal readonly record struct StagePicture(string Name, float Size, Vector2 At, float Angle = 0);
