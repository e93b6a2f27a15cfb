/*
 * Keeps a modal open while a location loads and decides what follows when it hides. Setup stores
 * the target and callback and starts the view, whose FinishedEvent sets a flag; OnPostHide runs
 * the callback if that flag is still set. The close button, a failed load and a long loss of
 * connection drop the callback first, so hiding then leads nowhere. Handlers for connectivity and
 * load failures are attached between OnShow and OnHide.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content.Locations;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Routines;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Ui.Loading;

/// <summary>Waits with the player for a location, and gives up when the connection is gone for long.</summary>
public sealed class CityLoadingModalController : BaseModalsController<ICityLoadingModalViewPresenter>
{
    private const float NetworkFailedDelay = 15;

    private IPlayerManager _playerManager = null!;
    private GenericModalFactory _genericModalFactory = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private Action? _closeInFinishedStateCallback;
    /// <summary>
    /// Set by the view's FinishedEvent and read in OnPostHide; Setup and ForgetCallback clear it,
    /// so an earlier result does not count for a new location.
    /// </summary>
    private bool _isInFinishedState;
    private string _locationUid = "";
    private Tween? _tweener;

    public override void Init(IContext context)
    {
        base.Init(context);
        _playerManager = context.Resolve<IPlayerManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _genericModalFactory = context.Resolve<GenericModalFactory>();
    }

    /// <param name="locationUid">Where the player wants to go.</param>
    /// <param name="closeInFinishedStateCallback">Runs when the player closes the modal after everything has been loaded.</param>
    public void Setup(string locationUid, Action? closeInFinishedStateCallback)
    {
        _locationUid = locationUid;
        _closeInFinishedStateCallback = closeInFinishedStateCallback;
        _isInFinishedState = false;
        DoWhenReady(() =>
        {
            // The view may find everything loaded already, before it shows.
            View!.FinishedEvent -= OnFinished;
            // Removing the handler first keeps a repeated Setup from adding it twice. It must be
            // attached before View.Setup, or a finish raised during that call would be missed.
            View.FinishedEvent += OnFinished;
            View.Setup(_locationUid);
        });
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Also takes off the FinishedEvent handler that Setup added, so each handler is attached
        // once below.
        Unsubscribe();
        View!.GoButtonClicked += HideModal;
        View.FinishedEvent += OnFinished;
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        _eventDispatcher.AddListener<LocationLoadFailed>(OnLocationLoadFailed);
    }

    protected override void OnHide()
    {
        StopTimer();
        _playerManager.Player?.MarkAsVisited(ModalsType.CityLoading);
        Unsubscribe();
        base.OnHide();
    }

    protected override void OnPostHide()
    {
        if (_isInFinishedState)
        {
            _isInFinishedState = false;
            Action? callback = _closeInFinishedStateCallback;
            // Cleared before the call, so the callback can set up this modal again without its new
            // callback being wiped.
            _closeInFinishedStateCallback = null;
            callback?.Invoke();
        }

        base.OnPostHide();
    }

    protected override void OnCloseButtonClicked()
    {
        // Must come before the hide, since OnPostHide would otherwise run the callback if loading
        // had finished.
        ForgetCallback();
        base.OnCloseButtonClicked();
    }

    private void OnFinished() => _isInFinishedState = true;

    private void OnConnectivityChanged(bool isReachable)
    {
        if (isReachable)
            StopTimer();
        else
            _tweener ??= Rx.Invoke(NetworkFailedDelay, _ => FailLoading());
    }

    private void OnLocationLoadFailed(LocationLoadFailed message)
    {
        // Failures of other locations are ignored, as the message may concern one the player is
        // not waiting for.
        if (message.Arg0 == _locationUid)
            FailLoading();
    }

    private void FailLoading()
    {
        _tweener = null;
        // Forgetting comes before hiding, so OnPostHide does not report success for a failed load.
        ForgetCallback();
        HideModal();
        _genericModalFactory.ShowNoConnectionModal();
        FailedToLoadLocationBecauseOfNoConnection message =
            _eventDispatcher.GetMessage<FailedToLoadLocationBecauseOfNoConnection>();
        message.Set(_locationUid);
        _eventDispatcher.TriggerEvent(message);
    }

    private void ForgetCallback()
    {
        _isInFinishedState = false;
        _closeInFinishedStateCallback = null;
    }

    private void StopTimer()
    {
        _tweener?.Stop();
        // The null lets the next loss of connection start a new timer.
        _tweener = null;
    }

    private void Unsubscribe()
    {
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        // The dispatcher is null until Init has run, and the view may be missing too, so this can
        // be called at any stage.
        _eventDispatcher?.RemoveListener<LocationLoadFailed>(OnLocationLoadFailed);
        if (View is null)
            return;

        View.GoButtonClicked -= HideModal;
        View.FinishedEvent -= OnFinished;
    }
}
