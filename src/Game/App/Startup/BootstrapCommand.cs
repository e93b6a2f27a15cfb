/*
 * Fills the cache of platform facts, then connects the two given handlers to the event dispatcher,
 * and the configuration loader and the time manager to the messenger bus. It all happens within
 * Execute, so success is reported only once every subscription is made.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.App.Platform;
using Tilewind.Config;
using Tilewind.Config.Loading;
using Tilewind.Core.Bus;
using Tilewind.Core.Time;
using Tilewind.Services.Notifications;

namespace Tilewind.App.Startup;

/// <summary>Subscribes the first services to their messages.</summary>
public sealed class BootstrapCommand(
    Action<NotificationEnablingRequested> notificationEnablingRequestedHandler,
    Action<ConfigLoadedEvent> onConfigLoaded) : CommandBase
{
    private readonly Action<NotificationEnablingRequested> _notificationEnablingRequestedHandler =
        notificationEnablingRequestedHandler;

    private readonly Action<ConfigLoadedEvent> _onConfigLoaded = onConfigLoaded;

    public override void Execute(IContext context)
    {
        PlatformUtil.Initialize();
        var configsLoader = context.Resolve<IConfigsLoader>();
        var dispatcher = context.Resolve<IEventDispatcher>();
        // Removing each handler before adding it keeps a repeated run from registering the same
        // delegate twice.
        dispatcher.RemoveListener(_notificationEnablingRequestedHandler);
        dispatcher.AddListener(_notificationEnablingRequestedHandler);
        dispatcher.RemoveListener(_onConfigLoaded);
        dispatcher.AddListener(_onConfigLoaded);
        // The registered IConfigsLoader must also implement IGameMessageListener, or this cast
        // throws and the command never reports success.
        GameMessengerBus.Subscribe<ConfigMessage>((IGameMessageListener)configsLoader);
        GameMessengerBus.Subscribe<TimeManagerMessage>(context.Resolve<TimeManager>());
        CurrentStatus = CommandStatus.Success;
    }
}
