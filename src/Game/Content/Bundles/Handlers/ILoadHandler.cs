namespace Tilewind.Content.Bundles.Handlers;

/// <summary>One load of a bundle, which somebody else decides when to start.</summary>
public interface ILoadHandler
{
    /// <summary>For reports: the asset that somebody asked for.</summary>
    string triggeredByAsset { get; set; }

    /// <summary>For reports: the bundle that needs this one.</summary>
    string triggeredByBundleDep { get; set; }

    LoadPriority Priority { get; }

    bool IsRunning { get; }

    bool IsDone { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }

    /// <summary>False while it would only wait for other loads.</summary>
    bool IsReady { get; }

    void Execute();

    /// <summary>Ends with the bundle or with the failure.</summary>
    Task<ILoadedBundle> GetHandleAsync();

    void UpdatePriority(LoadPriority priority);
}
