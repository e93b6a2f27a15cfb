using Tilewind.App.AsyncCommands;
using Tilewind.App.Contexts;
using Tilewind.Backend.Rpc;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Meta.GameEvents;
using Tilewind.Player;
using Tilewind.Services.Settings;
using Tilewind.Ui.Localization;

namespace Tilewind.App.Startup;

/// <summary>The services that the root drives once the configuration has loaded.</summary>
internal sealed class LoadedServices(IContext context)
{
    public GenericResourceProvider Resources { get; } = context.Resolve<GenericResourceProvider>();

    public AssetBundleManager Bundles { get; } = (AssetBundleManager)context.Resolve<IBundleManager>();

    public AccountManager Accounts { get; } = (AccountManager)context.Resolve<IAccountManager>();

    public PlayerManager Players { get; } = (PlayerManager)context.Resolve<IPlayerManager>();

    public LocationManager Locations { get; } = (LocationManager)context.Resolve<ILocationManager>();

    public IPriorityLoader PriorityLoader { get; } = context.Resolve<IPriorityLoader>();

    public LocalizationManager Localization { get; } = (LocalizationManager)context.Resolve<ILocalizationManager>();

    public UserSettings UserSettings { get; } = context.Resolve<UserSettings>();

    public AsyncCommandManager AsyncCommands { get; } = (AsyncCommandManager)context.Resolve<IAsyncCommandManager>();

    public RpcCommandManager RpcCommands { get; } = context.Resolve<RpcCommandManager>();

    /// <summary>It is set up with the services of the running game.</summary>
    public GameEventManager GameEvents { get; } = new();

    /// <summary>The services of the running game; null until the player has logged in.</summary>
    public AppContext? Game { get; set; }
}
