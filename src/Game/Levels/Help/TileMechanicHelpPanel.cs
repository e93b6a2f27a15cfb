using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Levels.Help;

/// <summary>Answers every touch of the board, and explains what the player touched.</summary>
public sealed partial class TileMechanicHelpPanel : QzvComponent, IContextInitializable
{
    private const float _minDelayForNextFeedback = 1.5f;

    [Authored]
    internal GameController? _gameController;

    [Authored]
    internal Animator? _animator;

    [Authored]
    internal UiCanvas _canvas = null!;

    [Authored]
    internal UiGroup _canvasGroup = null!;

    /// <summary>In seconds.</summary>
    [Authored]
    internal float _displayDuration = 5;

    [Authored]
    internal string _introAnimName = "Intro";

    [Authored]
    internal string _hideAnimName = "Outro";

    private TileController _tileController = null!;
    private ICellController _cellController = null!;
    private IInputController? _inputController;
    private IEventDispatcher? _eventDispatcher;
    private FxRenderer _fxRenderer = null!;
    private IGridController _gridController = null!;
    private ILevel? _level;
    private float _displayTimer;
    private double _lastFeedbackTriggerTime;
    private Coords _lastTapCoords;
    private Coords? _lastHighlightedCoords;
    private bool _introHasFinished;
    private bool _tappedWhileShowing;

    private bool IsShowing => _canvas.Enabled;

    public void ResetDefaults()
    {
        _displayTimer = 0;
        _lastFeedbackTriggerTime = 0;
        _lastTapCoords = default;
        _introHasFinished = false;
        _tappedWhileShowing = false;
    }

    public void InitializeByContext(IContext context)
    {
        Unsubscribe();
        _gameController ??= context.Resolve<GameController>();
        _tileController = context.Resolve<TileController>();
        _cellController = context.Resolve<ICellController>();
        _inputController = context.Resolve<IInputController>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _fxRenderer = context.Resolve<FxRenderer>();
        _gridController = context.Resolve<IGridController>();
        _level = context.Resolve<LevelHolder>().level;
        Subscribe();
        _animator ??= SceneObject.Get<Animator>();
        SceneObject.SetActive(true);
        HidePanelImmediate();
        _canvasGroup.Alpha = 1;
        _animator.OrNull()?.Rebind();
    }

    public void HidePanelImmediate()
    {
        _introHasFinished = false;
        Enabled = false;
        _canvas.Enabled = false;
        _animator.OrNull()?.Enabled = false;
        ReleasePreview();
    }

    [AnimationTriggered("Intro")]
    public void OnIntroFinished() => _introHasFinished = true;

    [AnimationTriggered("Outro")]
    public void OnOutroFinished() => HidePanelImmediate();

    /// <summary>Explains why two tiles didn't change places.</summary>
    public void OnSwapEnded(Coords first, Coords second, bool isSuccessful)
    {
        if (!isSuccessful && !TryToShowHelp(first, HelpTriggerType.FailedMatchSwipe))
            TryToShowHelp(second, HelpTriggerType.FailedMatchSwipe);
    }

    protected override void OnFrame()
    {
        _displayTimer += FrameTime.Delta;
        if (_displayTimer >= _displayDuration)
            HidePanel();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private void Subscribe()
    {
        _eventDispatcher!.AddListener<LevelEndedEvent>(OnLevelEnded);
        _eventDispatcher.AddListener<BoostDescriptionPanel.BoostDescriptionPanelEvent>(OnBoostDescription);
        _inputController!.OnTileLongHoldEvent += OnTileLongHold;
        _inputController.OnStartTouchEvent += OnTouchStarted;
        _inputController.OnTileTappedEvent += OnTileTapped;
        _inputController.OnEndTouchEvent += OnTouchEnded;
    }

    private void Unsubscribe()
    {
        _eventDispatcher?.RemoveListener<LevelEndedEvent>(OnLevelEnded);
        _eventDispatcher?.RemoveListener<BoostDescriptionPanel.BoostDescriptionPanelEvent>(OnBoostDescription);
        if (_inputController is null)
            return;

        _inputController.OnTileLongHoldEvent -= OnTileLongHold;
        _inputController.OnStartTouchEvent -= OnTouchStarted;
        _inputController.OnTileTappedEvent -= OnTileTapped;
        _inputController.OnEndTouchEvent -= OnTouchEnded;
    }

    private void OnLevelEnded(LevelEndedEvent message) => HideSoon();

    private void OnBoostDescription(BoostDescriptionPanel.BoostDescriptionPanelEvent message)
    {
        if (message.Arg0)
            HideSoon();
    }

    private void HideSoon() => _displayTimer = _displayDuration;

    private void HidePanel()
    {
        _displayTimer = 0;
        _animator.OrNull()?.Play(_hideAnimName);
        Enabled = false;
    }
}
