using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>The rig that carries the camera around the globe, which itself stays still.</summary>
/// <remarks>
/// Yaw, pitch and zoom follow their targets like damped springs, and the rig sleeps while all have arrived. Angles are in
/// degrees. The zoom is the camera's distance from the centre, so the minimum zoom is the largest distance.
/// </remarks>
public sealed class GlobeRotationController : QzvComponent
{
    private const float FullTurn = 360;
    private const float HalfTurn = 180;

    [Authored]
    internal GlobeInputController _globeInputController = null!;

    [Authored]
    internal Transform _cameraRotationPivot = null!;

    [Authored]
    internal Transform _cameraPositionPivot = null!;

    [Authored]
    internal ViewCamera _camera = null!;

    /// <summary>The yaw and the pitch with which the globe opens.</summary>
    [Authored]
    internal Vector2 _resetCoords = new(0, -12);

    [Authored]
    internal float _yawSmoothTime = 0.3f;

    [Authored]
    internal float _pitchSmoothTime = 0.2f;

    [Authored]
    internal float _zoomSmoothTime = 0.01f;

    [Authored]
    internal float _zoomRestoreTime = 0.25f;

    [Authored]
    internal float _zoomInTime = 1;

    [Authored]
    internal float _maxZoom = 80;

    [Authored]
    internal float _defaultTargetZoom = 213;

    [Authored]
    internal float _maxAbsPitch = 15;

    [Authored]
    internal float _earthWidth = 100;

    [Authored]
    internal float _earthPadding = 10;

    [Authored]
    internal float _minAspect = 0.625f;

    [Authored]
    internal float _maxAspect = 0.75f;

    [Authored]
    internal float _minAspectFactor = 1;

    [Authored]
    internal float _maxAspectFactor = 1.25f;

    /// <summary>A fling goes on while its step for one frame is larger than this.</summary>
    [Authored]
    internal float _inertiaThreshold = 0.5f;

    [Authored]
    internal float _inertiaFrameMultiplier = 0.99f;

    /// <summary>In degrees a second.</summary>
    [Authored]
    internal float _maxYawSpeed = 360;

    [Authored]
    internal float _yawEpsilon = 0.1f;

    [Authored]
    internal float _pitchEpsilon = 0.1f;

    [Authored]
    internal float _zoomEpsilon = 0.1f;

    private float _minZoom = 130;
    private float _targetYaw;
    private float _targetPitch;
    private float _targetZoom;
    private float _offsetTargetYaw;
    private float _offsetTargetPitch;
    private float _yawSpeed;
    private float _pitchSpeed;
    private float _zoomSpeed;
    private float _currentYawSmoothTime;
    private float _currentPitchSmoothTime;
    private float _lastDeltaYaw;
    private bool _isDirty;
    private bool _isZoomDirty;
    private ZoomMoveType _zoomMoveType;
    private string? _targetLocationUid;

    /// <summary>Raised with a location's uid when the turn towards it has arrived or was replaced.</summary>
    public event Action<string>? RotationFinished;

    public float Yaw { get; private set; }

    public float Pitch { get; private set; }

    public float Zoom { get; private set; }

    /// <summary>Keeps the rig moving, so that it follows its offsets.</summary>
    public bool NeverSleep { get; set; }

    /// <summary>Returns the shorter way from one angle to another, from -180 to 180.</summary>
    public static float AngleBetween(float from, float to)
    {
        float way = Mod360(to - from);
        return way > HalfTurn ? way - FullTurn : way;
    }

    public void Init()
    {
        _globeInputController.ZoomEnded += RestoreZoom;
        _globeInputController.Zoomed += AddZoom;
        _globeInputController.Rotated += RotatedHandler;
        Reset();
    }

