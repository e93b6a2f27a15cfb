/*
 * Turns requests for a screen into a command that creates its controller, and passes that command
 * to the screens manager, which runs the change. The public ShowScreen overloads end in the
 * private one, which notes the previous and current types before it asks the manager. When the
 * command runs, it calls CreateScreen, which reads the current type from the field. A failure
 * reported by the manager brings back the noted types, then leads to the fallback screen or an
 * offer to retry. InitializeByContext has to run first, because it sets the manager that the
 * requests use.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

public sealed class ScreensBuilder : ViewsBuilder<ScreenType>, IScreensBuilder, IScreenRegisterer
{
    /// <summary>
    /// CreateScreen looks up single types here: controllers of these screens get the HudDriven
    /// wallet widget, the others AlwaysHidden.
    /// </summary>
    private readonly List<ScreenType> _screensWithWallets = [ScreenType.EpisodeScreen, ScreenType.SideMapScreen];

    private ScreenType _previousScreenType;
    private ScreenType _currenScreenType;

    /// <summary>The previous and current screen before the last request. A failed change restores them.</summary>
    private (ScreenType Previous, ScreenType Current) _beforeRequest;

    /// <summary>
    /// Kept from the last accepted request, because ReloadScreen and the overloads without a
    /// commands parameter run it again. A request that passes null clears it.
    /// </summary>
    private CommandBase? _transitionCommands;
    private CreateScreenCommand? _createScreenCommand;
    private ScreenType _fallbackScreen;
    private Action<ScreenType>? _onScreenChange;
    private IScreensManager _screenManager = null!;
    private IContext _context = null!;

    public ScreenType CurrentScreenType => _currenScreenType;

    public ScreenType PreviousScreenType => _previousScreenType;

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        _context = context;
        _screenManager = context.Resolve<IScreensManager>();
        // Removing the handler first keeps a repeated initialization with the same manager from
        // handling each failure twice.
        _screenManager.OnFailedScreenTransition -= OnFailedTransition;
        _screenManager.OnFailedScreenTransition += OnFailedTransition;
        Manager = _screenManager;
    }

    public override void ReleaseByContext(IContext context)
    {
        base.ReleaseByContext(context);
        _screenManager.OnFailedScreenTransition -= OnFailedTransition;
    }

    /// <summary>
    /// Drops the last listener and command. Failed changes reach this object again only after
    /// another InitializeByContext.
    /// </summary>
    public void Restart()
    {
        _screenManager.OnCurrentScreenTransitionComplete -= _onScreenChange;
        _screenManager.OnFailedScreenTransition -= OnFailedTransition;
        _onScreenChange = null;
        _createScreenCommand?.Unsubscribe();
        _createScreenCommand = null;
    }

    public IScreenRegisterer RegisterView<TController, TViewPresenter>(
        ScreenType type, Func<TViewPresenter>? viewConstructor = null)
        where TController : class, IController<TViewPresenter>, new()
        where TViewPresenter : class, IViewPresenter
    {
        Register<TController, TViewPresenter>(type, viewConstructor);
        return this;
    }

    public Task PreloadView<TController, TViewPresenter>(ScreenType type)
        where TController : class, IController<TViewPresenter>, new()
        where TViewPresenter : class, IViewPresenter
    {
        // The controller is found or made first, since the manager loads the view for it. The
        // current and previous types stay as they are, because no change is started.
        TController ctrl = Manager.GetOrCreateController<TController, TViewPresenter, ScreenType>(type);
        return Manager.PreloadView<TController, TViewPresenter, ScreenType>(type, ctrl);
    }

    public bool ShowPreviousScreen()
    {
        // None means that no screen came before. A result of true tells only that the change was
        // requested, not that it succeeded.
        if (_previousScreenType == ScreenType.None)
            return false;

        ShowScreen(_previousScreenType, null);
        return true;
    }

    public void ShowPreviousIfAnyOf(Action? fallbackDelegate, params ScreenType[] setOfTypes)
    {
        // Whole values are compared, so a group doesn't match its members: passing Map doesn't
        // cover EpisodeScreen. List the single types.
        if (!setOfTypes.Contains(_previousScreenType))
        {
            fallbackDelegate?.Invoke();
            return;
        }

        LogShowScreen(_previousScreenType, "ShowPreviousIfAnyOf");
        ShowPreviousScreen();
    }

    /// <summary>
    /// Runs a full change to the current type, but the create function ignores the type and returns
    /// the controller that the manager already has, so no new one is made.
    /// </summary>
    public void ReloadScreen(Action<ScreenType>? onReloadComplete) =>
        ShowScreen(
            _currenScreenType,
            _transitionCommands,
            ScreenType.None,
            _ => _screenManager.GetCurrentController() as IController,
            onReloadComplete);

    /// <summary>
    /// Passing null for the commands also clears the stored ones, so a later reload runs none.
    /// </summary>
    public void ShowScreen(ScreenType type, Action<ScreenType>? onScreenChange) =>
        ShowScreen(type, null, ScreenType.None, created => CreateView(created, null), onScreenChange);

    public void ShowScreen(ScreenType type, CommandBase? transitionCommands, ScreenType fallbackScreen) =>
        ShowScreen(type, transitionCommands, fallbackScreen, created => CreateView(created, null), null);

    public void ShowScreen<TController>(ScreenType type, Action<ScreenType>? onScreenChange)
        where TController : class, IController =>
        ShowScreen(
            type, _transitionCommands, ScreenType.None, created => CreateView<TController>(created, null), onScreenChange);

    public void ShowScreen<TController, TParams>(ScreenType type, TParams parameters)
        where TController : class, IController
        where TParams : IBaseViewParams =>
        ShowScreen<TController, TParams>(type, _transitionCommands, parameters);

    /// <summary>
    /// The parameters are captured by the lambda and used only when the command creates the
    /// controller, so they must still be valid then.
    /// </summary>
    public void ShowScreen<TController, TParams>(ScreenType type, CommandBase? transitionCommands, TParams parameters)
        where TController : class, IController
        where TParams : IBaseViewParams =>
        ShowScreen(
            type,
            transitionCommands,
            ScreenType.None,
            created => CreateView<TController, TParams>(created, parameters, null),
            null);

    public override void Hide<TController>(TController ctrl) => _screenManager.HideScreen(ctrl);

    /// <summary>
    /// Records the view with its controller before the base class attaches it, so that the manager
    /// can later find and dispose of the scene object. The cast throws if the manager is another
    /// implementation of IScreensManager.
    /// </summary>
    protected override void AttachReadyView<TController, TViewPresenter>(ScreenType type, TController ctrl, TViewPresenter view)
    {
        ((ScreensManager)Manager).CacheScreenView(type, view, ctrl);
        base.AttachReadyView(type, ctrl, view);
    }

    private void ShowScreen(
        ScreenType type,
        CommandBase? transitionCommands,
        ScreenType fallbackScreen,
        Func<ScreenType, IController?> createView,
        Action<ScreenType>? onScreenChange)
    {
        // Nothing is created yet: the lambda runs when the manager executes the command.
        var command = new CreateScreenCommand(() => CreateScreen(createView));

        // The manager refuses a request during a change. What was agreed for that change still holds then.
        if (_screenManager.IsTransitionInProgress)
        {
            // The listener of such a request isn't subscribed either.
            _screenManager.ShowScreen(type, transitionCommands, command);
            return;
        }

        // For example, with LoadingScreen before EpisodeScreen, a request for LevelScreen notes
        // (LoadingScreen, EpisodeScreen) and makes EpisodeScreen the previous one. If the change
        // fails, the noted pair returns.
        _beforeRequest = (_previousScreenType, _currenScreenType);
        _transitionCommands = transitionCommands;
        _fallbackScreen = fallbackScreen;
        _previousScreenType = _currenScreenType;
        _createScreenCommand = command;
        if (onScreenChange is not null)
        {
            // Remembered so that Restart can unsubscribe it. Removing before adding keeps the same
            // delegate from being called twice for one change.
            _onScreenChange = onScreenChange;
            _screenManager.OnCurrentScreenTransitionComplete -= onScreenChange;
            _screenManager.OnCurrentScreenTransitionComplete += onScreenChange;
        }

        // The type that the manager returns becomes the current one, whatever was asked for. It
        // has to be stored before the command runs, since CreateScreen reads it.
        _currenScreenType = _screenManager.ShowScreen(type, _transitionCommands, command);
    }

    private IController? CreateScreen(Func<ScreenType, IController?> createView)
    {
        ScreenType type = _currenScreenType;
        IController? controller = createView(type);
        // A null controller passes through, and the manager treats it as a failed creation.
        controller?.SetWalletWidgetState(
            _screensWithWallets.Contains(type) ? WalletWidgetState.HudDriven : WalletWidgetState.AlwaysHidden);
        return controller;
    }

    /// <summary>
    /// The screen that was to be left is still there; the fallback is tried once. Nothing can be done any more on a loading
    /// screen or in a level that has ended, so there the player can try again.
    /// </summary>
    private void OnFailedTransition(ScreenType failed)
    {
        (_previousScreenType, _currenScreenType) = _beforeRequest;
        if (_fallbackScreen == ScreenType.None)
        {
            // The test is zero for None, LoadingScreen and both level screens. For EpisodeScreen,
            // 1048576 remains after the mask, so no retry is offered and the player stays on the
            // map.
            if ((_currenScreenType & ~(ScreenType.LoadingScreen | ScreenType.Levels)) == 0)
                OfferRetry(failed);

            return;
        }

        LogShowScreen(_fallbackScreen, "OnFailedScreen");
        // This request is accepted because the manager ends its transition before it raises the
        // failure. It also resets the fallback to None, so a fallback that fails isn't tried
        // again.
        ShowScreen<IController>(_fallbackScreen, null);
    }

    /// <summary>
    /// The retry is an ordinary request that runs the stored transition commands again, and a
    /// further failure leads back here.
    /// </summary>
    private void OfferRetry(ScreenType failed) => _context.Resolve<GenericModalFactory>().ShowRetry(
        _context.Resolve<ILocalizationManager>(), () => ShowScreen<IController>(failed, null));

    private void LogShowScreen(ScreenType type, string context) =>
        LoadingProcessTracker.LogShowScreen(type.ToString(), _screenManager.GetTrackingPreviousScreenType(), context);
}
