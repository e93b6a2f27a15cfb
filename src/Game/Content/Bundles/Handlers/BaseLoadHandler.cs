/*
 * Holds the state and result of one bundle load, while derived classes supply the work in Execute.
 * Callers await GetHandleAsync, before or after the load ends, and get the same task each time.
 * Complete or Fail ends the load; the first outcome stands and later calls do nothing.
 */
namespace Tilewind.Content.Bundles.Handlers;

/// <summary>A load that completes once, with a bundle or a failure.</summary>
public abstract class BaseLoadHandler(BundleInfo bundleInfo, BundleLoadingSettings settings, LoadPriority priority) : ILoadHandler
{
    private readonly TaskCompletionSource<ILoadedBundle> _loadTcs = new();

    public string triggeredByAsset { get; set; } = "";

    public string triggeredByBundleDep { get; set; } = "";

    public LoadPriority Priority { get; private set; } = priority;

    public bool IsDone { get; private set; }

    public abstract bool IsRunning { get; }

    public abstract float Progress { get; }

    public virtual bool IsReady => true;

    protected BundleInfo BundleInfo { get; } = bundleInfo;

    protected BundleLoadingSettings Settings { get; } = settings;

    protected ILoadedBundle? LoadedBundle { get; private set; }

    public abstract void Execute();

    public Task<ILoadedBundle> GetHandleAsync() => _loadTcs.Task;

    public void UpdatePriority(LoadPriority priority) => Priority = priority;

    public void Complete(ILoadedBundle loadedBundle)
    {
        // A second SetResult would throw, so late calls stop here.
        if (IsDone)
            return;

        // The state is set before the task completes, since code awaiting it may run inside
        // SetResult and read these properties.
        IsDone = true;
        LoadedBundle = loadedBundle;
        _loadTcs.SetResult(loadedBundle);
    }

    /// <summary>
    /// Awaiting the task rethrows this error; LoadedBundle stays null.
    /// </summary>
    public void Fail(Exception error)
    {
        if (IsDone)
            return;

        IsDone = true;
        _loadTcs.SetException(error);
    }

    public override int GetHashCode() => BundleInfo.Bundlename.GetHashCode(StringComparison.Ordinal);

    public override string ToString() => BundleInfo.Bundlename;
}
