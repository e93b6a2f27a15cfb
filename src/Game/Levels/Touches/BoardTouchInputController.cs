using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Levels.Touches;

/// <summary>Turns touches of the board into moves, or hands them to the booster that waits for a cell.</summary>
public sealed partial class BoardTouchInputController
    : QzvComponent, IInputController, IContextInitializable, IContextReleasable
{
    /// <summary>The longest touch that is a tap, and the longest pause within a double tap; in seconds.</summary>
    public const float TapMaxDuration = 0.5f;

    /// <summary>In seconds.</summary>
    public const float LongHoldTapDuration = 1.0f;

    private IBoostButtonsController _boostButtonsController = null!;
    private IGridController _gridController = null!;
    private GameController _gameController = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private Match3SimulationPlayer _match3SimulationPlayer = null!;
    private InputState _state = new();
    private Coords _lastTapCoords;
    private bool _allowSkip;
    private bool _initialized;

    public event Action<Coords> OnTileSelected
    {
        // Cells are swapped and tapped here, but never selected.
        add { }
        remove { }
    }

    public event Action<Coords> OnTileLongHoldEvent = static _ => { };

    public event Action<Coords, int> OnStartTouchEvent = static (_, _) => { };

    public event Action<Coords> OnTileTappedEvent = static _ => { };

    public event Action<Coords> OnEndTouchEvent = static _ => { };

    public event Action BonusTimeSkipEvent = static () => { };

    public void InitializeByContext(IContext context)
    {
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

    public void AutoDoubleTap(Coords coords)
    {
        if (!_gameController.IsInputLocked)
            TapTile(coords, tapCount: 2);
    }

    public void AutoSwap(Coords first, Coords second)
    {
        if (!_gameController.IsInputLocked && _gridController.HasTile(first))
            ProcessSwap(first, second);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!_initialized)
            return;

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
        _state.Boost = boost;
    }

    private void OnBoostDisabled(BoostWrapper boost)
    {
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<BoostDisabledEvent>());
        _state.Boost = null;
    }

    private void FinishBoost()
    {
        _state.Boost?.Finish();
        _state.Boost = null;
    }
}