    public void Reset()
    {
        _minZoom = Zoom = _targetZoom = CalcMinZoom();
        (_targetLocationUid, _zoomMoveType) = (null, ZoomMoveType.None);
        (_isDirty, _isZoomDirty, NeverSleep) = (false, false, false);
        (_currentYawSmoothTime, _currentPitchSmoothTime) = (_yawSmoothTime, _pitchSmoothTime);
        (_yawSpeed, _pitchSpeed, _zoomSpeed, _lastDeltaYaw) = (0, 0, 0, 0);
        Yaw = _targetYaw = _resetCoords.X;
        Pitch = _targetPitch = _resetCoords.Y;
        WritePose();
    }

    public void SetTargetAnglesAndSmoothTimes(float yaw, float pitch, float yawSmoothTime, float pitchSmoothTime)
    {
        SetTargetYawAndSmoothTime(yaw, yawSmoothTime);
        SetTargetPitchAndSmoothTime(pitch, pitchSmoothTime);
    }

    public void SetTargetAngles(float yaw, float pitch) =>
        SetTargetAnglesAndSmoothTimes(yaw, pitch, _yawSmoothTime, _pitchSmoothTime);

    public void SetTargetYawAndSmoothTime(float yaw, float smoothTime)
    {
        if (Math.Abs(yaw - Yaw) > FullTurn)
            (yaw, Yaw) = (Mod360(yaw), Mod360(Yaw));

        (_targetYaw, _currentYawSmoothTime, _isDirty) = (yaw, smoothTime, true);
    }

    public void SetTargetPitchAndSmoothTime(float pitch, float smoothTime) =>
        (_targetPitch, _currentPitchSmoothTime, _isDirty) = (Math.Clamp(pitch, -_maxAbsPitch, _maxAbsPitch), smoothTime, true);

    /// <summary>Turns towards a location, and stops a fling.</summary>
    public void RotateToCoordsWithSpeed(float yaw, float pitch, float yawSmoothTime, float pitchSmoothTime, string? locationUid)
    {
        SetTargetAnglesAndSmoothTimes(yaw, pitch, yawSmoothTime, pitchSmoothTime);
        SetMoveTarget(locationUid);
        _lastDeltaYaw = 0;
    }

    public void RotateToCoords(float yaw, float pitch, string? locationUid) =>
        RotateToCoordsWithSpeed(yaw, pitch, _yawSmoothTime, _pitchSmoothTime, locationUid);

    public void SetTargetCoordOffset(float additionalYaw, float additionalPitch) =>
        (_offsetTargetYaw, _offsetTargetPitch) = (additionalYaw, additionalPitch);

    /// <summary>Makes the offsets a part of the targets.</summary>
    public void ResetTargetCoordOffset()
    {
        _targetYaw += _offsetTargetYaw;
        _targetPitch += _offsetTargetPitch;
        SetTargetCoordOffset(0, 0);
    }

    /// <param name="force">Allows a distance beyond the limits.</param>
    public void SetTargetZoom(float zoom, bool force)
    {
        _targetZoom = force ? zoom : zoom < _maxZoom ? _maxZoom : Math.Min(zoom, _minZoom);
        _isZoomDirty = true;
    }

    public void ZoomIn(float zoom, bool force) => StartZoom(ZoomMoveType.ZoomingIn, zoom, force);

    public void AddZoom(float delta) => StartZoom(ZoomMoveType.Zooming, _targetZoom - delta, force: false);

    public void RestoreZoom() => StartZoom(ZoomMoveType.RestoringZoom, Math.Max(_minZoom, _maxZoom), force: true);

    public void ResetTargetZoomToDefault() => SetTargetZoom(_defaultTargetZoom, force: true);

    /// <summary>Returns the distance from which the whole globe fits the screen.</summary>
    public float CalcMinZoom()
    {
        float aspect = _camera.Aspect;
        float half = ((_earthWidth / 2) + _earthPadding) / Math.Min(aspect, 1);
        float share = Math.Clamp((aspect - _minAspect) / (_maxAspect - _minAspect), 0, 1);
        float factor = float.Lerp(_minAspectFactor, _maxAspectFactor, share);
        return half / MathF.Sin(float.DegreesToRadians(_camera.FieldOfView / 2)) * factor;
    }

