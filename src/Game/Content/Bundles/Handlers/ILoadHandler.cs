namespace Tilewind.Content.Bundles.Handlers;

/// <summary>One load of a bundle. The priority loader decides when it starts.</summary>
public interface ILoadHandler
{
    /// <summary>The asset whose request caused the load, for analytics.</summary>
    string triggeredByAsset { get; set; }

    /// <summary>The bundle that depends on this one, for analytics.</summary>
    string triggeredByBundleDep { get; set; }

    LoadPriority Priority { get; }

    bool IsRunning { get; }

    bool IsDone { get; }

    /// <summary>The progress from 0 to 1.</summary>
    float Progress { get; }

    /// <summary>False while it would only wait for other loads.</summary>
    bool IsReady { get; }

    void Execute();

    /// <summary>Completes with the bundle, or fails with the load's error.</summary>
    Task<ILoadedBundle> GetHandleAsync();

    void UpdatePriority(LoadPriority priority);
}
