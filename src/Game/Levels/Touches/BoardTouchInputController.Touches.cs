/*
 * Sorts one finger's contact with the board into a tap, a swipe, a long hold or booster input.
 * OnTouchStarted records the time and cell in _state, OnTouchHeld compares later positions with
 * them, and OnTouchEnded decides whether a tap is left. While a booster is selected, the same
 * handlers go to StartBoost and HandOver instead, and FinishBoost runs once a booster step returns
 * true.
 */
using System.Numerics;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model;

namespace Tilewind.Levels.Touches;

public sealed partial class BoardTouchInputController
{
    private static float Now => (float)FrameTime.Now;

    private void OnTouchStarted(GestureEvent touch)
    {
        if (_gameController.IsInputLocked)
            return;

        _state.IsLongHold = false;
        if (_state.Boost is { } boost)
        {
            StartBoost(boost, touch.Position).Forget();
            return;
        }

        _state.IsSwipe = false;
        _state.SwipeBlocked = false;
        _state.StartTime = Now;
        Coords coords = _gridController.GetGridCoords(touch.Position);
        // Measures the pause from the last lift to this touch. With a limit of 0.5, a lift at 10.0
        // and a touch on the same cell at 10.4 raise the count from 1 to 2, while a touch at 10.6
        // starts again at 1.
        bool isQuick = _state.StartTime - _state.LastUpTime <= TapMaxDuration;
        _state.TapCount = coords == _lastTapCoords && isQuick ? _state.TapCount + 1 : 1;
        _lastTapCoords = coords;
        _state.IsTap = false;
        _state.FirstCoords = coords;
        OnStartTouchEvent(_state.FirstCoords, _state.TapCount);
    }

    private void OnTouchHeld(GestureEvent touch)
    {
        if (_gameController.IsInputLocked)
        {
            // Clearing the flag after the first held event limits one press to one skip request.
            // OnTouchEnded sets it again when the finger lifts while input is locked.
            if (_allowSkip)
                TriggerBonusTimeSkip();

            _allowSkip = false;
            return;
        }

        if (_state.Boost is { } boost)
        {
            HandOver(boost, boost.Handler.Down, touch.Position).Forget();
            return;
        }

        if (_state.SwipeBlocked)
            return;

        // IsSwipe stays set once the finger has left the first cell, so coming back to it cannot
        // turn the touch into a tap or a long hold.
        if (_state.IsSwipe || _gridController.GetGridCoords(touch.Position) != _state.FirstCoords)
        {
            ProcessSwipe(touch.Position);
            _state.IsSwipe = true;
        }
        else if (Now - _state.StartTime >= LongHoldTapDuration && !_state.IsLongHold)
        {
            _state.IsLongHold = true;
            OnTileLongHoldEvent(_state.FirstCoords);
        }
    }

    private void OnTouchEnded(GestureEvent touch)
    {
        if (_gameController.IsInputLocked)
        {
            _allowSkip = true;
            return;
        }

        if (_state.Boost is { } boost)
        {
            OnEndTouchEvent(_state.FirstCoords);
            HandOver(boost, boost.Handler.Up, touch.Position).Forget();
            return;
        }

        _state.LastUpTime = Now;
        if (_state.IsSwipe)
            _state.IsSwipe = false;
        else
            _state.IsTap = _gridController.GetGridCoords(touch.Position) == _state.FirstCoords;

        if (_state.IsTap && _state.LastUpTime - _state.StartTime <= TapMaxDuration)
            TapTile(_state.FirstCoords, _state.TapCount);

        OnEndTouchEvent(_state.FirstCoords);
    }

    private async Task StartBoost(BoostWrapper boost, Vector2 position)
    {
        // The start event reports no cell for a booster touch, and the handler receives a state
        // without a first cell.
        _state.FirstCoords = Coords.OutOfGrid;
        OnStartTouchEvent(_state.FirstCoords, _state.TapCount);
        Coords coords = _gridController.GetGridCoords(position);
        if (!_gameController.IsAllowedToUseBooster(coords))
            return;

        if (coords == Coords.OutOfGrid)
        {
            _eventDispatcher.TriggerEventNextFrame(_eventDispatcher.GetMessage<BoosterInputCancelled>());
            return;
        }

        if (await boost.Handler.Start(coords, _state))
            FinishBoost();
    }

    private async Task HandOver(BoostWrapper boost, Func<Coords, InputState, Task<bool>> step, Vector2 position)
    {
        Coords coords = _gridController.GetGridCoords(position);
        if (coords == Coords.OutOfGrid || !_gameController.IsAllowedToUseBooster(coords))
            return;

        // The step is the handler's Down or Up. True means that the booster is used up, false
        // keeps it selected for the next event.
        if (await step(coords, _state))
            FinishBoost();
    }
}
