/*
 * Keeps UI parts turned to match the orientation that an IOrientationTracker announces. The
 * announcement only stores the target; Refresh, called on every frame, compares it with the
 * current orientation and starts a transition, which runs through RotateAction to RotateChildren
 * and RotateToDirection. A delayed OnRotated then unlocks the next one. Subclasses replace
 * RotateAction to turn something else, and can read both orientations there because the current
 * one is updated only afterwards.
 */
using System.Numerics;
using Engine.Devices;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;

namespace Tilewind.Ui.Rotation;

/// <summary>Turns and scales its children when the device changes its orientation.</summary>
/// <remarks>A transition lasts half a second, animated or not. Changes during it are taken up afterwards.</remarks>
public class OrientationRotator : ContextedUiBehaviour
{
    protected const float Duration = 0.5f;
    protected const Ease RotationEase = Ease.InOutSine;
    protected const Ease ScaleEase = Ease.InOutSine;

    private const DeviceOrientation DefaultDeviceOrientation = DeviceOrientation.Portrait;

    /// <summary>When not empty, these are rotated instead of the children.</summary>
    [Authored]
    internal UiRect?[] _objectsToRotate = [];

    /// <summary>These turn in place.</summary>
    [Authored]
    internal List<UiRect> _objectsToPreventReanchoring = [];

    /// <summary>Children that are never rotated.</summary>
    [Authored]
    internal List<UiRect> _objectsToPreventRotation = [];

    /// <summary>
    /// Holds what the latest transition turned, plus children added since, so that
    /// OnChildrenChanged turns a newcomer once and leaves the others alone. Refresh empties it
    /// because a new transition has to turn the same children again.
    /// </summary>
    private readonly HashSet<UiRect> _rotatedChildren = [];
    private IOrientationTracker? _orientationTracker;
    /// <summary>
    /// Set from the start of a transition until OnRotated. Turns and scales build on the values a
    /// part has at that moment, so a second transition begun halfway through an animation would
    /// start from half-turned parts.
    /// </summary>
    private bool _inTransition;

    protected DeviceOrientation CurrentDeviceRotation { get; private set; } = DefaultDeviceOrientation;

    protected DeviceOrientation TargetDeviceRotation { get; private set; } = DefaultDeviceOrientation;

    /// <summary>Starts a transition when one is due.</summary>
    public void Refresh(bool instant)
    {
        if (!OrientationTracker.ENABLED || _inTransition || CurrentDeviceRotation == TargetDeviceRotation)
            return;

        _inTransition = true;
        _rotatedChildren.Clear();
        RotateAction(instant);
        CurrentDeviceRotation = TargetDeviceRotation;
        Rx.Invoke(Duration, _ => OnRotated()).OwnedBy(this);
    }

    /// <summary>Rotates the chosen objects, or else the children that this transition has not rotated yet.</summary>
    public void RotateChildren(DeviceOrientation from, bool instant)
    {
        // The query is run into an array before the parts are recorded. Left lazy, it would be
        // evaluated after UnionWith and exclude the very children it had chosen.
        UiRect[] parts = _objectsToRotate.Length > 0
            ? [.. _objectsToRotate.OfType<UiRect>()]
            : [.. Transform.Children.OfType<UiRect>().Except(_objectsToPreventRotation).Except(_rotatedChildren)];
        _rotatedChildren.UnionWith(parts);
        RotateToDirection(from, TargetDeviceRotation, parts, instant);
    }

