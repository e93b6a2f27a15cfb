using System.Collections;
using System.Numerics;
using Engine.Motion;

namespace Tilewind.Ui.Lists;

/// <summary>The tweens that both kinds of list play on their rows.</summary>
internal static class RowTweens
{
    /// <summary>Moves a row along one axis of the world, in whole units.</summary>
    public static Tween SnappedMoveTo(this Transform row, Axis axis, float to, float seconds) => Tweens.Change(
        () => row.Position[IndexOf(axis)], value => row.Position = Snapped(row.Position, axis, value), to, seconds, row);

    /// <summary>Moves a row along one axis of its parent, in whole units.</summary>
    public static Tween SnappedLocalMoveTo(this Transform row, Axis axis, float to, float seconds) => Tweens.Change(
        () => row.LocalPosition[IndexOf(axis)],
        value => row.LocalPosition = Snapped(row.LocalPosition, axis, value),
        to,
        seconds,
        row);

    /// <summary>A routine that calls back for each row, waiting the given seconds, or else a frame, after each call.</summary>
    public static IEnumerator DelayedCallbacksForMovedItems<TRow>(List<TRow> rows, float seconds, Action<TRow> callback)
    {
        foreach (TRow row in rows)
        {
            callback(row);
            yield return seconds > 0 && float.IsFinite(seconds) ? Wait.Seconds(seconds) : null;
        }
    }

    private static int IndexOf(Axis axis) => axis == Axis.Horizontal ? 0 : 1;

    private static Vector3 Snapped(Vector3 position, Axis axis, float value) =>
        position.WithElement(IndexOf(axis), MathF.Round(value));
}
