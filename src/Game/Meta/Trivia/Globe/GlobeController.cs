using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>Puts one marker for each region on the globe, turns the rig to them, picks them by tap and plays the intro.</summary>
/// <remarks>It sits on the root of the globe's world, whose centre is the origin.</remarks>
public sealed class GlobeController : QzvComponent
{
    /// <summary>The yaw and the pitch of a location that has no marker point, and no default in its region.</summary>
    public static readonly Vector2 FallbackMarkerCoordinates = new(88.97085f, -17.70879f);

    [Authored]
    internal GlobeRotationController _globeRotationController = null!;

    [Authored]
    internal GlobeInputController _globeInputController = null!;

    [Authored]
    internal ViewCamera _mainCamera = null!;

    [Authored]
    internal WorldMesh _ball = null!;

    /// <summary>Holds the ball, and spins during the intro.</summary>
    [Authored]
    internal Transform _rotationRoot = null!;

    [Authored]
    internal float _yawOffsetCenter;

    /// <summary>Puts a selected marker a little below the middle, which leaves room for its card.</summary>
    [Authored]
    internal float _pitchOffsetCenter = -10;

    [Authored]
    internal bool _introSkippable = true;

    [Authored]
    internal float _introSeconds = 1.8f;

    [Authored]
    internal float _introSpinDegrees = 300;

    [Authored]
    internal float _skipAnimationSpeed = 4;

    /// <summary>A tap selects a marker within this angle, in radians.</summary>
    [Authored]
    internal float _selectThreshold = 0.3f;

    /// <summary>A marker shows while the cosine of its angle to the camera is above this.</summary>
    [Authored]
    internal float _markersVisibilityDot = 0.7f;

    /// <summary>The distance of a marker from the centre.</summary>
    [Authored]
    internal float _markerHeightAboveGlobe = 55;

    [Authored]
    internal float _delayOnGraduallyAppearingOfMarkers = 0.4f;

    private readonly Dictionary<string, Vector2> _defaultMarkerPositionByGroup = [];
    private readonly Dictionary<string, ChallengeLocationMarker> _markerByGroupCache = [];
    private readonly List<ChallengeLocationMarker> _activeMarkers = [];

    /// <summary>While the markers appear one by one, those that may show; otherwise empty.</summary>
    private readonly HashSet<ChallengeLocationMarker> _visibleMarkers = [];

    private readonly HashSet<string> _cardShownLocations = [];
    private IContext _context = null!;
    private GlobeScenery _scenery = null!;
    private ChallengeLocationMarker? _currentlySelectedMarker;
    private Tween? _appearance;
    private string? _targetLocationUid;
    private bool _markersEnabled;

    /// <summary>From 0 to 1; null while the intro is not playing.</summary>
    private float? _introProgress;

    private float _introSpeed = 1;

    public event Action? IntroFinished;

    /// <summary>Raised with the uid of the location that the player has tapped.</summary>
    public event Action<string>? MarkerSelected;

    /// <summary>Raised when the first card appears and when the last one leaves.</summary>
    public event Action<bool>? AnyCardShown;

    /// <summary>The location that the rig has last turned to.</summary>
    public string? CurrentLocationUid { get; private set; }

    /// <summary>Every location that has ever had a marker, by its uid.</summary>
    public Dictionary<string, GlobeLocationData> LocationByUid { get; } = [];

    private float Radius => _ball.Transform.LocalScale.X;

    public void Init(IContext context, GlobeScenery scenery)
    {
        (_context, _scenery) = (context, scenery);
        scenery.Init(_mainCamera, _ball);
        _globeRotationController.RotationFinished += RotationFinishedHandler;
        _globeInputController.LocationSelectedAt += SelectLocationAt;
    }

    public void Reset()
    {
        EndGradualAppearance();
        _activeMarkers.ForEach(static marker => marker.Reset());
        (CurrentLocationUid, _targetLocationUid, _currentlySelectedMarker) = (null, null, null);
        (_introProgress, _introSpeed) = (null, 1);
        PoseIntro(0);
    }

