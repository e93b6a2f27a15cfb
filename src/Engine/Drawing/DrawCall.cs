using Engine.Values;

namespace Engine.Drawing;

/// <summary>One drawn shape, as <see cref="RecordingPainter"/> records it.</summary>
/// <param name="Pages">The names of the pages it shows.</param>
/// <param name="Bounds">Its place on the screen in pixels, y up.</param>
/// <param name="Look">Its colours.</param>
/// <param name="Masks">How many masks lay around it.</param>
/// <param name="Groups">How many groups it was collected in.</param>
public sealed record DrawCall(IReadOnlyList<string> Pages, Rect Bounds, DrawLook Look, int Masks, int Groups);
