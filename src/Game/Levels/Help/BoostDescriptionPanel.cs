/*
 * Replaces the header above the board with the description of a booster and reports this through
 * BoostDescriptionPanelEvent. Show looks the booster up in the config, hides the other objects,
 * starts the icon and enables the canvases; Hide undoes these steps. InitializeByContext must run
 * before either, since both send their event through the dispatcher resolved there.
 * TileMechanicHelpPanel listens to the event and closes its own explanation when Arg0 is true.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;

namespace Tilewind.Levels.Help;

/// <summary>Explains the selected booster while the player picks a cell.</summary>
public sealed class BoostDescriptionPanel : QzvComponent, IBoostDescriptionPanel, IContextInitializable
{
    private const double DissolveSeconds = 0.12;

    [Authored]
    internal BoostDescriptionIcon _descriptionIcon = null!;

    [Authored]
    internal List<SceneObject?> _objectsToHideOnShow = [];

    /// <summary>Darkens what lies behind.</summary>
    [Authored]
    internal UiCanvas? _bgCanvas;

    [Authored]
    internal UiCanvas? _canvas;

    private IConfig _config = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IBoostButtonsController? _boostButtonsController;

    public void InitializeByContext(IContext context)
    {
        _canvas ??= SceneObject.Get<UiCanvas>();
        _config = context.Resolve<IConfig>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _boostButtonsController = context.Resolve<IBoostButtonsController>();
        _descriptionIcon.Init(context);
    }

    /// <summary>Starts loading the descriptions of a level's boosters.</summary>
    public void Preload(ILevel? level) => _descriptionIcon.Preload(level).Forget();

    public void Show(string boosterUid)
    {
        // An unknown booster is rejected before anything changes, so the other objects stay
        // visible and no event is sent.
        if (_config.Get<BoosterConfig>() is not { } boosters || !boosters.TryGetValue(boosterUid, out BoosterConfig booster))
        {
            QzvDebug.LogError(LogCat.General, $"Booster {boosterUid} is not found in the config");
            return;
        }

        SetOthersActive(false);
        // The description is not awaited: the panel appears at once, and the text and picture
        // follow when their template has loaded.
        _descriptionIcon.Show(boosterUid, booster.Name ?? "", booster.Description ?? "").Forget();
        _boostButtonsController!.HideCanvas(boosterUid);
        SetCanvasesEnabled(true);
        Tell(isShown: true);
    }

    /// <summary>Hides the panel. Listeners are notified even if it was not shown.</summary>
    public void Hide()
    {
        SetCanvasesEnabled(false);
        // The icon and the other objects may already be destroyed when the panel is hidden, hence
        // the OrNull checks here and in the helpers.
        _descriptionIcon.OrNull()?.Hide();
        SetOthersActive(true);
        _boostButtonsController?.ResetCanvas();
        Tell(isShown: false);
    }

    private void SetOthersActive(bool isActive)
    {
        foreach (SceneObject? other in _objectsToHideOnShow)
            other.OrNull()?.SetActive(isActive);
    }

    private void SetCanvasesEnabled(bool isEnabled)
    {
        // The dissolve is requested only if the canvas is about to change state, and before it
        // does. A repeated Hide therefore starts none, and neither does a missing canvas, because
        // null equals neither true nor false.
        if (_canvas.OrNull()?.Enabled == !isEnabled)
            GameScreen.Dissolve(DissolveSeconds);

        _canvas.OrNull()?.Enabled = isEnabled;
        _bgCanvas.OrNull()?.Enabled = isEnabled;
    }

    private void Tell(bool isShown)
    {
        var message = _eventDispatcher.GetMessage<BoostDescriptionPanelEvent>();
        message.Set(isShown);
        _eventDispatcher.TriggerEvent(message);
    }

    /// <summary>Sent when the booster description is shown or hidden. <c>Arg0</c> is true if it is shown.</summary>
    [PooledMessage]
    public sealed class BoostDescriptionPanelEvent : Message<bool>;
}
