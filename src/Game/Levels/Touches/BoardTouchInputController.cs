/*
 * Follows each touch through start, hold and end, and turns it into a player input for
 * GameController or a step of the selected booster. The three touch handlers share _state: the
 * start stores cell, time and tap count, the hold looks for a swipe or a long hold, and the end
 * looks for a tap. Swipes go through ProcessSwipe to ProcessSwap, taps through TapTile. Booster
 * touches go through StartBoost and HandOver, and FinishBoost ends the booster when a step returns
 * true. InitializeByContext must run before any of this, because it resolves the services and
 * subscribes the handlers.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels.Touches;

/// <summary>Turns touches on the board into moves, or passes them to the selected booster.</summary>
public sealed class BoardTouchInputController
    : QzvComponent, IInputController, IContextInitializable, IContextReleasable
{
    /// <summary>The longest touch that is a tap, and the longest pause within a double tap; in seconds.</summary>
    public const float TapMaxDuration = 0.5f;

    /// <summary>The seconds after which a touch counts as a long hold.</summary>
    public const float LongHoldTapDuration = 1.0f;

    /// <summary>
    /// A shorter way counts as no movement. Normalizing a vector of length zero would divide by
    /// zero and give NaN.
    /// </summary>
    private const float ShortestWay = 0.00001f;
    /// <summary>
    /// The limit for |x * y| of a unit direction. The product is 0 along a row or column and 0.5 on
    /// an exact diagonal.
    /// </summary>
    private const float LargestSlant = 0.01f;

    private IBoostButtonsController _boostButtonsController = null!;
    private IGridController _gridController = null!;
    private GameController _gameController = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private Match3SimulationPlayer _match3SimulationPlayer = null!;
    private InputState _state = new();
    /// <summary>
    /// The cell where the last touch without a booster began. FirstCoords cannot serve for this,
    /// because StartBoost overwrites it.
    /// </summary>
    private Coords _lastTapCoords;

    /// <summary>Whether the current touch began on a free board. One that did not is ignored to its end.</summary>
    private bool _isFollowed;
    /// <summary>
    /// Set once the services are resolved. Until then _boostButtonsController is null, so OnEnabled
    /// and Unsubscribe must do nothing.
    /// </summary>
    private bool _initialized;

    public event Action<Coords> OnTileSelected
    {
        // Cells are swapped and tapped here, but never selected.
        add { }
        remove { }
    }

    /// <summary>
    /// The empty default handler lets the class raise this event, like those below, without a null
    /// check.
    /// </summary>
    public event Action<Coords> OnTileLongHoldEvent = static _ => { };

    public event Action<Coords, int> OnStartTouchEvent = static (_, _) => { };

    public event Action<Coords> OnTileTappedEvent = static _ => { };

    public event Action<Coords> OnEndTouchEvent = static _ => { };

    private static float Now => (float)FrameTime.Now;

    public void InitializeByContext(IContext context)
    {
        // Must come before the fields change, so that the handlers leave the old button controller
        // and not the new one. On the first call it does nothing.
        Unsubscribe();
        _boostButtonsController = context.Resolve<IBoostButtonsController>();
        _gridController = context.Resolve<IGridController>();
        _gameController = context.Resolve<GameController>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _match3SimulationPlayer = context.Resolve<Match3SimulationPlayer>();
        _state = new InputState();
        _initialized = true;
        Subscribe();
    }

    public void ReleaseByContext(IContext context) => Unsubscribe();

    /// <summary>
    /// Plays a double tap without a touch: the count of 2 makes TapTile send a
    /// PlayerInputDoubleTap, and _state stays as it is.
    /// </summary>
    public void AutoDoubleTap(Coords coords)
    {
        if (!_gameController.IsInputLocked)
            TapTile(coords, tapCount: 2);
    }

    public void AutoSwap(Coords first, Coords second)
    {
        // Only the first cell has to hold a tile here; the second is passed on unchecked.
        if (!_gameController.IsInputLocked && _gridController.HasTile(first))
            ProcessSwap(first, second);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!_initialized)
            return;

        // InitializeByContext may have subscribed already. Removing first keeps each button
        // handler attached once, as a second += would make it run twice per event.
        Unsubscribe();
        Subscribe();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Unsubscribe();
    }

    private void Subscribe()
    {
        Gestures.TouchStarted.Add(OnTouchStarted);
        Gestures.TouchHeld.Add(OnTouchHeld);
        Gestures.TouchEnded.Add(OnTouchEnded);
        _boostButtonsController.OnBoostEnabled += OnBoostEnabled;
        _boostButtonsController.OnBoostDisabled += OnBoostDisabled;
    }

    private void Unsubscribe()
    {
        if (!_initialized)
            return;

        Gestures.TouchStarted.Remove(OnTouchStarted);
        Gestures.TouchHeld.Remove(OnTouchHeld);
        Gestures.TouchEnded.Remove(OnTouchEnded);
        _boostButtonsController.OnBoostEnabled -= OnBoostEnabled;
        _boostButtonsController.OnBoostDisabled -= OnBoostDisabled;
    }

    private void OnBoostEnabled(BoostWrapper boost)
    {
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<BoostEnabledEvent>());
        _state.ResetBoostRelated();
        // Must follow ResetBoostRelated, which sets Boost to null.
        _state.Boost = boost;
    }

    private void OnBoostDisabled(BoostWrapper boost)
    {
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<BoostDisabledEvent>());
        _state.Boost = null;
    }

    /// <summary>
    /// Ends the booster in _state and clears it, so that the next touch is an ordinary one. Boost
    /// can be null here, because OnBoostDisabled may clear it while StartBoost or HandOver awaits a
    /// step.
    /// </summary>
    private void FinishBoost()
    {
        _state.Boost?.Finish();
        _state.Boost = null;
    }

    /// <summary>
    /// Tries to swap the first cell with its neighbour towards the finger. A failed try leaves
    /// SwipeBlocked unset, so the next held event tries again and the player can still correct the
    /// direction.
    /// </summary>
    private void ProcessSwipe(Vector2 position)
    {
        if (_gameController.GameEnded
            || !IsSwipePossible(position, out Coords partner)
            || !_gameController.AreTilesAllowedToSwap(_state.FirstCoords, partner))
            return;

        _state.SecondCoords = partner;
        // Set before the swap is sent, so that further held events of this touch return early and
        // one touch causes one swap at most.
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
        // OutOfGrid is only a marker and gives no direction. The coordinates beyond the edge do,
        // so a fast swipe that ends off the board still counts.
        if (reached == Coords.OutOfGrid)
            reached = _gridController.GetOutGridCoords(position);

        Vector2 way = (reached - _state.FirstCoords).ToEngineVector2();
        // From (3, 4) to (6, 4) the way is (3, 0) and the direction (1, 0), so the partner is (4,
        // 4), however far the finger went. From (3, 4) to (4, 5) the direction is about (0.71,
        // 0.71), whose product 0.5 exceeds the limit, and the swipe is refused.
        Vector2 direction = way.Length() <= ShortestWay ? Vector2.Zero : Vector2.Normalize(way);
        if (MathF.Abs(direction.X * direction.Y) > LargestSlant)
            return false;

        partner = _state.FirstCoords + new Coords(direction);
        return true;
    }

    private void ProcessSwap(Coords first, Coords second) =>
        _gameController.PlayerInputAsync(new PlayerInputSwap(new CoordsPair(first, second))).Forget();

    private void TapTile(Coords coords, int tapCount)
    {
        // A tap is dropped while the player still shows a simulation for this grid. Without a grid
        // that check is passed over.
        bool isAllowed = _gameController.IsTileAllowedToTap(coords)
            && !(_gameController.Grid is { } grid && _match3SimulationPlayer.IsPlayingSimulationFor(grid))
            && !_gameController.GameEnded;
        if (!isAllowed)
            return;

        OnTileTappedEvent(coords);
        // Listeners of the event above may have locked the input, so the lock is read again before
        // a move is sent. A tap off the board raises the event but makes no move.
        if (_gameController.IsInputLocked || coords == Coords.OutOfGrid)
            return;

        // A count of 1 gives a single tap; 2 and more give a double tap, so a third quick tap
        // sends another double tap.
        IPlayerInput input = tapCount < 2 ? new PlayerInputSingleTap(coords) : new PlayerInputDoubleTap(coords);
        _gameController.PlayerInputAsync(input).Forget();
    }

    private void OnTouchStarted(GestureEvent touch)
    {
        // Decided once per touch. If the lock ends while the finger is down, _state still holds
        // the cell and time of an earlier touch, and the rest of this one must not be judged by
        // them.
        _isFollowed = !_gameController.IsInputLocked;
        if (!_isFollowed)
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
        // After a lift at 20.0, a touch on the same cell at 20.5 is still quick and adds one to
        // the count. A later touch, or one on another cell, sets it to 1.
        bool isQuick = _state.StartTime - _state.LastUpTime <= TapMaxDuration;
        _state.TapCount = coords == _lastTapCoords && isQuick ? _state.TapCount + 1 : 1;
        _lastTapCoords = coords;
        _state.IsTap = false;
        _state.FirstCoords = coords;
        OnStartTouchEvent(_state.FirstCoords, _state.TapCount);
    }

    private void OnTouchHeld(GestureEvent touch)
    {
        if (_gameController.IsInputLocked || !_isFollowed)
            return;

        if (_state.Boost is { } boost)
        {
            HandOver(boost, boost.Handler.Down, touch.Position).Forget();
            return;
        }

        if (_state.SwipeBlocked)
            return;

        // Leaving the first cell makes the touch a swipe for good, even if no swap is possible, so
        // a finger that returns and lifts there does not tap.
        if (_state.IsSwipe || _gridController.GetGridCoords(touch.Position) != _state.FirstCoords)
        {
            ProcessSwipe(touch.Position);
            _state.IsSwipe = true;
        }
        else if (Now - _state.StartTime >= LongHoldTapDuration && !_state.IsLongHold)
        {
            // Held events keep coming, so this flag limits the report to one per touch. Such a
            // touch is no tap either, as it has outlasted TapMaxDuration.
            _state.IsLongHold = true;
            OnTileLongHoldEvent(_state.FirstCoords);
        }
    }

    private void OnTouchEnded(GestureEvent touch)
    {
        if (_gameController.IsInputLocked || !_isFollowed)
            return;

        if (_state.Boost is { } boost)
        {
            OnEndTouchEvent(_state.FirstCoords);
            HandOver(boost, boost.Handler.Up, touch.Position).Forget();
            return;
        }

        _state.LastUpTime = Now;
        // A swipe leaves IsTap at the false that OnTouchStarted gave it, so the test below fails.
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
        // A booster touch starts without a first cell, so the start event names none and the
        // handler receives a state free of the previous touch's cell.
        _state.FirstCoords = Coords.OutOfGrid;
        OnStartTouchEvent(_state.FirstCoords, _state.TapCount);
        Coords coords = _gridController.GetGridCoords(position);
        if (!_gameController.IsAllowedToUseBooster(coords))
            return;

        // A press beside the board cancels the input. The message carries the handler's id, which
        // must be set before it is queued for the next frame.
        if (coords == Coords.OutOfGrid)
        {
            BoosterInputCancelled message = _eventDispatcher.GetMessage<BoosterInputCancelled>();
            message.Set(boost.Handler.Id);
            _eventDispatcher.TriggerEventNextFrame(message);
            return;
        }

        if (await boost.Handler.Start(coords, _state))
            FinishBoost();
    }

    /// <summary>
    /// Passes a held or lifted finger to the booster, with the handler's Down or Up as the step.
    /// Unlike in StartBoost, a position off the board is ignored and sends no cancel message, so
    /// the finger may slide out and back.
    /// </summary>
    private async Task HandOver(BoostWrapper boost, Func<Coords, InputState, Task<bool>> step, Vector2 position)
    {
        Coords coords = _gridController.GetGridCoords(position);
        if (coords == Coords.OutOfGrid || !_gameController.IsAllowedToUseBooster(coords))
            return;

        if (await step(coords, _state))
            FinishBoost();
    }
}
