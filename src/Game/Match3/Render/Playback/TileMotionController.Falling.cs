/*
 * Advances one falling tile by a fixed step. Update lets Fall move the tile, then compares the
 * mode with that of the previous step to tell the caller what to animate. Fall asks
 * GetCandidatePosition how far the step leads, then lands the tile, moves it on through MoveTile,
 * or blocks it until MayEnter lets it into the next cell. Waiting marks are kept in the tick
 * player under the tile's current cell, so they must be removed before that cell changes.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render.Playback;

public sealed partial class TileMotionController
{
    private const float SamePlace = 0.00001f;

    /// <summary>One fixed step of the motion.</summary>
    public MotionChange Update(float deltaTime, ITickPlayerProxy cells)
    {
        // Blocked tiles go through Fall too, as that is where they ask again for their cell.
        if (Mode is TileTransformMode.FreeFall or TileTransformMode.Blocked)
            Fall(deltaTime, cells);

        // The comparison spans the time since the last Update, so a mode set between steps counts
        // as well. If a settled callback sends a landing tile off again at once, both modes are
        // FreeFall and the result is None, so the fall animation is not interrupted.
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
        // While a board object blocks the tile's own cell, nothing advances, not even the
        // countdown of a pending move.
        if (cells.CoordsAreBlocked(own))
            return;

        (Vector2 position, Coords next) = GetCandidatePosition(deltaTime);
        // Y shrinks on the way down. Landing is decided before MayEnter, so the target cell is not
        // checked for other tiles.
        if (position.Y <= target.Y)
        {
            cells.RemoveFromWaitingCoords(own);
            if (own != target)
                cells.TryMoveTo(TileId, target);

            SetPosAndFreeze(target.ToEngineVector2());
            return;
        }

        if (Vector2.DistanceSquared(position, _position) < SamePlace * SamePlace)
            return;

        // A granted cell is entered two steps later: FrameToWait is 2 when granted, 1 after the
        // next step, and 0 in the one after, which moves the tile to the stored position.
        if (_pendingMove.Exists)
        {
            _pendingMove.FrameToWait--;
            if (_pendingMove.FrameToWait <= 0)
                MoveTile(_pendingMove.CandidatePosition, _pendingMove.CandidateCoords, cells);
        }
        else if (MayEnter(next, own, cells))
        {
            // The position is already computed, so the new speed takes effect in the next step.
            _verticalSpeed = GetCurrentVelocity(deltaTime);
            if (Mode == TileTransformMode.Blocked)
                _pendingMove = _pendingMove with { CandidatePosition = position, CandidateCoords = next };
            else
                MoveTile(position, next, cells);
        }
        else if (Mode != TileTransformMode.Blocked)
        {
            // Done only on the change to Blocked, since a second mark for the same cell would be
            // logged as an error.
            cells.AddToWaitingCoords(own, next);
            ResetVelocity();
            Position = own.ToEngineVector2();
            Mode = TileTransformMode.Blocked;
        }
    }

    // Tiles that wait for each other in a circle would wait for ever, so one of them may go.
    private bool MayEnter(Coords next, Coords own, ITickPlayerProxy cells) =>
        next == own || ((!cells.Occupied(next) || cells.IsWaitingForCoords(next, own)) && cells.TryMoveTo(TileId, next));

    private void MoveTile(Vector2 position, Coords coords, ITickPlayerProxy cells)
    {
        cells.RemoveFromWaitingCoords(CurrentlyOnCoords);
        if (!_freeFallPath.Contains(coords))
        {
            QzvDebug.LogError(
                LogCat.General,
                $"ERROR current coords are NOT in free fall path: tileId={TileId} Position={_position} "
                + $"currentlyOnCoords={_currentlyOnCoords} coords={Coords} value={coords}");
        }

        // The tile takes the next cell as soon as it heads there: moving from Y 5 to 4.9 towards
        // 4, it already counts as on 4.
        _currentlyOnCoords = coords;
        Mode = TileTransformMode.FreeFall;
        _pendingMove = PendingMove.None;
        Position = position;
    }

    private float GetCurrentVelocity(float deltaTime)
    {
        _acceleratingTimer += deltaTime;
        // With 0.5 seconds to full speed and 0.25 elapsed, progress is 0.5. A curve value of 0.5
        // between speeds -2 and -10 then gives -6.
        float progress = Math.Clamp(_acceleratingTimer / _settings!.TimeToReachMaxSpeed, 0, 1);
        if (progress >= 1)
            return _settings.MaxFallingSpeed;

        float share = Math.Clamp(_settings.StartToMaxSpeedCurve.At(progress), 0, 1);
        return float.Lerp(_settings.StartFallingSpeed, _settings.MaxFallingSpeed, share);
    }

    /// <summary>Where one step leads along the path, and the cell on the way there.</summary>
    private (Vector2 Position, Coords Coords) GetCandidatePosition(float deltaTime)
    {
        // Falling speeds are negative, hence the sign. From Y 5 at speed -6 and a step of 0.25,
        // the distance is 1.5: reaching centre 4 uses 1, and the remaining 0.5 ends at 3.5, with
        // cell 3 as the result.
        float distance = -_verticalSpeed * deltaTime;
        Vector2 point = _position;
        for (int i = Math.Max(0, _freeFallPath.IndexOf(CurrentlyOnCoords)); i < _freeFallPath.Count; i++)
        {
            Vector2 center = _freeFallPath[i].ToEngineVector2();
            // Centres above the tile are already behind it and would pull it back up.
            if (center.Y > point.Y)
                continue;

            float way = Vector2.Distance(point, center);
            bool isReached = way <= distance;
            point = isReached || way == 0 ? center : point + ((center - point) * (distance / way));
            distance -= MathF.Min(way, distance);
            if (distance <= 0)
                return (point, _freeFallPath[i]);
        }

        // The path is used up, so the step ends on its last cell. This needs a path that is not
        // empty, which MakeFreeFallToTarget ensures.
        return (_freeFallPath[^1].ToEngineVector2(), _freeFallPath[^1]);
    }
}
