/*
 * Waits for the configuration, then has the shared resources cached and succeeds once the cache is
 * no longer loading. Execute has to be called repeatedly: the first call checks the configuration
 * or subscribes to its event, a later one starts the load, and those after it poll the cache.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Resources;

namespace Tilewind.App.Startup;

/// <summary>Loads what the whole game shares, once the configuration is there.</summary>
public sealed class LoadGenericResourcesCommand : CommandBase
{
    private bool _configLoaded;
    private IEventDispatcher? _eventDispatcher;
    /// <summary>
    /// True until StartLoading has run, so that the load is requested once.
    /// </summary>
    private bool _isWaitingForResourceLoadingRequest = true;
    private ResourceCache? _cache;

    public override void Execute(IContext context)
    {
        if (CurrentStatus == CommandStatus.Pending)
            WaitForConfig(context);

        // Leaving Pending here keeps WaitForConfig from running again at the next call.
        CurrentStatus = CommandStatus.Running;
        if (!_configLoaded)
            return;

        if (_isWaitingForResourceLoadingRequest)
            StartLoading(context);
        else if (!_cache!.IsLoading())
            CurrentStatus = CommandStatus.Success;
    }

    private void WaitForConfig(IContext context)
    {
        // If the configuration is already there, no listener is needed and loading starts within
        // the same call.
        _configLoaded = context.Resolve<IConfig>().Loaded;
        if (_configLoaded)
            return;

        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // Removing the handler first keeps it from being registered twice.
        _eventDispatcher.RemoveListener<ConfigLoadedEvent>(OnConfigLoaded);
        _eventDispatcher.AddListener<ConfigLoadedEvent>(OnConfigLoaded);
    }

    private void StartLoading(IContext context)
    {
        _isWaitingForResourceLoadingRequest = false;
        _cache = (ResourceCache)context.Resolve<IResourceCacheHandle>();
        _cache.BeginCachingPersistentResources();
        context.Resolve<GenericResourceProvider>().CacheResources(_cache);
        _cache.ReloadAllAsync().Forget();
    }

    private void OnConfigLoaded(ConfigLoadedEvent message)
    {
        _configLoaded = true;
        _eventDispatcher!.RemoveListener<ConfigLoadedEvent>(OnConfigLoaded);
    }
}
