/*
 * Keeps one pool of dialogs for each display type and a table from target to the dialog on it.
 * Show and toggle go through GetOrCreate, which starts hiding the others, spawns or reuses a
 * controller and records what the configuration asked for. The controller then runs its own
 * animation and reports to OnHideComplete, which removes the table entry and returns the object to
 * its pool. Tap catching is worked out from the table after each of these changes.
 * InitializeByContext must run before a dialog is asked for, and Release undoes it.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Levels.Play;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>Shows bubbles and floating texts above everything else, at most one for each target.</summary>
/// <remarks>A new dialog closes the others. A tap anywhere, a change of modal and a screen change close all.</remarks>
public sealed class OverlayDialogManager : QzvComponent, IOverlayDialogManager, IContextInitializable, IContextReleasable
{
    /// <summary>
    /// PreparePools makes a pool for each entry whose template is preloaded. GetOrCreate looks the
    /// pool up by indexer, which throws for a type without one, so a new display type needs an
    /// entry here.
    /// </summary>
    private static readonly Dictionary<DisplayType, string> s_templateNames = new()
    {
        [DisplayType.RewardSpeechBubble] = GenericResKeys.SpeechBubblePrefab,
        [DisplayType.FloatingText] = GenericResKeys.FloatingTextPrefab,
        [DisplayType.EpisodeScreenBubble] = GenericResKeys.FloatingTextEpisodePrefab,
    };

    [Authored]
    internal int _initialPoolSize = 1;

    /// <summary>Covers the screen behind the dialogs.</summary>
    [Authored]
    internal UiButton _closeButton = null!;

    /// <summary>Lies on the close button.</summary>
    [Authored]
    internal TapRelay _tapRelay = null!;

    /// <summary>Decides whether the close button catches taps.</summary>
    [Authored]
    internal UiGroup _canvasGroup = null!;

    private readonly Dictionary<DisplayType, GoPool> _overlayDialogPools = [];
    /// <summary>
    /// An entry stays until the hide has finished, not just begun, so a dialog that is closing sits
    /// here beside the one that replaced it.
    /// </summary>
    private readonly Dictionary<Transform, ShownOverlayDialog> _shownOverlayDialogs = [];
    private IScreensManager? _screensManager;
    private IModalsManager _modalsManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private PopupManager _popupManager = null!;
    private IContext _context = null!;
    private ViewCamera? _levelCamera;

    public void InitializeByContext(IContext context)
    {
        // A second call without a release in between would otherwise add the handlers twice.
        Unsubscribe();
        // Set before PreparePools, because InitDialog hands it to the pooled controllers.
        _context = context;
        _screensManager = context.Resolve<IScreensManager>();
        _modalsManager = context.Resolve<IModalsManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _popupManager = context.Resolve<PopupManager>();
        _canvasGroup.BlocksPointer = false;
        _closeButton.ReplaceOnClick(HideAllOverlayDialogs);
        PreparePools(context.Resolve<GenericResourceProvider>());
        _screensManager.OnScreenChangingStarted += OnScreenChanging;
        _modalsManager.ModalShown += OnModalChanged;
        _modalsManager.ModalHidden += OnModalChanged;
        _eventDispatcher.AddListener<LevelCameraInitialized>(OnLevelCameraInitialized);
    }

    public void ReleaseByContext(IContext context) => Release();

    public IOverlayDialogController? GetOverlayDialog(Transform target) =>
        _shownOverlayDialogs.GetValueOrDefault(target)?.Controller;

    public void ShowOverlayDialog(OverlayDialogConfig config) => GetOrCreate(config)?.ShowOverlayDialog(config, OnHideComplete);

    public void ToggleOverlayDialog(OverlayDialogConfig config) =>
        GetOrCreate(config)?.ToggleOverlayDialog(config, OnHideComplete);

    public void HideAllOverlayDialogs() => HideAllBut(null, hideFast: false);

    public void HideAllOverlayDialogsFast() => HideAllBut(null, hideFast: true);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Release();
    }

    private void PreparePools(GenericResourceProvider resources)
    {
        foreach ((DisplayType type, string name) in s_templateNames)
        {
            if (resources.GetPreloaded<SceneObject>(name) is { } template)
                _overlayDialogPools[type] = new GoPool(template, Transform, _initialPoolSize, InitDialog);
            else
                QzvDebug.LogError(LogCat.General, "OverlayDialogManager: Prefab not found in context.");
        }
    }

    private void InitDialog(SceneObject dialog)
    {
        if (dialog.Get<IOverlayDialogController>() is { } controller)
            controller.Init(_context);
        else
            QzvDebug.LogError(LogCat.General, "OverlayDialogManager: IOverlayDialogController not found on prefab.");
    }

    /// <summary>
    /// Returns the controller to drive, or null for a missing target or a failed spawn. A target
    /// that already has a dialog gets the same controller back, which is how a toggle finds the
    /// bubble it has to hide.
    /// </summary>
    private IOverlayDialogController? GetOrCreate(OverlayDialogConfig config)
    {
        // Returns before anything is hidden, so a missing target leaves open dialogs alone.
        if (config.TargetTransform.OrNull() is not { } target)
            return null;

        HideAllBut(target, hideFast: false);
        if (!_shownOverlayDialogs.TryGetValue(target, out ShownOverlayDialog? shown))
        {
            GoPool pool = _overlayDialogPools[config.DisplayType];
            if (pool.Spawn<IOverlayDialogController>() is not { } controller)
                return null;

            // Added once for each spawn, since reuse skips this block, and taken off again when
            // the dialog goes back to its pool.
            controller.Destroyed += OnDialogDestroyed;
            shown = new ShownOverlayDialog(controller, pool);
        }

        // The record is replaced on reuse too, so the newest configuration counts. If a target
        // first shown with DisableClickToHide false is shown again with true, CatchesTaps goes
        // from true to false.
        _shownOverlayDialogs[target] = shown with
        {
            CatchesTaps = !config.DisableClickToHide,
            LiveButtons = config.LiveButtons,
            IsOverBoard = config.IsMatch3Specific,
        };

        // A disabled camera draws nothing, so the dialog then stays on the screen's own canvas.
        if (config.IsMatch3Specific && _levelCamera.OrNull() is { Enabled: true } camera)
            _popupManager.SetCanvasToScreenSpaceCamera(camera);

        RefreshTapCatching();
        return shown.Controller;
    }

    private void HideAllBut(Transform? kept, bool hideFast)
    {
        foreach ((Transform target, ShownOverlayDialog shown) in _shownOverlayDialogs.ToArray())
        {
            if (target != kept)
                shown.Controller.HideRewardInfo(OnHideComplete, hideFast);
        }
    }

    private void OnDialogDestroyed(Transform target, IOverlayDialogController controller) => OnHideComplete(controller, target);

    /// <summary>
    /// Reached both when a hide ends and when a dialog is destroyed while it is in the table.
    /// Whichever comes first removes the entry, and a call that finds no entry returns without
    /// releasing anything.
    /// </summary>
    private void OnHideComplete(IOverlayDialogController controller, Transform? target)
    {
        if (target is null || !_shownOverlayDialogs.Remove(target, out ShownOverlayDialog? shown))
            return;

        controller.Destroyed -= OnDialogDestroyed;
        shown.Pool.Release((controller as Component)?.SceneObject);

        // A newer dialog may be open by now, and keeps what it has asked for.
        if (!_shownOverlayDialogs.Values.Any(static other => other.IsOverBoard))
            _popupManager.OrNull()?.SetCanvasToScreenSpaceOverlay();

        RefreshTapCatching();
    }

    /// <summary>
    /// A closing dialog still counts until its entry goes. If a bubble that catches taps is hiding
    /// while a text with DisableClickToHide opens, the cover keeps blocking until the bubble's
    /// callback comes; then no entry catches taps and the cover lets them through.
    /// </summary>
    private void RefreshTapCatching()
    {
        _canvasGroup.BlocksPointer = _shownOverlayDialogs.Values.Any(static shown => shown.CatchesTaps);
        _tapRelay.Targets = [.. _shownOverlayDialogs.Values.SelectMany(static shown => shown.LiveButtons)];
    }

    private void OnModalChanged(IController controller) => HideAllOverlayDialogsFast();

    private void OnScreenChanging(ScreenType screen, IScreensController? controller) => HideAllOverlayDialogsFast();

    private void OnLevelCameraInitialized(LevelCameraInitialized message) => _levelCamera = message.Arg0;

    /// <summary>
    /// Returns the dialogs without playing hide clips or waiting for callbacks. It runs on context
    /// release and on destruction; a second run finds empty tables and a null _screensManager, and
    /// changes nothing.
    /// </summary>
    private void Release()
    {
        Unsubscribe();
        foreach (ShownOverlayDialog shown in _shownOverlayDialogs.Values.ToArray())
        {
            // Detached first, so that destroying the pooled objects can't call back into
            // OnHideComplete.
            shown.Controller.Destroyed -= OnDialogDestroyed;
            shown.Pool.Release((shown.Controller as Component)?.SceneObject);
        }

        _shownOverlayDialogs.Clear();
        foreach (GoPool pool in _overlayDialogPools.Values)
            pool.Cleanup();

        _overlayDialogPools.Clear();
    }

    private void Unsubscribe()
    {
        if (_screensManager is null)
            return;

        _screensManager.OnScreenChangingStarted -= OnScreenChanging;
        _modalsManager.ModalShown -= OnModalChanged;
        _modalsManager.ModalHidden -= OnModalChanged;
        _eventDispatcher.RemoveListener<LevelCameraInitialized>(OnLevelCameraInitialized);
        _screensManager = null;
    }
}