    /// <param name="challenges">At most one for each region.</param>
    public void SetupChallenges(IReadOnlyList<ChallengeInfo> challenges)
    {
        EndGradualAppearance();
        _cardShownLocations.Clear();
        _activeMarkers.Clear();
        foreach (ChallengeLocationMarker marker in _markerByGroupCache.Values)
            marker.Reset();

        foreach (GlobeLocationData location in LocationByUid.Values)
            location.Marker = null;

        foreach (ChallengeInfo challenge in challenges)
        {
            if (challenge.ChallengeLocationConfig is { DefaultInRegion: true, MarkerPoint: { } point })
                _defaultMarkerPositionByGroup[challenge.GroupUid] = new Vector2(point.X, point.Y);
        }

        foreach (ChallengeInfo challenge in challenges)
        {
            GlobeLocationData location = GetLocation(challenge);
            location.Marker = GetMarker(challenge.GroupUid);
            location.Marker.Setup(challenge, location.Position);
            _activeMarkers.Add(location.Marker);
        }

        UpdateLocationMarksSelectionState(showCard: false);
    }

    /// <summary>Spins the globe out of the clouds, while the rig turns to the location's side of it.</summary>
    public void PlayIntro(string locationUid)
    {
        _globeRotationController.ResetTargetZoomToDefault();
        _globeRotationController.NeverSleep = true;
        (CurrentLocationUid, _introProgress) = (locationUid, 0);
        if (LocationByUid.TryGetValue(locationUid, out GlobeLocationData? location))
            _globeRotationController.SetTargetCoordOffset(location.Yaw, 0);
    }

    public void SkipAnimation()
    {
        if (_introSkippable)
            _introSpeed = _skipAnimationSpeed;
    }

    public void RotateToLocation(string uid)
    {
        if (FindOrLog(uid) is not null)
            RotateToLocationWithSpeed(uid, _globeRotationController._yawSmoothTime, _globeRotationController._pitchSmoothTime);
    }

    /// <summary>Turns to a location and asks for its card, which shows once the marker faces the camera.</summary>
    public void RotateToLocationWithSpeed(string uid, float yawSmoothTime, float pitchSmoothTime)
    {
        if (LocationByUid.TryGetValue(uid, out GlobeLocationData? location))
        {
            _targetLocationUid = uid;
            _globeRotationController.RotateToCoordsWithSpeed(
                location.Yaw + _yawOffsetCenter, location.Pitch + _pitchOffsetCenter, yawSmoothTime, pitchSmoothTime, uid);
        }

        UpdateLocationMarksSelectionState(showCard: true);
    }

    /// <summary>Selects a location without turning to it or showing its card.</summary>
    public void SetTargetLocation(string uid)
    {
        if (FindOrLog(uid) is null)
            return;

        CurrentLocationUid = _targetLocationUid = uid;
        UpdateLocationMarksSelectionState(showCard: false);
    }

    public void UpdateLocationMarksSelectionState(bool showCard)
    {
        if (LocationByUid.GetValueOrDefault(_targetLocationUid ?? "")?.Marker is not { } target)
            return;

        target.SetShowCard(showCard);
        if (target != _currentlySelectedMarker)
        {
            _currentlySelectedMarker = target;
            target.TriggerSelection();
        }

        foreach (ChallengeLocationMarker marker in _activeMarkers)
        {
            marker.IsSelected = marker == target;
            if (marker != target)
                marker.SetShowCard(false);
        }
    }

    public void SetMarkersEnabled(bool markersEnabled) => _markersEnabled = markersEnabled;

    /// <summary>Lets the markers appear one by one. New markers end the walk, and all may show then.</summary>
    public void EnableMarkersGradually()
    {
        EndGradualAppearance();
        _markersEnabled = true;
        _visibleMarkers.UnionWith(_activeMarkers.Take(1));
        TweenChain walk = Tweens.Chain(this).ThenWait(_delayOnGraduallyAppearingOfMarkers);
        foreach (ChallengeLocationMarker marker in _activeMarkers.Skip(1))
            walk.ThenCall(() => _visibleMarkers.Add(marker)).ThenWait(_delayOnGraduallyAppearingOfMarkers);

        _appearance = walk.WhenDone(_visibleMarkers.Clear);
    }

    /// <summary>Returns where the selected player's avatar is on the screen, or else the middle of the screen.</summary>
    public Vector2 GetShownPlayerScreenPoint() => _currentlySelectedMarker?.GetUserAvatarPosition() ?? GameScreen.Size / 2;

