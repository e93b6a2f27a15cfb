using System.Numerics;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.BoardObjects;

/// <summary>The course of a flying object. Speeds are in cells per second.</summary>
/// <param name="AnticipationDelay">Seconds until it starts to move.</param>
public sealed record MoverCourse(
    FxType Effect,
    Vector2 Start,
    Vector2 Direction,
    float Speed,
    float Acceleration,
    float AnticipationDelay = 0,
    int Color = 0);
