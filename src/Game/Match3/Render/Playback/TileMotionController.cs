using System.Numerics;
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.Playback;

/// <summary>Moves one tile's view. The simulation has planned the path; this turns it into a visible fall.</summary>
/// <remarks>Positions are in cells, whole numbers being the middle of a cell.</remarks>
public sealed class TileMotionController(IPositionUpdatable positionUpdatable) : ITileMotionController
{
    private const float SamePlace = 0.00001f;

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

    // Where the tile is registered as waiting for its next cell, and under which cell; null while it does not wait.
    private (ITickPlayerProxy Cells, Coords Own)? _wait;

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

    /// <summary>
    /// Whether the tile is on the cell or was let into it. A tile that had to wait sets off two steps later, and the next
    /// in line must not take the cell for free meanwhile.
    /// </summary>
    public bool Holds(Coords coords) =>
        CurrentlyOnCoords == coords || (HasPendingMove && _pendingMove.CandidateCoords == coords);

    public void ApplySettings(M3Settings settings) => _settings = settings.TileFallingSettings;

    public void SetPosAndFreeze(Vector2 position)
    {
        StopWaiting();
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

        StopWaiting();
        Mode = TileTransformMode.FreeFall;
        _settleTarget = targetCoords;
        _onSettled = onSettled;
        _onCellRelease = onCellRelease;
    }

    public void HandleSwapStart()
    {
        StopWaiting();
        Mode = TileTransformMode.SwapControlled;
    }

    public void SetToZeroGravity()
    {
        StopWaiting();
        Mode = TileTransformMode.ZeroGravity;
    }

    /// <summary>Clears the tile's waiting mark, so that the next tile on its cell does not inherit it.</summary>
    public void StopWaiting()
    {
        if (_wait is var (cells, own))
            cells.RemoveFromWaitingCoords(own);

        _wait = null;
    }

    public void QuadLerpPos(Vector2 from, Vector2 to, float factor) =>
        Position = from + ((to - from) * MathF.Min(MathF.Sqrt(factor), 1));

    public void ResetVelocity()
    {
        _acceleratingTimer = 0;
        _verticalSpeed = _settings?.StartFallingSpeed ?? 0;
    }

    public void Clean()
    {
        StopWaiting();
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

    /// <summary>Reports after a short delay that the cell behind the tile is free.</summary>
    private void ScheduleCellRelease()
    {
        if (_onCellRelease is not { } release)
            return;

        Coords start = _startFallCoords ?? Coords;
        _cellRelease = Rx.Invoke(_settings?.TimeToReleaseCell ?? 0, _ => release(start));
    }

    /// <summary>Advances the motion by one fixed step.</summary>
    public MotionChange Update(float deltaTime, ITickPlayerProxy cells)
    {
        if (Mode is TileTransformMode.FreeFall or TileTransformMode.Blocked)
            Fall(deltaTime, cells);

        TileTransformMode before = _previousFrameMode;
        _previousFrameMode = Mode;
        if (before == TileTransformMode.FreeFall)
            return Mode is TileTransformMode.Frozen or TileTransformMode.Blocked ? MotionChange.Stopped : MotionChange.None;

        if (Mode != TileTransformMode.FreeFall || before is not (TileTransformMode.Frozen or TileTransformMode.Blocked))
            return MotionChange.None;

        ScheduleCellRelease();
        return MotionChange.StartedFalling;
    }

    private void Fall(float deltaTime, ITickPlayerProxy cells)
    {
        if (_settleTarget is not { } target || _settings is null)
        {
            QzvDebug.LogError(LogCat.General, "Settle target is supposed to not be null in FreeFall mode");
            return;
        }

        Coords own = CurrentlyOnCoords;
        if (cells.CoordsAreBlocked(own))
            return;

        (Vector2 position, Coords next) = GetCandidatePosition(deltaTime);
        if (position.Y <= target.Y)
        {
            if (own != target)
                cells.TryMoveTo(TileId, target);

            SetPosAndFreeze(target.ToEngineVector2());
            return;
        }

        if (Vector2.DistanceSquared(position, _position) < SamePlace * SamePlace)
            return;

        if (_pendingMove.Exists)
        {
            _pendingMove.FrameToWait--;
            if (_pendingMove.FrameToWait <= 0)
                MoveTile(_pendingMove.CandidatePosition, _pendingMove.CandidateCoords);
        }
        else if (MayEnter(next, own, cells))
        {
            _verticalSpeed = GetCurrentVelocity(deltaTime);
            if (Mode == TileTransformMode.Blocked)
                _pendingMove = _pendingMove with { CandidatePosition = position, CandidateCoords = next };
            else
                MoveTile(position, next);
        }
        else if (Mode != TileTransformMode.Blocked)
        {
            cells.AddToWaitingCoords(own, next);
            _wait = (cells, own);
            ResetVelocity();
            Position = own.ToEngineVector2();
            Mode = TileTransformMode.Blocked;
        }
    }

    // Tiles that wait for each other in a circle would wait forever, so one of them may go.
    private bool MayEnter(Coords next, Coords own, ITickPlayerProxy cells) =>
        next == own || ((!cells.Occupied(next) || cells.IsWaitingForCoords(next, own)) && cells.TryMoveTo(TileId, next));

    private void MoveTile(Vector2 position, Coords coords)
    {
        StopWaiting();
        if (!_freeFallPath.Contains(coords))
        {
            QzvDebug.LogError(
                LogCat.General,
                $"ERROR current coords are NOT in free fall path: tileId={TileId} Position={_position} "
                + $"currentlyOnCoords={_currentlyOnCoords} coords={Coords} value={coords}");
        }

        _currentlyOnCoords = coords;
        Mode = TileTransformMode.FreeFall;
        _pendingMove = PendingMove.None;
        Position = position;
    }

    private float GetCurrentVelocity(float deltaTime)
    {
        _acceleratingTimer += deltaTime;
        float progress = Math.Clamp(_acceleratingTimer / _settings!.TimeToReachMaxSpeed, 0, 1);
        if (progress >= 1)
            return _settings.MaxFallingSpeed;

        float share = Math.Clamp(_settings.StartToMaxSpeedCurve.At(progress), 0, 1);
        return float.Lerp(_settings.StartFallingSpeed, _settings.MaxFallingSpeed, share);
    }

    /// <summary>Returns the position and the cell after one step along the path.</summary>
    private (Vector2 Position, Coords Coords) GetCandidatePosition(float deltaTime)
    {
        float distance = -_verticalSpeed * deltaTime;
        Vector2 point = _position;
        for (int i = Math.Max(0, _freeFallPath.IndexOf(CurrentlyOnCoords)); i < _freeFallPath.Count; i++)
        {
            Vector2 center = _freeFallPath[i].ToEngineVector2();
            if (center.Y > point.Y)
                continue;

            float way = Vector2.Distance(point, center);
            bool isReached = way <= distance;
            point = isReached || way == 0 ? center : point + ((center - point) * (distance / way));
            distance -= MathF.Min(way, distance);
            if (distance <= 0)
                return (point, _freeFallPath[i]);
        }

        return (_freeFallPath[^1].ToEngineVector2(), _freeFallPath[^1]);
    }
}
