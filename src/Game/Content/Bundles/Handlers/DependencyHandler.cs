/*
 * Wraps the load handler of one bundle and holds it back until the loads of its dependencies have
 * finished. Execute starts Load without waiting for it. Load then awaits the dependency tasks,
 * runs the inner handler, links the dependencies to the new bundle and only then completes; an
 * exception on the way goes to Fail instead.
 */
namespace Tilewind.Content.Bundles.Handlers;

/// <summary>Loads a bundle once all bundles that it needs are there.</summary>
public sealed class DependencyHandler(
    ILoadHandler handler,
    BundleInfo bundleInfo,
    IReadOnlyList<Task<ILoadedBundle?>> tasks,
    IReadOnlyList<string> bundleNames,
    BundleLoadingSettings settings,
    IBundleManager bundleManager,
    LoadPriority priority)
    : BaseLoadHandler(bundleInfo, settings, priority)
{
    private readonly ILoadHandler _handler = handler;
    private readonly IReadOnlyList<Task<ILoadedBundle?>> _tasks = tasks;
    private readonly IReadOnlyList<string> _bundleNames = bundleNames;
    private readonly IBundleManager _bundleManager = bundleManager;
    private bool _isRunning;

    public IReadOnlyList<string> BundleNames => _bundleNames;

    public override bool IsRunning => _isRunning;

    /// <summary>
    /// True once all dependencies have loaded. Starting earlier could fill the load slots that the dependencies need.
    /// </summary>
    public override bool IsReady => _tasks.All(task => task.IsCompleted);

    /// <summary>
    /// Each dependency and the bundle itself weigh the same: dependencies at 1 and 0.5 and an own
    /// load at 0 give 1.5 / 3 = 0.5.
    /// </summary>
    public override float Progress =>
        (_bundleNames.Sum(_bundleManager.GetBundleLoadingProgress) + _handler.Progress) / (_tasks.Count + 1);

    public override void Execute()
    {
        _isRunning = true;
        Load().Forget();
    }

    private async Task Load()
    {
        try
        {
            ILoadedBundle?[] dependencies = await Task.WhenAll(_tasks);
            int missing = Array.IndexOf(dependencies, null);
            // A null result is found by its index, so names and tasks must be in the same order.
            if (missing >= 0)
                throw new InvalidDataException($"{BundleInfo.Bundlename} needs {_bundleNames[missing]}, which does not exist");

            _handler.Execute();
            ILoadedBundle bundle = await _handler.GetHandleAsync();
            // Must come before Complete, so that whoever receives the bundle finds its
            // dependencies already retained.
            bundle.SetDependencies(dependencies!);
            Complete(bundle);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
            Fail(failure);
        }
    }
}
