/*
 * Runs a queued modal whose content depends on an asset loaded on demand. SetupAndShowModel starts
 * the load and queues the model without waiting for it, so either may come first. OnShow presents
 * the content if the asset is there and otherwise sets the loading mode, which LoadConfig replaces
 * when it finishes; both go through OnModelReady. Finish ends a model's turn with its hide hook,
 * the unloading and the callback.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>Shows one model after another, each with the configuration asset that it names.</summary>
/// <remarks>If the asset is missing, the modal logs it and closes; the model's hide hook and hide callback still run.</remarks>
public abstract class BaseGenericModalController<TViewPresenter, TModel, TConfig> : QueuedModalsController<TViewPresenter, TModel>
    where TViewPresenter : class, IViewPresenter, IBaseGenericModalViewPresenter<TModel, TConfig>
    where TModel : BaseGenericModalModel<TConfig>
    where TConfig : class
{
    private IAssetsManager _assetsManager = null!;
    private IPlayerManager _playerManager = null!;
    private IContext? _context;
    /// <summary>
    /// Reset at each OnShow. If the same model was queued twice before its asset arrived, two loads
    /// run, and this keeps the later one from presenting the content again.
    /// </summary>
    private bool _isContentShown;

    /// <summary>The model on the screen, or null.</summary>
    protected TModel? Model => Current;

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        _context = null;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _assetsManager = context.Resolve<IAssetsManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _context = context;
    }

    protected void SetupAndShowModel(TModel model, ShowMode showMode)
    {
        (model as IContextInitializable)?.InitializeByContext(_context!);
        if (model.CachedModalConfig is null)
            LoadConfig(model).Forget();

        Enqueue(model, showMode, playHaptic: true);
    }

    protected override void OnShow()
    {
        Subscribe();
        base.OnShow();
        _isContentShown = false;
        if (Model is { CachedModalConfig: not null } model)
            OnModelReady(model);
        else
            View!.SetLoadingMode();
    }

    protected override void OnHide()
    {
        // Read before base.OnHide, so that Finish gets the hidden model even if Current changes
        // there.
        TModel model = Model!;
        TrackEventAnalytics(model.EventUid);
        base.OnHide();
        Finish(model);
    }

    /// <summary>The player has not seen the modal, so only its opener is told.</summary>
    protected override void OnDropped(TModel showing, ShowMode showMode) => showing.TriggerGenericHideCallback();

    /// <summary>
    /// An override that calls this first drops its old handlers, so repeated showings don't double
    /// them.
    /// </summary>
    protected virtual void Subscribe() => Unsubscribe();

    protected virtual void Unsubscribe()
    {
    }

    private async Task LoadConfig(TModel model)
    {
        IAssetLoaded<TConfig>? loaded = await _assetsManager.LoadAsync<TConfig>(model.ConfigName);
        if (loaded?.Get() is { } config)
        {
            model.CachedModalConfig = config;
            // For a model that still waits in the queue nothing is presented here; its own OnShow
            // will find the config.
            if (model == Model && !_isContentShown)
                OnModelReady(model);

            return;
        }

        // A load that fails at once gets here before SetupAndShowModel has reached Enqueue.
        // Without this wait the model would be neither current nor queued, and neither branch
        // below would end it.
        await Frames.Next();
        QzvDebug.LogErrorFormat(LogCat.Resources, "Couldn't load: {0}", model);
        // The model on the screen is finished by OnHide. One withdrawn while waiting was never
        // shown, so Finish is called for it directly.
        if (model == Model)
            HideModal();
        else if (Withdraw(model))
            Finish(model);
    }

    private void OnModelReady(TModel model)
    {
        _isContentShown = true;
        View!.SetContentMode(model);
        model.OnShow();
        _playerManager.Player?.MarkAsVisited(model.Name);
    }

    private void Finish(TModel model)
    {
        // Unloading comes first, because the hide callback may open the same model again.
        TConfig? unused = model.KeepLoadedInMemory ? null : model.CachedModalConfig;
        model.OnHide();
        if (unused is not null)
        {
            _assetsManager.UnloadAsset(unused);
            // Makes the next SetupAndShowModel load the asset again instead of presenting the
            // unloaded one.
            model.CachedModalConfig = null;
        }

        model.TriggerGenericHideCallback();
    }

    private void TrackEventAnalytics(string? eventUid)
    {
        const string click = DauInteractions.TapOnAutoPopups.GameEventClick;
        const string close = DauInteractions.TapOnAutoPopups.GameEventClose;
        if (string.IsNullOrEmpty(eventUid))
            return;

        DauInteractions.TapOnAutoPopups.LogIfExpected(ClosedIntentionally ? close : click, eventUid);
        DauInteractions.TapOnAutoPopups.ClearAwaitLogs(close, click);
    }
}