    public void RotateToDirection(DeviceOrientation current, DeviceOrientation target, IEnumerable<UiRect> parts, bool instant)
    {
        if (!IsAcceptable(target))
            return;

        // Both values are relative to the current state. On a 1200 by 1600 rectangle, portrait to
        // landscape gives 1200 / 1600 = 0.75 and the way back 1600 / 1200 = 1.33, so a round trip
        // restores the size.
        float scale = GetScaleFactor(current, target);
        float degrees = DegreesBetween(current, target);
        foreach (UiRect part in parts)
        {
            // The position is turned and scaled about the parent's origin at once, even in an
            // animated transition; only angle and scale are tweened. At a scale of 0.75, a part
            // 400 units from the origin ends up 300 away.
            if (!_objectsToPreventReanchoring.Contains(part))
                part.LocalPosition = Vector3.Transform(part.LocalPosition with { Z = 0 }, Turns.InPlane(degrees)) * scale;

            Vector3 scaled = part.LocalScale * new Vector3(scale, scale, 1);
            if (instant)
            {
                part.LocalAngle += degrees;
                part.LocalScale = scaled;
                continue;
            }

            part.TurnBy(degrees, Duration).WithEase(RotationEase);
            part.ScaleTo(scaled, Duration).WithEase(ScaleEase);
        }
    }

    /// <summary>Returns the scale for a rotation, from the aspect ratio of this rectangle or else of the screen.</summary>
    public float GetScaleFactor(DeviceOrientation from, DeviceOrientation to) =>
        Transform is UiRect root ? ScaleFactorOf(root.Size, from, to) : GetScaleFactorBasedOnScreen(from, to);

    public float GetScaleFactorBasedOnScreen(DeviceOrientation from, DeviceOrientation to) =>
        ScaleFactorOf(GameScreen.Size, from, to);

    protected static bool IsAcceptable(DeviceOrientation orientation) => orientation.IsPortrait() || orientation.IsLandscape();

    protected float DegreesBetween(DeviceOrientation from, DeviceOrientation to) =>
        float.RadiansToDegrees(_orientationTracker?.GetAngleOfRotationFromTo(from, to) ?? 0);

    protected virtual void RotateAction(bool instant) => RotateChildren(CurrentDeviceRotation, instant);

    /// <summary>
    /// An override has to call this, or the flag stays set and Refresh starts no further
    /// transition.
    /// </summary>
    protected virtual void OnRotated() => _inTransition = false;

    protected override void InitWithContextInternal(IContext context)
    {
        _orientationTracker = context.Resolve<IOrientationTracker?>(allowNull: true);
        if (_orientationTracker is null)
        {
            Enabled = false;
            return;
        }

        _orientationTracker.OrientationChanged += OnOrientationChanged;
        // Announcements made before the subscription were missed, so the target is read once here.
        TargetDeviceRotation = _orientationTracker.GetCurrentDeviceOrientation();
    }

    protected override void UnInitWithContextInternal(IContext? context) =>
        _orientationTracker?.OrientationChanged -= OnOrientationChanged;

    protected override void OnStarted()
    {
        LazyInit();
        if (Transform is not UiRect)
            EngineLog.Warning("Couldn't get RectTransform from object", SceneObject);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        TargetDeviceRotation = _orientationTracker?.GetCurrentDeviceOrientation() ?? DefaultDeviceOrientation;
        Refresh(instant: true);
    }

    protected override void OnFrame() => Refresh(instant: false);

    /// <summary>New children catch up with a screen that is already turned.</summary>
    protected override void OnChildrenChanged()
    {
        // With nothing rotated, the rotator turns other objects than its children.
        if (_objectsToRotate.Length == 0 && _rotatedChildren.Count > 0 && CurrentDeviceRotation != DefaultDeviceOrientation)
            RotateChildren(DefaultDeviceOrientation, instant: true);
    }

    /// <summary>
    /// A flip keeps the scale at 1, since width and height do not swap.
    /// </summary>
    private static float ScaleFactorOf(Vector2 size, DeviceOrientation from, DeviceOrientation to) =>
        from.IsPortrait() == to.IsPortrait() ? 1 : from.IsPortrait() ? size.X / size.Y : size.Y / size.X;

    private void OnOrientationChanged(DeviceOrientation orientation) => TargetDeviceRotation = orientation;
}
