/*
 * Handles two kinds of demand that arrive by different routes. A ServerErrorMessage from the core
 * bus is applied to this object, and its ForceSyncUp command calls back HandleForceSyncUp, which
 * raises ForceSyncEvent without asking the player. A ServerSyncRequiredEvent from the dispatcher
 * stops time behind a modal instead, and OnConfirmed lets time run again and restarts the game.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Bus;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Backend.Errors;

/// <summary>
/// Turns a forced sync into <see cref="ForceSyncEvent"/>, and answers an ended session with a modal that pauses the game and
/// restarts it on OK.
/// </summary>
public sealed class ServerErrorManager : IServerErrorHandler, IGameMessageListener, IContextInitializable, IContextReleasable
{
    private const string ForceSyncUpTitleLocKey = "FORCE_SYNC_TITLE";
    private const string ForceSyncUpDescriptionLocKey = "FORCE_SYNC_DESC";

    private IEventDispatcher _dispatcher = null!;
    private GenericModalFactory _genericModalFactory = null!;
    private ILocalizationManager _localization = null!;
    private IRestartable _restarter = null!;
    /// <summary>
    /// What the sender of the event wants done on OK, or null. RPCService uses it to allow sending
    /// again.
    /// </summary>
    private Action? _callback;

    public void InitializeByContext(IContext context)
    {
        _dispatcher = context.Resolve<IEventDispatcher>();
        _genericModalFactory = context.Resolve<GenericModalFactory>();
        _localization = context.Resolve<ILocalizationManager>();
        _restarter = context.Resolve<IRestartable>();
        // Removing first keeps a second initialization from registering the handler twice, which
        // would open two modals for one event.
        _dispatcher.RemoveListener<ServerSyncRequiredEvent>(OnServerSyncRequired);
        _dispatcher.AddListener<ServerSyncRequiredEvent>(OnServerSyncRequired);
    }

    public void ReleaseByContext(IContext context) => _dispatcher.Unsubscribe(this);

    public void OnMessage(IGameMessage message) => (message as ServerErrorMessage)?.Apply(this);

    public void HandleForceSyncUp() => _dispatcher.TriggerEvent(_dispatcher.GetMessage<ForceSyncEvent>());

    private void OnServerSyncRequired(ServerSyncRequiredEvent message)
    {
        _callback = message.Arg0;
        _genericModalFactory.ShowWithOkButton(
            _localization.getLocalizedText(ForceSyncUpTitleLocKey),
            _localization.getLocalizedText(ForceSyncUpDescriptionLocKey),
            OnConfirmed,
            autocloseOnOk: true);
        FrameTime.Scale = 0;
    }

    private void OnConfirmed(int button)
    {
        // Runs before the restart, so that the sender's block is gone by the time the game starts
        // over.
        _callback?.Invoke();
        FrameTime.Scale = 1;
        _restarter.Restart(logout: false);
    }
}