    /// <summary>Adds a drag step to the targets. The last step before the release goes on as a fling.</summary>
    public void RotatedHandler(float deltaYaw, float deltaPitch)
    {
        AudioProxy.PlaySound("GlobeSpin");
        float longestStep = _maxYawSpeed * FrameTime.Delta;
        float step = Math.Clamp(deltaYaw, -longestStep, longestStep);
        SetTargetAnglesAndSmoothTimes(_targetYaw + step, _targetPitch + deltaPitch, _yawSmoothTime, _pitchSmoothTime);
        SetMoveTarget(null);
        _lastDeltaYaw = step;
    }

    /// <summary>Moves the rig on by one frame.</summary>
    public void Advance(float seconds)
    {
        _isDirty |= NeverSleep;
        _isZoomDirty |= NeverSleep;
        if (!_isDirty)
            (_targetYaw, _targetPitch) = (Yaw, Pitch);

        if (!_isDirty && !_isZoomDirty)
            return;

        if (_isDirty)
            AdvanceAngles(seconds);

        if (_isZoomDirty)
            AdvanceZoom(seconds);

        WritePose();
    }

    private static float Mod360(float angle) => ((angle % FullTurn) + FullTurn) % FullTurn;

    private void SetMoveTarget(string? locationUid)
    {
        if (_targetLocationUid is { } ended)
            RotationFinished?.Invoke(ended);

        _targetLocationUid = locationUid;
    }

    private void StartZoom(ZoomMoveType type, float zoom, bool force)
    {
        _zoomMoveType = type;
        SetTargetZoom(zoom, force);
    }

    private void AdvanceAngles(float seconds)
    {
        if (Math.Abs(_lastDeltaYaw) > _inertiaThreshold)
        {
            SetTargetYawAndSmoothTime(_targetYaw + _lastDeltaYaw, _yawSmoothTime);
            _lastDeltaYaw *= _inertiaFrameMultiplier;
        }

        Yaw = SmoothDampAngleWithTargetLimit(_targetYaw + _offsetTargetYaw, seconds);
        float pitch = Pitch + AngleBetween(Pitch, _targetPitch + _offsetTargetPitch);
        Pitch = Damping.Follow(Pitch, pitch, ref _pitchSpeed, _currentPitchSmoothTime, seconds);

        // The rig takes the shorter way, so it may arrive a whole turn away from its target.
        if (Math.Abs(AngleBetween(Yaw, _targetYaw)) < _yawEpsilon && Math.Abs(Pitch - _targetPitch) < _pitchEpsilon)
        {
            _isDirty = false;
            SetMoveTarget(null);
        }
    }

    /// <summary>Returns the next yaw. A fast spin keeps its direction, even if the other way has become shorter.</summary>
    private float SmoothDampAngleWithTargetLimit(float target, float seconds)
    {
        float way = target - Yaw;
        way = Math.Abs(way) >= HalfTurn && Math.Abs(_yawSpeed) > HalfTurn
            ? MathF.CopySign(HalfTurn - 1, way)
            : AngleBetween(Yaw, target);
        float reach = _maxYawSpeed * _currentYawSmoothTime;
        return Damping.Follow(Yaw, Yaw + Math.Clamp(way, -reach, reach), ref _yawSpeed, _currentYawSmoothTime, seconds);
    }

    private void AdvanceZoom(float seconds)
    {
        float smoothTime = _zoomMoveType switch
        {
            ZoomMoveType.RestoringZoom => _zoomRestoreTime,
            ZoomMoveType.ZoomingIn => _zoomInTime,
            _ => _zoomSmoothTime,
        };
        Zoom = Damping.Follow(Zoom, _targetZoom, ref _zoomSpeed, smoothTime, seconds);
        _isZoomDirty = Math.Abs(Zoom - _targetZoom) >= _zoomEpsilon;
    }

    private void WritePose()
    {
        _cameraRotationPivot.LocalRotation = Turns.Look(Pitch, Yaw);
        _cameraPositionPivot.LocalPosition = new Vector3(0, 0, Zoom);
    }
}
