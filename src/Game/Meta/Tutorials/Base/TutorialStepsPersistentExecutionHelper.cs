using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Levels;
using Tilewind.Levels.Play;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Meta.Flow;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>Remembers for all steps what has happened on the screens, whichever step runs.</summary>
public sealed class TutorialStepsPersistentExecutionHelper
{
    private readonly IScreensManager _screensManager;
    private readonly IEventDispatcher _eventDispatcher;
    private bool _lockInputOnReveal;

    public TutorialStepsPersistentExecutionHelper(IContext context)
    {
        _screensManager = context.Resolve<IScreensManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _screensManager.OnScreenChanged += OnScreenChanged;
        _screensManager.OnScreenTransitionComplete += OnScreenTransitionComplete;
        _eventDispatcher.AddListener<TileRevealFinishedEvent>(OnRevealFinished);
        _eventDispatcher.AddListener<TileRevealJustFinishedEvent>(OnRevealJustFinished);
        _eventDispatcher.AddListener<LevelFXChainCompleted>(OnEffectsCompleted);
        _eventDispatcher.AddListener<LevelContextInitialized>(OnLevelContextInitialized);
    }

    /// <summary>True once the map has played the effects that follow a level.</summary>
    public bool LeveFXSequenceCompleted { get; private set; }

    public bool BoardIsReady { get; private set; }

    /// <summary>The context of the level that was opened last; null before the first.</summary>
    public IContext? LevelContext { get; private set; }

    public ScreenType LastScreenType { get; private set; }

    /// <summary>The screen that the last transition reached. It changes before <see cref="LastScreenType"/> does.</summary>
    public ScreenType TargetScreenType { get; private set; }

    /// <summary>Sets whether the board's input is locked, once, when its tiles have been revealed.</summary>
    public void LockInputOnReveal(bool locks) => _lockInputOnReveal = locks && !BoardIsReady;

    public void Unsubscribe()
    {
        _screensManager.OnScreenChanged -= OnScreenChanged;
        _screensManager.OnScreenTransitionComplete -= OnScreenTransitionComplete;
        _eventDispatcher.Unsubscribe(this);
    }

    private void OnScreenChanged(ScreenType screenType, IScreensController? controller, IViewPresenter? view)
    {
        LastScreenType = screenType;
        if (screenType != ScreenType.LevelScreen)
            BoardIsReady = _lockInputOnReveal = false;
        if (screenType != ScreenType.EpisodeScreen)
            LeveFXSequenceCompleted = false;
    }

    private void OnScreenTransitionComplete(ScreenType screenType) => TargetScreenType = screenType;

    private void OnRevealFinished(TileRevealFinishedEvent message) => BoardIsReady = true;

    private void OnRevealJustFinished(TileRevealJustFinishedEvent message)
    {
        if (_lockInputOnReveal)
            LevelContext?.Resolve<GameController>().LockInput(true);
        _lockInputOnReveal = false;
    }

    private void OnEffectsCompleted(LevelFXChainCompleted message) => LeveFXSequenceCompleted = true;

    private void OnLevelContextInitialized(LevelContextInitialized message) => LevelContext = message.Arg0;
}
