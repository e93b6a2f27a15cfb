using System.Numerics;
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.Playback;

/// <summary>The motion of one tile's view. The simulation has planned the way; this makes it a fall that can be seen.</summary>
/// <remarks>Positions are in cells, whole numbers being the middle of a cell.</remarks>
public sealed partial class TileMotionController(IPositionUpdatable positionUpdatable) : ITileMotionController
{
    private readonly List<Coords> _freeFallPath = [];
    private TileFallingSettings? _settings;
    private PendingMove _pendingMove = PendingMove.None;
    private TileTransformMode _previousFrameMode;
    private Vector2 _position;
    private Coords? _startFallCoords;
    private Coords? _settleTarget;
    private Coords? _currentlyOnCoords;
    private float _acceleratingTimer;
    private float _verticalSpeed;
    private Action? _onSettled;
    private Action<Coords>? _onCellRelease;
    private Tween? _cellRelease;

    public TileTransformMode Mode { get; set; }

    public Vector2 Position
    {
        get => _position;
        set
        {
            _position = value;
            positionUpdatable.UpdatePositionDependentProperties();
        }
    }

    /// <summary>Where the tile comes to rest.</summary>
    public Vector2 TargetPosition => _settleTarget?.ToEngineVector2() ?? _position;

    public Coords Coords => new(_position);

    /// <summary>The cell that the tile takes up, which is the next one as soon as it is on the way there.</summary>
    public Coords CurrentlyOnCoords => _currentlyOnCoords ?? Coords;

    public int TileId { get; private set; } = -1;

    public bool HasPendingMove => _pendingMove.Exists;

    public void ApplySettings(M3Settings settings) => _settings = settings.TileFallingSettings;

    public void SetPosAndFreeze(Vector2 position)
    {
        Mode = TileTransformMode.Frozen;
        ResetVelocity();
        Position = position;
        _freeFallPath.Clear();
        _settleTarget = null;
        _pendingMove = PendingMove.None;
        _currentlyOnCoords = Coords;
        ReportRest();
    }

    public void MakeFreeFallToTarget(
        List<Coords> path,
        Coords targetCoords,
        int tileId,
        Action? onSettled,
        Action<Coords>? onCellRelease)
    {
        TileId = tileId;
        if (path.Count == 0)
            QzvDebug.LogError(LogCat.General, "Trying to set empty path");

        _startFallCoords = path.Count > 0 ? path[0] : targetCoords;
        _freeFallPath.AddRange(path.Count > 0 ? path : [targetCoords]);
        _currentlyOnCoords ??= Coords;

        // A tile that still falls keeps its speed.
        if (_verticalSpeed == 0)
            _verticalSpeed = _settings?.StartFallingSpeed ?? 0;

        Mode = TileTransformMode.FreeFall;
        _settleTarget = targetCoords;
        _onSettled = onSettled;
        _onCellRelease = onCellRelease;
    }

    public void HandleSwapStart() => Mode = TileTransformMode.SwapControlled;

    public void SetToZeroGravity() => Mode = TileTransformMode.ZeroGravity;

    public void QuadLerpPos(Vector2 from, Vector2 to, float factor) =>
        Position = from + ((to - from) * MathF.Min(MathF.Sqrt(factor), 1));

    public void ResetVelocity()
    {
        _acceleratingTimer = 0;
        _verticalSpeed = _settings?.StartFallingSpeed ?? 0;
    }

    public void Clean()
    {
        Mode = _previousFrameMode = TileTransformMode.Frozen;
        _position = Vector2.Zero;
        _acceleratingTimer = _verticalSpeed = 0;
        _startFallCoords = _settleTarget = _currentlyOnCoords = null;
        _freeFallPath.Clear();
        _pendingMove = PendingMove.None;
        TileId = -1;
        ReportRest();
    }

    // A listener may send the tile on its way again at once, so the calls are forgotten before they are made.
    private void ReportRest()
    {
        Action? settled = _onSettled;
        Action<Coords>? released = _onCellRelease;
        Coords start = _startFallCoords ?? Coords;
        _onSettled = null;
        _onCellRelease = null;
        _cellRelease?.Stop();
        _cellRelease = null;
        settled?.Invoke();
        released?.Invoke(start);
    }

    /// <summary>Tells after a moment that the cell behind the tile is free for what comes next.</summary>
    private void ScheduleCellRelease()
    {
        if (_onCellRelease is not { } release)
            return;

        Coords start = _startFallCoords ?? Coords;
        _cellRelease = Rx.Invoke(_settings?.TimeToReleaseCell ?? 0, _ => release(start));
    }
}
