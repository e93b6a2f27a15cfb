/*
 * Caches the priority resources and ends once they are loaded and the loading indicator has been
 * handed to the modals manager. CommandExecutionStart sets up the cache and starts ReloadAsync,
 * and each Execute afterwards checks whether that has finished.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Content.Resources;
using Tilewind.Ui.Modals;

namespace Tilewind.App.Startup;

/// <summary>Loads what is shown while everything else loads.</summary>
public sealed class LoadPriorityResourcesCommand : CommandBase
{
    /// <summary>Remains set across restarts of the game.</summary>
    private static readonly ProcessValue<bool> s_initialized = new(false);

    /// <summary>
    /// Set in CommandExecutionStart; Execute must not read it before the call of the base class has
    /// led there.
    /// </summary>
    private ResourceCache _cache = null!;
    private PriorityResourceProvider _priorityResourceProvider = null!;

    public override void Execute(IContext context)
    {
        base.Execute(context);
        // An idle cache alone is not enough, since it may not have begun to load yet; the flag
        // shows that a reload has finished.
        if (_cache.IsLoading() || !s_initialized.Value || IsFinished())
            return;

        // Without a preloaded indicator, the modals manager is left as it is.
        if (_priorityResourceProvider.GetPreloaded<SceneObject>(GenericResKeys.LoadingImageIndicator) is { } indicator)
            context.Resolve<IModalsManager>().SetLoadingIndicatorPrefab(indicator);

        CurrentStatus = CommandStatus.Success;
    }

    protected override void CommandExecutionStart(IContext context)
    {
        _cache = (ResourceCache)context.Resolve<IResourceCacheHandle>();
        _cache.BeginCachingPersistentResources();
        _priorityResourceProvider = new PriorityResourceProvider();
        _priorityResourceProvider.CacheResources(_cache);
        var incremental = (IIncrementalContext)context;
        incremental.AddServiceToRegister(_priorityResourceProvider);
        incremental.RegisterContext();
        ReloadAsync().Forget();
    }

    private async Task ReloadAsync()
    {
        if (s_initialized.Value)
        {
            // Still true from the former start. It is cleared so that Execute waits for the new
            // load instead of succeeding with the old result.
            s_initialized.Value = false;
            await Frames.Next();
        }

        await _cache.ReloadAllAsync();
        s_initialized.Value = true;
    }
}
