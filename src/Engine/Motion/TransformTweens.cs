/*
 * Pairs a getter and a setter of one transform property with a target and hands them to
 * Tweens.Change, passing the transform as owner. Most methods take a fixed end value. The relative
 * ones and the shortest turn pass a function that works out the end from the start value, so it
 * fits the state after a delay or an earlier tween.
 */
using System.Numerics;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>Tweens of place, turn and size. Their owner is the transform.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform what, Vector3 to, double seconds) =>
        Tweens.Change(() => what.Position, value => what.Position = value, to, seconds, what);

    public static Tween LocalMoveTo(this Transform what, Vector3 to, double seconds) =>
        Tweens.Change(() => what.LocalPosition, value => what.LocalPosition = value, to, seconds, what);

    /// <summary>Moves by an offset from the position that the object has when the tween starts.</summary>
    public static Tween LocalMoveBy(this Transform what, Vector3 way, double seconds) => Tweens.Change(
        () => what.LocalPosition,
        value => what.LocalPosition = value,
        way,
        seconds,
        Vector3.Lerp,
        what,
        static (from, by) => from + by);

    /// <summary>
    /// The setter reads the position again at each change and replaces X alone, so another tween
    /// can move Y at the same time.
    /// </summary>
    public static Tween MoveXTo(this Transform what, float to, double seconds) =>
        Tweens.Change(() => what.Position.X, value => what.Position = what.Position with { X = value }, to, seconds, what);

    public static Tween MoveYTo(this Transform what, float to, double seconds) =>
        Tweens.Change(() => what.Position.Y, value => what.Position = what.Position with { Y = value }, to, seconds, what);

    /// <summary>
    /// Like MoveXTo, it leaves the other axes as they are at each change, but relative to the
    /// parent.
    /// </summary>
    public static Tween LocalMoveXTo(this Transform what, float to, double seconds) => Tweens.Change(
        () => what.LocalPosition.X, value => what.LocalPosition = what.LocalPosition with { X = value }, to, seconds, what);

    public static Tween LocalMoveYTo(this Transform what, float to, double seconds) => Tweens.Change(
        () => what.LocalPosition.Y, value => what.LocalPosition = what.LocalPosition with { Y = value }, to, seconds, what);

    public static Tween ScaleTo(this Transform what, Vector3 to, double seconds) =>
        Tweens.Change(() => what.LocalScale, value => what.LocalScale = value, to, seconds, what);

    /// <summary>
    /// Uses the same size for all three axes, Z included.
    /// </summary>
    public static Tween ScaleTo(this Transform what, float to, double seconds) => what.ScaleTo(new Vector3(to), seconds);

    /// <summary>Turns in the plane of the screen to an angle in degrees, which may lie beyond a full turn.</summary>
    public static Tween TurnTo(this Transform what, float angle, double seconds) =>
        Tweens.Change(() => what.LocalAngle, value => what.LocalAngle = value, angle, seconds, what);

    /// <summary>
    /// The angle is added to the start as a plain number, so 720 makes two full turns.
    /// </summary>
    public static Tween TurnBy(this Transform what, float angle, double seconds) =>
        Turn(what, angle, seconds, static (from, by) => from + by);

    /// <summary>Turns to an angle the shorter way round.</summary>
    public static Tween TurnShortestTo(this Transform what, float angle, double seconds) =>
        Turn(what, angle, seconds, static (from, to) => from + MathF.IEEERemainder(to - from, 360));

    /// <summary>
    /// Shared by the turns whose end depends on the start. For the shortest way, IEEERemainder
    /// brings the difference into -180 to 180: from 350 to 10 it is -340, which becomes 20, so the
    /// tween ends at 370 and not at 10.
    /// </summary>
    private static Tween Turn(Transform what, float angle, double seconds, Func<float, float, float> findEnd) =>
        Tweens.Change(() => what.LocalAngle, value => what.LocalAngle = value, angle, seconds, float.Lerp, what, findEnd);
}
