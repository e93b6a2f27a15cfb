/*
 * Turns swipes and taps on the board into player inputs for the game controller. A swipe is
 * reduced to the neighbour of the first touched cell and sent as a swap; a tap is sent as single
 * or double, or may skip the bonus time once the level is won.
 */
using System.Numerics;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels.Touches;

public sealed partial class BoardTouchInputController
{
    private const float ShortestWay = 0.00001f;
    private const float LargestSlant = 0.01f;

    private void ProcessSwipe(Vector2 position)
    {
        if (_gameController.GameEnded
            || !IsSwipePossible(position, out Coords partner)
            || !_gameController.AreTilesAllowedToSwap(_state.FirstCoords, partner))
            return;

        _state.SecondCoords = partner;
        // Set even while input is locked, so the swipe counts as used although no swap is sent.
        _state.SwipeBlocked = true;
        if (!_gameController.IsInputLocked)
            ProcessSwap(_state.FirstCoords, _state.SecondCoords);
    }

    /// <summary>Finds the neighbour towards the finger, which must be in the row or column of the first cell.</summary>
    private bool IsSwipePossible(Vector2 position, out Coords partner)
    {
        partner = Coords.OutOfGrid;
        if (!_gridController.HasTile(_state.FirstCoords))
            return false;

        Coords reached = _gridController.GetGridCoords(position);
        // A finger beyond the board still gives a direction.
        if (reached == Coords.OutOfGrid)
            reached = _gridController.GetOutGridCoords(position);

        Vector2 way = (reached - _state.FirstCoords).ToEngineVector2();
        Vector2 direction = way.Length() <= ShortestWay ? Vector2.Zero : Vector2.Normalize(way);
        // The product is 0 along a row or column. A way of (3, 1) gives about 0.3 and is refused,
        // while (3, 0) becomes (1, 0), the next cell.
        if (MathF.Abs(direction.X * direction.Y) > LargestSlant)
            return false;

        partner = _state.FirstCoords + new Coords(direction);
        return true;
    }

    private void ProcessSwap(Coords first, Coords second) =>
        _gameController.PlayerInputAsync(new PlayerInputSwap(new CoordsPair(first, second))).Forget();

    private void TapTile(Coords coords, int tapCount)
    {
        bool isAllowed = _gameController.IsTileAllowedToTap(coords)
            && !(_gameController.Grid is { } grid && _match3SimulationPlayer.IsPlayingSimulationFor(grid))
            && !_gameController.GameEnded;
        if (!isAllowed)
        {
            TriggerBonusTimeSkip();
            return;
        }

        // Raised even while input is locked; only sending the input waits for the lock.
        OnTileTappedEvent(coords);
        if (_gameController.IsInputLocked || coords == Coords.OutOfGrid)
            return;

        IPlayerInput input = tapCount < 2 ? new PlayerInputSingleTap(coords) : new PlayerInputDoubleTap(coords);
        _gameController.PlayerInputAsync(input).Forget();
    }

    private void TriggerBonusTimeSkip()
    {
        if (_gameController is { GameEnded: true, HasWon: true, IsLevelEnded: false })
            BonusTimeSkipEvent();
    }
}