    /// <summary>Selects the marker nearest to the place of the globe under a screen point, if one is near enough.</summary>
    public void SelectLocationAt(Vector2 screenPoint)
    {
        if (_mainCamera.ScreenRay(screenPoint).AtBall(Radius) is not { } hit)
            return;

        ChallengeLocationMarker? nearest = _activeMarkers.MinBy(marker => SphericalDistance(marker.GlobePosition, hit));
        if (nearest is not null && SphericalDistance(nearest.GlobePosition, hit) < _selectThreshold)
            MarkerSelected?.Invoke(nearest.LocationUid);
    }

    /// <summary>Moves the rig first, so that the markers stand where the globe is drawn in this frame.</summary>
    public void Advance(float seconds)
    {
        AdvanceIntro(seconds);
        _globeRotationController.Advance(seconds);
        _scenery.Follow(_mainCamera, Radius);

        Vector3 eye = Vector3.Normalize(_mainCamera.Transform.Position);
        foreach (ChallengeLocationMarker marker in _activeMarkers)
        {
            bool mayShow = _markersEnabled && (_visibleMarkers.Count == 0 || _visibleMarkers.Contains(marker));
            marker.SetVisible(mayShow && Vector3.Dot(eye, Vector3.Normalize(marker.GlobePosition)) > _markersVisibilityDot);
            marker.Follow(_mainCamera);
        }
    }

    protected override void OnLateFrame() => Advance(FrameTime.Delta);

    /// <summary>Returns the angle between two points as seen from the centre, in radians.</summary>
    private static float SphericalDistance(Vector3 a, Vector3 b) =>
        MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(a), Vector3.Normalize(b)), -1, 1));

    private void AdvanceIntro(float seconds)
    {
        if (_introProgress is not { } progress)
            return;

        _introProgress = Math.Min(1, progress + (seconds * _introSpeed / _introSeconds));
        PoseIntro(_introProgress.Value);
        if (_introProgress >= 1)
            OnIntroAnimFinished();
    }

    private void PoseIntro(float progress)
    {
        _rotationRoot.LocalRotation = Turns.Look(0, _introSpinDegrees * (1 - Easing.At(Ease.OutCubic, progress)));
        _scenery.PoseIntro(progress);
    }

    private void OnIntroAnimFinished()
    {
        _introProgress = null;
        _globeRotationController.NeverSleep = false;
        _globeRotationController.ResetTargetCoordOffset();
        _globeRotationController.ResetTargetZoomToDefault();
        IntroFinished?.Invoke();
    }

    private void EndGradualAppearance()
    {
        _appearance?.Stop();
        _visibleMarkers.Clear();
    }

    private GlobeLocationData? FindOrLog(string uid)
    {
        if (!LocationByUid.TryGetValue(uid, out GlobeLocationData? location))
            QzvDebug.LogError(LogCat.General, $"Couldn't find location with uid: {uid}, please report full stack trace");

        return location;
    }

    private GlobeLocationData GetLocation(ChallengeInfo challenge)
    {
        if (LocationByUid.TryGetValue(challenge.LocationUid, out GlobeLocationData? known))
            return known;

        Vector2 angles;
        if (challenge.ChallengeLocationConfig.MarkerPoint is { } point)
        {
            angles = new Vector2(point.X, point.Y);
        }
        else if (!_defaultMarkerPositionByGroup.TryGetValue(challenge.GroupUid, out angles))
        {
            angles = FallbackMarkerCoordinates;
            QzvDebug.LogError(LogCat.Globe, $"MarkerPoint is null for ChallengeLocationConfig: {challenge.LocationUid}");
        }

        return LocationByUid[challenge.LocationUid] = new GlobeLocationData(angles.X, angles.Y, _markerHeightAboveGlobe);
    }

    private ChallengeLocationMarker GetMarker(string groupUid)
    {
        if (_markerByGroupCache.TryGetValue(groupUid, out ChallengeLocationMarker? marker))
            return marker;

        marker = _markerByGroupCache[groupUid] = _scenery.CreateMarker();
        marker.Init(_context);
        marker.Selected += uid => MarkerSelected?.Invoke(uid);
        marker.CardShown += CardShownHandler;
        return marker;
    }

    private void CardShownHandler(string locationUid, bool shown)
    {
        bool hasChanged = shown ? _cardShownLocations.Add(locationUid) : _cardShownLocations.Remove(locationUid);
        if (hasChanged && _cardShownLocations.Count == (shown ? 1 : 0))
            AnyCardShown?.Invoke(shown);
    }

    private void RotationFinishedHandler(string locationUid)
    {
        if (locationUid == _targetLocationUid)
            CurrentLocationUid = locationUid;
    }
}
